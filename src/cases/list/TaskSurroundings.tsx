import type { History } from 'history';
import { createContext, useContext, useMemo, type ReactNode } from 'react';
import { useRouter } from '#/core/routes/routerContext';
import type { RouteQuery } from '#/core/routes/routeLocation';
import { useAppSelector } from '#/core/store/hooks';
import { getTenantFeatureFlags, getTenantUiConfig } from '#/core/tenant/tenantSelectors';
import { getCurrentUserId } from '#/core/users/currentUser';
import type { HierarchyNodeType } from '#/people/hierarchy/records';
import type { TaskSubStatus } from '#/service-desk/records';

/** What all cards of a list need to know of the person, the company and the team. */
interface TaskSurroundings {
  readonly currentUserId: number | null;
  readonly isServiceRequestEnabled: boolean;
  readonly areLocationsShown: boolean;
  readonly locationTypes: readonly HierarchyNodeType[];
  /** By eid. */
  readonly substates: Readonly<Record<string, TaskSubStatus>>;
  /** Names the team of the list. */
  readonly query: RouteQuery;
  readonly history: History;
  /** Opens the dialog in which somebody is chosen for a task. */
  readonly onAssign: (taskId: number) => void;
}

const Context = createContext<TaskSurroundings | null>(null);

export function useTaskSurroundings(): TaskSurroundings {
  const surroundings = useContext(Context);
  if (!surroundings) throw new Error('A task needs <TaskSurroundingsProvider> around it.');
  return surroundings;
}

interface TaskSurroundingsProviderProps extends Pick<TaskSurroundings, 'onAssign'> {
  readonly children: ReactNode;
}

/** Asks the store once for all cards below it. */
export function TaskSurroundingsProvider({ onAssign, children }: TaskSurroundingsProviderProps) {
  const {
    history,
    location: {
      query: { team },
    },
  } = useRouter();
  const currentUserId = useAppSelector(getCurrentUserId);
  const isServiceRequestEnabled = useAppSelector((state) =>
    Boolean(getTenantUiConfig(state).newFeature?.serviceRequest),
  );
  const areLocationsShown = useAppSelector((state) =>
    Boolean(getTenantFeatureFlags(state).locations),
  );
  const locationTypes = useAppSelector(({ adminLocations }) => adminLocations.types);
  const substates = useAppSelector(({ caseMgmt }) => caseMgmt.taskSubStatuses.dictionary);
  const surroundings = useMemo(
    () => ({
      currentUserId,
      isServiceRequestEnabled,
      areLocationsShown,
      locationTypes,
      substates,
      query: { team },
      history,
      onAssign,
    }),
    [
      currentUserId,
      isServiceRequestEnabled,
      areLocationsShown,
      locationTypes,
      substates,
      team,
      history,
      onAssign,
    ],
  );
  return <Context value={surroundings}>{children}</Context>;
}
