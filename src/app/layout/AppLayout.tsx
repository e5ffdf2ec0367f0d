import { useCallback, useEffect, useRef } from 'react';
import { HelloBoundary } from '#/app/hello/HelloBoundary';
import { helloActions } from '#/app/hello/helloCommands';
import { appUIActions } from '#/core/appUI/appUIActions';
import { usePageTitle } from '#/core/routes/pageTitles';
import { useRouter } from '#/core/routes/routerContext';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { getCurrentUser } from '#/core/users/currentUser';
import { useIntl } from '#/i18n/useIntl';
import { classNames } from '#/ui/kit/classNames';
import { Loader } from '#/ui/kit/Loader';
import { SkipLink } from '#/ui/panels/SkipLink';
import { BodyClassName } from '#/ui/theme/BodyClassName';
import styles from './AppLayout.module.css';
import { Panels } from './columns/Panels';
import { FrameDialogs } from './FrameDialogs';
import { getSectionName } from './getSectionName';
import { ActingNotice } from './header/ActingNotice';
import { AppHeader } from './header/AppHeader';
import { MainNavigation } from './navigation/MainNavigation';
import { OfflineMessage } from './OfflineMessage';
import { useSectionTitle } from './useSectionTitle';

/** What a signed-in person has around every page. */
export function AppLayout() {
  const { formatMessage } = useIntl();
  const { location } = useRouter();
  const dispatch = useAppDispatch();
  const user = useAppSelector(getCurrentUser);
  const isMoreOpen = useAppSelector(({ appUI }) => appUI.isMoreMenuOpen);
  const title = useSectionTitle(getSectionName(location.pathname));
  usePageTitle(title || formatMessage({ id: 'label.navigation_home' }));

  const content = useRef<HTMLElement>(null);
  const closeMore = useCallback(() => void dispatch(appUIActions.closeMoreMenu()), [dispatch]);

  useEffect(closeMore, [closeMore]);

  return (
    <div className={classNames('qvr-page', styles.page)}>
      <SkipLink content={content} />
      <AppHeader />
      <ActingNotice />
      {user && <MainNavigation currentUser={user} />}
      {isMoreOpen && (
        <button
          type="button"
          tabIndex={-1}
          aria-label={formatMessage({ id: 'label.close' })}
          className={classNames('menu-scrim', styles.scrim)}
          onClick={closeMore}
        />
      )}
      <main
        ref={content}
        id="content"
        tabIndex={-1}
        className={classNames('qvr-content', styles.content)}
      >
        <OfflineMessage />
        <HelloBoundary hello={helloActions.homeHello} goodbye={helloActions.homeGoodbye}>
          {user ? <Panels title={title} /> : <Loader />}
        </HelloBoundary>
      </main>
      <BodyClassName className={isMoreOpen ? 'app-user menu-open' : 'app-user'} />
      <FrameDialogs />
    </div>
  );
}
