export interface WidgetDataState {
  readonly isLoading: boolean;
  readonly isEmpty: boolean;
}

/** Data that are absent are on their way. Only a list can be empty. */
export function getWidgetDataState(data: object | null | undefined): WidgetDataState {
  return { isLoading: data == null, isEmpty: Array.isArray(data) && data.length === 0 };
}
