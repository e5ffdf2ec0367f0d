import { useCallback } from 'react';
import { appRoutes } from '#/core/routes/appRoutes';
import { useAppDispatch } from '#/core/store/hooks';
import { useLoad } from '#/core/store/useLoad';
import { offboardingPerformanceThunks } from './offboardingPerformanceCommands';
import { PersonPerformance } from './PersonPerformance';

interface OffboardingPerformanceDetailProps {
  readonly userID: number;
  readonly type: string;
}

/** What one person has to do when somebody leaves. Give it a key of both. */
export function OffboardingPerformanceDetail({ userID, type }: OffboardingPerformanceDetailProps) {
  const dispatch = useAppDispatch();
  const { state, answer, reload } = useLoad(
    useCallback(
      () => dispatch(offboardingPerformanceThunks.loadOffboardingPerformanceDetail(userID, type)),
      [dispatch, type, userID],
    ),
  );
  return (
    <PersonPerformance
      type={type}
      state={state}
      onRetry={reload}
      user={answer?.user}
      manager={answer?.manager}
      jobRole={answer?.jobRole}
      activities={answer?.activities ?? []}
      backTo={`${appRoutes.genPath('admin.adminActivities.offboarding.performance')}?show=${type}`}
    />
  );
}
