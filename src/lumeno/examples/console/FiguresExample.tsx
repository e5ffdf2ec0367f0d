import { useState } from 'react';
import { useLocation } from '#/core/routes/useLocation';
import type { LoadState } from '#/core/store/loadState';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { Dropdown } from '#/ui/kit/Dropdown';
import { Table } from '#/ui/kit/Table';
import { TableRow } from '#/ui/kit/TableRow';
import { ConsolePage } from '../../admin/page/ConsolePage';
import { FigureFrame } from '../../admin/page/FigureFrame';
import { FigureTiles } from '../../admin/page/FigureTiles';
import { PageTools } from '../../admin/page/PageTools';
import styles from './FiguresExample.module.css';
import { LOCATIONS } from './locations';
import { useWords } from './words';

const DAYS = [14, 9, 21, 17, 12, 3, 2, 16, 19, 13, 11, 15, 4, 1, 18, 22, 14, 10, 13, 5, 2];
const ASKED = [312, 187, 96, 41];

/** Figures with the period above them. The address also shows them while they load, or after that has failed. */
export function FiguresExample() {
  const words = useWords();
  const { locale } = useIntl();
  const { query } = useLocation();
  const [days, setDays] = useState('30');
  const asked = query['state'];
  const state: LoadState = asked === 'loading' || asked === 'failed' ? asked : 'ready';
  const isKnown = state === 'ready';
  const write = (value: number, options?: Intl.NumberFormatOptions) =>
    isKnown
      ? new Intl.NumberFormat(locale, options).format(value)
      : state === 'failed'
        ? '–'
        : undefined;
  const frame = { state, isEmpty: !isKnown, onRetry: () => undefined };
  return (
    <ConsolePage title={words.figures} actions={<Button basic>{words.export}</Button>}>
      <PageTools>
        <Dropdown
          aria-label={words.period}
          options={Object.entries(words.periods).map(([value, text]) => ({ value, text }))}
          value={days}
          onChange={setDays}
        />
      </PageTools>
      <FigureTiles
        figures={[
          {
            label: words.cases,
            value: write(128),
            note: isKnown && words.more.replace('{count}', '12'),
          },
          { label: words.solved, value: write(1204) },
          { label: words.answers, value: write(0.74, { style: 'percent' }) },
          { label: words.medianTime, value: write(3.2, { style: 'unit', unit: 'hour' }) },
        ]}
      />
      <FigureFrame.Grid>
        <FigureFrame {...frame} title={words.casesADay}>
          <figure className={styles.days} aria-label={DAYS.join(', ')}>
            {DAYS.map((count, index) => (
              // oxlint-disable-next-line react/no-array-index-key -- a day is its place
              <span key={index} style={{ height: `${count * 4}%` }} />
            ))}
          </figure>
        </FigureFrame>
        <FigureFrame {...frame} title={words.locations} isEmpty>
          {LOCATIONS.length}
        </FigureFrame>
        <FigureFrame {...frame} title={words.asked} sub={words.askedHint} isWide>
          <Table
            aria-label={words.asked}
            headers={[
              words.question,
              { key: 'count', content: words.cases, numeric: true },
              { key: 'share', content: words.withoutCase, numeric: true },
            ]}
          >
            {words.questions.map((question, index) => (
              <TableRow key={question}>
                <td>{question}</td>
                <td className="numeric">{write(ASKED[index] ?? 0)}</td>
                <td className="numeric">{write(0.9 - index / 7, { style: 'percent' })}</td>
              </TableRow>
            ))}
          </Table>
        </FigureFrame>
      </FigureFrame.Grid>
    </ConsolePage>
  );
}
