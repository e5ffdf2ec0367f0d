/*
 * Turns a user id into a profile head, with a loader while neither data nor an error is there.
 */
import { ProfileHero } from '#/people/hero/ProfileHero';
import { useUserData } from '#/people/users/useUserData';
import { Loader } from '#/ui/kit/Loader';

/** Who somebody is: the head of their profile. */
export function PersonPreview({ userId }: { readonly userId: number | null | undefined }) {
  const { userData, error } = useUserData(userId);
  if (userData) return <ProfileHero user={userData} />;
  // Without an id, 0 included, nothing is drawn.
  return userId && !error ? <Loader /> : null;
}
