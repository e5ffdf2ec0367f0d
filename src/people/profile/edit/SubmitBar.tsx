import {
  getFormErrors,
  isFormPristine,
  isFormSubmitting,
  isFormValid,
} from '#/core/forms/formSelectors';
import { useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import styles from './edit.module.css';
import { PROFILE_FORM } from './profileValues';
import { selectIsLimited } from './selectIsLimited';

/** Fields that show no error themselves, and those that aren't there in the short form. */
const SILENT_FIELDS = ['nickname', 'office_location'];
const ABSENT_FIELDS = ['first_name', 'last_name'];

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
  const isBusy = useAppSelector(
    (state) => isFormSubmitting(state, PROFILE_FORM) || state.session.isLoadingUserImage,
  );
  const told = isLimited ? [...SILENT_FIELDS, ...ABSENT_FIELDS] : SILENT_FIELDS;
  const problem = told.map((field) => errors[field]).find((error) => typeof error === 'string');
  return (
    <>
      <output className={styles.problem}>
        {hasFailed ? formatMessage({ id: 'ui.profile.not_saved' }) : problem}
      </output>
      <Button type="submit" form={PROFILE_FORM} primary disabled={!isReady} loading={isBusy}>
        {formatMessage({ id: 'label.Submit' })}
      </Button>
    </>
  );
}
