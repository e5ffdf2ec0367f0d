/*
 * Combines a date picker with a text area for the reason. A picked day goes to move, which insists
 * on a reason, saves both through the user's record and then answers the picker. While the
 * workflow is loading, a loader takes the place of the reason. Reason and day are also kept in the
 * workflow's scratch, from which the block starts when it is drawn anew.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { useStoreField } from '#/core/forms/useStoreField';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { getCurrentUser } from '#/core/users/currentUser';
import { useIntl } from '#/i18n/useIntl';
import { userChangeThunks } from '#/people/users/userChangeCommands';
import { DateHourPickerField } from '#/ui/calendar/DateHourPickerField';
import { TextAreaField } from '#/ui/fields/TextAreaField';
import { Loader } from '#/ui/kit/Loader';
import { tellInToast } from '../../describeStepFailure';
import { workflowScratchThunks } from '../../workflowScratchCommands';
import { BlockFrame } from '../BlockFrame';
import type { BlockProps } from '../createBlock';
import { useBlockError } from '../useBlockError';
import { getKeptStartDay } from './getKeptStartDay';
import type { fieldDefinition } from './inputDefinitions';

/**
 * Used for the limit shown at the field and for the check in useReason, which have to agree.
 */
const LONGEST_REASON = 300;

/** Lets people move their own first day, with a reason. That is saved at once. */
export function MovedStartDayBlock({
  id,
  inputRequired,
  labelText,
  readOnly,
}: BlockProps<typeof fieldDefinition>) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const blockError = useBlockError();
  const me = useAppSelector(getCurrentUser);
  // A day kept by the workflow goes before the one in the person's record, as initialDate below
  // shows.
  const keptDay = useAppSelector(getKeptStartDay);
  const isLoading = useAppSelector(({ workflowState }) => workflowState.loading);
  const [reasonError, setReasonError] = useState('');
  const reason = useReason();

  // Without a reason it shows an error and returns before anything is sent, and the picker gets no
  // answer. Otherwise it waits for the save, so onAnswer hears true only after that has succeeded.
  // A failure leaves through the rejected promise and is told by the caller.
  const move = async (date: string, onAnswer: (isTaken: unknown) => void) => {
    const why = reason.text.trim();
    // Trimmed on both sides, so a reason of spaces alone counts as missing.
    if (!why) {
      setReasonError(formatMessage({ id: 'label.reason_select_new_date' }));
      return;
    }
    const { changeStartDateUser } = userChangeThunks;
    const { updateFrontEndScratch } = workflowScratchThunks;
    // The last argument makes the command that writes to the workflow's scratch, so the change of
    // the user needs to know nothing of workflows.
    await dispatch(
      changeStartDateUser(me?.id ?? 0, date, why, (scratch) =>
        updateFrontEndScratch({ ...scratch }),
      ),
    );
    onAnswer(true);
  };
  return (
    <BlockFrame>
      <DateHourPickerField
        name={id}
        label={labelText}
        required={inputRequired}
        readOnly={readOnly}
        iconPosition="left"
        initialDate={keptDay ?? me?.start_date}
        enablePastDate={false}
        formError={blockError}
        blockModal
        isValid={!isLoading}
        changebackValue
        setStartingDate={(date, onAnswer, isInitial) => {
          // The day that the picker starts with is no choice. Without this line it would be saved,
          // or ask for a reason, before anybody has touched the field.
          if (isInitial) return;
          move(date, onAnswer).catch((error: unknown) =>
            dispatch(tellInToast('ui.workflow.day_unsaved', error)),
          );
        }}
        beforeElement={
          isLoading ? (
            <Loader size="large" />
          ) : (
            <TextAreaField
              input={reason.input}
              label={formatMessage({ id: 'label.reason_start_date_change' })}
              placeholder={formatMessage({ id: 'label.date_change_example' })}
              rows={3}
              charLimit={LONGEST_REASON}
              formError={reasonError}
              removeErrorHandler={() => setReasonError('')}
              onClick={() => setReasonError('')}
            />
          )
        }
      />
    </BlockFrame>
  );
}

/** Why the day moves: an answer of the form that is sent with the day, and not with the task. */
function useReason() {
  // Lets the reason come back when the block is drawn anew.
  const keptReason = useAppSelector(
    ({ workflowState }) => workflowState.frontendScratch.changeDateReason,
  );
  // Holds for up to 300 characters, or for a text no longer than the one before. A kept reason of
  // 350 can therefore be shortened to 340, though not extended to 351.
  const { input } = useStoreField('reason', {
    onChange: (text, previous) => getLength(text) <= Math.max(LONGEST_REASON, getLength(previous)),
  });
  // Fills the field once, when the block appears, so a later change of the scratch doesn't replace
  // what is being typed.
  const fill = useEffectEvent(() => {
    if (keptReason) input.onChange(keptReason);
  });
  useEffect(() => fill(), []);
  return { input, text: typeof input.value === 'string' ? input.value : '' };
}

/**
 * Spaces in front don't count: "  ab" has a length of 2. A value that isn't text has none.
 */
function getLength(text: unknown): number {
  return typeof text === 'string' ? text.trimStart().length : 0;
}
