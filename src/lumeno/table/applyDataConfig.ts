/*
 * Turns props with a `dataConfig` into the `dataDisplay` and `actions` that stand in its place,
 * warning on the console in each call that finds one. Without it, the very same props object comes
 * back.
 */
import type { TableProps } from './tableTypes';

/** Understands the older way to describe a table, and says in the console what to write instead. */
export function applyDataConfig<Row extends object>(props: TableProps<Row>): TableProps<Row> {
  const { dataConfig, ...rest } = props;
  if (!dataConfig) return props;
  const { actions, actionButtonMenuIndex, display } = dataConfig;
  if (actions) warnOfMovedActions('dataConfig.actions');
  if (actionButtonMenuIndex) warnOfMovedActions('dataConfig.actionButtonIndex');
  console.warn(
    'Parameters inside the dataConfig object have been moved to different locations. Please see the `actions` and `dataDisplay` props instead. This prop will no longer work in the next minor release.',
  );
  // Precedence differs: a `dataDisplay` given directly wins over the old `display`, but old
  // actions win over new modules. An old index of 0 gives way to the new one, because of `||`.
  return {
    ...rest,
    dataDisplay: rest.dataDisplay ?? display,
    actions: {
      ...rest.actions,
      modules: actions ?? rest.actions?.modules,
      actionButtonMenuIndex: actionButtonMenuIndex || rest.actions?.actionButtonMenuIndex,
    },
  };
}

function warnOfMovedActions(name: string): void {
  console.warn(
    `Prop "${name}" has been deprecated. Actions have been moved to the root of the Table component as their own prop.`,
  );
}
