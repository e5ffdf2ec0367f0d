import type { ComponentProps } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { Icon } from '#/ui/kit/Icon';
import styles from './edit.module.css';

interface PictureButtonProps extends ComponentProps<'button'> {
  /** What the picture is. */
  readonly label: string;
}

/** A picture that can be pressed to change it. */
export function PictureButton({ label, children, ...rest }: PictureButtonProps) {
  const { formatMessage } = useIntl();
  return (
    <button type="button" {...rest} className={styles.picture}>
      <span className={styles.pictureName}>{label}</span>
      {children}
      <span className={styles.pictureEdit}>
        <Icon name="image" />
        {formatMessage({ id: 'label.edit' })}
      </span>
    </button>
  );
}
