/*
 * Shows a dialog with the facts of one place: its name, parent, note and the people who belong to
 * it. Opening it or climbing to the parent settles which id is shown; an effect then loads that
 * place into the store, and the dialog reads it back from cases.taskLocation.
 */
import { useEffect, useState } from 'react';
import type { Command } from '#/core/store/command';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { useIntl } from '#/i18n/useIntl';
import { PersonLink } from '#/people/profile/PersonLink';
import { getLocationParentName } from '#/people/locations/getLocationParentName';
import { Button } from '#/ui/kit/Button';
import { Loader } from '#/ui/kit/Loader';
import { QvrModal } from '#/ui/modals/QvrModal';
import { caseActions } from '../caseActions';
import { caseLookupThunks } from '../caseLookupCommands';
import { formatLocationAncestryLabel } from '../formatLocationAncestryLabel';
import { Fact, Facts } from '../frame/Facts';

interface LocationInfoProps {
  readonly open: boolean;
  readonly locationId: number;
  readonly preference: string;
  readonly onClose: () => void;
}

/** What is known of a place, and who looks after it. Leads up to the places around it. */
export function LocationInfo({ open, locationId, preference, onClose }: LocationInfoProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const types = useAppSelector(({ adminLocations }) => adminLocations.types);
  const { isLoading, locationDetail, userLocations } = useAppSelector(
    ({ cases }) => cases.taskLocation,
  );
  // Undefined stands for the place from the props. With locationId 12 and parent 4, a click on the
  // parent sets 4, shownId becomes 4 and the effect loads again; from there the way leads further
  // up.
  const [above, setAbove] = useState<number>();
  const shownId = above ?? locationId;
  useEffect(() => {
    if (open) void dispatch(loadLocation(shownId));
  }, [dispatch, open, shownId]);

  // After a climb the store can still hold the place shown before. Comparing the ids keeps its
  // facts from appearing under the new choice, and the loader shows while loading goes on.
  const place = locationDetail.id === shownId ? locationDetail : undefined;
  return (
    <QvrModal
      open={open}
      size="small"
      header={
        place
          ? formatLocationAncestryLabel(place, preference, types)
          : formatMessage({ id: 'label.location' })
      }
      onClose={() => {
        onClose();
        // LocationRow can keep this component mounted while it is closed, so without the reset the
        // next opening would begin at the parent last climbed to.
        setAbove(undefined);
      }}
      content={
        place ? (
          <Facts>
            <Fact label={formatMessage({ id: 'label.location_name' })}>{place.name}</Fact>
            {place.parent && (
              <Fact label={formatMessage({ id: 'label.parent_location' })}>
                <Button text onClick={() => setAbove(place.parent ?? undefined)}>
                  {getLocationParentName(place)}
                </Button>
              </Fact>
            )}
            {place.note && (
              <Fact label={formatMessage({ id: 'label.case_notes' })}>{place.note}</Fact>
            )}
            {!isLoading &&
              userLocations.map(({ id, label, user }) => (
                <Fact key={id} label={label}>
                  {user && <PersonLink userId={user} />}
                </Fact>
              ))}
          </Facts>
        ) : (
          isLoading && <Loader />
        )
      }
    />
  );
}

/** People hear of a failure from the client. */
function loadLocation(locationId: number): Command<Promise<void>> {
  return async (dispatch) => {
    // Started before the place is asked for, so that both requests run side by side. The catch is
    // attached at once, since a rejection during the wait for the place would otherwise count as
    // unhandled.
    const managers = dispatch(caseLookupThunks.getUserLocations(locationId)).catch(passOver);
    dispatch(caseActions.loadUserLocationDetailStart());
    try {
      const location = await dispatch(caseLookupThunks.getLocation(locationId));
      dispatch(caseActions.loadUserLocationDetailSuccess(location));
    } catch (error) {
      // The error goes into the store instead of out of the promise, which the effect doesn't wait
      // for.
      dispatch(caseActions.loadUserLocationDetailFail(error));
    }
    await managers;
  };
}
