import { useAppDispatch } from '#/core/store/hooks';
import { Button } from '#/ui/kit/Button';
import { useCardSurroundings } from '../CardSurroundings';
import { dismissCard } from '../actOnCard';
import type { Card } from '../records';
import { AnswerIcon } from './AnswerIcon';
import styles from './card.module.css';
import { listAnswers } from './listAnswers';

interface SurveyButtonsProps {
  readonly card: Card;
  readonly isDoingAction?: boolean;
}

/** The answers that a survey offers. The card leaves once one of them has reached the server. */
export function SurveyButtons({ card, isDoingAction = false }: SurveyButtonsProps) {
  const dispatch = useAppDispatch();
  const surroundings = useCardSurroundings();
  const answers = listAnswers(card);
  if (answers.length === 0) return null;
  return (
    <div className={styles.answers}>
      {answers.map(({ key, label, icon, alt, isEnabled, give }) => (
        <Button
          key={key}
          basic
          primary
          disabled={!isEnabled}
          loading={isDoingAction}
          className={icon ? styles.iconButton : undefined}
          onClick={() => void dispatch(dismissCard(card, surroundings.history, give(surroundings)))}
        >
          <AnswerIcon name={icon} alt={alt} />
          {label}
        </Button>
      ))}
    </div>
  );
}
