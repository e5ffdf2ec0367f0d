import {
  getFormErrors,
  isFormPristine,
  isFormSubmitting,
  isFormValid,
} from '#/core/forms/formSelectors';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { getTenantFeatureFlags } from '#/core/tenant/tenantSelectors';
import { useIntl } from '#/i18n/useIntl';
import { ErrorForm } from '#/ui/fields/ErrorForm';
import { Button } from '#/ui/kit/Button';
import type { ProfileRecord } from '../records';
import { checkProfile } from './checkProfile';
import styles from './edit.module.css';
import { OwnPictures } from './OwnPictures';
import { ownProfileThunks } from './ownProfileCommands';
import { PersonalFields } from './PersonalFields';
import { PreferenceFields } from './PreferenceFields';
import { PROFILE_FORM, readProfileValues } from './profileValues';
import { WorkFields } from './WorkFields';

/** Their errors stand beside the button: the fields show none, or aren't there. */
const SILENT_FIELDS = ['nickname', 'office_location'];
const HIDDEN_FIELDS = ['first_name', 'last_name'];

/** What people may change about themselves. Some companies leave them only the pictures and their devices. */
export function EditProfileForm({ user }: { readonly user: ProfileRecord }) {
  const dispatch = useAppDispatch();
  const isLimited = useAppSelector(
    (state) => getTenantFeatureFlags(state)['full_edit_profile'] === false,
  );
  return (
    <ErrorForm
      form={PROFILE_FORM}
      className="edit-profile"
      enableReinitialize="merge"
      initialValues={readProfileValues(user)}
      validate={checkProfile}
      onSubmit={(values) => dispatch(ownProfileThunks.save(values))}
    >
      <OwnPictures user={user} />
      <PreferenceFields user={user} />
      {!isLimited && (
        <>
          <PersonalFields />
          <WorkFields user={user} />
        </>
      )}
      <SubmitBar toldFields={isLimited ? [...SILENT_FIELDS, ...HIDDEN_FIELDS] : SILENT_FIELDS} />
    </ErrorForm>
  );
}

function SubmitBar({ toldFields }: { readonly toldFields: readonly string[] }) {
  const { formatMessage } = useIntl();
  const errors = useAppSelector((state) => getFormErrors(state, PROFILE_FORM));
  const isReady = useAppSelector(
    (state) => !isFormPristine(state, PROFILE_FORM) && isFormValid(state, PROFILE_FORM),
  );
  const isBusy = useAppSelector(
    (state) => isFormSubmitting(state, PROFILE_FORM) || state.session.isLoadingUserImage,
  );
  const problem = toldFields.map((field) => errors[field]).find(Boolean);
  return (
    <div className={styles.bar}>
      <output className={styles.problem}>{typeof problem === 'string' && problem}</output>
      <Button type="submit" primary disabled={!isReady} loading={isBusy}>
        {formatMessage({ id: 'label.Submit' })}
      </Button>
    </div>
  );
}
