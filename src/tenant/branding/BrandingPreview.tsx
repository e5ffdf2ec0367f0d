import type { ReactNode } from 'react';
import { Header } from '#/ui/kit/Header';
import styles from './BrandingPreview.module.css';

interface BrandingPreviewProps {
  readonly title: string;
  /** The picture of a screen. What is behind it shows through its transparent parts. */
  readonly picture: string;
  readonly color?: string;
  readonly background?: string | null;
  /** What lies between the ground and the picture. */
  readonly behind?: ReactNode;
  /** What lies on the picture. */
  readonly children?: ReactNode;
}

/** One screen of the application in the company's colours and with its pictures. */
export function BrandingPreview({
  title,
  picture,
  color = '#108a79',
  background,
  behind,
  children,
}: BrandingPreviewProps) {
  return (
    <section className={styles.preview}>
      <Header as="h4">{title}</Header>
      <div
        className={styles.screen}
        style={{
          backgroundColor: color,
          backgroundImage: background ? `url(${JSON.stringify(background)})` : undefined,
        }}
      >
        {behind}
        <img src={picture} alt={title} className={styles.picture} />
        {children}
      </div>
    </section>
  );
}
