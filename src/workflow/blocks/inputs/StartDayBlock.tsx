import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { DateHourPickerField } from '#/ui/calendar/DateHourPickerField';
import { tellInToast } from '../../describeStepFailure';
import { workflowScratchThunks } from '../../workflowScratchCommands';
import { BlockFrame } from '../BlockFrame';
import type { BlockProps } from '../createBlock';
import { useBlockError } from '../useBlockError';
import { getKeptStartDay } from './getKeptStartDay';
import type { fieldDefinition } from './inputDefinitions';

/** The first day of somebody whose account a later task creates. */
export function StartDayBlock({
  id,
  inputRequired,
  labelText,
  readOnly,
}: BlockProps<typeof fieldDefinition>) {
  const dispatch = useAppDispatch();
  const error = useBlockError();
  const keptDay = useAppSelector(getKeptStartDay);
  const isLoading = useAppSelector(({ workflowState }) => workflowState.loading);
  const save = (date: string) =>
    dispatch(workflowScratchThunks.updateFrontEndScratch({ initialStartingDate: date }));
  return (
    <BlockFrame>
      <DateHourPickerField
        name={id}
        label={labelText}
        required={inputRequired}
        readOnly={readOnly}
        initialDate={keptDay}
        formError={error}
        blockModal
        isValid={!isLoading}
        changebackValue
        setStartingDate={(date, onAnswer, isInitial) => {
          if (isInitial) return;
          save(date).then(onAnswer, (error: unknown) =>
            dispatch(tellInToast('ui.workflow.day_unsaved', error)),
          );
        }}
      />
    </BlockFrame>
  );
}
