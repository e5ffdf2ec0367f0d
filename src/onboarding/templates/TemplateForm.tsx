import { useMemo, type ReactNode } from 'react';
import { tellSuccess } from '#/backend/toasts/tellSuccess';
import { formActions } from '#/core/forms/formActions';
import type { FormValues } from '#/core/forms/formRecord';
import type { Command } from '#/core/store/command';
import { useAppDispatch } from '#/core/store/hooks';
import { StoreSaveForm } from '#/lumeno/admin/page/StoreSaveForm';
import type { ActivityTemplate } from '../records';
import { CONVERSATION_CATEGORY } from './conversationCategory';
import { TemplateFields } from './TemplateFields';
import type { TemplateDesk } from './templateDesk';
import { useConversationSwitch } from './useConversationSwitch';

interface TemplateFormProps {
  readonly desk: TemplateDesk;
  /** Absent for a new one. */
  readonly template?: ActivityTemplate;
  /** False while something else happens to the template. */
  readonly canSave?: boolean;
  readonly save: (values: FormValues) => Command<Promise<ActivityTemplate>>;
  readonly onSaved: (template: ActivityTemplate) => void;
  /** Stands below the fields. */
  readonly children?: ReactNode;
}

export function TemplateForm({
  desk,
  template,
  canSave,
  save,
  onSaved,
  children,
}: TemplateFormProps) {
  const dispatch = useAppDispatch();
  const { check, hasConversationSwitch, readValues, savesUnchanged } = desk;
  // An answer that comes late, when another template is open, finds its own form.
  const form = `${desk.form}_${template?.id ?? 'new'}`;
  const offersConversation = useConversationSwitch(hasConversationSwitch);
  const initialValues = useMemo(() => {
    const isForTalks = !template && hasConversationSwitch && offersConversation;
    return readValues(isForTalks ? { category: CONVERSATION_CATEGORY } : template);
  }, [hasConversationSwitch, offersConversation, readValues, template]);

  const handleSaved = (saved: ActivityTemplate) => {
    // The server has left out what this type of activity has no use for.
    if (template) dispatch(formActions.initialize(form, readValues(saved)));
    dispatch(tellSuccess('console.activities.saved'));
    onSaved(saved);
  };
  return (
    <StoreSaveForm
      form={form}
      initialValues={initialValues}
      enableReinitialize="merge"
      validate={check}
      savesUnchanged={savesUnchanged && template !== undefined}
      canSave={canSave}
      onSubmit={({ deadline_days: days, deadline_hours: hours, ...values }) =>
        dispatch(save({ ...values, deadline_days: days ?? 0, deadline_hours: hours ?? 0 }))
      }
      onSaved={handleSaved}
    >
      <TemplateFields {...desk} offersConversation={offersConversation} />
      {children}
    </StoreSaveForm>
  );
}
