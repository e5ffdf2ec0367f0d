import { useEffect, useEffectEvent, useState } from 'react';
import type { DateRange, DateSide } from '#/ui/calendar/dateRange';
import { DateRangeFields } from '#/ui/calendar/DateRangeFields';
import { dashboardConstants } from './dashboardConstants';

interface KBDateRangeInputsProps {
  readonly value: DateRange;
  readonly disabled: boolean;
  readonly onChange: (side: DateSide, date: string) => void;
}

/** The days that are looked at. A changed one counts once nobody has changed it for a while. */
export function KBDateRangeInputs({ value, disabled, onChange }: KBDateRangeInputsProps) {
  const [start, setStart] = useSettledDate(value.start, (date) => onChange('start', date));
  const [end, setEnd] = useSettledDate(value.end, (date) => onChange('end', date));
  return (
    <DateRangeFields
      takesBlockedText
      layout="inline"
      disabled={disabled}
      value={{ start, end }}
      earliest={dashboardConstants.MIN_START_DATE_VALUE}
      latestStart={value.end || undefined}
      onChange={(side, date) => (side === 'start' ? setStart(date) : setEnd(date))}
    />
  );
}

const PAUSE = 1000;

/** What is shown already, and the way to change it. Leaving the page meanwhile leaves things as they were. */
function useSettledDate(value: string, onSettle: (date: string) => void) {
  const [typed, setTyped] = useState<string>();
  const settle = useEffectEvent(() => {
    setTyped(undefined);
    if (typed !== undefined && typed !== value) onSettle(typed);
  });
  useEffect(() => {
    if (typed === undefined) return undefined;
    const timer = setTimeout(settle, PAUSE);
    return () => clearTimeout(timer);
  }, [typed]);
  return [typed ?? value, setTyped] as const;
}
