import { formActions } from '#/core/forms/formActions';
import { useFormContext } from '#/core/forms/FormContext';
import { useFieldList } from '#/core/forms/useFieldList';
import { useAppDispatch } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { Header } from '#/ui/kit/Header';
import { Segment } from '#/ui/kit/Segment';
import type { RecipientGroup } from '../records';
import { RecipientGroupFields } from '../schedules/RecipientGroupFields';
import styles from '../schedules/schedules.module.css';
import { EVERYBODY, GROUPS_FIELD } from './offboardingSchedule';

interface DepartingEmployeeRecipientGroupsProps {
  readonly readOnly: boolean;
  /** Remote people and job roles can be changed all the same. */
  readonly areRolesEditable: boolean;
}

/** Whom a schedule reaches when they leave: the groups of the form around it, which only become more. */
export function DepartingEmployeeRecipientGroups({
  readOnly,
  areRolesEditable,
}: DepartingEmployeeRecipientGroupsProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { form } = useFormContext();
  const { items: groups, insert } = useFieldList<RecipientGroup>(GROUPS_FIELD);
  return (
    <div className={styles.groups}>
      {groups.map((group, index) => (
        <Segment key={index} className={styles.group}>
          <Header as="h3" size="small">
            {formatMessage({ id: 'label.group' })} {index + 1}
          </Header>
          <RecipientGroupFields
            group={group}
            readOnly={readOnly}
            areRolesEditable={areRolesEditable}
            onChange={(changes) =>
              dispatch(
                formActions.change(form, `${GROUPS_FIELD}[${index}]`, { ...group, ...changes }),
              )
            }
          />
        </Segment>
      ))}
      {!readOnly && (
        <Button basic icon="add" onClick={() => insert(EVERYBODY)}>
          {formatMessage({ id: 'label.add_group' })}
        </Button>
      )}
    </div>
  );
}
