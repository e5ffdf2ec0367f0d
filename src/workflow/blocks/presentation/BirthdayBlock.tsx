import { useEffect } from 'react';
import { useStoreField } from '#/core/forms/useStoreField';
import { useIntl } from '#/i18n/useIntl';
import { MonthDayPicker } from '#/people/fields/MonthDayPicker';
import { BlockFrame } from '../BlockFrame';
import type { BlockProps } from '../createBlock';
import type { birthdayDefinition } from './presentationDefinitions';

export function BirthdayBlock({ id }: BlockProps<typeof birthdayDefinition>) {
  const { formatMessage } = useIntl();
  const { input } = useStoreField(id);
  const { value, onChange } = input;
  useEffect(() => {
    // A date that nobody chooses is sent as it is.
    if (!value) onChange('2000-01-01');
  }, [value, onChange]);
  return (
    <BlockFrame>
      <MonthDayPicker input={input} label={formatMessage({ id: 'label.birthday' })} upward />
    </BlockFrame>
  );
}
