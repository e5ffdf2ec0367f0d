/*
 * Opens a modal that sends the announcement to a few typed addresses. The request carries just the
 * id and the addresses, not the form's values, which is why unsaved changes bring a warning and a
 * new announcement can't be tested. The result comes back through testAnnouncement in the store:
 * status 0 means nothing to report yet, 200 success, and anything else a failure with the refused
 * addresses listed.
 */
import { useEffect } from 'react';
import { hasErrors } from '#/core/forms/formSelectors';
import { useInterruptedText } from '#/core/forms/useInterruptedText';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { EMAIL_REGEX } from '#/core/utilities/emailRegex';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { Field } from '#/ui/kit/Field';
import { Message } from '#/ui/kit/Message';
import { TextArea } from '#/ui/kit/TextArea';
import { QvrModal } from '#/ui/modals/QvrModal';
import { announcementActions } from '../../announcementActions';
import { announcementThunks } from '../../announcementCommands';
import { NEW_ANNOUNCEMENT } from '../../records';
import styles from '../manage.module.css';
import type { StepsProps } from './stepsProps';
import { useFormState } from './useFormState';

const SENT = 200;
const EXAMPLES = ['ada@company.com', 'grace@company.com', 'alan@company.com'].join(', ');
/**
 * Longer addresses are cut in the list of failures: one of 40 characters shows its first 35 and
 * three dots.
 */
const LONGEST_ADDRESS = 35;

/** Sends it to a few people first, as it is saved. */
export function AnnouncementTestSend(announced: Omit<StepsProps, 'steps'>) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { invalidEmails, isLoading, status } = useAppSelector(
    ({ announcement }) => announcement.testAnnouncement,
  );
  const { errors, isDirty, isSlack, isAddressed, hasChannels } = useFormState(announced);
  const { id } = announced;
  // Besides a new announcement, a subject with an error closes the test, and so does isSlack as
  // long as isAddressed is false.
  const isOff = id === NEW_ANNOUNCEMENT || hasErrors(errors.subject) || (isSlack && !isAddressed);
  // The id is the subject of the kept text, so each announcement has addresses of its own.
  const [emails, setEmails] = useInterruptedText({ form: 'AnnouncementTest', subject: id });
  // The effect does nothing on its way in and returns only the cleanup. When the component goes
  // away, the outcome of the last test is cleared, so that it doesn't greet the next announcement.
  useEffect(
    () => () => void dispatch(announcementActions.testAnnouncementsCleanErrors()),
    [dispatch],
  );
  const isValid = emails.split(',').every((email) => EMAIL_REGEX.test(email.trim()));
  // An empty box isn't reported as a mistake, so the modal doesn't open with an error.
  const hasProblem = emails.trim() !== '' && !isValid;
  const send = () => {
    // The submit button is disabled by the same condition, but a form can be submitted in other
    // ways than by its button.
    if (isValid) void dispatch(announcementThunks.testAnnouncement(id, emails));
  };
  // Any earlier outcome, failed or not, makes the next one another test.
  const sendText = status ? 'label.send_another_test' : 'label.send_test';
  return (
    <QvrModal
      size="small"
      trigger={
        <Button basic disabled={isOff} loading={isLoading}>
          {formatMessage({ id: 'label.test' })}
        </Button>
      }
      header={formatMessage({ id: 'label.test_announcement' })}
      onSubmit={send}
      content={
        <>
          {status === SENT && (
            <Message kind="success">
              {formatMessage({ id: 'label.announcement_test_success' })}
            </Message>
          )}
          {status !== 0 && status !== SENT && (
            <Message kind="error">
              {formatMessage({ id: 'label.announcement_test_fail' })}
              {invalidEmails.length > 1 && ':'}
              <ul className={styles.addresses}>
                {invalidEmails.map((email) => (
                  <li key={email}>
                    {email.length > LONGEST_ADDRESS
                      ? `${email.slice(0, LONGEST_ADDRESS)}...`
                      : email}
                  </li>
                ))}
              </ul>
            </Message>
          )}
          {isDirty && (
            <Message kind="warning">
              {formatMessage({ id: 'ui.announcements.test_unsaved' })}
            </Message>
          )}
          <Field
            label={formatMessage({ id: 'label.test_recipients_emails' })}
            hint={
              <>
                {formatMessage({ id: 'message.test_announcement_emails_instructions_1' })}{' '}
                {formatMessage({ id: 'message.test_announcement_emails_instructions_2' })}{' '}
                {hasChannels &&
                  formatMessage({ id: 'message.test_announcement_emails_instructions_3' })}
              </>
            }
            error={hasProblem && formatMessage({ id: 'message.invalid_email' })}
          >
            <TextArea
              value={emails}
              placeholder={`Ex. ${EXAMPLES}`}
              onChange={(event) => setEmails(event.target.value)}
            />
          </Field>
        </>
      }
      actions={
        <Button type="submit" primary loading={isLoading} disabled={!isValid}>
          {formatMessage({ id: isLoading ? 'label.sending_test' : sendText })}
        </Button>
      }
    />
  );
}
