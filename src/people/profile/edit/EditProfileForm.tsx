import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { ErrorForm } from '#/ui/fields/ErrorForm';
import type { ProfileRecord } from '../records';
import { checkProfile } from './checkProfile';
import { OwnPictures } from './OwnPictures';
import { ownProfileThunks } from './ownProfileCommands';
import { PersonalFields } from './PersonalFields';
import { PreferenceFields } from './PreferenceFields';
import { PROFILE_FORM, readProfileValues } from './profileValues';
import { selectIsLimited } from './selectIsLimited';
import { WorkFields } from './WorkFields';

/** What people may change about themselves. Some companies leave them only the pictures and their devices. */
export function EditProfileForm({ user }: { readonly user: ProfileRecord }) {
  const dispatch = useAppDispatch();
  const isLimited = useAppSelector(selectIsLimited);
  return (
    <ErrorForm
      id={PROFILE_FORM}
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
    </ErrorForm>
  );
}
