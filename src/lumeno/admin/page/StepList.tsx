import { Link } from '#/core/routes/Link';
import { useIntl } from '#/i18n/useIntl';
import styles from './StepList.module.css';

export interface StepListProps {
  readonly titles: readonly string[];
  /** The step that is shown, counted from 0. */
  readonly place: number;
  /** Where the steps are pages of their own: their addresses, and what is done there. */
  readonly pages?: readonly { readonly to: string; readonly hint: string }[];
}

/** Shows how far somebody has come; a phone shows the present step alone: `<StepList titles={['File', 'Columns', 'Import']} place={1} />`. */
export function StepList({ titles, place, pages }: StepListProps) {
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
            <StepName title={title} page={pages?.[index]} />
          </li>
        ))}
      </ol>
    </div>
  );
}

interface StepNameProps {
  readonly title: string;
  readonly page?: NonNullable<StepListProps['pages']>[number];
}

function StepName({ title, page }: StepNameProps) {
  if (!page) return title;
  return (
    <Link to={page.to}>
      {title}
      <small>{page.hint}</small>
    </Link>
  );
}
