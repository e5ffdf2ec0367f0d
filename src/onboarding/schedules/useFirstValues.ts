import { useEffect, useMemo, useState } from 'react';
import { useAppDispatch } from '#/core/store/hooks';
import type { ActivitySchedule, RecipientGroup } from '../records';
import { toScheduleForm, type ScheduleFormValues } from '../scheduleForm';
import { createEverybody } from './createEverybody';

/** With what the form of a schedule begins: where nobody has been chosen yet, with everybody. */
export function useFirstValues(
  schedule: Partial<ActivitySchedule>,
  isCopy: boolean,
  isEditable: boolean,
): ScheduleFormValues {
  const dispatch = useAppDispatch();
  const [everybody, setEverybody] = useState<RecipientGroup>();
  const stored = useMemo(() => toScheduleForm(schedule, isCopy), [schedule, isCopy]);
  const isMissing = isEditable && stored.groups.length === 0;
  useEffect(() => {
    if (isMissing) void dispatch(createEverybody()).then(setEverybody);
  }, [dispatch, isMissing]);
  return useMemo(
    () => (isMissing && everybody ? { ...stored, groups: [everybody] } : stored),
    [everybody, isMissing, stored],
  );
}
