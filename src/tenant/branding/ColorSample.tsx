import { colord, extend } from 'colord';
import a11yPlugin from 'colord/plugins/a11y';
import { useState } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { isColorValid } from './brandingValues';
import styles from './ColorSample.module.css';

extend([a11yPlugin]);

/** What the application takes where a company has chosen nothing. */
const NO_COLOR = '#ccc';

interface ColorSampleProps {
  readonly name: string;
  readonly primary: string;
  /** Empty where the header has the primary colour. */
  readonly header: string;
}

/** The colours while they are being chosen, with words on them. Says so when those will be hard to read. */
export function ColorSample({ name, primary, header }: ColorSampleProps) {
  const { formatMessage } = useIntl();
  const shownPrimary = useLastColor(primary || NO_COLOR);
  const shownHeader = useLastColor(header || primary || NO_COLOR);
  const isHard = isHardToRead(shownHeader) || isHardToRead(shownPrimary);
  return (
    <div className={styles.sample}>
      <div aria-hidden className={styles.page}>
        <div className={styles.bar} style={paint(shownHeader)}>
          {name}
        </div>
        <span className={styles.button} style={paint(shownPrimary)}>
          {formatMessage({ id: 'console.branding.sample' })}
        </span>
      </div>
      <output>{isHard && formatMessage({ id: 'console.branding.hard_to_read' })}</output>
    </div>
  );
}

/** What somebody is typing is no colour most of the time. */
function useLastColor(text: string): string {
  const [last, setLast] = useState(NO_COLOR);
  if (text !== last && isColorValid(text)) setLast(text);
  return last;
}

/** The application writes in white wherever large letters can still be read on the colour. */
function isTextWhite(ground: string): boolean {
  return colord(ground).contrast('#fff') >= 3;
}

function isHardToRead(ground: string): boolean {
  return isTextWhite(ground) && colord(ground).contrast('#fff') < 4.5;
}

function paint(ground: string) {
  return { backgroundColor: ground, color: isTextWhite(ground) ? '#fff' : '#000' };
}
