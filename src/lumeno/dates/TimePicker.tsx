import { useState } from 'react';
import { readDate } from '#/core/dates/readDate';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { Input } from '#/ui/kit/Input';
import { TimeInput, type TimeInputProps } from './TimeInput';

export interface TimePickerProps extends TimeInputProps {
  /** Uses the platform's own control and an "Ok" button, as the mobile shell does. */
  readonly useNativeInput?: boolean;
}

/** A time of day: `<TimePicker format="H:mm" onChange={(time, text) => send(text)} />`. */
export function TimePicker({ useNativeInput: isNative, ...rest }: TimePickerProps) {
  return isNative ? <NativeTimePicker {...rest} /> : <TimeInput {...rest} />;
}

function NativeTimePicker({ onChange, format: _format, lang: _lang, ...rest }: TimeInputProps) {
  const { formatMessage } = useIntl();
  const [text, setText] = useState('');
  // A native control gives "14:05", whatever it shows.
  const handleOk = () => onChange(readDate(text, { pattern: 'HH:mm' }), text);
  return (
    <Input
      {...rest}
      type="time"
      value={text}
      onChange={(event) => setText(event.target.value)}
      action={
        <Button basic disabled={text === ''} onClick={handleOk}>
          {formatMessage({ id: 'label.ok' })}
        </Button>
      }
    />
  );
}
