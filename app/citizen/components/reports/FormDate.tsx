import { memo } from 'react';
import { useNow } from '../../../base/components/useNow';
import { dayStart } from '../../../base/timeLabels';
import { FormRow } from './FormRow';

/** The date, also of a form that was left open overnight. */
export const FormDate = memo(function FormDate() {
  const now = useNow((time) => dayStart(time, 1));
  return <FormRow icon="calendar" label="Ngày" text={new Date(now).toLocaleDateString('en-GB')} />;
});
