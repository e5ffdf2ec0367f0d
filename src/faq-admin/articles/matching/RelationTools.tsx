import { useState } from 'react';
import { useAppDispatch } from '#/core/store/hooks';
import { KbRelationshipTools } from '../../relationships/KbRelationshipTools';
import { articleIntentThunks, type ArticleIntentRelation } from './articleIntentCommands';

interface RelationToolsProps {
  readonly relation: ArticleIntentRelation;
  /** What the server holds may be another thing now. */
  readonly onChanged: () => void;
}

/** How the article stands to one of the questions that lead to it. */
export function RelationTools({ relation, onChanged }: RelationToolsProps) {
  const dispatch = useAppDispatch();
  const [chosen, setChosen] = useState<string>();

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
    if (!chosen) return;
    try {
      await dispatch(articleIntentThunks.saveAnnotation(relation, chosen));
      setSaved(true);
    } catch {
      setChosen(undefined);
    }
    onChanged();
  };
  return (
    <KbRelationshipTools
      title={relation.title}
      annotation={chosen ?? relation.annotation}
      canSave={chosen !== undefined && !isSaved && chosen !== relation.annotation}
      onChange={(annotation) => {
        setSaved(false);
        setChosen(annotation);
      }}
      onSave={save}
      onDelete={async () => {
        await dispatch(articleIntentThunks.deleteRelation(relation));
        onChanged();
      }}
    />
  );
}
