import { useState } from 'react';
import { WindowTitle } from '#/core/routes/pageTitles';
import type { MessageId } from '#/i18n/messageIds';
import { useIntl } from '#/i18n/useIntl';
import { formatUserName } from '#/people/names/formatUserName';
import { Boundaries } from '#/ui/boundary/Boundaries';
import { Accordion } from '#/ui/kit/Accordion';
import { Loader } from '#/ui/kit/Loader';
import { BackTitleMenu } from '#/ui/panels/BackTitleMenu';
import { MainPanel } from '#/ui/panels/MainPanel';
import { LoadFailure } from '#/ui/text/LoadFailure';
import { NoticeMessage } from '#/ui/text/NoticeMessage';
import { BodyClassName } from '#/ui/theme/BodyClassName';
import { NEW_HIRE } from '../records';
import { ActivityList } from './ActivityList';
import { CountedTitle } from './CountedTitle';
import { NewHireHeader } from './NewHireHeader';
import styles from './progress.module.css';
import { groupByState } from './progressSelectors';
import { usePersonProgress } from './usePersonProgress';

const SECTIONS = {
  delinquent: 'label.delinquent',
  overdue: 'label.overdue',
  active: 'ui.progress.active',
  completed: 'label.completed',
} as const satisfies Record<string, MessageId>;

type SectionKey = keyof typeof SECTIONS;
const KEYS = Object.keys(SECTIONS) as readonly SectionKey[];

interface NewHireProgressDetailProps {
  readonly userID?: number;
  /** The address names the person; else this only stands beside the list. */
  readonly active?: boolean;
}

/** What a new colleague has to do, the latest first. Give it a key of the person. */
export function NewHireProgressDetail({ userID = 0, active = false }: NewHireProgressDetailProps) {
  const { formatMessage } = useIntl();
  const { activities, isKnown, isMissing, manager, reload, state, user } = usePersonProgress(
    userID,
    NEW_HIRE,
  );
  const groups = groupByState(activities);
  const [open, setOpen] = useState<readonly SectionKey[]>([]);
  const news = activities.map(({ id, state: one }) => `${id} ${one}`).join();
  const [seen, setSeen] = useState(news);
  // Whatever is most urgent opens by itself. What somebody opens stays open until there is news.
  if (news !== seen) {
    setSeen(news);
    const first = KEYS.find((key) => groups[key].length > 0);
    if (first) setOpen([first]);
  }
  return (
    <Boundaries>
      <BodyClassName className={active ? 'main-padding main-active' : 'main-padding'} />
      {active && user && <WindowTitle title={formatUserName(user)} />}
      <MainPanel>
        <BackTitleMenu title={formatMessage({ id: 'label.navigation_new_hire_progress' })} />
        <div className={styles.page}>
          {user && manager && <NewHireHeader user={user} manager={manager} />}
          {!isKnown && state === 'loading' && <Loader size="large" />}
          {state === 'failed' &&
            (isMissing ? (
              <NoticeMessage
                picture="search"
                header={formatMessage({ id: 'ui.frame.unknown_page' })}
                content={formatMessage({ id: 'ui.frame.unknown_page_hint' })}
              />
            ) : (
              <LoadFailure header={formatMessage({ id: 'ui.load.failed' })} onTry={reload} />
            ))}
          {isKnown &&
            KEYS.map((key) => (
              <Accordion
                key={key}
                open={open.includes(key)}
                onOpenChange={(isOpen) =>
                  setOpen(isOpen ? [...open, key] : open.filter((other) => other !== key))
                }
                title={
                  <CountedTitle
                    count={formatMessage(
                      { id: 'label.no_of_activities' },
                      { activitiesCount: groups[key].length },
                    )}
                  >
                    {formatMessage({ id: SECTIONS[key] })}
                  </CountedTitle>
                }
              >
                <ActivityList
                  activities={groups[key]}
                  title={formatMessage({ id: SECTIONS[key] })}
                />
              </Accordion>
            ))}
        </div>
      </MainPanel>
    </Boundaries>
  );
}
