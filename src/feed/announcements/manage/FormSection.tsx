/*
 * Ties a section to its heading by a generated id, so that several can stand on one page, and puts
 * Boundaries around the children but not around the heading.
 */
import { useId, type ReactNode } from 'react';
import { Boundaries } from '#/ui/boundary/Boundaries';
import styles from './manage.module.css';

interface FormSectionProps {
  readonly title: ReactNode;
  readonly children: ReactNode;
}

/** A part of the announcement under its own heading. */
export function FormSection({ title, children }: FormSectionProps) {
  const titleId = useId();
  return (
    <section className={styles.section} aria-labelledby={titleId}>
      <h3 id={titleId}>{title}</h3>
      <Boundaries>{children}</Boundaries>
    </section>
  );
}
