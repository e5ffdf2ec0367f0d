import { isValidElement, type ReactNode } from 'react';
import { appRoutes } from '#/core/routes/appRoutes';
import { matchPath } from '#/core/routes/matchPath';
import { useLocation } from '#/core/routes/useLocation';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import styles from './BackTitleMenu.module.css';
import { useGoBack } from './useGoBack';
import { useIsBeside } from './useShownItem';

interface BackTitleMenuProps {
  /** A text becomes a heading; an element stays as it is. */
  readonly title?: ReactNode;
  /** Stands in the place of the button that leads back. */
  readonly customBackButton?: ReactNode;
  readonly noBack?: boolean;
  /** Where the button leads when there is nothing to go back to: to the list that this has covered, else home. */
  readonly fallbackUrl?: string;
}

/** The title bar of the detail column: `<BackTitleMenu title="CS-7: Printer" />`. It stays in sight. */
export function BackTitleMenu({
  title,
  customBackButton,
  noBack = false,
  fallbackUrl,
}: BackTitleMenuProps) {
  return (
    <div className={styles.bar}>
      {customBackButton ?? (!noBack && <BackItem fallbackUrl={fallbackUrl} />)}
      {isValidElement(title) ? title : title != null && <h2 className={styles.title}>{title}</h2>}
    </div>
  );
}

function BackItem({ fallbackUrl }: Pick<BackTitleMenuProps, 'fallbackUrl'>) {
  const { formatMessage } = useIntl();
  const { pathname } = useLocation();
  const list = useIsBeside() ? undefined : findList(pathname);
  const goBack = useGoBack(fallbackUrl ?? appRoutes.genPath(list ?? 'app.toDo'));
  return (
    <Button transparent icon="chevron left" className={styles.back} onClick={goBack}>
      {formatMessage({ id: 'label.back' })}
    </Button>
  );
}

/** On a phone, what is chosen in them takes their place. */
const LISTS = [
  'app.casesFeed',
  'app.approvalsFeed',
  'app.requests',
  'app.directory',
  'app.newHireProgress',
  'app.messages.scoped',
  'app.messages.direct',
] as const;

function findList(pathname: string) {
  return LISTS.find((key) => matchPath(pathname, appRoutes.genPath(key)));
}
