/*
 * Asks in a dialog which of the person's own service teams is meant, and hands its id to the
 * caller on submit. A click on a team overrides the one chosen at first, and closing forgets the
 * click. Somebody without teams gets a notice instead of the list, and the button stays grey.
 */
import { useId, useRef, useState } from 'react';
import { useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { caseMgmtSelectors } from '#/service-desk/caseMgmtSelectors';
import { getTeamDepartment } from '#/service-desk/records';
import { Button } from '#/ui/kit/Button';
import type { TriggerElement } from '#/ui/kit/Trigger';
import { QvrModal, type ModalHandle } from '#/ui/modals/QvrModal';
import { NoticeMessage } from '#/ui/text/NoticeMessage';
import { TeamRadio } from './TeamRadio';

interface MyTeamSelectProps {
  readonly trigger: TriggerElement;
  /** Chosen at first, if it is one of the person's. */
  readonly currentTeamId: number | null | undefined;
  readonly onTeamSelect: (teamId: number) => void;
}

/** In which of their teams somebody takes over a case. */
export function MyTeamSelect({ trigger, currentTeamId, onTeamSelect }: MyTeamSelectProps) {
  const { formatMessage } = useIntl();
  // One group name for all the radios here, unique to this instance, so that two such dialogs on a
  // page don't share a choice.
  const name = useId();
  const teams = useAppSelector(caseMgmtSelectors.selectMyServiceTeams);
  const modal = useRef<ModalHandle>(null);
  const [picked, setPicked] = useState<number>();
  // With teams 3 and 8, a currentTeamId of 8 is chosen from the start. A currentTeamId of 5 isn't
  // among them, so nothing is chosen until a click.
  const chosen = picked ?? teams.find(({ id }) => id === currentTeamId)?.id;
  return (
    <QvrModal
      ref={modal}
      size="small"
      header={formatMessage({ id: 'label.change_team' })}
      trigger={trigger}
      onClose={() => setPicked(undefined)}
      onSubmit={() => {
        if (!chosen) return;
        // Closing may clear picked, but chosen is a constant of this render and still holds the id
        // for the next line.
        modal.current?.close();
        onTeamSelect(chosen);
      }}
      content={
        teams.length === 0 ? (
          <NoticeMessage content={formatMessage({ id: 'ui.cases.in_no_team' })} />
        ) : (
          teams.map((team) => (
            <TeamRadio
              key={team.id}
              group={name}
              name={team.name}
              detail={getTeamDepartment(team)?.display_name}
              isChosen={team.id === chosen}
              onChoose={() => setPicked(team.id)}
            />
          ))
        )
      }
      actions={
        <Button primary type="submit" disabled={!chosen}>
          {formatMessage({ id: 'label.select' })}
        </Button>
      }
    />
  );
}
