import type { MessageId } from '#/i18n/messageIds';
import { useIntl } from '#/i18n/useIntl';
import { Dropdown } from '#/ui/kit/Dropdown';
import { Field } from '#/ui/kit/Field';
import { Fields } from '#/ui/kit/Fields';
import styles from './NotificationPolicies.module.css';
import { chooseAudiences, type PolicyFilters } from './policyFilters';
import { ALL, AUDIENCES, CHANNEL_CHOICES, FEATURES } from './records';

interface PolicyFilterBarProps {
  readonly filters: PolicyFilters;
  readonly onFilter: (filters: PolicyFilters) => void;
  readonly channel: string;
  readonly onChannel: (channel: string) => void;
}

export function PolicyFilterBar({ filters, onFilter, channel, onChannel }: PolicyFilterBarProps) {
  const { formatMessage } = useIntl();
  const listOptions = (texts: Readonly<Record<string, MessageId>>) => [
    { value: ALL, text: formatMessage({ id: 'console.notifications.all' }) },
    ...Object.entries(texts).map(([value, id]) => ({ value, text: formatMessage({ id }) })),
  ];
  return (
    <Fields layout="equal" className={styles.filters}>
      <Field label={formatMessage({ id: 'console.notifications.feature' })}>
        <Dropdown
          search
          options={listOptions(FEATURES)}
          value={filters.feature}
          onChange={(feature) => onFilter({ ...filters, feature })}
        />
      </Field>
      <Field label={formatMessage({ id: 'console.notifications.audience' })}>
        <Dropdown
          multiple
          search
          options={listOptions(AUDIENCES)}
          value={filters.audiences}
          onChange={(chosen) =>
            onFilter({ ...filters, audiences: chooseAudiences(filters.audiences, chosen) })
          }
        />
      </Field>
      <Field label={formatMessage({ id: 'console.notifications.channel_enabled' })}>
        <Dropdown
          search
          options={listOptions(CHANNEL_CHOICES)}
          value={channel}
          onChange={onChannel}
        />
      </Field>
    </Fields>
  );
}
