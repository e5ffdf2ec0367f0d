import { useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { BackTitleMenu } from '#/ui/panels/BackTitleMenu';
import { CardContent } from '../card/CardContent';
import { CardHeader } from '../card/CardHeader';
import { CardImage } from '../card/CardImage';
import { CardStateBadge } from '../card/CardStateBadge';
import { SurveyCardContent } from '../card/SurveyCardContent';
import { useCardSurroundings } from '../CardSurroundings';
import { isSurvey, translateCard } from '../cardTexts';
import type { Card } from '../records';
import { writeEta } from '../writeDate';
import { DetailActions } from './DetailActions';
import styles from './ShownCard.module.css';

/** A card with room around it, and all that can be done about it. */
export function ShownCard({ card: stored }: { readonly card: Card }) {
  const { formatMessage, locale } = useIntl();
  const surroundings = useCardSurroundings();
  const { currentUserId, isServiceRequestEnabled, language } = surroundings;
  const isDoingAction = useAppSelector(({ todo }) =>
    Boolean(todo.cardsState[stored.id]?.isDoingAction),
  );
  const card = translateCard(stored, language);
  const eta = writeEta(card, locale);
  return (
    <>
      <BackTitleMenu title={<CardHeader card={card} className={styles.title} />} />
      <article className={styles.card}>
        <div className={styles.image}>
          <CardImage card={card} currentUserId={currentUserId} />
        </div>
        <div className={styles.words}>
          {isSurvey(card) ? (
            <SurveyCardContent card={card} isDoingAction={isDoingAction} />
          ) : (
            <CardContent
              card={card}
              currentUserId={currentUserId}
              isServiceRequestEnabled={isServiceRequestEnabled}
            />
          )}
          <p className={styles.state}>
            {eta && formatMessage({ id: 'ui.feed.eta' }, { time: eta })}
            <CardStateBadge card={card} />
          </p>
          <DetailActions card={card} isDoingAction={isDoingAction} />
        </div>
      </article>
    </>
  );
}
