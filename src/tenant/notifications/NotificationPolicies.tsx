import { useMemo, useState } from 'react';
import { usePageTitle } from '#/core/routes/pageTitles';
import type { MessageId } from '#/i18n/messageIds';
import { useIntl } from '#/i18n/useIntl';
import { RecordList } from '#/lumeno/admin/page/RecordList';
import { Table } from '#/lumeno/table/Table';
import { useTextColumns } from '#/lumeno/table/useTextColumns';
import { Header } from '#/ui/kit/Header';
import { Label } from '#/ui/kit/Label';
import { Toggle } from '#/ui/kit/Toggle';
import { ChannelSwitch } from './ChannelSwitch';
import styles from './NotificationPolicies.module.css';
import { NO_FILTERS } from './policyFilters';
import { PolicyFilterBar } from './PolicyFilterBar';
import {
  ALL,
  AUDIENCES,
  CHANNEL_NAMES,
  CHANNELS,
  FEATURES,
  type GlobalChannel,
  type NotificationPolicy,
} from './records';
import { useGlobalSwitches } from './useGlobalSwitches';
import { useNotificationPolicies } from './useNotificationPolicies';

const COLUMNS = {
  name: 'console.notifications.policy',
  audience: 'console.notifications.audience',
  ...CHANNELS,
} as const;

/** Which events people hear of, and on which channels. Every switch is saved at once. */
export function NotificationPolicies() {
  const { formatMessage } = useIntl();
  usePageTitle(formatMessage({ id: 'console.notifications.title' }));
  const [filters, setFilters] = useState(NO_FILTERS);
  const [channel, setChannel] = useState<string>(ALL);
  const { switches, read, toggle } = useGlobalSwitches();
  const { state, policies, reload, switchChannel, listAnew } = useNotificationPolicies(
    filters,
    read,
  );
  const shown = useMemo(
    () =>
      channel === ALL
        ? policies
        : policies?.filter(({ listedFor }) => listedFor.some(({ type }) => type === channel)),
    [policies, channel],
  );

  const isEmailOff = switches.EMAIL?.isOff ?? false;
  const isSmsOff = switches.SMS?.isOff ?? false;
  const cells = useMemo(() => {
    const translate = (texts: Readonly<Record<string, MessageId>>, word = '') => {
      const id = texts[word];
      return id ? formatMessage({ id }) : word;
    };
    const off: Readonly<Record<string, boolean>> = { EMAIL: isEmailOff, SMS: isSmsOff };
    return {
      name: ({ feature, name, description }: NotificationPolicy) => (
        <div className={styles.policy}>
          {feature && <Label size="small">{translate(FEATURES, feature)}</Label>}
          <strong>{name}</strong>
          <span>{description}</span>
        </div>
      ),
      audience: ({ audience }: NotificationPolicy) => translate(AUDIENCES, audience),
      ...Object.fromEntries(
        CHANNEL_NAMES.map((name) => [
          name,
          (policy: NotificationPolicy) => (
            <ChannelSwitch
              policy={policy}
              channel={name}
              isOff={off[name] ?? false}
              onSwitch={switchChannel}
            />
          ),
        ]),
      ),
    };
  }, [formatMessage, isEmailOff, isSmsOff, switchChannel]);

  const drawGlobalSwitch = (name: GlobalChannel) => (
    <Toggle
      label={
        <>
          {formatMessage({ id: CHANNELS[name] })}{' '}
          <span className={styles.forAll}>
            {formatMessage({ id: 'console.notifications.for_all' })}
          </span>
        </>
      }
      checked={switches[name]?.isOff === false}
      disabled={!switches[name]}
      onChange={() => void toggle(name)}
    />
  );
  return (
    <>
      <p className={styles.intro}>{formatMessage({ id: 'console.notifications.intro' })}</p>
      <RecordList
        state={state}
        onRetry={reload}
        count={shown?.length}
        search={{
          label: formatMessage({ id: 'console.notifications.search' }),
          value: filters.search,
          // The page itself waits for the end of the typing.
          wait: 0,
          onSearch: (search) => setFilters({ ...filters, search }),
        }}
        filters={
          <PolicyFilterBar
            filters={filters}
            onFilter={setFilters}
            channel={channel}
            onChannel={(next) => {
              listAnew();
              setChannel(next);
            }}
          />
        }
        empty={
          <Header
            as="h3"
            size="small"
            sub={formatMessage({ id: 'console.notifications.no_matches_hint' })}
          >
            {formatMessage({ id: 'console.notifications.no_matches' })}
          </Header>
        }
      >
        <Table
          aria-label={formatMessage({ id: 'console.settings.notifications' })}
          data={shown}
          dataDisplay={useTextColumns(COLUMNS)}
          headings={{ EMAIL: drawGlobalSwitch('EMAIL'), SMS: drawGlobalSwitch('SMS') }}
          cells={cells}
          uniqueIdAttribute="id"
        />
      </RecordList>
    </>
  );
}
