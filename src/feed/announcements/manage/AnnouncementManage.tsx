/*
 * Shows the page of one announcement, chosen by the id in the route. With NEW_ANNOUNCEMENT the
 * starting values are read from the query of the address; with any other id the record is taken
 * from the store and loaded by a thunk. Both ways end in AnnouncementEditor, so they differ in
 * where the announcement comes from, not in how it is edited. The page title and the draft mark
 * are settled above the two.
 */
import { useCallback, useEffect, useMemo } from 'react';
import { appRoutes } from '#/core/routes/appRoutes';
import { usePageTitle } from '#/core/routes/pageTitles';
import type { RouteQuery } from '#/core/routes/routeLocation';
import type { RouteViewProps } from '#/core/routes/routeView';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useLoad } from '#/core/store/useLoad';
import { useIntl } from '#/i18n/useIntl';
import { Boundaries } from '#/ui/boundary/Boundaries';
import { Label } from '#/ui/kit/Label';
import { Loader } from '#/ui/kit/Loader';
import { BackTitleMenu } from '#/ui/panels/BackTitleMenu';
import { MainPanel } from '#/ui/panels/MainPanel';
import { LoadFailure } from '#/ui/text/LoadFailure';
import { BodyClassName } from '#/ui/theme/BodyClassName';
import { announcementActions } from '../announcementActions';
import { announcementThunks } from '../announcementCommands';
import { selectAnnouncement } from '../announcementSelectors';
import { ANNOUNCEMENT_STATUSES, NEW_ANNOUNCEMENT } from '../records';
import { AnnouncementEditor } from './AnnouncementEditor';
import { readNewAnnouncement } from './readNewAnnouncement';
import styles from './manage.module.css';

/** Beside the list: writes an announcement, sends it, and looks after it from then on. */
export function AnnouncementManage({
  params,
  location,
}: RouteViewProps<'app.announcements.manage'>) {
  const { formatMessage } = useIntl();
  const { announcementID: id } = params;
  const isNew = id === NEW_ANNOUNCEMENT;
  const title = formatMessage({
    id: isNew ? 'label.create_announcement' : 'label.manage_announcement',
  });
  usePageTitle(title);
  // Selects a boolean instead of the record, so this page renders again when the answer changes
  // and not for other changes to the announcement. With nothing stored under the id it is false
  // and no mark is shown.
  const isDraft = useAppSelector(
    (state) => selectAnnouncement(state, id)?.status === ANNOUNCEMENT_STATUSES.STATUS_DRAFT,
  );
  return (
    <Boundaries>
      <BodyClassName className="main-active main-padding" />
      <MainPanel>
        <BackTitleMenu
          title={[title, isDraft && <DraftMark key="draft" />]}
          fallbackUrl={appRoutes.genPath('app.announcements')}
        />
        {isNew ? (
          <NewAnnouncement query={location.query} />
        ) : (
          <StoredAnnouncement key={id} id={id} />
        )}
      </MainPanel>
    </Boundaries>
  );
}

/** Once it is published, its page says more about that. */
function DraftMark() {
  const { formatMessage } = useIntl();
  return (
    <Label size="small" className={styles.draft}>
      {formatMessage({ id: 'label.draft' })}
    </Label>
  );
}

function NewAnnouncement({ query }: { readonly query: RouteQuery }) {
  const dispatch = useAppDispatch();
  // Memoised, so the editor gets the same object on later renders for as long as the query stays
  // the same.
  const announcement = useMemo(() => readNewAnnouncement(query), [query]);
  // The void matters: an effect may return only a cleanup function, and dispatch returns something
  // else.
  useEffect(() => void dispatch(announcementActions.createNewAnnouncement()), [dispatch]);
  return <AnnouncementEditor id={NEW_ANNOUNCEMENT} announcement={announcement} />;
}

/**
 * The page gives it the id as key, so going from one announcement to another mounts it anew and no
 * loading state or local state is carried over.
 */
function StoredAnnouncement({ id }: { readonly id: string }) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  // What the store already holds is shown at once while the load runs. The loader appears only
  // when there is nothing to show, and after a failure an older record stays in view below the
  // message.
  const announcement = useAppSelector((state) => selectAnnouncement(state, id));
  // The callback keeps its identity until the id changes, so useLoad isn't handed a new function
  // on each render.
  const { state, reload } = useLoad(
    useCallback(() => dispatch(announcementThunks.loadOneAnnouncement(id)), [dispatch, id]),
  );
  return (
    <>
      {state === 'failed' && (
        <LoadFailure
          header={formatMessage({ id: 'ui.announcements.failed_one' })}
          className={styles.failure}
          onTry={reload}
        />
      )}
      {state === 'loading' && !announcement && <Loader size="large" />}
      {announcement && (
        <AnnouncementEditor id={id} announcement={announcement} isLoading={state === 'loading'} />
      )}
    </>
  );
}
