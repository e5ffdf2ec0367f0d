import { tellSuccess } from '#/backend/toasts/tellSuccess';
import type { FormValues } from '#/core/forms/formRecord';
import { getFormValue, isFormPristine, isFormValid } from '#/core/forms/formSelectors';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { ErrorForm } from '#/ui/fields/ErrorForm';
import { Button } from '#/ui/kit/Button';
import { sendFeedback } from './sendFeedback';
import { SupportFeedbackFields } from './SupportFeedbackFields';
import { checkSupportForm, SUPPORT_FEEDBACK_TYPES, SUPPORT_FORM } from './supportFormRules';
import styles from './SupportForm.module.css';

const EMPTY = { typeFeedback: SUPPORT_FEEDBACK_TYPES.HELP };

/** A letter to the support team. What was typed stays until the form is closed. */
export function SupportForm({ onSent }: { readonly onSent?: () => void }) {
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const isSending = useAppSelector(({ socialize }) => socialize.feedbackIsSending);
  const canSend = useAppSelector((state) => {
    const hasText = getFormValue(state, SUPPORT_FORM, 'msgFeedback') !== undefined;
    return !isFormPristine(state, SUPPORT_FORM) && (!hasText || isFormValid(state, SUPPORT_FORM));
  });

  const handleSubmit = async (values: FormValues) => {
    if (!(await dispatch(sendFeedback(values)))) return;
    onSent?.();
    dispatch(tellSuccess('message.msg_has_been_sent', { title: 'message.success_order' }));
  };
  return (
    <ErrorForm
      form={SUPPORT_FORM}
      className="feedback-help"
      initialValues={EMPTY}
      validate={(values) => checkSupportForm(values, intl)}
      onSubmit={handleSubmit}
    >
      <SupportFeedbackFields />
      <div className={styles.foot}>
        <Button primary type="submit" disabled={!canSend} loading={isSending}>
          {intl.formatMessage({ id: 'label.send' })}
        </Button>
      </div>
    </ErrorForm>
  );
}
