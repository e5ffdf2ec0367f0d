import { getSelectedFaqDepartmentId } from '#/agent/tellwynSelectors';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { deskLookupThunks } from '#/service-desk/deskLookupCommands';
import { FormField } from '#/ui/fields/FormField';
import { SearchDropdownField } from '#/ui/fields/SearchDropdownField';
import { Message } from '#/ui/kit/Message';
import { workflowScratchThunks } from '../../workflowScratchCommands';
import { BlockFrame } from '../BlockFrame';
import type { BlockProps } from '../createBlock';
import { useBlockError } from '../useBlockError';
import type { serviceTeamDefinition } from './selectionDefinitions';
import { useInstantSave } from './useInstantSave';

/** A team of the department for which an answer of the virtual agent is written. */
export function ServiceTeamBlock({
  id,
  inputRequired,
  labelText,
}: BlockProps<typeof serviceTeamDefinition>) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const error = useBlockError();
  const departmentID = useAppSelector(getSelectedFaqDepartmentId);
  const save = useInstantSave((serviceTeam: unknown) =>
    dispatch(workflowScratchThunks.updateFrontEndScratch({ serviceTeam })),
  );
  if (!departmentID) {
    return (
      <BlockFrame>
        <Message kind="error" header={formatMessage({ id: 'label.error' })}>
          {formatMessage({ id: 'ui.workflow.no_department' })}
        </Message>
      </BlockFrame>
    );
  }
  const search = async (words: string, chosen = '') => {
    const { loadServiceTeamByDepartment } = deskLookupThunks;
    const teams = await dispatch(loadServiceTeamByDepartment(departmentID, words, chosen));
    return teams === 'dropped' ? [] : teams.map(({ eid, name }) => ({ value: eid, text: name }));
  };
  return (
    <BlockFrame>
      <FormField
        name={id}
        component={SearchDropdownField}
        label={labelText}
        placeholder={formatMessage({ id: 'message.search_placeholder' })}
        required={inputRequired}
        wait={300}
        hasFirstOptions
        onSearch={search}
        onLookUp={([eid]: readonly unknown[]) => search('', String(eid))}
        onChange={save}
        formError={error}
      />
    </BlockFrame>
  );
}
