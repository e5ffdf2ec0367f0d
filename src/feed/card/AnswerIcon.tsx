import { Icon } from '#/ui/kit/Icon';
import styles from './card.module.css';

/** Mouths, from unhappy to happy. */
const MOUTHS = ['M8 16.5q4-3.5 8 0', 'M8.5 15.5h7', 'M8 14.5q4 4 8 0'];

/** What stands above the words of an answer: a face for "feedback-0" to "feedback-2", or a thumb. */
export function AnswerIcon({ name = '', alt }: { readonly name?: string; readonly alt?: string }) {
  const mouth = MOUTHS[Number(/^feedback-(\d)$/.exec(name)?.[1])];
  if (mouth) {
    const label = alt ? ({ role: 'img', 'aria-label': alt } as const) : { 'aria-hidden': true };
    return (
      <svg className={styles.face} viewBox="0 0 24 24" {...label}>
        <path d={`M12 2.5a9.5 9.5 0 1 0 0 19 9.5 9.5 0 0 0 0-19ZM8.5 9v1.5M15.5 9v1.5${mouth}`} />
      </svg>
    );
  }
  if (name !== 'thumbs up outline' && name !== 'thumbs down outline') return null;
  return <Icon name={name} title={alt} size="large" />;
}
