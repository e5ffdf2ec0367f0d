import type { ReactNode } from 'react';
import { getFormErrors } from '#/core/forms/formSelectors';
import { useAppSelector } from '#/core/store/hooks';
import type { MessageId } from '#/i18n/messageIds';
import { useIntl } from '#/i18n/useIntl';
import styles from './edit.module.css';
import { PROFILE_FORM } from './profileValues';

interface FactProps {
  readonly label: MessageId;
  /** The value's place in the form, which may say that something is wrong with it. */
  readonly name?: string;
  /** Has a line of its own. */
  readonly isWide?: boolean;
  /** Without it, and without an error, the fact is left out. */
  readonly children: ReactNode;
}

/** Something that people read about themselves, and others change. */
export function Fact({ label, name = '', isWide, children }: FactProps) {
  const { formatMessage } = useIntl();
  const error = useAppSelector((state) => getFormErrors(state, PROFILE_FORM)[name]);
  if (!children && !error) return null;
  return (
    <div className={isWide ? styles.wide : undefined}>
      <dt>{formatMessage({ id: label })}</dt>
      <dd>
        {children}
        {typeof error === 'string' && <span className={styles.problem}>{error}</span>}
      </dd>
    </div>
  );
}
