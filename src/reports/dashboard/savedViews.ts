/** A figure of a dashboard, or a group of tiles. */
export interface ViewWidgetEntry {
  /** A key of the dashboard's figures, mostly followed by "_widget". */
  readonly widget: string;
  readonly active: boolean;
  /** The tiles of a group. */
  readonly children?: readonly ViewWidgetEntry[];
}

/** What a dashboard shows, in its order. */
export type DashboardView = readonly ViewWidgetEntry[];

/** The views of a company, by name. */
export type SavedViews = Readonly<Record<string, DashboardView>>;

/** Where people's settings keep what they have chosen. */
export const DASHBOARD_VIEW_SETTINGS = {
  interactions: {
    DEFAULT_PRESET: 'default',
    SELECTED_VIEW_SETTINGS: 'interactions_selected_view_setting',
    /** Of the table of interactions. */
    TRUNCATE_COLUMNS_SETTING: 'interactions_truncate_column_number',
  },
  knowledge: {
    DEFAULT_PRESET: 'default',
    SELECTED_VIEW_SETTINGS: 'kb_selected_view_setting',
  },
} as const;

/** The view that is always there. Nobody can change or delete it here. */
export const DEFAULT_VIEW = 'default';

/** What a company's configuration holds, as far as it can be drawn. Each figure stands in a view once. */
export function readSavedViews(value: unknown): SavedViews {
  if (typeof value !== 'object' || value === null) return {};
  const views = Object.entries(value).flatMap(([name, entries]) =>
    Array.isArray(entries) ? [[name, readEntries(entries)] as const] : [],
  );
  return Object.fromEntries(views);
}

function readEntries(entries: readonly unknown[]): DashboardView {
  const known = entries.filter(isEntry);
  const names = known.map(({ widget }) => widget);
  return known.filter(({ widget }, place) => names.indexOf(widget) === place);
}

function isEntry(entry: unknown): entry is ViewWidgetEntry {
  return typeof entry === 'object' && entry !== null && 'widget' in entry;
}

/** The view of that name, and not what every record has ("constructor"). */
export function findView(views: SavedViews | undefined, name: string): DashboardView | undefined {
  return views && Object.hasOwn(views, name) ? views[name] : undefined;
}

/** Names that people would take for the same. */
export function isNameTaken(names: readonly string[], name: string): boolean {
  const fold = (text: string) => text.trim().toLowerCase();
  return names.some((known) => fold(known) === fold(name));
}
