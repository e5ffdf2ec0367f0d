import { Icon } from '#/ui/kit/Icon';
import { Image } from '#/ui/kit/Image';
import { BlockFrame } from '../BlockFrame';
import type { BlockProps } from '../createBlock';
import type { cardDefinition } from './presentationDefinitions';
import styles from './presentation.module.css';

/** Somebody's business card. A task may write more around the four lines, and give it a picture. */
export function CardBlock({
  email,
  fullName,
  mobilePhone,
  title,
  record,
}: BlockProps<typeof cardDefinition>) {
  const [header, meta, description, extra, image] = (
    ['header', 'meta', 'description', 'extra', 'image'] as const
  ).map((name) => readText(record[name]));
  return (
    <BlockFrame className={styles.card}>
      <Image src={image} alt="" fallback={<Icon name="user" />} />
      <div>
        {header && <strong>{header}</strong>}
        {meta && <span>{meta}</span>}
        {description && <p>{description}</p>}
        <strong className="mock name">{fullName}</strong>
        <span className="mock title">{title}</span>
        <span className="mock phone">{mobilePhone}</span>
        <span className="mock email">{email}</span>
        {extra && <span>{extra}</span>}
      </div>
    </BlockFrame>
  );
}

/** Nobody has said what they are. */
function readText(value: unknown): string | undefined {
  return typeof value === 'string' || typeof value === 'number' ? `${value}` : undefined;
}
