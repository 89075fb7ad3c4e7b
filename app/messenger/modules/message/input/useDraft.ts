import { useEffect, useState } from 'react';
import { useStore } from 'react-redux';
import { FieldStore } from '../../../../base/components/richText';
import type { Id, RootState, StoreAction } from '../../../../base/types';
import { uiAppActions } from '../../../actions';
import { getThreadMessageTmp } from '../../../selectors';

const PAUSE = 500;

/** The text being written to a thread. It is kept as the thread's draft, and found again when the thread is. */
export function useDraft(threadId: Id) {
  const { dispatch, getState } = useStore<RootState, StoreAction>();
  const [field] = useState(() => new FieldStore(getThreadMessageTmp(getState(), threadId)?.get('content')));
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const save = () => {
      clearTimeout(timer);
      if (field.text === (getThreadMessageTmp(getState(), threadId)?.get('content') ?? '')) return;
      dispatch(uiAppActions.ui.addThreadMessageTmp(threadId, field.text));
      dispatch(uiAppActions.ui.updateSelection(threadId, field.selection));
    };
    const unfollow = field.follow(() => {
      clearTimeout(timer);
      timer = setTimeout(save, PAUSE);
    });
    return () => {
      unfollow();
      save();
    };
  }, [dispatch, field, getState, threadId]);
  return field;
}
