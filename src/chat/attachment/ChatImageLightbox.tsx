/*
 * Shows one picture enlarged, with a download link laid out as a button. It keeps no state: the
 * caller decides through `open` whether it shows, and a click that reaches the lightbox asks the
 * caller to close it.
 */
import { externalDownloadHandler } from '#/backend/shells/externalDownloadHandler';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { Lightbox } from '#/ui/modals/Lightbox';
import styles from './ChatImageLightbox.module.css';

interface ChatImageLightboxProps {
  readonly address: string;
  readonly alt: string;
  readonly open: boolean;
  readonly onClose: () => void;
  readonly onLoad: () => void;
}

/** A picture of the conversation over the whole window. */
export function ChatImageLightbox({ address, alt, open, onClose, onLoad }: ChatImageLightboxProps) {
  const { formatMessage } = useIntl();
  // Used twice, as the link's accessible name and as its visible text. Browsers ignore the
  // `download` attribute for other origins, hence the new tab as well.
  const label = formatMessage({ id: 'label.download' });
  return (
    <Lightbox open={open} aria-label={alt} onClick={onClose}>
      <img className={styles.picture} src={address} alt={alt} onLoad={onLoad} />
      <Button
        className={styles.download}
        icon="download"
        render={
          <a
            href={address}
            aria-label={label}
            download
            target="_blank"
            rel="noreferrer"
            onClick={externalDownloadHandler}
          />
        }
      >
        {label}
      </Button>
    </Lightbox>
  );
}
