import { useIntl } from '#/i18n/useIntl';
import { FigureTiles } from '../admin/page/FigureTiles';
import { getWidgetDataState } from './getWidgetDataState';
import type { StatSettings, WidgetSettings } from './records';
import { WidgetFrame } from './WidgetFrame';
import { writeFigure } from './writeFigure';

interface StatsWidgetProps extends WidgetSettings {
  readonly data?: readonly StatSettings[] | null;
}

/** Headline figures, some of which lead to what was counted. */
export function StatsWidget({ data, ...settings }: StatsWidgetProps) {
  const { locale } = useIntl();
  const write = (value: StatSettings['value']) => writeFigure(value, locale);
  return (
    <WidgetFrame {...settings} {...getWidgetDataState(data)} height="auto">
      <FigureTiles
        figures={(data ?? []).map(({ label, value, sub, onClick }) => ({
          label,
          value: write(value),
          note: write(sub),
          onClick,
        }))}
      />
    </WidgetFrame>
  );
}
