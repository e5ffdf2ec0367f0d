import { appRoutes } from '#/core/routes/appRoutes';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { Dialog } from '#/ui/kit/Dialog';
import { ExternalLink } from '#/ui/text/ExternalLink';
import type { GroupUse } from '../userGroupCommands';

interface DeleteGroupRefusalProps {
  /** The announcements that need the group. */
  readonly uses: readonly GroupUse[];
  readonly onClose: () => void;
}

/** Says why a group can't be deleted, and where to take it out first. */
export function DeleteGroupRefusal({ uses, onClose }: DeleteGroupRefusalProps) {
  const { formatMessage } = useIntl();
  return (
    <Dialog
      open={uses.length > 0}
      size="small"
      header={formatMessage({ id: 'console.groups.delete' })}
      onClose={onClose}
      actions={
        <Button primary onClick={onClose}>
          {formatMessage({ id: 'label.ok' })}
        </Button>
      }
    >
      <p>{formatMessage({ id: 'console.groups.in_use' })}</p>
      <ul>
        {uses.map(({ id, name }) => (
          <li key={id}>
            <AnnouncementLink id={id}>
              {formatMessage({ id: 'console.groups.announcement' }, { name })}
            </AnnouncementLink>
          </li>
        ))}
      </ul>
      <p>{formatMessage({ id: 'console.groups.detach' })}</p>
    </Dialog>
  );
}

function AnnouncementLink({ id, children }: { readonly id: number; readonly children: string }) {
  const path = appRoutes.genPath('app.announcements.manage', { announcementID: id });
  return <ExternalLink href={path}>{children}</ExternalLink>;
}
