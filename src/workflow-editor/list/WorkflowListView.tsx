import { useCallback, useMemo } from 'react';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useLoad } from '#/core/store/useLoad';
import { useIntl } from '#/i18n/useIntl';
import { ConsolePage } from '#/lumeno/admin/page/ConsolePage';
import { LoadFrame } from '#/lumeno/admin/page/LoadFrame';
import { DropdownField } from '#/ui/fields/DropdownField';
import { ErrorForm } from '#/ui/fields/ErrorForm';
import { FormField } from '#/ui/fields/FormField';
import { Button } from '#/ui/kit/Button';
import { Segment } from '#/ui/kit/Segment';
import { workflowListThunks } from '../workflowListCommands';
import { WorkflowFormModal } from './WorkflowFormModal';
import styles from './WorkflowListView.module.css';

const NOTHING = { workflow: '' };

/** Where the editor begins: with one of the company's workflows, or a new one. */
export function WorkflowListView() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const workflows = useAppSelector(({ editor }) => editor.workflows.workflows);
  const { state, reload } = useLoad(
    useCallback(() => {
      // What was refused last time says nothing about the next name.
      dispatch(workflowListThunks.removeNewWorkflowFromError());
      return dispatch(workflowListThunks.loadWorkflows());
    }, [dispatch]),
  );
  const options = useMemo(
    () => workflows.map(({ id, name }) => ({ key: id, text: name, value: id })),
    [workflows],
  );
  return (
    <ConsolePage
      title={formatMessage({ id: 'console.workflow.workflows' })}
      actions={
        <WorkflowFormModal
          trigger={
            <Button primary icon="add">
              {formatMessage({ id: 'label.create_new_workflow' })}
            </Button>
          }
        />
      }
    >
      <LoadFrame
        // Those that were there before can still be opened.
        state={state === 'failed' && workflows.length > 0 ? 'outdated' : state}
        onRetry={reload}
        isEmpty={workflows.length === 0}
        empty={formatMessage({ id: 'console.workflow.no_workflows' })}
      >
        <Segment className={styles.picker}>
          <ErrorForm form="WorkflowDropdown" initialValues={NOTHING}>
            <FormField
              name="workflow"
              component={DropdownField}
              search
              label={formatMessage({ id: 'console.workflow.workflow' })}
              placeholder={formatMessage({ id: 'console.workflow.select_workflow' })}
              options={options}
              onChange={(id) => dispatch(workflowListThunks.goToWorkflowPage(Number(id)))}
            />
          </ErrorForm>
        </Segment>
      </LoadFrame>
    </ConsolePage>
  );
}
