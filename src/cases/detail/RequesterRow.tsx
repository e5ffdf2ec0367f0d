/*
 * Draws the row naming the person a case is for, with a button for picking somebody else where the
 * caller passes onChange. The row keeps no choice of its own: the picked user goes straight to the
 * caller, and another name shows once another author comes in.
 */
import { useIntl } from '#/i18n/useIntl';
import type { UserChoice } from '#/people/pickers/UserSelectDialog';
import { UserSelectModal } from '#/people/pickers/UserSelectModal';
import { Button } from '#/ui/kit/Button';
import { CasePerson, CaseRow } from './CaseRow';

interface RequesterRowProps {
  /**
   * Null, undefined and 0 alike leave the row without a person, while its label stays.
   */
  readonly author: number | null | undefined;
  /** Nothing for a case whose requester stays. */
  readonly onChange?: (choice: UserChoice) => void;
}

/** For whom a case is. */
export function RequesterRow({ author, onChange }: RequesterRowProps) {
  const { formatMessage } = useIntl();
  return (
    <CaseRow
      label={formatMessage({ id: 'label.from' })}
      labelId="from_label"
      actions={
        onChange && (
          <UserSelectModal
            header={formatMessage({ id: 'label.whos_request_for' })}
            isSearchable
            trigger={
              <Button transparent size="small">
                {formatMessage({ id: 'label.change_case_author' })}
              </Button>
            }
            onUserSelect={onChange}
          />
        )
      }
    >
      {author ? <CasePerson userId={author} meId="me_label" /> : null}
    </CaseRow>
  );
}
