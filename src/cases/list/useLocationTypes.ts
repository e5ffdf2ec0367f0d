import { useEffect, useEffectEvent } from 'react';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { adminLocationsThunks } from '#/people/locations/adminLocationsCommands';

/** The levels of places, in whose order cases name where they are. */
export function useLocationTypes(): void {
  const dispatch = useAppDispatch();
  const isWanted = useAppSelector(({ adminLocations }) => adminLocations.types.length === 0);
  const load = useEffectEvent(() => {
    if (isWanted) dispatch(adminLocationsThunks.getTypes()).catch(passOver);
  });
  useEffect(() => load(), []);
}
