import { isValidElement, type ReactNode } from 'react';
import { appRoutes } from '#/core/routes/appRoutes';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import styles from './BackTitleMenu.module.css';
import { useGoBack } from './useGoBack';

interface BackTitleMenuProps {
  /** A text becomes a heading; an element stays as it is. */
  readonly title?: ReactNode;
  /** Stands in the place of the button that leads back. */
  readonly customBackButton?: ReactNode;
  readonly noBack?: boolean;
  /** Where the button leads when there is nothing to go back to: home, unless said otherwise. */
  readonly fallbackUrl?: string;
}

/** The title bar of the detail column: `<BackTitleMenu title="CS-7: Printer" />`. It stays in sight. */
export function BackTitleMenu({
  title,
  customBackButton,
  noBack = false,
  fallbackUrl = appRoutes.genPath('app.toDo'),
}: BackTitleMenuProps) {
  return (
    <div className={styles.bar}>
      {customBackButton ?? (!noBack && <BackItem fallbackUrl={fallbackUrl} />)}
      {isValidElement(title) ? title : title != null && <h2 className={styles.title}>{title}</h2>}
    </div>
  );
}

function BackItem({ fallbackUrl }: { readonly fallbackUrl: string }) {
  const { formatMessage } = useIntl();
  const goBack = useGoBack(fallbackUrl);
  return (
    <Button transparent icon="chevron left" className={styles.back} onClick={goBack}>
      {formatMessage({ id: 'label.back' })}
    </Button>
  );
}
