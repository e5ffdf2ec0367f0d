/*
 * Draws one attribute filter of a group as a folding panel, with an editor that suits the
 * attribute's type. It keeps no state: every edit goes up through onChange as a partial filter,
 * and the result comes back as a prop. A filter carries two values, the input being edited and the
 * applied one. The button copies the first over the second, and the panel's title describes only
 * the applied one, so an unfinished edit doesn't show there.
 */
import { readDate } from '#/core/dates/readDate';
import { useIntl, type ViewIntl } from '#/i18n/useIntl';
import { withLabel } from '#/i18n/withLabel';
import { DatePicker } from '#/lumeno/dates/DatePicker';
import { Accordion } from '#/ui/kit/Accordion';
import { Button } from '#/ui/kit/Button';
import { Dropdown } from '#/ui/kit/Dropdown';
import { Field } from '#/ui/kit/Field';
import { TextArea } from '#/ui/kit/TextArea';
import {
  writeTerm,
  type AttributeFilter,
  type AttributeInput,
  type Interaction,
} from './attributeFilter';
import styles from './groupEditor.module.css';

interface AppliedFilterItemProps {
  readonly filter: AttributeFilter;
  /**
   * Gets only the properties that change, so the owner has to merge them into the filter it holds.
   * Applying sends two at once, the applied value and the closed panel.
   */
  readonly onChange: (changes: Partial<AttributeFilter>) => void;
  readonly onRemove: () => void;
}

/** One attribute and what it has to be. It folds away once that is applied. */
export function AppliedFilterItem({ filter, onChange, onRemove }: AppliedFilterItemProps) {
  const intl = useIntl();
  const { formatMessage } = intl;
  const { attribute, input, isOpen } = filter;
  const name = formatMessage({ id: attribute.text });
  return (
    <Accordion
      className={styles.filter}
      title={withLabel(name, describeApplied(intl, filter))}
      open={isOpen}
      onOpenChange={(next) => onChange({ isOpen: next })}
    >
      <Field
        label={name}
        isLabelHidden
        hint={attribute.hint && formatMessage({ id: attribute.hint })}
      >
        <AttributeValue filter={filter} onChange={(next) => onChange({ input: next })} />
      </Field>
      <div className={styles.buttons}>
        <Button basic size="small" onClick={onRemove}>
          {formatMessage({ id: 'label.remove' })}
        </Button>
        <Button
          primary
          size="small"
          disabled={writeTerm(attribute, input) === ''}
          onClick={() => onChange({ applied: input, isOpen: false })}
        >
          {formatMessage({ id: 'console.filter.apply' })}
        </Button>
      </div>
    </Accordion>
  );
}

interface AttributeValueProps {
  readonly filter: AttributeFilter;
  readonly onChange: (input: AttributeInput) => void;
}

/**
 * An attribute that is neither "days" nor "text" is chosen from the filter's options.
 */
function AttributeValue({ filter, onChange }: AttributeValueProps) {
  const { attribute, input, options } = filter;
  if (attribute.type === 'days') return <LastInteractionInput input={input} onChange={onChange} />;
  if (attribute.type === 'text') {
    return (
      <TextArea value={input.value} onChange={(event) => onChange({ value: event.target.value })} />
    );
  }
  // The dropdown can be searched from eleven options on.
  return (
    <Dropdown
      fluid
      search={options.length > 10}
      options={options}
      value={input.value}
      onChange={(value) => onChange({ value })}
    />
  );
}

/**
 * The satisfies clause makes the compiler ask for a message for each new Interaction. The list of
 * choices in LastInteractionInput is written out separately and has to be extended by hand.
 */
const INTERACTIONS = {
  '7': 'console.groups.last_7_days',
  '30': 'console.common.last_30_days',
  never: 'console.groups.never',
  custom: 'console.groups.custom',
} as const satisfies Record<Interaction, string>;

function LastInteractionInput({
  input,
  onChange,
}: Omit<AttributeValueProps, 'filter'> & { readonly input: AttributeInput }) {
  const { formatMessage } = useIntl();
  // Choosing another period replaces the whole input, so a date and its direction are dropped with
  // it. The two controls for a custom date spread the input instead, to keep each other's value. A
  // missing isBefore reads as "after".
  const { value, date, isBefore = false } = input;
  return (
    <div className={styles.days}>
      <Dropdown
        fluid
        options={(['7', '30', 'never', 'custom'] as const).map((choice) => ({
          value: choice as string,
          text: formatMessage({ id: INTERACTIONS[choice] }),
        }))}
        value={value}
        onChange={(choice) => onChange({ value: choice })}
      />
      {value === 'custom' && (
        <>
          <Dropdown
            fluid
            aria-label={formatMessage({ id: 'console.groups.comparison' })}
            options={[
              { value: false, text: formatMessage({ id: 'console.groups.after_word' }) },
              { value: true, text: formatMessage({ id: 'console.groups.before_word' }) },
            ]}
            value={isBefore}
            onChange={(next) => onChange({ ...input, isBefore: next })}
          />
          <DatePicker
            fluid
            value={date ? readDate(date) : null}
            onChange={(_day, text) => onChange({ ...input, date: text })}
          />
        </>
      )}
    </div>
  );
}

/**
 * Gives an empty text until something has been applied.
 */
function describeApplied({ formatMessage }: ViewIntl, filter: AttributeFilter): string {
  const { applied, attribute, options } = filter;
  if (!applied) return '';
  const { value, date = '', isBefore } = applied;
  if (attribute.type !== 'days') {
    // An option is shown by its text, free text by itself. Double quotes are taken out of both, so
    // a value of "Ann" in quotes reads Ann.
    return (options.find((option) => option.value === value)?.text ?? value).replaceAll('"', '');
  }
  // The cast holds only as long as the value of a "days" filter is one of the keys of
  // INTERACTIONS.
  if (value !== 'custom')
    return formatMessage({ id: INTERACTIONS[value as Exclude<Interaction, 'custom'>] });
  return formatMessage(
    { id: isBefore ? 'console.groups.before' : 'console.groups.after' },
    { date },
  );
}
