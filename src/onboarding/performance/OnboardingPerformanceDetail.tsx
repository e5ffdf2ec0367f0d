import { useEffect } from 'react';
import { jobRoleThunks } from '#/catalog-admin/jobRoleCommands';
import { selectEntityList } from '#/core/entities/entitySelectors';
import { appRoutes } from '#/core/routes/appRoutes';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { usePersonProgress } from '../progress/usePersonProgress';
import { PersonPerformance } from './PersonPerformance';

interface OnboardingPerformanceDetailProps {
  readonly userID: number;
  readonly type: string;
}

/** What one person has to do while somebody is new. Give it a key of both. */
export function OnboardingPerformanceDetail({ userID, type }: OnboardingPerformanceDetailProps) {
  const dispatch = useAppDispatch();
  const { isKnown, user, ...progress } = usePersonProgress(userID, type);
  const address = user?.job_role;
  const jobRole = useAppSelector((state) =>
    selectEntityList(state, 'jobRoles').find(({ url }) => address && url === address),
  );
  useEffect(() => {
    // People hear of a failure from the client.
    if (address) dispatch(jobRoleThunks.getUserJobRole(address)).catch(passOver);
  }, [address, dispatch]);
  return (
    <PersonPerformance
      {...progress}
      type={type}
      user={isKnown ? user : undefined}
      jobRole={jobRole?.name}
      onRetry={progress.reload}
      backTo={appRoutes.genPath('admin.adminActivities.onboardingActivities.performance')}
    />
  );
}
