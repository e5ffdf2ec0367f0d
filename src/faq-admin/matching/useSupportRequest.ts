/*
 * Describes the two support requests as data and turns either into a form with validation, sending
 * and a failure text. Starting values and checks are derived from the fields, so a new field needs
 * an entry there and a place in send. The form is reset after a successful send or when the caller
 * forgets it.
 */
import { useState } from 'react';
import { describeFailure } from '#/backend/http/describeFailure';
import { tellSuccess } from '#/backend/toasts/tellSuccess';
import { useInterruptedForm } from '#/core/forms/useInterruptedForm';
import { useLocalForm } from '#/core/forms/useLocalForm';
import { useAppDispatch } from '#/core/store/hooks';
import type { MessageId } from '#/i18n/messageIds';
import { useIntl } from '#/i18n/useIntl';
import { matchingWizardThunks } from '../matchingWizardCommands';

type RequestValues = Readonly<Record<string, string>>;

/** What can be asked for. */
export interface RequestKind {
  /**
   * Names the form for useInterruptedForm. Both kinds are mounted at once in the wizard, each
   * under its own name.
   */
  readonly form: string;
  readonly fields: readonly {
    readonly name: string;
    readonly label: MessageId;
    readonly placeholder: MessageId;
    /** In characters; with one the text may have several lines. */
    readonly limit?: number;
  }[];
  readonly send: (
    values: RequestValues,
  ) => ReturnType<typeof matchingWizardThunks.sendRequestTemplate>;
}

export const TEMPLATE_REQUEST: RequestKind = {
  form: 'TemplateRequest',
  fields: [
    {
      name: 'description',
      label: 'label.description',
      placeholder: 'console.matching.template_hint',
      limit: 300,
    },
    {
      name: 'examples',
      label: 'console.matching.example_questions',
      placeholder: 'console.matching.example_questions_hint',
      limit: 400,
    },
  ],
  send: ({ description = '', examples = '' }) =>
    matchingWizardThunks.sendRequestTemplate({ description, examples }),
};

export const KEYWORDS_REQUEST: RequestKind = {
  form: 'KeywordsRequest',
  fields: [
    {
      name: 'keyword',
      label: 'console.matching.keyword',
      placeholder: 'console.matching.keyword_hint',
    },
    {
      name: 'description',
      label: 'console.matching.list_description',
      placeholder: 'console.matching.list_description_hint',
      limit: 300,
    },
  ],
  send: ({ description = '', keyword = '' }) =>
    matchingWizardThunks.sendRequestKeywordsList({ description, keyword }),
};

/** A request to the support team. What was typed stays until it is sent, also while another column is shown. */
export function useSupportRequest({ form: name, fields, send }: RequestKind, onSent: () => void) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const [failure, setFailure] = useState<string>();
  // For the template request this gives an empty description and empty examples, so each control
  // starts with a string.
  const initialValues: RequestValues = Object.fromEntries(fields.map((field) => [field.name, '']));
  const form = useLocalForm<RequestValues>({
    initialValues,
    // Only fields at fault get an entry, so an empty object means that the form is valid.
    validate: (values) =>
      Object.fromEntries(
        fields.flatMap(({ name, limit = Infinity }) => {
          const text = values[name] ?? '';
          // Trimming decides just whether there is a text; the length counts spaces too. With a
          // limit of 300, 300 characters pass and 301 exceed it, while spaces alone count as empty
          // at any length.
          if (text.trim() && text.length <= limit) return [];
          const id = text.trim() ? 'console.matching.limit_exceeded' : 'ui.form.empty';
          return [[name, formatMessage({ id })]];
        }),
      ),
    onSubmit: async (values) => {
      setFailure(undefined);
      try {
        await dispatch(send(values));
      } catch (error) {
        // Returning here skips the reset and onSent, so the typed text is still there for another
        // try.
        setFailure(describeFailure(error));
        return;
      }
      // The form is emptied before onSent, which closes the wizard, so no sent text is left to
      // count as unsaved.
      form.handleReset();
      dispatch(tellSuccess('console.matching.request_sent'));
      onSent();
    },
  });
  useInterruptedForm({ ...form, form: name, initialValues });
  return {
    form,
    failure,
    // For leaving without sending: drops the text as well as the last failure.
    forget: () => {
      setFailure(undefined);
      form.handleReset();
    },
  };
}

export type SupportRequest = ReturnType<typeof useSupportRequest>;
