/** How a verification code reaches somebody who can't sign in. */
export const RECOVERY_METHODS = {
  PRIMARY_EMAIL: 'PRIMARY_EMAIL',
  SECONDARY_EMAIL: 'SECONDARY_EMAIL',
  SMS: 'SMS',
} as const;

export type RecoveryMethod = keyof typeof RECOVERY_METHODS;
