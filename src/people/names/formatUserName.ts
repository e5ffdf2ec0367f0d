import type { User } from '#/core/users/records';

export interface UserNameForm {
  /** The full name, as in a contract. */
  readonly formal?: boolean;
  readonly firstNameOnly?: boolean;
  readonly lastNameOnly?: boolean;
}

/** What a person is called on the screen: by nickname and last name unless another form is asked for. */
export function formatUserName(
  { full_name, nickname, last_name }: Partial<User>,
  { formal, firstNameOnly, lastNameOnly }: UserNameForm = {},
): string {
  if (formal) return full_name ?? '';
  if (firstNameOnly) return nickname ?? '';
  if (lastNameOnly) return last_name ?? '';
  return `${nickname ?? ''} ${last_name ?? ''}`;
}
