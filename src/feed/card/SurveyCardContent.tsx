import type { Card } from '../records';
import { CardContent } from './CardContent';
import { SurveyButtons } from './SurveyButtons';

interface SurveyCardContentProps {
  readonly card: Card;
  readonly isDoingAction?: boolean;
}

/** A question and its answers. */
export function SurveyCardContent({ card, isDoingAction }: SurveyCardContentProps) {
  return (
    <>
      <CardContent card={card} />
      <SurveyButtons card={card} isDoingAction={isDoingAction} />
    </>
  );
}
