import { useState } from 'react';
import { dayjs } from '#/core/dates/dateLibrary';
import { Calendar } from '#/ui/calendar/Calendar';
import type { CalendarUnit } from '#/ui/calendar/calendarUnits';
import { DateHourPickerField } from '#/ui/calendar/DateHourPickerField';
import { DateInput } from '#/ui/calendar/DateInput';
import { ErrorForm } from '#/ui/fields/ErrorForm';
import { FileUploadField } from '#/ui/files/FileUploadField';
import { Dropdown } from '#/ui/kit/Dropdown';
import { Field } from '#/ui/kit/Field';
import { Segment } from '#/ui/kit/Segment';
import { Columns } from './Example';

/** What screens are put together from besides the kit. */
export function ScreenPartExamples() {
  return (
    <Columns>
      <Segment>
        <FileUploadField
          label="Employees"
          accept=".csv"
          description="One line for each person, as the last export had it."
        />
      </Segment>
      <Segment>
        <FileUploadField label="Logo" accept=".png, .svg" isSubmitAvailable={false} />
      </Segment>
      <CalendarExample />
      <Segment>
        <ErrorForm form="StartDate">
          <DateHourPickerField name="start" label="Start date" enablePastDate={false} hours />
        </ErrorForm>
      </Segment>
    </Columns>
  );
}

const UNITS = (['day', 'week', 'month', 'quarter', 'year'] as const).map((value) => ({
  value,
  text: value,
}));

function CalendarExample() {
  const [unit, setUnit] = useState<CalendarUnit>('day');
  const [date, setDate] = useState(() => dayjs().add(3, 'day'));
  return (
    <Segment>
      <Field label="Date">
        <DateInput value={date} onChange={(next) => next && setDate(next)} />
      </Field>
      <Field label="Pick a">
        <Dropdown options={UNITS} value={unit} onChange={setUnit} />
      </Field>
      <Calendar
        key={unit}
        unit={unit}
        value={date}
        onChange={setDate}
        isBlocked={(start) => start.isBefore(dayjs(), 'day')}
      />
    </Segment>
  );
}
