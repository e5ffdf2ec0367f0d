import { isAdmin, isManagerConfirmed } from '#/core/users/userRoleHelpers';
import { useIntl } from '#/i18n/useIntl';
import { CheckboxField } from '#/ui/fields/CheckboxField';
import { FormField } from '#/ui/fields/FormField';
import { Header } from '#/ui/kit/Header';
import { getIdFromAddress } from '../../getIdFromAddress';
import { LocationSelectField } from '../../hierarchy/LocationSelectField';
import type { HierarchyTreeNode } from '../../hierarchy/records';
import { formatHomeAddress } from '../formatHomeAddress';
import { formatStartDay } from '../formatStartDay';
import type { ProfileRecord } from '../records';
import styles from './edit.module.css';
import { Fact } from './Fact';
import { OwnPhoneField } from './OwnPhoneField';
import { OwnStartDate } from './OwnStartDate';

/** What the company knows of somebody, and the little of it that they keep themselves. */
export function WorkFields({ user }: { readonly user: ProfileRecord }) {
  const { formatMessage } = useIntl();
  const hasBegun = isManagerConfirmed(user);
  const startDate =
    formatStartDay(user.start_date) ?? formatMessage({ id: 'ui.profile.not_provided' });
  return (
    <>
      <Header as="h3" className={styles.heading}>
        {formatMessage({ id: 'label.work_information' })}
      </Header>
      <dl className={styles.facts}>
        <Fact name="first_name" label="label.first_name">
          {user.first_name}
        </Fact>
        <Fact name="last_name" label="label.last_name">
          {user.last_name}
        </Fact>
        {hasBegun && <Fact label="label.start_date">{startDate}</Fact>}
        <Fact label="label.employee_number">
          {user.employee_number || formatMessage({ id: 'label.none_provided' })}
        </Fact>
        <Fact isWide label="label.user_name">
          {user.username}
        </Fact>
        <Fact isWide label="label.home_address">
          {formatHomeAddress(user.home_address)}
        </Fact>
      </dl>
      {!hasBegun && <OwnStartDate user={user} />}
      {isAdmin(user) && (
        <FormField
          name="location"
          component={LocationSelectField}
          label={formatMessage({ id: 'label.work_location' })}
          placeholder={formatMessage({ id: 'label.select_a_location' })}
          required
          defaultSelectedNodeID={getIdFromAddress(user.location)}
          mapLocationToValue={(place: HierarchyTreeNode) => place.url}
        />
      )}
      <FormField
        name="office_location"
        label={formatMessage({ id: 'label.office_number' })}
        autoCapitalize="none"
      />
      <CheckboxField name="remote_worker" label={formatMessage({ id: 'label.remote_worker' })} />
      <OwnPhoneField
        name="work_phone"
        autoComplete="work tel"
        label={formatMessage({ id: 'label.work_phone' })}
      />
      <FormField
        name="email"
        type="email"
        autoComplete="work email"
        label={formatMessage({ id: 'label.work_email' })}
      />
    </>
  );
}
