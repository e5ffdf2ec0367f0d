import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import type { TriggerElement } from '#/ui/kit/Trigger';
import { Boundaries } from '#/ui/boundary/Boundaries';
import { Popover } from '../Popover';
import { ColumnChoice } from './ColumnChoice';
import type { ViewConfigState, ViewEntry } from './useViewConfigState';

export interface ViewConfigProps<Entry extends ViewEntry> {
  /** All that can be chosen; absent while it is on its way. */
  readonly options?: readonly Entry[];
  readonly state: ViewConfigState<Entry>;
  /** Heads the choice; an empty text heads nothing. */
  readonly title?: string;
  readonly trigger?: TriggerElement;
}

/** Lets people choose a table's columns and their order: `<ViewConfig options={COLUMNS} state={columns} />`. */
export function ViewConfig<Entry extends ViewEntry>({
  options,
  state,
  title,
  trigger,
}: ViewConfigProps<Entry>) {
  const { formatMessage } = useIntl();
  const name = formatMessage({ id: 'console.columns.title' });
  if (!options) return <Button basic icon="eye" aria-label={name} loading disabled />;
  return (
    <Boundaries>
      <Popover trigger={trigger ?? <Button basic icon="eye" aria-label={name} />} aria-label={name}>
        <ColumnChoice options={options} state={state} title={title ?? name} />
      </Popover>
    </Boundaries>
  );
}
