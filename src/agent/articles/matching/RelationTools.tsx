import { useState } from 'react';
import { useAppDispatch } from '#/core/store/hooks';
import { KbAnnotationDropdown } from '#/faq-admin/relationships/KbAnnotationDropdown';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { ConfirmDialog } from '#/ui/kit/ConfirmDialog';
import { articleIntentThunks, type ArticleIntentRelation } from './articleIntentCommands';
import styles from './RelationTools.module.css';

interface RelationToolsProps {
  readonly relation: ArticleIntentRelation;
  /** What the server holds may be another thing now. */
  readonly onChanged: () => void;
}

/** How the article stands to one of the questions that lead to it. */
export function RelationTools({ relation, onChanged }: RelationToolsProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const [chosen, setChosen] = useState<string>();
  const [busy, setBusy] = useState<'saving' | 'deleting'>();
  const [isAsking, setAsking] = useState(false);

  // What was saved stays in sight until the server's own words for it are there.
  const [seen, setSeen] = useState(relation);
  const [isSaved, setSaved] = useState(false);
  if (seen !== relation) {
    setSeen(relation);
    if (isSaved) {
      setSaved(false);
      setChosen(undefined);
    }
  }

  const save = async () => {
    if (!chosen || busy) return;
    setBusy('saving');
    try {
      await dispatch(articleIntentThunks.saveAnnotation(relation, chosen));
      setSaved(true);
    } catch {
      setChosen(undefined);
    }
    setBusy(undefined);
    onChanged();
  };
  const remove = async () => {
    if (busy) return;
    setBusy('deleting');
    try {
      await dispatch(articleIntentThunks.deleteRelation(relation));
      setAsking(false);
      onChanged();
    } catch {
      // The question stays open for another try.
    }
    setBusy(undefined);
  };
  return (
    <div className={styles.tools}>
      <KbAnnotationDropdown
        aria-label={relation.title}
        annotation={chosen ?? relation.annotation}
        onChange={(annotation) => {
          setSaved(false);
          setChosen(annotation);
        }}
      />
      <Button
        basic
        primary
        size="small"
        disabled={!chosen || isSaved || chosen === relation.annotation}
        loading={busy === 'saving'}
        onClick={() => void save()}
      >
        {formatMessage({ id: 'label.save' })}
      </Button>
      <Button
        transparent
        size="small"
        icon="trash"
        aria-label={formatMessage({ id: 'label.delete' })}
        disabled={busy === 'saving'}
        onClick={() => setAsking(true)}
      />
      <ConfirmDialog
        open={isAsking}
        negative
        header={formatMessage({ id: 'console.relationships.delete_title' })}
        content={formatMessage({ id: 'console.relationships.delete_question' })}
        confirmButton={formatMessage({ id: 'label.delete' })}
        loading={busy === 'deleting'}
        onConfirm={() => void remove()}
        onCancel={() => setAsking(false)}
      />
    </div>
  );
}
