import { desktopBridge } from '#/backend/shells/desktopBridge';
import { openExternalUrlInNative } from '#/backend/shells/openExternalUrlInNative';
import { platformDetect } from '#/backend/shells/platformDetect';
import { useAppSelector } from '#/core/store/hooks';
import { APP_DOWNLOAD_LINKS } from '#/core/utilities/appDownloadLinks';
import { COMPATIBILITY_STATES } from '#/core/version/compatibilityActions';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { Dialog } from '#/ui/kit/Dialog';

/** Stands over every page while the server refuses this version of a shell's client. */
export function CompatibilityDialog() {
  const { formatMessage } = useIntl();
  const isUnsupported = useAppSelector(
    ({ compatibilityCheck }) => compatibilityCheck.compatible === COMPATIBILITY_STATES.UNSUPPORTED,
  );
  const hasNoUpdate = useAppSelector(
    ({ compatibilityCheck }) => compatibilityCheck.desktopUpdateNotAvailable,
  );
  const update = findUpdate();
  return (
    <Dialog
      open={isUnsupported}
      onClose={stayOpen}
      closeButton={null}
      closeOnDimmerClick={false}
      size="small"
      role="alertdialog"
      header={formatMessage({ id: 'ui.update.title' })}
      actions={
        update && (
          <Button primary onClick={update.get}>
            {formatMessage({ id: update.id })}
          </Button>
        )
      }
    >
      <p>{formatMessage({ id: 'ui.update.hint' })}</p>
      {hasNoUpdate && <p>{formatMessage({ id: 'ui.update.none_found' })}</p>}
    </Dialog>
  );
}

/** Where the new version comes from; nothing where nobody has said that. */
function findUpdate() {
  if (platformDetect.isDesktopShell()) {
    return { id: 'ui.update.check', get: desktopBridge.forceCheckUpdate } as const;
  }
  const { iosUrl, androidUrl } = APP_DOWNLOAD_LINKS;
  const address = platformDetect.isIOSApp() ? iosUrl : androidUrl;
  return address && ({ id: 'ui.update.get', get: () => openExternalUrlInNative(address) } as const);
}

/** Only another verdict of the server closes it. */
function stayOpen(): void {}
