/*
 * Puts together the page of conversations: a filter on top, and below it a scroll area with
 * notice, items and end. The listed type comes from useListedType and goes to all three parts, so
 * they speak of the same list. Choosing another type in the filter stores the choice and then
 * moves to that type's address.
 */
import { appRoutes } from '#/core/routes/appRoutes';
import { usePageTitle } from '#/core/routes/pageTitles';
import { useRouter } from '#/core/routes/routerContext';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import type { SectionValues } from '#/ui/filter/filterRecords';
import { ListFilter } from '#/ui/filter/ListFilter';
import { ScrollArea } from '#/ui/movement/ScrollArea';
import { channelActions } from '../channelActions';
import { getChosenOption } from '../channelSelectors';
import { ChannelItems } from './ChannelItems';
import { ListEnd } from './ListEnd';
import { ListNotice } from './ListNotice';
import { getOfferedFilter } from './listSettings';
import styles from './MessagesList.module.css';
import { useListedType } from './useListedType';

interface MessagesListProps {
  /** What the address says is open beside the list. */
  readonly params?: { readonly userID?: number | string; readonly channelID?: string };
}

/** The signed-in person's conversations: help requests, or those with colleagues. */
export function MessagesList({ params = {} }: MessagesListProps) {
  const { formatMessage } = useIntl();
  const channelType = useListedType();
  usePageTitle(formatMessage({ id: 'label.navigation_messages' }));
  // The key gives each type a scroll area of its own: a change of type mounts a new one instead of
  // keeping the old position. A channel's id in the address goes before a person's.
  return (
    <div className={styles.page}>
      <ChannelsFilter />
      <div className={styles.list}>
        <ScrollArea key={channelType}>
          <ListNotice channelType={channelType} />
          <ChannelItems channelType={channelType} openId={params.channelID ?? params.userID} />
          <ListEnd channelType={channelType} />
        </ScrollArea>
      </div>
    </div>
  );
}

function ChannelsFilter() {
  const { formatMessage } = useIntl();
  const { history } = useRouter();
  const dispatch = useAppDispatch();
  const sections = useAppSelector(getOfferedFilter);
  const chosen = getChosenOption(sections, 'typeIs');

  const handleChange = (values: SectionValues) => {
    const type = values['label.show']?.typeIs?.find(({ checked }) => checked)?.value;
    // Stored before the early return below, so that a change which leaves the type alone is kept
    // as well.
    dispatch(channelActions.updateChannelsFilter(values));
    // The filter tells of all its choices each time; an open conversation stays open unless the list changes.
    if (!type || type === chosen?.value) return;
    // "direct" leads to the colleagues' list, and any other type to the help requests.
    history.push(
      appRoutes.genPath(type === 'direct' ? 'app.messages.direct' : 'app.messages.scoped'),
    );
  };
  return (
    <ListFilter
      label={formatMessage({ id: chosen?.text ?? 'label.filters' })}
      sections={sections}
      onFilterChange={handleChange}
    />
  );
}
