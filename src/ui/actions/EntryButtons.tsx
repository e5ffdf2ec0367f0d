import { useState } from 'react';
import { useAppDispatch } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { Button, type ButtonProps } from '#/ui/kit/Button';
import { Buttons } from '#/ui/kit/Buttons';
import { runEntry, type MenuEntry } from './menuEntry';

export interface EntryButtonsProps<Subject> {
  /** Those that are offered: see `listOffered`. */
  readonly entries: readonly MenuEntry<Subject>[];
  readonly subject: Subject;
  /** Something is being done about the subject. */
  readonly isBusy?: boolean;
  readonly look?: Pick<ButtonProps, 'basic' | 'primary' | 'transparent'>;
}

/**
 * A menu as a row of buttons: behind a `ListCard`, below a record, above a selection.
 *
 * `<ListCard menu={<EntryButtons entries={entries} subject={team} />} menuSize={entries.length} ... />`
 */
export function EntryButtons<Subject>({
  entries,
  subject,
  isBusy = false,
  look,
}: EntryButtonsProps<Subject>) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const [pressed, setPressed] = useState<MenuEntry<Subject>>();

  const handleClick = (entry: MenuEntry<Subject>, button: HTMLElement) => {
    // The menu of a card closes now. A dialog gives the focus back to what is still there then.
    if (entry.opensDialog) {
      button.closest('li')?.querySelector<HTMLElement>('[aria-expanded]')?.focus();
    }
    setPressed(entry);
    void dispatch(runEntry(entry, subject));
  };
  return (
    <Buttons aria-label={formatMessage({ id: 'label.options' })}>
      {entries.map((entry) => (
        <Button
          key={entry.text}
          icon={entry.icon}
          data-swipe="right"
          // The pressed one keeps the focus while it is busy.
          loading={isBusy && entry === pressed}
          negative={entry.isNegative}
          disabled={!entry.run || (isBusy && entry !== pressed)}
          onClick={(event) => handleClick(entry, event.currentTarget)}
          {...look}
        >
          {formatMessage({ id: entry.text })}
        </Button>
      ))}
    </Buttons>
  );
}
