/*
 * Shows one place either as a list of facts or as a form, depending on the address. The place is
 * read from the store, by the id in the history entry's state or, failing that, by its position in
 * the loaded page. Without an id the list is loaded first; the place found in it supplies the id,
 * which is then written into the history entry and used to open the place. Switching between
 * looking and editing replaces the entry and takes the id along.
 */
import { useCallback, useEffect } from 'react';
import { appRoutes } from '#/core/routes/appRoutes';
import { Link } from '#/core/routes/Link';
import type { RouteViewProps } from '#/core/routes/routeView';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useLoad } from '#/core/store/useLoad';
import { useIntl } from '#/i18n/useIntl';
import { ConsolePage } from '#/lumeno/admin/page/ConsolePage';
import { FactList } from '#/lumeno/admin/page/FactList';
import { LoadFrame } from '#/lumeno/admin/page/LoadFrame';
import { Section } from '#/lumeno/Section';
import { Button } from '#/ui/kit/Button';
import { adminLocationsThunks } from '../adminLocationsCommands';
import { LocationDetailForm } from './LocationDetailForm';
import { listLocationFacts } from './listLocationFacts';

type LocationMemory = { readonly locationID?: number } | null;

/**
 * One place, to be looked at or changed. Its address names only its position in the list, which holds another page after
 * a reload: so the entry of the history remembers which place it was.
 */
export function AdminLocationDetail({
  params,
  location: address,
  history,
}: RouteViewProps<'admin.locations.view'>) {
  const intl = useIntl();
  const dispatch = useAppDispatch();
  // The position counts from 0 within the loaded page. Text that isn't a number becomes NaN, which
  // finds no place.
  const index = Number(params.location);
  const editPath = appRoutes.genPath('admin.locations.edit', { location: params.location });
  const isEditing = address.pathname === editPath;
  const remembered = (address.state as LocationMemory)?.locationID;
  // A remembered id wins over the position. If the loaded page lacks that id, the position isn't
  // tried instead, as another place may stand there now.
  const location = useAppSelector(({ adminLocations: { locations } }) =>
    remembered ? locations.results.find(({ id }) => id === remembered) : locations.results[index],
  );
  const locationID = remembered ?? location?.id;

  const load = useCallback(
    () =>
      dispatch(
        // With the list comes the id, and with that this loads once more.
        locationID === undefined
          ? adminLocationsThunks.getLocations()
          : adminLocationsThunks.openLocation(locationID, index),
      ),
    [dispatch, index, locationID],
  );
  const { state, reload } = useLoad(load);
  // Runs once an id is known but the entry lacks it. Afterwards `remembered` is set, so the
  // condition fails and the entry isn't replaced again. For example, position 2 without state
  // takes the id of the third place loaded.
  useEffect(() => {
    if (!remembered && locationID) history.replace(address, { locationID });
  }, [history, address, remembered, locationID]);

  // Without the id in its state the entry would fall back on the position. Replacing keeps the
  // form out of the history, so going back doesn't reopen it.
  const close = useCallback(() => {
    const path = appRoutes.genPath('admin.locations.view', { location: params.location });
    history.replace(path, { locationID });
  }, [history, params.location, locationID]);
  return (
    <ConsolePage
      title={location?.name ?? ''}
      sub={intl.formatMessage({ id: 'label.admin_title_locations' })}
      backTo={appRoutes.genPath('admin.locations.list', { page: 1 })}
      actions={
        location &&
        !isEditing && (
          <Button basic render={<Link replace to={editPath} state={{ locationID }} />}>
            {intl.formatMessage({ id: 'console.locations.edit' })}
          </Button>
        )
      }
    >
      <LoadFrame
        state={state}
        onRetry={reload}
        isEmpty={!location}
        empty={intl.formatMessage({ id: 'console.locations.unknown' })}
      >
        {location && isEditing && (
          <LocationDetailForm key={location.id} location={location} onClose={close} />
        )}
        {location && !isEditing && (
          <Section>
            <FactList
              facts={[
                ...listLocationFacts(intl, location),
                ...(location.customLocations ?? []).map(({ label, user_full_name: value }) => ({
                  label,
                  value,
                })),
                {
                  label: intl.formatMessage({ id: 'console.locations.notes' }),
                  value: location.note,
                  isWide: true,
                },
              ]}
            />
          </Section>
        )}
      </LoadFrame>
    </ConsolePage>
  );
}
