/*
 * Draws the row that names the place of a case. The name opens a dialog with what is known of the
 * place, and where the caller passes onChange, a picker offers another one. The row doesn't keep
 * the chosen place itself: a pick goes up through onChange and returns as new props.
 */
import { useState } from 'react';
import { useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { LocationSelect } from '#/people/hierarchy/LocationSelect';
import { Button } from '#/ui/kit/Button';
import { lateModule } from '#/ui/kit/lateModule';
import { formatLocationAncestryLabel } from '../formatLocationAncestryLabel';
import type { LocationAncestry } from '../records';
import { CaseRow } from './CaseRow';

interface LocationRowProps {
  readonly locationId: number | null | undefined;
  readonly name: string | undefined;
  readonly ancestry: LocationAncestry | undefined;
  /** The levels that the department wants to see. */
  readonly preference: string;
  /** Nothing for a case that stays where it is. */
  readonly onChange?: (locationId: number) => void;
}

const useLateDialog = lateModule(() => import('./LocationInfo'));

/** Where the thing is that a case is about. */
export function LocationRow({
  locationId,
  name,
  ancestry,
  preference,
  onChange,
}: LocationRowProps) {
  const { formatMessage } = useIntl();
  const types = useAppSelector(({ adminLocations }) => adminLocations.types);
  const [isInfoOpen, setInfoOpen] = useState(false);
  // The way down to the place is looked up for those who want to leave it.
  const [isPicking, setPicking] = useState(false);
  // The dialog below hangs on late and the id, not on isInfoOpen, which merely sets its open. It
  // can therefore stay mounted while closed.
  const late = useLateDialog(isInfoOpen);
  // Empty or undefined without a name, for instance while the record of the place is still to
  // come. The row then shows a dash instead of a button.
  const text = name && formatLocationAncestryLabel({ ancestry, name }, preference, types);
  return (
    <CaseRow
      label={formatMessage({ id: 'label.location' })}
      actions={
        onChange && (
          <LocationSelect
            noRootPreselect
            selectOptionRequired
            placeholder={formatMessage({ id: 'label.select_a_location' })}
            defaultSelectedNodeID={isPicking ? locationId : undefined}
            trigger={
              <Button transparent size="small">
                {formatMessage({ id: 'label.change_location' })}
              </Button>
            }
            onOpen={() => setPicking(true)}
            onChange={(node, event) => {
              // Passes on a real change only: there must be a node and an event, and the node must
              // differ from the present place. With locationId 12, picking 12 does nothing and
              // picking 15 calls onChange(15).
              if (node && event && node.id !== locationId) onChange(node.id);
            }}
          />
        )
      }
    >
      {text && locationId ? (
        <Button text aria-haspopup="dialog" onClick={() => setInfoOpen(true)}>
          {text}
        </Button>
      ) : (
        '–'
      )}
      {late && locationId && (
        <late.LocationInfo
          open={isInfoOpen}
          locationId={locationId}
          preference={preference}
          onClose={() => setInfoOpen(false)}
        />
      )}
    </CaseRow>
  );
}
