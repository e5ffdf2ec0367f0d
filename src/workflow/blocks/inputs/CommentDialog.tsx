/*
 * Shows a dialog with a subject on top, a text area below it and a button that submits. The text
 * lives in the form's store under the given name, so it outlasts the closing of the dialog. The
 * same cleaning serves the field and the button, so both judge the same text.
 */
import type { ReactNode } from 'react';
import { useStoreField } from '#/core/forms/useStoreField';
import { useAppSelector } from '#/core/store/hooks';
import { takeStart } from '#/core/utilities/takeStart';
import { FormField } from '#/ui/fields/FormField';
import { TextAreaField } from '#/ui/fields/TextAreaField';
import { Button } from '#/ui/kit/Button';
import { BlockModal } from '#/ui/modals/BlockModal';
import styles from './inputs.module.css';
import { useShortTextNotice } from './useShortTextNotice';

/**
 * The caller owns whether the dialog is open, and onClose merely asks for it to be closed.
 */
interface CommentDialogProps {
  readonly open: boolean;
  readonly title: string;
  /** The field of the text. */
  readonly name: string;
  readonly label: string;
  readonly placeholder?: string;
  /** Of the button, which submits the task. */
  readonly action: string;
  readonly onClose: () => void;
  /** What the text is about. */
  readonly children: ReactNode;
}

/**
 * The upper limit applies to the cleaned text and is also the one given to the field.
 */
const LONGEST = 300;
/**
 * The button stays disabled below this length, and the notice works with the same number. Nine
 * letters after three spaces count as nine, which is still too short.
 */
const SHORTEST = 10;

/** A text about a text, written over the task that asks for it. */
export function CommentDialog({
  open,
  title,
  name,
  label,
  placeholder,
  action,
  onClose,
  children,
}: CommentDialogProps) {
  const isLoading = useAppSelector(({ workflowState }) => workflowState.loading);
  const text = useStoreField(name).input.value;
  const notice = useShortTextNotice(name, SHORTEST);
  return (
    <BlockModal
      open={open}
      onClose={onClose}
      modalTitle={title}
      modalActions={
        <Button
          primary
          size="large"
          type="submit"
          loading={isLoading}
          disabled={clean(text).length < SHORTEST}
        >
          {action}
        </Button>
      }
    >
      <div className={styles.subject}>{children}</div>
      <FormField
        name={name}
        component={TextAreaField}
        label={label}
        hideLabel
        forceFocus
        rows={5}
        placeholder={placeholder}
        charLimit={LONGEST}
        normalize={clean}
        onChange={notice.hear}
        formError={notice.text}
      />
    </BlockModal>
  );
}

/**
 * Spaces in front go before the length is limited, so they use up none of the 300 characters. A
 * field without text yet counts as empty, which keeps the button disabled.
 */
function clean(text: unknown): string {
  return typeof text === 'string' ? takeStart(text.trimStart(), LONGEST) : '';
}
