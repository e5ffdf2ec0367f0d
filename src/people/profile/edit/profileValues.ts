import { pick } from 'es-toolkit/object';
import { dayjs } from '#/core/dates/dateLibrary';
import { areValuesEqual } from '#/core/forms/areValuesEqual';
import type { FormValues } from '#/core/forms/formRecord';
import { deepTrimValues } from '#/core/utilities/deepTrimValues';
import { isManagerConfirmed } from '#/core/users/userRoleHelpers';
import { readStoredDate, writeStoredDate } from '#/ui/calendar/storedDate';
import { EMPTY_PHONE_NUMBER, type PhoneNumberValue } from '../../fields/phoneNumber';
import type { SocialAccount } from '../../socialNetworks';
import type { ProfileRecord } from '../records';

export const PROFILE_FORM = 'UserSettingsProfileForm';

/** Kept in the form under the same name. */
const SHARED_FIELDS = [
  'about_me',
  'computer_type',
  'date_of_birth',
  'email',
  'employee_number',
  'first_name',
  'last_name',
  'location',
  'mobile_type',
  'nickname',
  'office_location',
  'preferred_language_id',
  'remote_worker',
  'secondary_email',
  'username',
] as const satisfies readonly (keyof ProfileRecord)[];

const PHONES = { work: 'work_phone', mobile: 'mobile_phone', home: 'home_phone' } as const;
type PhoneKind = keyof typeof PHONES;
const PHONE_KINDS = Object.keys(PHONES) as PhoneKind[];

/** The networks that the form shows; accounts on others stay as they are. */
const SHOWN_NETWORKS = ['linkedin', 'twitter'];

/** What the form begins with. */
export function readProfileValues(user: ProfileRecord): FormValues {
  const accounts = listAccounts(user);
  return {
    ...pick(user, SHARED_FIELDS),
    ...Object.fromEntries(
      PHONE_KINDS.map((kind) => [PHONES[kind], correctPhone(user.phone_numbers?.[kind])]),
    ),
    social_coordinates: SHOWN_NETWORKS.map((network) => ({
      network,
      username: accounts.find((account) => isOn(account, network))?.username ?? '',
    })),
    // As the date picker stores it: opening the form alone changes nothing.
    ...(!isManagerConfirmed(user) && {
      start_date: writeStoredDate(readStoredDate(user.start_date) ?? dayjs().startOf('day')),
    }),
  };
}

/**
 * The record to send: whole, but with what somebody has changed here laid over what the server holds now. So it undoes
 * nothing that others have changed since the form was opened.
 */
export function writeProfile(
  values: FormValues,
  before: FormValues,
  latest: ProfileRecord,
): Partial<ProfileRecord> {
  const trimmed = deepTrimValues(values);
  const isChanged = (field: string) => !areValuesEqual(values[field], before[field]);
  const changedPhones = PHONE_KINDS.filter((kind) => isChanged(PHONES[kind]));
  const record: Record<string, unknown> = {
    ...pick(latest, SHARED_FIELDS),
    ...pick(trimmed, SHARED_FIELDS.filter(isChanged)),
    phone_numbers: {
      ...latest.phone_numbers,
      ...Object.fromEntries(changedPhones.map((kind) => [kind, trimmed[PHONES[kind]]])),
    },
    social_coordinates: isChanged('social_coordinates')
      ? [...(trimmed.social_coordinates as SocialAccount[]), ...listHiddenAccounts(latest)]
      : latest.social_coordinates,
  };
  // Who has no first day yet doesn't get today's date by changing a telephone number.
  if (!isManagerConfirmed(latest) && latest.start_date) record.start_date = latest.start_date;
  if (trimmed.startDateMsg) record.startDateMsg = trimmed.startDateMsg;
  record.secondary_email ||= null;
  return record;
}

/** As the phone field writes it. */
function correctPhone(phone: PhoneNumberValue | null | undefined): PhoneNumberValue {
  if (!phone) return EMPTY_PHONE_NUMBER;
  const { country_iso: iso, public: isPublic = false } = phone;
  return { ...phone, country_iso: (iso ?? '').toUpperCase(), public: isPublic };
}

function listAccounts({ social_coordinates: accounts }: ProfileRecord): readonly SocialAccount[] {
  if (Array.isArray(accounts)) return accounts as readonly SocialAccount[];
  // Older records hold the names by network.
  const names = (accounts ?? {}) as Readonly<Record<string, string>>;
  return Object.entries(names).map(([network, username]) => ({ network, username }));
}

function listHiddenAccounts(user: ProfileRecord): readonly SocialAccount[] {
  return listAccounts(user).filter((account) =>
    SHOWN_NETWORKS.every((network) => !isOn(account, network)),
  );
}

function isOn(account: SocialAccount, network: string): boolean {
  return account.network?.toLowerCase() === network;
}
