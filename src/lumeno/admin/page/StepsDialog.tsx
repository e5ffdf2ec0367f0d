import { useEffect, useRef, useState, type ReactNode } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { FormDialog, type FormDialogProps } from './FormDialog';
import { StepList } from './StepList';
import type { DialogSubmit } from './useDialogSubmit';

export interface Step {
  readonly title: string;
  readonly content: ReactNode;
  /** False while something is missing or wrong. */
  readonly isComplete?: boolean;
  /** Runs before the next step; when it fails, this one stays. */
  readonly onNext?: DialogSubmit;
}

export interface StepsDialogProps extends Pick<
  FormDialogProps,
  'open' | 'title' | 'isDirty' | 'onClose' | 'onSubmit' | 'submitLabel'
> {
  /** What is typed in them belongs to the owner, and is there again on the way back. */
  readonly steps: readonly Step[];
}

/**
 * A longer form, one question after the other. The last step's button does what the whole is for.
 *
 * `<StepsDialog open={isOpen} title="New plan" steps={[{ title: 'People', content: <People />, isComplete: people.length > 0 }, ...]} submitLabel="Start" onSubmit={start} onClose={close} />`
 */
export function StepsDialog({ steps, submitLabel, onSubmit, ...rest }: StepsDialogProps) {
  const { formatMessage } = useIntl();
  const { place, setPlace, content } = usePlace(rest.open);
  const step = steps[place];
  const isLast = place === steps.length - 1;
  return (
    <FormDialog
      {...rest}
      size="medium"
      submitLabel={isLast ? submitLabel : formatMessage({ id: 'console.steps.next' })}
      canSubmit={step?.isComplete}
      onSubmit={isLast ? onSubmit : () => step?.onNext?.()}
      onDone={isLast ? undefined : () => setPlace(place + 1)}
      onBack={place > 0 ? () => setPlace(place - 1) : undefined}
    >
      <StepList titles={steps.map(({ title }) => title)} place={place} />
      <div key={place} ref={content}>
        {step?.content}
      </div>
    </FormDialog>
  );
}

const CONTROLS = ':is(input, select, textarea, button, [role="combobox"]):not(:disabled)';

/** Which step is shown. Each opening begins with the first, and each step with the focus on its first control. */
function usePlace(isOpen: boolean) {
  const [place, setPlace] = useState(0);
  const [wasOpen, setWasOpen] = useState(isOpen);
  if (isOpen !== wasOpen) {
    setWasOpen(isOpen);
    setPlace(0);
  }
  const content = useRef<HTMLDivElement>(null);
  const lastPlace = useRef(place);
  useEffect(() => {
    if (lastPlace.current === place) return;
    lastPlace.current = place;
    content.current?.querySelector<HTMLElement>(CONTROLS)?.focus();
  }, [place]);
  return { place, setPlace, content };
}
