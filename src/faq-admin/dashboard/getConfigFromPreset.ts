import type { DashboardWidgetConfig } from '#/lumeno/dashboard/records';
import type { DashboardView } from '#/reports/dashboard/savedViews';

/** A widget, or a tile of one, and the name by which views know it. */
export interface NamedWidget extends DashboardWidgetConfig {
  readonly uiconfigname: string;
}

interface NamedTile {
  readonly uiconfigname?: string;
}

/** The widgets that a view shows, in its order. Without a view, all. */
export function getConfigFromPreset(
  view: DashboardView | null | undefined,
  widgets: readonly NamedWidget[] = [],
): readonly DashboardWidgetConfig[] {
  if (!view) return widgets;
  return view.flatMap(({ widget, active, children }) => {
    const found = active && widgets.find(({ uiconfigname }) => uiconfigname === widget);
    if (!found) return [];
    const { uiconfigname: _, ...config } = found;
    if (!children || !config.data) return [config];
    const shown = children.flatMap((child) => (child.active ? [child.widget] : []));
    const tiles = (config.data as readonly NamedTile[])
      .filter(({ uiconfigname = '' }) => shown.includes(uiconfigname))
      .map(({ uiconfigname: __, ...tile }) => tile);
    return [{ ...config, data: tiles }];
  });
}
