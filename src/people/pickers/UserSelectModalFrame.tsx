import { useRef, type ReactNode } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { Dialog } from '#/ui/kit/Dialog';
import { Field } from '#/ui/kit/Field';
import { Input } from '#/ui/kit/Input';
import { Trigger, type TriggerElement } from '#/ui/kit/Trigger';
import { useOpenState, type OpenProps } from '#/ui/kit/useOpenState';
import styles from './UserSelectModalFrame.module.css';

interface UserSelectModalFrameProps extends OpenProps {
  /** Opens the dialog, where its owner doesn't. */
  readonly trigger?: TriggerElement;
  readonly header?: ReactNode;
  /** The list to pick from; it scrolls under the search box. */
  readonly content: ReactNode;
  readonly isSearchable?: boolean;
  readonly isLoadingSearch?: boolean;
  readonly label?: string;
  readonly placeholder?: string;
  readonly onSearch?: (text: string) => void;
  /** Somebody is marked, so that "Select" can be pressed. */
  readonly selectButtonEnabled?: boolean;
  readonly onUserSelect: () => void;
}

/** The dialog in which people are picked: a search box, the owner's list, and a button that takes the choice. */
export function UserSelectModalFrame({
  trigger,
  header,
  content,
  isSearchable = true,
  isLoadingSearch,
  label,
  placeholder,
  onSearch,
  selectButtonEnabled = false,
  onUserSelect,
  ...openProps
}: UserSelectModalFrameProps) {
  const intl = useIntl();
  const anchor = useRef<HTMLElement>(null);
  const [isOpen, setOpen] = useOpenState(openProps);
  return (
    <>
      {trigger && <Trigger element={trigger} anchor={anchor} onClick={() => setOpen(true)} />}
      <Dialog
        open={isOpen}
        onClose={() => setOpen(false)}
        header={header}
        actions={
          <Button primary disabled={!selectButtonEnabled} onClick={onUserSelect}>
            {intl.formatMessage({ id: 'label.select' })}
          </Button>
        }
      >
        {isSearchable && (
          <Field
            className={styles.search}
            label={label || intl.formatMessage({ id: 'label.search' })}
            isLabelHidden={!label}
          >
            <Input
              type="search"
              icon="search"
              placeholder={placeholder}
              loading={isLoadingSearch}
              onChange={(event) => onSearch?.(event.target.value)}
            />
          </Field>
        )}
        {content}
      </Dialog>
    </>
  );
}
