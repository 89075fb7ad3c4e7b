import { runSaga } from 'redux-saga';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { objectApi } from './actions';
import { fetchEntity } from './fetchEntity';
import type { ActionCondition, ApiResult, StoreAction } from './types';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

const refused = (status: number, responseURL: string): ApiResult => ({
  error: Object.assign(new Error('refused'), { response: { status, statusText: '', headers: {}, data: {} }, request: { responseURL } }),
});
const OWN = 'http://localhost:4000';

async function run(answers: ApiResult[], condition: ActionCondition = {}) {
  const actions: string[] = [];
  const calls: number[] = [];
  const start = Date.now();
  const apiCall = () => {
    calls.push(Date.now() - start);
    return Promise.resolve(answers[Math.min(calls.length, answers.length) - 1]!);
  };
  const intent = { condition } as StoreAction;
  const task = runSaga({ dispatch: ({ type }: StoreAction) => actions.push(type) }, fetchEntity, objectApi.get, apiCall, intent);
  await vi.runAllTimersAsync();
  await task.toPromise();
  return { actions, calls, took: Date.now() - start };
}

describe('a request that fails', () => {
  it.each([
    ['once', 1, [0], 4000],
    ['three times', 3, [0, 4000, 8000], 12_000],
    ['often: the later tries follow at once', 6, [0, 4000, 8000, 12_000, 16_000, 16_000], 16_000],
  ])('%s is told once', async (_, fetchRetry, calls, took) => {
    expect(await run([refused(500, OWN)], { fetchRetry })).toEqual({
      actions: ['OBJECT_GET_API_REQUEST', 'OBJECT_GET_API_FAILURE'], calls, took,
    });
  });

  it.each([
    [404, undefined, [0]],
    [401, true, [0, 4000, 8000]],
    [500, undefined, [0, 4000, 8000]],
  ])('with a %s, outdated: %s, is tried as often as it makes sense', async (status, isOutdated, calls) => {
    const { error } = refused(status, OWN);
    const answers = [{ error: Object.assign(error!, { isOutdated }) }];
    expect((await run(answers, { fetchRetry: 3 })).calls).toEqual(calls);
  });

  it('and then succeeds is a success', async () => {
    const { actions } = await run([refused(500, OWN), { response: { id: 1 } }], { fetchRetry: 3 });
    expect(actions.at(-1)).toBe('OBJECT_GET_API_SUCCESS');
  });

  it.each([
    [`${OWN}/user/5`, true],
    [`${OWN}/user/login`, false],
    ['http://localhost:4001/weather', false],
    ['http://localhost:40000/user/5', false],
  ])('with a 401 of %s ends the sign-in: %s', async (address, ends) => {
    expect((await run([refused(401, address)])).actions.includes('DO_LOGOUT_401')).toBe(ends);
  });
});

it('a 401 for a token that has been replaced since ends no sign-in', async () => {
  const { error } = refused(401, `${OWN}/user/5`);
  expect((await run([{ error: Object.assign(error!, { isOutdated: true }) }])).actions).not.toContain('DO_LOGOUT_401');
});

it('is over for the next one, whatever the callbacks do', async () => {
  const getIsFinished = vi.fn();
  const fails = () => {
    throw new Error('caller');
  };
  const { actions } = await run([{ response: { id: 1 } }], { getIsFinished, fetchIsFinished: fails, fetchIsSuccess: fails });
  expect(getIsFinished).toHaveBeenCalledOnce();
  expect(actions.at(-1)).toBe('OBJECT_GET_API_SUCCESS');
});
