import { useState } from 'react';
import { useAppSettings } from '#/core/appSettings/AppSettingsContext';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { Dropdown } from '#/ui/kit/Dropdown';
import { Field } from '#/ui/kit/Field';
import { Form } from '#/ui/kit/Form';
import { NumberInput } from '#/ui/kit/NumberInput';
import { Popup } from '#/ui/kit/Popup';
import styles from './InteractionsTable.module.css';

const SETTING = 'interactions_truncate_column_number';
const USUAL = 50;

/** How many characters people want to see of a cell; all of them where they have chosen none. */
export function useColumnTruncation(): number | undefined {
  const limit = Number(useAppSettings().usersSettings.usersSettings[SETTING]);
  return limit > 0 ? limit : undefined;
}

/** Lets people cut long texts in the table. They find it so the next time, too. */
export function ColumnTruncationControl() {
  const { formatMessage } = useIntl();
  const [isOpen, setOpen] = useState(false);
  const name = formatMessage({ id: 'console.drill_down.column_width' });
  return (
    <Popup
      placement="bottom end"
      open={isOpen}
      onOpenChange={setOpen}
      trigger={<Button basic icon="configure" aria-label={name} />}
    >
      <TruncationForm onDone={() => setOpen(false)} />
    </Popup>
  );
}

function TruncationForm({ onDone }: { readonly onDone: () => void }) {
  const { formatMessage } = useIntl();
  const { updateUsersSettings } = useAppSettings().usersSettings;
  const limit = useColumnTruncation();
  const [isCut, setCut] = useState(limit !== undefined);
  const [count, setCount] = useState(String(limit ?? USUAL));
  const next = isCut ? Number(count) : undefined;
  const canApply = next !== limit && next !== 0;
  return (
    <Form
      className={styles.truncation}
      onSubmit={() => {
        if (!canApply) return;
        void updateUsersSettings(next ?? null, SETTING);
        onDone();
      }}
    >
      <Field label={formatMessage({ id: 'console.drill_down.column_content' })}>
        <Dropdown
          options={[
            { value: false, text: formatMessage({ id: 'console.drill_down.full_width' }) },
            { value: true, text: formatMessage({ id: 'console.drill_down.truncate' }) },
          ]}
          value={isCut}
          onChange={setCut}
        />
      </Field>
      {isCut && (
        <Field label={formatMessage({ id: 'console.drill_down.characters' })}>
          <NumberInput
            min={1}
            step={1}
            value={count}
            onChange={(event) => setCount(event.target.value)}
          />
        </Field>
      )}
      <Button type="submit" primary disabled={!canApply}>
        {formatMessage({ id: 'console.filter.apply' })}
      </Button>
    </Form>
  );
}
