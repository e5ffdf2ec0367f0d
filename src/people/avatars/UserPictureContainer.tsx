import { useAppDispatch } from '#/core/store/hooks';
import { useUserData } from '../users/useUserData';
import { renewUserPicture } from './renewUserPicture';
import { UserPicture, type UserPictureProps } from './UserPicture';

export interface UserPictureContainerProps extends Omit<UserPictureProps, 'user' | 'error'> {
  readonly userId: number | null | undefined;
}

/** The picture of somebody of whom only the id is known: `<UserPictureContainer userId={12} thumb avatar />`. */
export function UserPictureContainer({ userId, onError, ...rest }: UserPictureContainerProps) {
  const dispatch = useAppDispatch();
  const { userData, error } = useUserData(userId);
  return (
    <UserPicture
      {...rest}
      user={userData}
      error={error}
      onError={(event) => {
        if (userId) dispatch(renewUserPicture(userId));
        onError?.(event);
      }}
    />
  );
}
