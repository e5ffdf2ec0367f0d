import type { ReactNode } from 'react';
import { BlockModal } from '#/ui/modals/BlockModal';
import { CloseButton } from '#/ui/modals/CloseButton';
import { QvrModal } from '#/ui/modals/QvrModal';
import styles from './pictures.module.css';

interface PictureDialogProps {
  readonly open: boolean;
  readonly onClose: () => void;
  readonly title: string;
  readonly actions: ReactNode;
  /** The part of the page that it covers; otherwise it stands over all of it. */
  readonly mountNodeSelector?: string;
  readonly children: ReactNode;
}

/** The window in which people choose one of their pictures. */
export function PictureDialog({
  title,
  actions,
  mountNodeSelector,
  children,
  ...rest
}: PictureDialogProps) {
  const content = <div className={styles.content}>{children}</div>;
  return mountNodeSelector ? (
    <BlockModal
      {...rest}
      mountNodeSelector={mountNodeSelector}
      modalTitle={title}
      modalActions={actions}
    >
      {content}
    </BlockModal>
  ) : (
    <QvrModal
      {...rest}
      header={title}
      content={content}
      actions={actions}
      closeOnDimmerClick={false}
      closeIcon={<CloseButton className="close" text="label.close" onClick={rest.onClose} />}
    />
  );
}
