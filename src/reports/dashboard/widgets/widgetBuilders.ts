import type {
  ChartElement,
  DashboardWidgetConfig,
  DataRow,
  WidgetAction,
} from '#/lumeno/dashboard/records';

type Settings = Omit<DashboardWidgetConfig, 'widget'>;

export interface WidgetClick extends ChartElement {
  /** Of the row of a list. */
  readonly drillDownIdentifier?: unknown;
}

export type ClickHandler = (click: WidgetClick) => void;

/** A ranked list whose rows lead somewhere. */
export function listWidget({
  action,
  ...settings
}: Settings & { readonly action?: (row: DataRow) => void }): DashboardWidgetConfig {
  return { ...settings, widget: 'list', rowAction: action };
}

export function pieWidget({
  actionHandler,
  ...settings
}: Settings & { readonly actionHandler?: ClickHandler }): DashboardWidgetConfig {
  return {
    enableRadialLabels: false,
    indexBy: 'value',
    ...settings,
    widget: 'pie',
    onClick: actionHandler,
  };
}

export function bubbleWidget({
  actionHandler,
  ...settings
}: Settings & { readonly actionHandler?: ClickHandler }): DashboardWidgetConfig {
  return {
    enableLabels: false,
    indexBy: 'id',
    label: 'value',
    ...settings,
    widget: 'bubble',
    onClick: actionHandler,
  };
}

export function statsWidget(
  data: DashboardWidgetConfig['data'],
  title: string,
  actions?: readonly WidgetAction[],
): DashboardWidgetConfig {
  return { widget: 'stats', data, title, actions };
}
