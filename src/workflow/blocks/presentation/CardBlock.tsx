import { Icon } from '#/ui/kit/Icon';
import { BlockFrame } from '../BlockFrame';
import type { BlockProps } from '../createBlock';
import type { cardDefinition } from './presentationDefinitions';
import styles from './presentation.module.css';

/** Somebody's business card. */
export function CardBlock({
  email,
  fullName,
  mobilePhone,
  title,
}: BlockProps<typeof cardDefinition>) {
  return (
    <BlockFrame className={styles.card}>
      <Icon name="user" />
      <strong className="mock name">{fullName}</strong>
      <span className="mock title">{title}</span>
      <span className="mock phone">{mobilePhone}</span>
      <span className="mock email">{email}</span>
    </BlockFrame>
  );
}
