import type { FormValues } from '#/core/forms/formRecord';
import { deepTrimValues } from '#/core/utilities/deepTrimValues';

/** What is sent of the form: only what somebody has typed. An address that was taken back again is null. */
export function describeNewUser(values: FormValues): FormValues {
  const { mobile, secondary_email: address, ...others } = deepTrimValues(values);
  return {
    ...Object.fromEntries(Object.entries(others).filter(([, value]) => value !== '')),
    ...(address !== undefined && { secondary_email: address || null }),
    ...(mobile
      ? {
          phone_numbers: {
            mobile: { country_code: '', country_iso: '', number: mobile, public: true },
          },
        }
      : {}),
  };
}
