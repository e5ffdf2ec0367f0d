import { useCallback, useMemo, useState } from 'react';
import { readCreated } from '#/backend/http/partlyCreated';
import { tellSuccess } from '#/backend/toasts/tellSuccess';
import type { FormValues } from '#/core/forms/formRecord';
import { pickChanges } from '#/core/forms/pickChanges';
import { useAppDispatch } from '#/core/store/hooks';
import { useLoad } from '#/core/store/useLoad';
import { useIntl, type ViewIntl } from '#/i18n/useIntl';
import { LoadFrame } from '#/lumeno/admin/page/LoadFrame';
import { StoreFormDialog } from '#/lumeno/admin/page/StoreFormDialog';
import type { ServiceDepartment, ServiceTeam } from '../../records';
import { teamThunks, toTeamValues, type TeamValues } from '../../teamCommands';
import { ServiceTeamFields } from './ServiceTeamFields';

type TeamForm = TeamValues & { readonly service_department: number | null };

interface ServiceTeamDialogProps {
  /** Where the team belongs; without it, people choose. */
  readonly department?: ServiceDepartment;
  /** The one to edit; without it, a new one is made. */
  readonly team?: ServiceTeam;
  /** What a new one begins with. May come later: what was typed by then stays. */
  readonly proposal?: Partial<TeamForm>;
  /** Goes on with a new team while the dialog is still busy. */
  readonly onCreated?: (teamID: number) => Promise<void>;
  /** What the server has is another than before, maybe by half a save. */
  readonly onChanged?: () => void;
  readonly onClose: () => void;
}

/** Makes or edits a team. What was made before a creation failed is completed by the next try. */
export function ServiceTeamDialog({
  department,
  team,
  proposal,
  onCreated,
  onChanged,
  onClose,
}: ServiceTeamDialogProps) {
  const intl = useIntl();
  const { formatMessage } = intl;
  const dispatch = useAppDispatch();
  const [begun, setBegun] = useState<ServiceTeam>();
  const editedID = team?.id;

  // The row behind the dialog may be older than what a colleague has saved.
  const { state, answer, reload } = useLoad(
    useCallback(
      async () => (editedID ? dispatch(teamThunks.loadServiceTeam(editedID)) : undefined),
      [dispatch, editedID],
    ),
  );
  const departmentID = department?.id ?? null;
  const initialValues = useMemo<TeamForm>(
    () => ({ ...toTeamValues(answer), service_department: departmentID, ...proposal }),
    [answer, departmentID, proposal],
  );
  const create = async ({ service_department, ...values }: TeamForm) => {
    const owner = Number(service_department);
    if (begun) await dispatch(teamThunks.updateOneTeam(values, begun.id, owner));
    const made = begun ?? (await dispatch(teamThunks.createNewTeam(values, owner)));
    await onCreated?.(made.id);
  };
  const save = async (form: FormValues) => {
    const values = form as TeamForm;
    try {
      if (team && departmentID) {
        const { service_department: _, ...changes } = pickChanges(values, initialValues);
        await dispatch(teamThunks.saveTeam(changes, team.id, departmentID));
      } else {
        await create(values);
      }
    } catch (error) {
      const created = readCreated<ServiceTeam>(error);
      if (created) setBegun(created);
      onChanged?.();
      throw error;
    }
    dispatch(
      tellSuccess(team ? 'console.desk.team_updated' : 'console.desk.team_created', {
        title: 'console.toast.success',
        values: { name: values.team_name },
      }),
    );
    onChanged?.();
  };
  const kind = department?.service_department ?? '';
  return (
    <StoreFormDialog
      form="ServiceTeam"
      subject={editedID}
      initialValues={initialValues}
      enableReinitialize="merge"
      isInitialValid={Boolean(proposal)}
      validate={(values) => checkTeam(values as TeamForm, intl)}
      size="small"
      title={formatMessage(
        { id: team ? 'console.desk.edit_team' : 'console.desk.new_team' },
        { kind },
      ).trim()}
      submitLabel={formatMessage({ id: team ? 'label.update' : 'label.create' })}
      onSubmit={save}
      onClose={onClose}
    >
      <LoadFrame state={state} onRetry={reload} isEmpty={Boolean(team) && !answer}>
        <ServiceTeamFields department={department} isPlaced={Boolean(begun)} />
      </LoadFrame>
    </StoreFormDialog>
  );
}

function checkTeam(values: TeamForm, { formatMessage }: ViewIntl) {
  const messages = {
    service_department: 'console.desk.select_department',
    classification: 'console.desk.select_classification',
    team_name: 'console.common.not_empty',
    team_lead: 'console.common.not_empty',
    description: 'console.common.not_empty',
  } as const;
  return Object.fromEntries(
    Object.entries(messages)
      .filter(([name]) => !String(values[name as keyof TeamForm] ?? '').trim())
      .map(([name, id]) => [name, formatMessage({ id })]),
  );
}
