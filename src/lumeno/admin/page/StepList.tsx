import { useIntl } from '#/i18n/useIntl';
import styles from './StepList.module.css';

export interface StepListProps {
  readonly titles: readonly string[];
  /** The step that is shown, counted from 0. */
  readonly place: number;
}

/** Shows how far somebody has come; a phone shows the present step alone: `<StepList titles={['File', 'Columns', 'Import']} place={1} />`. */
export function StepList({ titles, place }: StepListProps) {
  const { formatMessage } = useIntl();
  return (
    <div className={styles.frame}>
      <output>
        {formatMessage({ id: 'ui.steps.position' }, { step: place + 1, count: titles.length })}
      </output>
      <ol className={styles.steps}>
        {titles.map((title, index) => (
          <li
            key={title}
            aria-current={index === place ? 'step' : undefined}
            className={index < place ? styles.done : undefined}
          >
            {title}
          </li>
        ))}
      </ol>
    </div>
  );
}
