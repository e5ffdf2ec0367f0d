import { useState } from 'react';
import { useAppDispatch } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { Input } from '#/ui/kit/Input';
import { Radio } from '#/ui/kit/Radio';
import { QvrModal } from '#/ui/modals/QvrModal';
import { chatFrameThunks } from '../chatFrameCommands';
import type { MessageOption } from '../records';
import styles from './SpecialListPicker.module.css';

interface SpecialListPickerProps {
  readonly channelId: string;
  readonly listItems: readonly MessageOption[];
  /** What the button reads that opens the list. */
  readonly content?: string;
  /** What the button reads, and the person says, when nothing of the list will do. */
  readonly noneText?: string;
}

/** A long list that the agent offers, in a window of its own. */
export function SpecialListPicker(props: SpecialListPickerProps) {
  const { channelId, listItems, content, noneText } = props;
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const [isOpen, setOpen] = useState(false);
  const [term, setTerm] = useState('');
  const [chosen, setChosen] = useState<MessageOption>();
  const noneLabel = noneText || formatMessage({ id: 'ui.chat.select_none' });

  const send = (option: MessageOption) => {
    dispatch(
      chatFrameThunks.sendChoice(channelId, 'select_special', option, option.label || noneLabel),
    );
    setChosen(undefined);
    setOpen(false);
  };
  return (
    <div data-component="SpecialListPicker" className={styles.bar}>
      <Button basic primary size="large" fluid onClick={() => setOpen(true)}>
        {content || formatMessage({ id: 'ui.chat.view_list' })}
      </Button>
      <QvrModal
        open={isOpen}
        onClose={() => setOpen(false)}
        size="small"
        header={formatMessage({ id: 'ui.chat.choose_from_list' })}
        preScrollContent={
          <Input
            fluid
            type="search"
            icon="search"
            iconAtStart
            aria-label={formatMessage({ id: 'label.navigation_search' })}
            value={term}
            onChange={({ target }) => setTerm(target.value)}
          />
        }
        content={
          <div className={styles.items}>
            {searchItems(listItems, term).map((item) => (
              <Radio
                key={item.index ?? item.label}
                name={`list-${channelId}`}
                className={styles.item}
                checked={chosen !== undefined && item.index === chosen.index}
                onChange={() => setChosen(item)}
                label={
                  <>
                    <b>{item.label}</b>
                    {item.description && <small>{item.description}</small>}
                  </>
                }
              />
            ))}
          </div>
        }
        actions={
          <>
            <Button basic onClick={() => send({})}>
              {noneLabel}
            </Button>
            <Button primary disabled={!chosen?.label} onClick={() => chosen && send(chosen)}>
              {formatMessage({ id: 'label.select' })}
            </Button>
          </>
        }
      />
    </div>
  );
}

/** A search that finds nothing shows everything. */
function searchItems(items: readonly MessageOption[], term: string): readonly MessageOption[] {
  const found = items.filter(({ label }) => label?.toLowerCase().includes(term.toLowerCase()));
  return term && found.length > 0 ? found : items;
}
