import { useMemo, useState } from 'react';
import { ConsolePage } from '../../admin/page/ConsolePage';
import { Dashboard } from '../../dashboard/Dashboard';
import type { DashboardWidgetConfig } from '../../dashboard/records';
import { useWords } from './words';

const WEEKS = ['5/6', '5/13', '5/20', '5/27'];
const PEOPLE = [12, 31, 24, 18, 9, 27, 14, 6, 11, 3, 2, 8];

/** One widget of each kind. A click on what a chart shows is told above it. */
export function DashboardExample() {
  const words = useWords();
  const [clicked, setClicked] = useState('');
  const config = useMemo((): readonly DashboardWidgetConfig[] => {
    const onClick = (element: unknown) => setClicked(JSON.stringify(element));
    const kinds = Object.values(words.kinds);
    return [
      {
        widget: 'stats',
        title: words.figures,
        actions: [{ content: words.details, onClick: () => onClick(words.details) }],
        data: [
          { label: words.cases, value: 1128, onClick: () => onClick(words.cases) },
          { label: words.solved, value: 1204, sub: '94%' },
          { label: words.answers, value: '74%' },
        ],
      },
      {
        widget: 'line',
        title: words.casesADay,
        description: words.askedHint,
        axisBottomLabel: words.period,
        axisLeftLabel: words.cases,
        enableSlices: 'x',
        data: kinds.slice(0, 2).map((id, row) => ({
          id,
          data: WEEKS.map((x, index) => ({ x, y: PEOPLE[row * 4 + index] })),
        })),
      },
      {
        widget: 'bar',
        title: words.asked,
        axisLeftLabel: words.cases,
        axisBottomLabel: words.period,
        keys: kinds,
        indexBy: 'week',
        onClick,
        data: WEEKS.map((week, row) => ({
          week,
          ...Object.fromEntries(kinds.map((kind, index) => [kind, PEOPLE[(row + index) % 12]])),
        })),
      },
      {
        widget: 'bar',
        title: words.questions[0],
        layout: 'horizontal',
        axisLeft: null,
        onClick,
        data: words.questions.map((id, index) => ({ id, value: PEOPLE[index] })),
      },
      {
        widget: 'pie',
        title: words.kind,
        onClick,
        data: kinds.map((id, index) => ({ id, value: PEOPLE[index] })),
      },
      {
        widget: 'pie',
        title: words.all,
        enableRadialLabels: false,
        data: kinds.map((id, index) => ({ id, value: PEOPLE[index] })),
      },
      {
        widget: 'bubble',
        title: words.locations,
        onClick,
        data: PEOPLE.map((value, index) => ({ id: `${words.location} ${index + 1}`, value })),
      },
      {
        widget: 'geo-map',
        title: words.address,
        onClick,
        data: [
          { id: 'GBR', value: 412 },
          { id: 'PRT', value: 97 },
          { id: 'USA', value: 230 },
          { id: 'IND', value: 0 },
        ],
      },
      {
        widget: 'heat-map',
        title: words.columns,
        indexBy: 'week',
        data: WEEKS.map((week, row) => ({
          week,
          ...Object.fromEntries(kinds.map((kind, index) => [kind, PEOPLE[(row + index) % 12]])),
        })),
      },
      {
        widget: 'list',
        title: words.delivery,
        height: 240,
        keys: ['title', 'count'],
        header: { settings: { sticky: true } },
        footer: { data: { count: { value: 165 } } },
        rowAction: onClick,
        data: PEOPLE.map((count, id) => ({ id, title: `${words.location} ${id + 1}`, count })),
      },
      { widget: 'list', title: words.loading },
      { widget: 'pie', title: words.empty, data: [] },
    ];
  }, [words]);
  return (
    <ConsolePage title={words.dashboard} sub={clicked}>
      <Dashboard config={config} />
    </ConsolePage>
  );
}
