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
  readonly 'data-testid'?: string;
}

/** Lets people choose a table's columns and their order: `<ViewConfig options={COLUMNS} state={columns} />`. */
export function ViewConfig<Entry extends ViewEntry>({
  options,
  state,
  title,
  trigger,
  'data-testid': testId,
}: ViewConfigProps<Entry>) {
  const { formatMessage } = useIntl();
  const name = formatMessage({ id: 'console.columns.title' });
  const button = { basic: true, icon: 'eye', 'aria-label': name, 'data-testid': testId } as const;
  if (!options) return <Button {...button} loading disabled />;
  return (
    <Boundaries>
      <Popover trigger={trigger ?? <Button {...button} />} aria-label={name}>
        <ColumnChoice options={options} state={state} title={title ?? name} />
      </Popover>
    </Boundaries>
  );
}
