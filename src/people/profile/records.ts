import type { User } from '#/core/users/records';
import type { PhoneNumberValue } from '../fields/phoneNumber';

/** What only a person's full record tells. */
export interface ProfileRecord extends Omit<User, 'phone_numbers'> {
  readonly about_me?: string | null;
  readonly secondary_email?: string | null;
  /** Number of the room or the desk. */
  readonly office_location?: string | null;
  readonly computer_type?: string | null;
  readonly mobile_type?: string | null;
  readonly phone_numbers?: Readonly<
    Partial<Record<'home' | 'mobile' | 'work', PhoneNumberValue | null>>
  > | null;
}
