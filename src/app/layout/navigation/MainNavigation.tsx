import { selectUnreadTotalOrZero } from '#/app/root/unreadSelectors';
import { appUIActions } from '#/core/appUI/appUIActions';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import type { User } from '#/core/users/records';
import { useIntl } from '#/i18n/useIntl';
import { drawBackground } from '#/people/hero/drawBackground';
import { ProfileHero } from '#/people/hero/ProfileHero';
import { UserAvatar } from '#/people/avatars/UserAvatar';
import { classNames } from '#/ui/kit/classNames';
import frameMenu from '#/ui/panels/frameMenu.module.css';
import { AGENT_CONVERSATION, type AgentConversation } from '../agentWindow/agentConversation';
import { GetHelpNavItem } from '../agentWindow/GetHelpNavItem';
import { TellwynWindow } from '../agentWindow/TellwynWindow';
import { isEntryOffered } from './isEntryOffered';
import styles from './MainNavigation.module.css';
import { MoreMenu } from './MoreMenu';
import { MAIN_ENTRIES, MORE_ENTRIES } from './navigationEntries';
import { NavigationLink } from './NavigationLink';
import { UnreadBadge } from './UnreadBadge';
import { useMenuSituation } from './useMenuSituation';

interface MainNavigationProps {
  readonly currentUser: User;
  readonly conversation?: AgentConversation;
}

/** The ways into the application: a column beside the page, on a phone a bar below it. */
export function MainNavigation({
  currentUser,
  conversation = AGENT_CONVERSATION,
}: MainNavigationProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const unreadCount = useAppSelector(selectUnreadTotalOrZero);
  const situation = useMenuSituation(currentUser);
  const main = MAIN_ENTRIES.filter((entry) => isEntryOffered(entry, situation));
  const more = MORE_ENTRIES.filter((entry) => isEntryOffered(entry, situation));

  const closeMore = () => void dispatch(appUIActions.closeMoreMenu());
  const handleGetHelp = () => {
    closeMore();
    dispatch(conversation.enter());
  };
  return (
    <nav
      id="qvr-nav"
      className={styles.navigation}
      aria-label={formatMessage({ id: 'ui.frame.navigation' })}
    >
      <div className={styles.hero}>
        <ProfileHero
          small
          user={currentUser}
          avatar={<UserAvatar userId={currentUser.id} />}
          background={drawBackground(currentUser)}
        />
      </div>
      <ul className={classNames(frameMenu.menu, styles.main)}>
        <GetHelpNavItem onClick={handleGetHelp} onNear={conversation.preload} />
        {main.map((entry) => (
          <li key={entry.id}>
            <NavigationLink entry={entry} user={currentUser} hasIcon onChoose={closeMore}>
              {entry.id === 'nav-socialize' && <UnreadBadge count={unreadCount} />}
            </NavigationLink>
          </li>
        ))}
        {more.length > 0 && <MoreMenu entries={more} user={currentUser} onChoose={closeMore} />}
      </ul>
      <TellwynWindow conversation={conversation} />
    </nav>
  );
}
