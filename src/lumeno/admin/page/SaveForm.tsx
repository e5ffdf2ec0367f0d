import { useEffect, useRef, useState, type ReactNode } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { classNames } from '#/ui/kit/classNames';
import { Form } from '#/ui/kit/Form';
import { Message } from '#/ui/kit/Message';
import { LeaveQuestion } from '../LeaveQuestion';
import { PageBar } from './PageBar';
import styles from './SaveForm.module.css';
import { useFocusAfter } from './useFocusAfter';

/** A second button that saves: "Save Draft" beside "Publish". */
export interface OtherSave {
  readonly label: string;
  readonly disabled?: boolean;
  readonly onSave: () => void;
}

export interface SaveFormProps {
  /** Somebody has changed something. */
  readonly isDirty: boolean;
  /** False while something is missing or wrong. */
  readonly canSave?: boolean;
  readonly isSaving: boolean;
  readonly onSave: () => void;
  /** Brings back what is saved. */
  readonly onReset: () => void;
  /** For a form that is closed until somebody edits: false has no buttons, and true a "Cancel" that always works. */
  readonly isEditing?: boolean;
  /** Otherwise "Save". */
  readonly saveLabel?: string;
  readonly otherSave?: OtherSave;
  /** What nobody has changed can be saved as well, as a draft that is to be published. */
  readonly savesUnchanged?: boolean;
  /** Why the last save didn't work, in words. What was typed stays. */
  readonly failure?: ReactNode;
  /** What whoever leaves the page with changes is asked, in the page's own words. */
  readonly leaveQuestion?: string;
  /** `Section`s of fields. */
  readonly children?: ReactNode;
}

const CONTROLS = ':is(input, textarea, [role="combobox"]):not(:disabled)';

/**
 * What a page saves at once, with its buttons at the foot of the window. Whoever leaves with changes is asked first.
 *
 * `<SaveForm isDirty={form.dirty} isSaving={form.isSubmitting} onSave={form.handleSubmit} onReset={form.handleReset}><Section title="Address">...</Section></SaveForm>`
 */
export function SaveForm({
  isDirty,
  canSave = true,
  isSaving,
  onSave,
  onReset,
  isEditing,
  saveLabel,
  otherSave,
  savesUnchanged = false,
  failure,
  leaveQuestion,
  children,
}: SaveFormProps) {
  const { formatMessage } = useIntl();
  const isReady = (isDirty || savesUnchanged) && canSave;
  const [isOther, setOther] = useState(false);
  const fields = useRef<HTMLDivElement>(null);
  useFocusAfter(isSaving);
  useEffect(() => {
    if (isEditing) fields.current?.querySelector<HTMLElement>(CONTROLS)?.focus();
  }, [isEditing]);
  return (
    <Form
      className={classNames(styles.form, isEditing === false && styles.closed)}
      data-unsaved={isDirty || undefined}
      onSubmit={() => {
        if (!isReady || isSaving) return;
        setOther(false);
        onSave();
      }}
    >
      {/* Typed meanwhile, it would be lost with the answer. */}
      <div
        ref={fields}
        className={styles.fields}
        inert={isSaving}
        aria-busy={isSaving || undefined}
      >
        {children}
      </div>
      {isEditing !== false && (
        <PageBar>
          {failure && (
            <Message kind="error" size="tiny" header={failure} className={styles.failure}>
              {formatMessage({ id: 'console.page.not_saved' })}
            </Message>
          )}
          <Button
            id="save_button"
            type="submit"
            primary
            loading={isSaving && !isOther}
            disabled={isSaving ? isOther : !isReady}
          >
            {saveLabel ?? formatMessage({ id: 'label.save' })}
          </Button>
          {otherSave && (
            <Button
              basic
              loading={isSaving && isOther}
              disabled={isSaving ? !isOther : !isReady || otherSave.disabled}
              onClick={() => {
                setOther(true);
                otherSave.onSave();
              }}
            >
              {otherSave.label}
            </Button>
          )}
          <Button
            id="cancel_button"
            basic
            disabled={isSaving || !(isDirty || isEditing)}
            onClick={onReset}
          >
            {formatMessage({ id: 'label.cancel' })}
          </Button>
        </PageBar>
      )}
      <LeaveQuestion isDirty={isDirty} question={leaveQuestion} />
    </Form>
  );
}
