import { useState } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { ConfirmDialog } from '#/ui/kit/ConfirmDialog';
import type { KbRelationshipItem } from '../kbRelationships';
import { KbAnnotationDropdown } from './KbAnnotationDropdown';
import styles from './KbRelationshipTools.module.css';

interface KbRelationshipToolsProps {
  readonly item: KbRelationshipItem;
  readonly onChange: (annotation: string) => void;
  /** Both tell of a failure themselves. */
  readonly onSave: () => Promise<void>;
  readonly onDelete: () => Promise<void>;
}

/** How an article stands to a question, with the buttons that save and end it. */
export function KbRelationshipTools({
  item,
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
    // The client has told of a failure, and the row is as it was.
    await work().catch(() => undefined);
    setBusy(undefined);
  };
  return (
    <div className={styles.tools} inert={busy === 'saving'}>
      <KbAnnotationDropdown
        aria-label={item.title}
        annotation={item.annotation}
        onChange={onChange}
      />
      <Button
        basic
        primary
        size="small"
        disabled={!item.isDirty}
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
