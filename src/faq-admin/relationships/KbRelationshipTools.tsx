import { useState } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { ConfirmDialog } from '#/ui/kit/ConfirmDialog';
import { KbAnnotationDropdown } from './KbAnnotationDropdown';
import styles from './KbRelationshipTools.module.css';

interface KbRelationshipToolsProps {
  /** What it is about, for screen readers. */
  readonly title: string;
  /** As it is chosen now; empty for neither. */
  readonly annotation: string;
  readonly canSave: boolean;
  readonly onChange: (annotation: string) => void;
  /** When one of them rejects, somebody has told of it, and it can be tried again. */
  readonly onSave: () => Promise<void>;
  readonly onDelete: () => Promise<void>;
}

/** How an article stands to a question, with the buttons that save and end it. */
export function KbRelationshipTools({
  title,
  annotation,
  canSave,
  onChange,
  onSave,
  onDelete,
}: KbRelationshipToolsProps) {
  const { formatMessage } = useIntl();
  const [busy, setBusy] = useState<'saving' | 'deleting'>();
  const [isAsking, setAsking] = useState(false);
  const run = async (step: NonNullable<typeof busy>, work: () => Promise<void>) => {
    if (busy) return;
    setBusy(step);
    try {
      await work();
      setAsking(false);
    } catch {
      // Everything stays as it was.
    }
    setBusy(undefined);
  };
  return (
    <div className={styles.tools}>
      <KbAnnotationDropdown aria-label={title} annotation={annotation} onChange={onChange} />
      <Button
        basic
        primary
        size="small"
        disabled={!canSave}
        loading={busy === 'saving'}
        onClick={() => void run('saving', onSave)}
      >
        {formatMessage({ id: 'label.save' })}
      </Button>
      <Button
        transparent
        size="small"
        icon="trash"
        aria-label={formatMessage({ id: 'label.delete' })}
        onClick={() => setAsking(true)}
      />
      <ConfirmDialog
        open={isAsking}
        negative
        header={formatMessage({ id: 'console.relationships.delete_title' })}
        content={formatMessage({ id: 'console.relationships.delete_question' })}
        confirmButton={formatMessage({ id: 'label.delete' })}
        loading={busy === 'deleting'}
        onConfirm={() => void run('deleting', onDelete)}
        onCancel={() => setAsking(false)}
      />
    </div>
  );
}
