import type { UIEventHandler } from 'react';
import type { LoadState } from '#/core/store/loadState';
import type { ButtonProps } from '../Button';

/** What a widget shows, and how. */
export interface WidgetSettings {
  /** Of widgets of one kind, each has its own. */
  readonly title?: string;
  /** Stands behind the widget's info button. */
  readonly description?: string;
  /** Stand at the far end of the title. */
  readonly actions?: readonly WidgetAction[];
  /** Of what is below the title, in pixels. */
  readonly height?: number | 'auto';
  /** Absent while it is on its way. */
  readonly data?: object | null;
  /** How the load of the data stands, where a page can say it: older figures must not pass for what is wanted now. */
  readonly state?: LoadState;
  /** Loads again what has failed. */
  readonly onRetry?: () => void;
  /** All else is for the chart, table or tiles inside, and replaces their own settings of the same name. */
  readonly [setting: string]: unknown;
}

/** A widget of a `Dashboard`. */
export interface DashboardWidgetConfig extends WidgetSettings {
  /** A key of `DASHBOARD_WIDGETS`. */
  readonly widget: string;
}

export interface WidgetAction extends Omit<ButtonProps, 'content'> {
  readonly content: string;
  /** Where it leads, if it is drawn `as: Link`. */
  readonly to?: string;
}

/** What the frame of a widget keeps for itself; all else goes to what is in it. */
export interface WidgetFrameSettings extends Pick<
  WidgetSettings,
  'title' | 'description' | 'actions' | 'height' | 'state' | 'onRetry'
> {
  readonly isLoading?: boolean;
  readonly isEmpty?: boolean;
  /** What is inside is higher than the frame. */
  readonly isScrolling?: boolean;
  readonly onScroll?: UIEventHandler<HTMLElement>;
  readonly className?: string;
}

/** One record of what a chart or a list shows. */
export type DataRow = Readonly<Record<string, unknown>>;

/** A drawn bar, slice, bubble or country, as a click hands it over. */
export interface ChartElement {
  /** The record that it shows; a country without one has none. */
  readonly data?: unknown;
  /** Of a bar: the field that it shows. */
  readonly id?: string | number;
  /** Of a bar: the name of its row. */
  readonly indexValue?: string | number;
}

/** What all charts are given. */
export interface ChartSettings<Data> {
  readonly title?: string;
  readonly data: Data;
  readonly onClick?: (element: ChartElement) => void;
}

/** A number in large. */
export interface StatSettings {
  readonly value?: number | string;
  readonly label: string;
  readonly sub?: number | string;
  readonly onClick?: () => void;
}
