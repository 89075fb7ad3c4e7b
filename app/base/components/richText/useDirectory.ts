import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import type { Dispatch } from 'redux';
import { companyUserUiAction } from '../../../organisation/actions';
import { getCompanyId } from '../../../shell/selectors';
import type { ActionCondition, StoreAction } from '../../types';

const PAUSE = 500;

/** Loads the company's people for a view that searches among them. */
export function useDirectory() {
  const dispatch = useDispatch<Dispatch<StoreAction>>();
  const companyId = useSelector(getCompanyId);
  useEffect(() => {
    if (!companyId) return;
    let timer: ReturnType<typeof setTimeout> | undefined;
    let isShown = true;
    const load = () => {
      const request = companyUserUiAction.getList(companyId);
      // Refused while another view's page of them is under way, which may be a short one.
      const fetchIsFinished: ActionCondition['fetchIsFinished'] = (outcome) => {
        if (outcome?.rejected && isShown) timer = setTimeout(load, PAUSE);
      };
      dispatch({ ...request, condition: { ...request.condition, fetchIsFinished } });
    };
    load();
    return () => {
      isShown = false;
      clearTimeout(timer);
    };
  }, [companyId, dispatch]);
}
