/*
 * Lists the locations of the open team and lets people add and remove them. Both actions go
 * through `change`, which runs the command and then reads the whole list again, so the labels show
 * what the server returns and not a local guess. A single remaining location gets no remove
 * handler, which keeps the list from being emptied here.
 */
import { useCallback, useState } from 'react';
import type { Command } from '#/core/store/command';
import { useAppDispatch } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { useLoad } from '#/core/store/useLoad';
import { useIntl } from '#/i18n/useIntl';
import { LoadFrame } from '#/lumeno/admin/page/LoadFrame';
import { PageTools } from '#/lumeno/admin/page/PageTools';
import { Section } from '#/lumeno/Section';
import { LocationSelect } from '#/people/hierarchy/LocationSelect';
import { Button } from '#/ui/kit/Button';
import { Label } from '#/ui/kit/Label';
import { PickedLabels } from '#/ui/lists/PickedLabels';
import { teamLocationThunks } from '../../teamLocationCommands';
import { useOpenTeam } from './openTeam';

/** The places that the open team looks after. */
export function ServiceTeamLocationsTab() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { id: teamID } = useOpenTeam();
  const [isBusy, setBusy] = useState(false);
  const { state, answer, reload } = useLoad(
    useCallback(
      () => dispatch(teamLocationThunks.getServiceTeamLocations(teamID)),
      [dispatch, teamID],
    ),
  );
  // Also empty while loading and after a failed load. The add button therefore tests `answer`
  // itself, as the check for duplicates needs the real list.
  const locations = answer ?? [];

  const change = async (command: Command<Promise<void>>) => {
    // A change asked for while another is running is dropped, not queued.
    if (isBusy) return;
    setBusy(true);
    // People hear of a failure from the client; a colleague may have done the same before.
    await dispatch(command).catch(passOver);
    setBusy(false);
    // Reached after a failure too: if a colleague has already removed the location, the new list
    // shows it gone.
    reload();
  };
  return (
    <>
      <PageTools
        actions={
          <LocationSelect
            clearAfterSelection
            selectOptionRequired
            noRootPreselect
            trigger={
              <Button primary icon="add" loading={isBusy} disabled={!answer}>
                {formatMessage({ id: 'ui.audience.add_location' })}
              </Button>
            }
            onChange={(place) => {
              // A cleared choice and the place with the code `global` add nothing.
              if (!place?.id || place.code === 'global') return;
              // The comparison below is strict, so an id that comes as the text '12' would not
              // match location 12 without this.
              const id = Number(place.id);
              // `location` is the id of the place, while the entry's own `id` is what removing
              // takes. Comparing `id` here would miss duplicates.
              if (locations.some(({ location }) => location === id)) return;
              void change(
                teamLocationThunks.addServiceTeamLocation(teamID, { id, name: place.name }),
              );
            }}
          />
        }
      />
      <LoadFrame
        state={state}
        onRetry={reload}
        isEmpty={locations.length === 0}
        empty={formatMessage({ id: 'console.desk.no_places' })}
      >
        <Section title={formatMessage({ id: 'ui.audience.locations' })}>
          <PickedLabels>
            {locations.map(({ id, label, location }) => (
              <Label
                key={location}
                tone="primary"
                size="large"
                onRemove={
                  locations.length > 1
                    ? () => void change(teamLocationThunks.removeServiceTeamLocation(id))
                    : undefined
                }
              >
                {label}
              </Label>
            ))}
          </PickedLabels>
        </Section>
      </LoadFrame>
    </>
  );
}
