import { tellSuccess } from '#/backend/toasts/tellSuccess';
import { useInterruptedText } from '#/core/forms/useInterruptedText';
import { useAppDispatch } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { FormDialog } from '#/lumeno/admin/page/FormDialog';
import { Field } from '#/ui/kit/Field';
import { Input } from '#/ui/kit/Input';
import { faqChangeThunks } from '../faqChangeCommands';
import type { Faq } from '../records';

interface FaqNameDialogProps {
  readonly faq: Faq;
  readonly onClose: () => void;
}

/** Gives a question another name. */
export function FaqNameDialog({ faq: { eid, name: stored = '' }, onClose }: FaqNameDialogProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const [typed, setTyped] = useInterruptedText({
    form: 'FaqName',
    subject: eid,
    initialText: stored,
  });
  const name = typed.trim();
  return (
    <FormDialog
      open
      size="small"
      title={formatMessage({ id: 'console.faqs.edit_title' })}
      submitLabel={formatMessage({ id: 'label.save' })}
      canSubmit={name !== ''}
      isDirty={typed !== stored}
      onClose={onClose}
      onSubmit={async () => {
        await dispatch(faqChangeThunks.saveFaqDetails(eid, { name }));
        dispatch(tellSuccess('console.faqs.details_saved', { title: 'console.common.saved' }));
      }}
    >
      <Field
        label={formatMessage({ id: 'console.faqs.name' })}
        required
        error={name === '' && formatMessage({ id: 'console.faqs.name_missing' })}
      >
        <Input value={typed} onChange={({ target }) => setTyped(target.value)} />
      </Field>
    </FormDialog>
  );
}
