import { useAppSelector } from '#/core/store/hooks';
import { decodeBase64Safe } from '#/core/utilities/decodeBase64Safe';
import { withLabel } from '#/i18n/withLabel';
import { Button } from '#/ui/kit/Button';
import { Popup } from '#/ui/kit/Popup';
import styles from './VersionInfoPopup.module.css';

const VERSIONS = [
  ['clientId', 'Client ID'],
  ['systemId', 'System ID'],
  ['nativeMobileVersion', 'App Version'],
  ['nativeDesktopVersion', 'App Version'],
] as const;

/** A small link at the foot of the pages before the sign-in: support asks for the versions. */
export function VersionInfoPopup() {
  const versions = useAppSelector((state) => state.appVersion);
  return (
    <footer className={styles.foot}>
      <Popup placement="top" trigger={<Button text>Version Info</Button>}>
        {VERSIONS.map(([key, name]) => {
          const version = decodeBase64Safe(versions[key]);
          return version && <div key={key}>{withLabel(name, version)}</div>;
        })}
      </Popup>
    </footer>
  );
}
