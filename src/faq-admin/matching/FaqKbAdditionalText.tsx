/*
 * Shows a question's additional text and lets it be edited in a form kept in the store. Whether it
 * is being edited is the parent's state, since other parts of the tab depend on it. Saving stores
 * the trimmed text, loads the question anew, then resets the form and ends editing.
 */
import { formActions } from '#/core/forms/formActions';
import { useAppDispatch } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { StoreSaveForm } from '#/lumeno/admin/page/StoreSaveForm';
import { Section } from '#/lumeno/Section';
import { FormField } from '#/ui/fields/FormField';
import { TextAreaField } from '#/ui/fields/TextAreaField';
import { Button } from '#/ui/kit/Button';
import { Message } from '#/ui/kit/Message';
import { faqChangeThunks } from '../faqChangeCommands';
import { faqLoadThunks } from '../faqLoadCommands';
import type { Faq } from '../records';

/**
 * The tab passes the same name to `useFormEditing`, so both must use this constant to mean one
 * form.
 */
export const ADDITIONAL_TEXT_FORM = 'FaqKbAdditionalText';

interface FaqKbAdditionalTextProps {
  readonly faq: Partial<Faq>;
  readonly isEditing: boolean;
  readonly setEditing: (isEditing: boolean) => void;
}

/** More words by which a question is found that is matched by its own text. */
export function FaqKbAdditionalText({ faq, isEditing, setEditing }: FaqKbAdditionalTextProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  // The first entry alone is shown and edited. Without one, the field starts empty and the hint
  // about low content appears, as it does for an entry whose `match_validation` is not set.
  const { eid = '', additional_text: [stored] = [] } = faq;
  const label = formatMessage({ id: 'console.matching.additional_text' });
  return (
    <StoreSaveForm
      form={ADDITIONAL_TEXT_FORM}
      initialValues={{ text: stored?.additional_text ?? '' }}
      enableReinitialize="merge"
      isEditing={isEditing}
      onSubmit={async ({ text }) => {
        // "  late fee " is stored as "late fee". An emptied field, or one of blanks, sends an
        // empty text.
        const words = typeof text === 'string' ? text.trim() : '';
        // The order matters: the question is read again once the save has ended, so that it brings
        // the new text and its new validation. If the save rejects, nothing is loaded.
        await dispatch(faqChangeThunks.saveFaqAdditionalInformationToKBArticle(words, eid));
        await dispatch(faqLoadThunks.getCurrentFaq(eid));
      }}
      onSaved={() => {
        // What was typed may have had blanks around it.
        dispatch(formActions.reset(ADDITIONAL_TEXT_FORM));
        setEditing(false);
      }}
      onCancel={() => setEditing(false)}
    >
      <Section
        title={label}
        titlePost={
          !isEditing && (
            <Button basic onClick={() => setEditing(true)}>
              {formatMessage({ id: 'console.matching.add_text' })}
            </Button>
          )
        }
      >
        {!stored?.match_validation && (
          <Message size="tiny">{formatMessage({ id: 'console.matching.low_content' })}</Message>
        )}
        <FormField
          name="text"
          component={TextAreaField}
          label={label}
          hideLabel
          disabled={!isEditing}
        />
      </Section>
    </StoreSaveForm>
  );
}
