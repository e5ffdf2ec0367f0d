import { useState } from 'react';
import { useAppDispatch } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { Menu } from '#/ui/kit/Menu';
import type { TriggerElement } from '#/ui/kit/Trigger';
import { isChange, runEntry, type MenuEntry } from './menuEntry';

interface EntryMenuProps<Subject> {
  /** Those that are offered: see `listOffered`. */
  readonly entries: readonly MenuEntry<Subject>[];
  readonly subject: Subject;
  /** Something is being done about the subject. */
  readonly isBusy?: boolean;
  /** Opens the menu in place of the button with the dots. */
  readonly trigger?: TriggerElement;
  /** Names the button with the dots, where "Actions" isn't enough. */
  readonly 'aria-label'?: string;
}

/** A menu that opens beside its button, as in the rows of a table: `<EntryMenu entries={entries} subject={team} />`. */
export function EntryMenu<Subject>({
  entries,
  subject,
  isBusy: isBusyElsewhere = false,
  trigger,
  'aria-label': label,
}: EntryMenuProps<Subject>) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const [isRunning, setRunning] = useState(false);
  if (entries.length === 0) return null;
  const isBusy = isBusyElsewhere || isRunning;

  /** Until it is done, nobody can ask for it again. */
  const run = async (entry: MenuEntry<Subject>) => {
    setRunning(true);
    try {
      await dispatch(runEntry(entry, subject));
    } finally {
      setRunning(false);
    }
  };
  return (
    <Menu
      trigger={
        trigger ?? (
          <Button
            transparent
            size="small"
            icon="ellipsis vertical"
            aria-label={label ?? formatMessage({ id: 'label.actions' })}
            loading={isBusy}
          />
        )
      }
      placement="bottom end"
      items={entries.flatMap((entry, place) => {
        const last = entries[place - 1];
        const item = {
          text: formatMessage({ id: entry.text }),
          icon: entry.icon,
          isChange: isChange(entry),
          negative: entry.isNegative,
          disabled: isBusy || !entry.run,
          onSelect: () => void run(entry),
        };
        return last && isChange(last) !== isChange(entry) ? ['divider', item] : [item];
      })}
    />
  );
}
