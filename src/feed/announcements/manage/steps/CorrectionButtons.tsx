/*
 * Offers cancelling or sending while the text of a live announcement is open for changes. Both
 * ways end in onEnd, but sending gets there only when the step reports success.
 */
import { formActions } from '#/core/forms/formActions';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import type { AnnouncementFormValues } from '../../announcementForm';
import type { StepsProps } from './stepsProps';
import { useFormState } from './useFormState';

/** For another text of what people have already. When it can't be sent, it stays open. */
export function CorrectionButtons({
  steps,
  onEnd,
  ...announcement
}: StepsProps & { readonly onEnd: () => void }) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { form, values, isDirty, isInvalid } = useFormState(announcement);
  const isSending = useAppSelector((state) => state.announcement.isUpdating);
  // The form is reset before the correction ends, so the typed changes don't linger as unsaved
  // ones. The button is disabled during sending, as the text is then already on its way.
  const cancel = () => {
    dispatch(formActions.reset(form));
    onEnd();
  };
  const send = async () => {
    // A falsy result skips onEnd and leaves the form as it is, ready for another try.
    if (await steps.correct(values as AnnouncementFormValues)) onEnd();
  };
  return (
    <>
      <Button basic disabled={isSending} onClick={cancel}>
        {formatMessage({ id: 'label.cancel' })}
      </Button>
      <Button
        primary
        loading={isSending}
        disabled={!isDirty || isInvalid}
        onClick={() => void send()}
      >
        {formatMessage({ id: 'ui.announcements.send_update' })}
      </Button>
    </>
  );
}
