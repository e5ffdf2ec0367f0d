import { useCallback, useState } from 'react';
import { flushSync } from 'react-dom';
import { isHttpFailure } from '#/backend/http/httpFailure';
import { areValuesEqual } from '#/core/forms/areValuesEqual';
import { formActions } from '#/core/forms/formActions';
import {
  getFormErrors,
  getFormValues,
  hasErrors,
  isFormSubmitting,
} from '#/core/forms/formSelectors';
import type { Command } from '#/core/store/command';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { useLoad } from '#/core/store/useLoad';
import { useIntl } from '#/i18n/useIntl';
import { LoadFrame } from '#/lumeno/admin/page/LoadFrame';
import { Button } from '#/ui/kit/Button';
import { Label } from '#/ui/kit/Label';
import { OFFBOARDING, type ActivityTemplate } from '../records';
import type { TemplateDesk } from './templateDesk';
import { TemplateForm } from './TemplateForm';
import { TemplateUses } from './TemplateUses';
import styles from './templates.module.css';
import { updateNewest } from './updateNewest';

interface TemplateEditorProps {
  readonly desk: TemplateDesk;
  readonly templateID: number;
  /** As the list has it: shown until the newest is there. */
  readonly listed: ActivityTemplate | undefined;
  readonly onChanged: (template: ActivityTemplate) => void;
  /** Another was made of this one. */
  readonly onCreated: (template: ActivityTemplate) => void;
}

/** One template. Give it a key of the id, so that nothing of another one is ever saved under it. */
export function TemplateEditor({
  desk,
  templateID,
  listed,
  onChanged,
  onCreated,
}: TemplateEditorProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const form = `${desk.form}_${templateID}`;
  const { state, answer, failure, setAnswer, reload } = useLoad(
    useCallback(() => dispatch(desk.load(templateID)), [desk, dispatch, templateID]),
  );
  const [running, setRunning] = useState<'copy' | 'status'>();
  const found = answer ?? listed;
  // Those for people who come and for people who go have pages of their own.
  const isElsewhere = (found?.activity_type === OFFBOARDING) !== (desk.area === 'offboarding');
  const isGone = isHttpFailure(failure) && failure.status === 404;
  const template = isElsewhere || isGone ? undefined : found;
  const keep = (changed: ActivityTemplate) => {
    setAnswer(changed);
    onChanged(changed);
  };
  const run = async (step: 'copy' | 'status', command: Command<Promise<void>>) => {
    setRunning(step);
    // People hear of a failure from the client.
    await dispatch(command).catch(passOver);
    setRunning(undefined);
  };

  const changeStatus = (held: ActivityTemplate): Command<Promise<void>> => {
    return async () => {
      const next = held.status === 'ACTIVE' ? 'ARCHIVED' : 'ACTIVE';
      const status = await dispatch(desk.changeStatus(templateID, next));
      keep({ ...held, status });
    };
  };
  const copy = (held: ActivityTemplate): Command<Promise<void>> => {
    return async (_dispatch, getState) => {
      const values = getFormValues(getState(), form);
      // A copy has nothing that the agent would talk about.
      const { intent: _intent, ...errors } = getFormErrors(getState(), form);
      if (desk.copiesWhatWasTyped && hasErrors(errors)) {
        // Nothing is sent: it leads to what is wrong.
        dispatch(formActions.requestSubmit(form));
        return;
      }
      const created = await dispatch(desk.copy(held, values));
      // What was typed lives on in the copy, so nobody has to be asked about it.
      if (desk.copiesWhatWasTyped && areValuesEqual(values, getFormValues(getState(), form))) {
        flushSync(() => dispatch(formActions.reset(form)));
      }
      onCreated(created);
    };
  };
  return (
    <LoadFrame
      state={isGone ? 'ready' : state === 'failed' && template ? 'outdated' : state}
      onRetry={reload}
      isEmpty={!template}
      empty={formatMessage({ id: 'console.activities.template_gone' })}
    >
      {template && (
        <>
          <TemplateSteps
            form={form}
            status={template.status}
            running={running}
            isClosed={state !== 'ready'}
            onCopy={() => void run('copy', copy(template))}
            onChangeStatus={() => void run('status', changeStatus(template))}
          />
          <TemplateForm
            desk={desk}
            template={template}
            canSave={state === 'ready' && !running}
            save={(values) => updateNewest(desk, template, values)}
            onSaved={keep}
          >
            <TemplateUses area={desk.area} template={template} />
          </TemplateForm>
        </>
      )}
    </LoadFrame>
  );
}

interface TemplateStepsProps extends Pick<TemplateDesk, 'form'> {
  readonly status: string | undefined;
  readonly running: 'copy' | 'status' | undefined;
  /** Nothing can be done before the newest record is there. */
  readonly isClosed: boolean;
  readonly onCopy: () => void;
  readonly onChangeStatus: () => void;
}

/** Whether the template is in use, and what can be done with it as a whole. */
function TemplateSteps({
  form,
  status = '',
  running,
  isClosed,
  onCopy,
  onChangeStatus,
}: TemplateStepsProps) {
  const { formatMessage } = useIntl();
  const isSaving = useAppSelector((state) => isFormSubmitting(state, form));
  const isActive = status === 'ACTIVE';
  const texts: Readonly<Record<string, string>> = {
    ACTIVE: formatMessage({ id: 'console.activities.active' }),
    ARCHIVED: formatMessage({ id: 'console.activities.archived' }),
  };
  const isOff = isClosed || isSaving;
  return (
    <div className={styles.steps}>
      <Label tone={isActive ? 'positive' : undefined}>{texts[status] ?? status}</Label>
      <Button
        basic
        loading={running === 'status'}
        disabled={isOff || running === 'copy'}
        onClick={onChangeStatus}
      >
        {formatMessage({
          id: isActive ? 'console.activities.archive' : 'console.activities.reactivate',
        })}
      </Button>
      <Button
        basic
        loading={running === 'copy'}
        disabled={isOff || running === 'status'}
        onClick={onCopy}
      >
        {formatMessage({ id: 'console.activities.duplicate' })}
      </Button>
    </div>
  );
}
