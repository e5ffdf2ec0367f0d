import {
  getFormErrors,
  isFormPristine,
  isFormSubmitting,
  isFormValid,
} from '#/core/forms/formSelectors';
import { useAppSelector } from '#/core/store/hooks';
import type { MessageId } from '#/i18n/messageIds';
import { useIntl } from '#/i18n/useIntl';
import { withLabel } from '#/i18n/withLabel';
import { Button } from '#/ui/kit/Button';
import styles from './edit.module.css';
import { PROFILE_FORM } from './profileValues';
import { selectIsLimited } from './selectIsLimited';

/** Fields that show no error themselves, and those that aren't there in the short form, with their names. */
const SILENT_FIELDS: Fields = {
  nickname: 'label.preferred_name',
  office_location: 'label.office_number',
};
const ABSENT_FIELDS: Fields = { first_name: 'label.first_name', last_name: 'label.last_name' };

type Fields = Readonly<Record<string, MessageId>>;

/** Saves the form, or says what keeps it from being saved. */
export function SubmitBar() {
  const { formatMessage } = useIntl();
  const isLimited = useAppSelector(selectIsLimited);
  const errors = useAppSelector((state) => getFormErrors(state, PROFILE_FORM));
  const isReady = useAppSelector(
    (state) => !isFormPristine(state, PROFILE_FORM) && isFormValid(state, PROFILE_FORM),
  );
  const hasFailed = useAppSelector(
    (state) => state.form[PROFILE_FORM]?.submit === 'failed' && isFormValid(state, PROFILE_FORM),
  );
  const isSaved = useAppSelector(
    (state) => state.form[PROFILE_FORM]?.submit === 'done' && isFormPristine(state, PROFILE_FORM),
  );
  const isBusy = useAppSelector(
    (state) => isFormSubmitting(state, PROFILE_FORM) || state.session.isLoadingUserImage,
  );
  const told = { ...SILENT_FIELDS, ...(isLimited && ABSENT_FIELDS) };
  const problem = Object.entries(told)
    .filter(([field]) => typeof errors[field] === 'string')
    .map(([field, id]) => withLabel(formatMessage({ id }), String(errors[field])));
  return (
    <>
      <output className={isSaved ? styles.saved : styles.problem}>
        {isSaved && formatMessage({ id: 'ui.profile.saved' })}
        {hasFailed ? formatMessage({ id: 'ui.profile.not_saved' }) : problem}
      </output>
      <Button type="submit" form={PROFILE_FORM} primary disabled={!isReady} loading={isBusy}>
        {formatMessage({ id: 'label.Submit' })}
      </Button>
    </>
  );
}
