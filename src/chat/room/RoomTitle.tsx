import { useAppSelector } from '#/core/store/hooks';
import { shorten } from '#/core/utilities/shorten';
import { useIntl } from '#/i18n/useIntl';
import { UserNameById } from '#/people/names/UserNameById';
import { UserAvatar } from '#/people/avatars/UserAvatar';
import { CHANNEL_TYPES, type Channel } from '../records';
import { useCaseRoom } from '../subscribers/caseRoom';
import styles from './RoomTitle.module.css';

interface RoomTitleProps {
  readonly id: string;
  readonly channel: Channel | undefined;
  /** The other one of two who talk. */
  readonly otherId: number | undefined;
  readonly isSupport: boolean;
  readonly customTitle?: string;
}

const LONGEST_NAME = 48;
/** Beside the button that ends a subscription. */
const SHORT_NAME = 30;

/** Says with whom, or about what. */
export function RoomTitle({ id, channel, otherId, isSupport, customTitle }: RoomTitleProps) {
  const { formatMessage } = useIntl();
  const ownLabel = useAppSelector(({ appUI }) => appUI.menuCustomization?.getHelpLabel);
  const isSubscriber = useCaseRoom()?.isSubscriber ?? false;
  const isScoped = channel?.type === CHANNEL_TYPES.SCOPED_CHANNEL;
  return (
    <h2 id={id} className={styles.title}>
      {(otherId !== undefined || isSupport) && (
        <span className={styles.picture}>
          <UserAvatar userId={otherId} isTellwyn={isSupport} />
        </span>
      )}
      <span className={styles.name}>
        {customTitle ||
          (otherId !== undefined && <UserNameById userId={otherId} />) ||
          (isScoped && shortenName(channel.name, isSubscriber)) ||
          (isSupport && (ownLabel || formatMessage({ id: 'label.navigation_tellwyn_get_help' })))}
      </span>
    </h2>
  );
}

function shortenName(name: string | null | undefined, isSubscriber: boolean): string {
  if (!name) return '';
  return isSubscriber ? shorten(name, SHORT_NAME) : shorten(name, LONGEST_NAME, LONGEST_NAME - 3);
}
