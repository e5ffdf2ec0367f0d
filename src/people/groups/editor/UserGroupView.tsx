import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { Dialog } from '#/ui/kit/Dialog';
import { splitExpression } from '../groupExpression';
import type { UserGroup } from '../records';
import styles from './groupEditor.module.css';
import { GroupPreviewPane } from './GroupPreviewPane';

interface UserGroupViewProps {
  readonly group: UserGroup;
  readonly onClose: () => void;
}

/** Shows whom a group means. */
export function UserGroupView({ group, onClose }: UserGroupViewProps) {
  const { formatMessage } = useIntl();
  return (
    <Dialog
      open
      size="large"
      header={formatMessage({ id: 'console.groups.view_title' })}
      onClose={onClose}
      actions={
        <Button primary onClick={onClose}>
          {formatMessage({ id: 'label.close' })}
        </Button>
      }
    >
      <h3 className={styles.name}>{group.name}</h3>
      <GroupPreviewPane parts={splitExpression(group.filter ?? '')} />
    </Dialog>
  );
}
