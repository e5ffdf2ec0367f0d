import { useUserData } from '../users/useUserData';
import { UserName, type UserNameProps } from './UserName';

/** The name of a person of whom only the id is known; empty until the record is there. */
export function UserNameById({
  userId,
  ...rest
}: Omit<UserNameProps, 'user'> & { readonly userId: number | null | undefined }) {
  const { userData } = useUserData(userId);
  return <UserName {...rest} user={userData} />;
}
