import type { DashboardView, ViewWidgetEntry } from '../savedViews';

/** Two that are shown side by side, and what isn't shown. */
export type WidgetColumns = readonly [DashboardView, DashboardView, DashboardView];

/** The first half of what is shown stands in the first column. */
export function splitColumns(view: DashboardView): WidgetColumns {
  const shown = view.filter(isActive);
  const half = Math.floor(shown.length / 2);
  return [shown.slice(0, half), shown.slice(half), view.filter((entry) => !entry.active)];
}

/** Two figures change places. */
export function swapWidgets(
  view: DashboardView,
  entry: ViewWidgetEntry,
  other: ViewWidgetEntry,
): DashboardView {
  return view.map((known) => (known === entry ? other : known === other ? entry : known));
}

/** Behind what is shown, with all its tiles. */
export function showWidget(view: DashboardView, entry: ViewWidgetEntry): DashboardView {
  return insertShown(view, entry, switchAll(entry, true));
}

export function hideWidget(view: DashboardView, entry: ViewWidgetEntry): DashboardView {
  return [...without(view, entry), switchAll(entry, false)];
}

/** A tile that is shown brings its group along, which keeps its place. */
export function showTile(
  view: DashboardView,
  group: ViewWidgetEntry,
  tile: ViewWidgetEntry,
): DashboardView {
  const children = insertShown(group.children ?? [], tile, { ...tile, active: true });
  return view.map((entry) => (entry === group ? { ...group, active: true, children } : entry));
}

/** A group goes with its last tile. */
export function hideTile(
  view: DashboardView,
  group: ViewWidgetEntry,
  tile: ViewWidgetEntry,
): DashboardView {
  const children = [...without(group.children ?? [], tile), { ...tile, active: false }];
  const changed = { ...group, children };
  return children.some(isActive)
    ? view.map((entry) => (entry === group ? changed : entry))
    : [...without(view, group), { ...changed, active: false }];
}

/** Something is always shown. */
export function isLastTile(
  view: DashboardView,
  group: ViewWidgetEntry,
  tile: ViewWidgetEntry,
): boolean {
  const isAlone = (entries: DashboardView, entry: ViewWidgetEntry) =>
    entries.every((known) => known.active === (known === entry));
  return isAlone(view, group) && isAlone(group.children ?? [], tile);
}

function insertShown(
  entries: DashboardView,
  entry: ViewWidgetEntry,
  shown: ViewWidgetEntry,
): DashboardView {
  const others = without(entries, entry);
  const end = others.findIndex((other) => !other.active);
  return others.toSpliced(end < 0 ? others.length : end, 0, shown);
}

function switchAll(entry: ViewWidgetEntry, active: boolean): ViewWidgetEntry {
  const { children } = entry;
  return {
    ...entry,
    active,
    ...(children && { children: children.map((tile) => ({ ...tile, active })) }),
  };
}

function without(entries: DashboardView, entry: ViewWidgetEntry): DashboardView {
  return entries.filter((known) => known !== entry);
}

function isActive({ active }: ViewWidgetEntry): boolean {
  return active;
}
