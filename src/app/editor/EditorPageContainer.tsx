import { HelloBoundary } from '#/app/hello/HelloBoundary';
import { helloActions } from '#/app/hello/helloCommands';
import { appRoutes } from '#/core/routes/appRoutes';
import { matchPath } from '#/core/routes/matchPath';
import { PageSwitch } from '#/core/routes/PageSwitch';
import { useLocation } from '#/core/routes/useLocation';
import { useAppSelector } from '#/core/store/hooks';
import { getCurrentUser } from '#/core/users/currentUser';
import { Boundaries } from '#/ui/boundary/Boundaries';
import { useShownChain } from '#/workflow-editor/chain/useShownChain';
import { EditorBreadcrumb } from '#/workflow-editor/frame/EditorBreadcrumb';
import { EditorHeader } from '#/workflow-editor/frame/EditorHeader';
import styles from './EditorPageContainer.module.css';
import { EDITOR_PAGES } from './editorPages';

/** The workflow editor: its bar, the way to the open page, and that page. */
export function EditorPageContainer() {
  const { pathname } = useLocation();
  const currentUser = useAppSelector(getCurrentUser);
  const opened = matchPath(pathname, appRoutes.genFullPattern('editor.workflow'));
  const chain = useShownChain(Number(opened?.params.workflowID));
  return (
    <HelloBoundary hello={helloActions.editorHello}>
      <div className={styles.frame}>
        <EditorHeader currentUser={currentUser} />
        <main className={styles.page}>
          <EditorBreadcrumb tasks={chain?.items} workflowName={chain?.workflow.name ?? ''} />
          <Boundaries resetKey={pathname}>
            <PageSwitch pages={EDITOR_PAGES} />
          </Boundaries>
        </main>
      </div>
    </HelloBoundary>
  );
}
