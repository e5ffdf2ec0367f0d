/*
 * Draws the "all" and "one" radios for a single dimension of a group and, while "one" is checked,
 * the picker passed as `children`. What is checked isn't stored here: `getChoice` reads it from
 * the group, and a click sends a group made by `chooseDimension` to `onChange`, so the parent has
 * to pass the changed group back for the radios to follow.
 */
import { useId, type ReactNode } from 'react';
import type { MessageId } from '#/i18n/messageIds';
import { useIntl } from '#/i18n/useIntl';
import { Fields } from '#/ui/kit/Fields';
import { Radio } from '#/ui/kit/Radio';
import type { AnnouncementGroup, GroupDimension } from '../records';
import { chooseDimension, getChoice } from './groupChoices';
import styles from './audience.module.css';

/**
 * Keyed by `GroupDimension`, so a dimension added to that type doesn't compile until it has its
 * texts here.
 */
const TEXTS: Readonly<
  Record<GroupDimension, Readonly<Record<'label' | 'all' | 'one', MessageId>>>
> = {
  location: {
    label: 'label.location',
    all: 'label.sent_to_all_locations',
    one: 'label.restrict_single_location',
  },
  department: {
    label: 'label.department',
    all: 'label.sent_to_all_departments',
    one: 'label.restrict_single_department',
  },
  job_role: {
    label: 'label.job_role',
    all: 'label.sent_to_all_job_roles',
    one: 'label.restrict_single_job_role',
  },
};

interface DimensionChoiceProps {
  readonly group: AnnouncementGroup;
  readonly dimension: GroupDimension;
  readonly disabled: boolean;
  readonly onChange: (group: AnnouncementGroup) => void;
  /** Chooses the one. Shown while it has to be one. */
  readonly children: ReactNode;
  /** Stands below the choice. */
  readonly more?: ReactNode;
}

/** All places, or one; likewise for departments and job roles. */
export function DimensionChoice({
  group,
  dimension,
  disabled,
  onChange,
  children,
  more,
}: DimensionChoiceProps) {
  const { formatMessage } = useIntl();
  // Browsers group radios by name, so a fixed name would tie the dimensions, and several groups on
  // one page, together.
  const name = useId();
  // Undefined in a fresh group, where neither radio is checked. Clicking "one" for location makes
  // this 'one' there and 'all' for the other two dimensions.
  const choice = getChoice(group, dimension);
  const texts = TEXTS[dimension];
  return (
    <Fields label={formatMessage({ id: texts.label })}>
      <Radio
        name={name}
        label={formatMessage({ id: texts.all })}
        checked={choice === 'all'}
        disabled={disabled}
        onChange={() => onChange(chooseDimension(group, dimension, null))}
      />
      <Radio
        name={name}
        label={formatMessage({ id: texts.one })}
        checked={choice === 'one'}
        disabled={disabled}
        onChange={() => onChange(chooseDimension(group, dimension, undefined))}
      />
      {choice === 'one' && <div className={styles.one}>{children}</div>}
      {more}
    </Fields>
  );
}
