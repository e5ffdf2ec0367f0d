import { useRef, useState } from 'react';
import { passOver } from '#/core/store/passOver';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { ConfirmDialog } from '#/ui/kit/ConfirmDialog';
import { Dropdown } from '#/ui/kit/Dropdown';
import { Field } from '#/ui/kit/Field';
import { Popup } from '#/ui/kit/Popup';
import { DEFAULT_VIEW } from '../savedViews';
import { nameView } from './nameView';
import { SaveViewDialog } from './SaveViewDialog';
import type { SavedViewsAccess } from './useSavedViews';
import styles from './ViewSettings.module.css';
import { WidgetArrangement } from './WidgetArrangement';

interface ViewSettingsProps {
  readonly views: SavedViewsAccess;
}

/** The button above a dashboard behind which people choose a view, arrange its figures, and save that for everybody. */
export function ViewSettings({ views: access }: ViewSettingsProps) {
  const { views, name, preset, isChanged } = access;
  const intl = useIntl();
  const { formatMessage } = intl;
  const trigger = useRef<HTMLButtonElement>(null);
  const [isOpen, setOpen] = useState(false);
  const [dialog, setDialog] = useState<'delete' | 'save'>();

  /** The dialog stands beside the pop-up, and gives the focus back to its button. */
  const ask = (next: 'delete' | 'save') => {
    trigger.current?.focus();
    setOpen(false);
    setDialog(next);
  };
  const run = (change: () => Promise<void>) => {
    setDialog(undefined);
    change().catch(passOver);
  };
  const options = Object.keys(views ?? {}).map((value) => ({
    value,
    text: nameView(value, intl),
  }));
  const isDefault = name === DEFAULT_VIEW;
  return (
    <>
      <Popup
        open={isOpen}
        onOpenChange={setOpen}
        placement="bottom end"
        className={styles.panel}
        trigger={
          <Button
            ref={trigger}
            basic
            iconAtEnd
            icon={isOpen ? 'chevron up' : 'chevron down'}
            loading={!views && access.state === 'loading'}
          >
            {formatMessage({ id: 'console.interactions.view_settings' })}
          </Button>
        }
      >
        <div className={styles.view}>
          <Field label={formatMessage({ id: 'console.interactions.view' })}>
            <Dropdown
              fluid
              options={options.toSorted((a, b) => a.text.localeCompare(b.text))}
              value={name}
              onChange={access.select}
            />
          </Field>
          <Button
            negative
            basic
            iconAtEnd
            icon="trash"
            aria-label={formatMessage({ id: 'console.interactions.delete_view' })}
            disabled={isDefault}
            onClick={() => ask('delete')}
          />
        </div>
        <div className={styles.buttons}>
          {views && (
            <Button basic disabled={!isChanged} onClick={() => ask('save')}>
              {formatMessage({ id: 'console.interactions.save_as' })}
            </Button>
          )}
          <Button primary disabled={!isChanged || isDefault} onClick={() => run(access.save)}>
            {formatMessage({ id: 'label.save' })}
          </Button>
        </div>
        {preset && <WidgetArrangement view={preset} onChange={access.arrange} />}
      </Popup>
      <SaveViewDialog
        open={dialog === 'save'}
        names={Object.keys(views ?? {})}
        onSave={(newName) => run(() => access.saveAs(newName))}
        onClose={() => setDialog(undefined)}
      />
      <ConfirmDialog
        negative
        open={dialog === 'delete'}
        header={formatMessage({ id: 'console.interactions.delete_view' })}
        content={formatMessage({ id: 'console.interactions.delete_view_hint' })}
        confirmButton={formatMessage({ id: 'label.confirm' })}
        onConfirm={() => run(access.remove)}
        onCancel={() => setDialog(undefined)}
      />
    </>
  );
}
