/*
 * Wraps the text from formatUserName in an element, a span unless `as` names another, and passes
 * the remaining HTML attributes on to it.
 */
import type { ElementType, HTMLAttributes } from 'react';
import type { User } from '#/core/users/records';
import { formatUserName, type UserNameForm } from './formatUserName';

export interface UserNameProps extends UserNameForm, HTMLAttributes<HTMLElement> {
  readonly user?: Partial<User> | null;
  readonly as?: ElementType;
}

/** A person's name as an element. For the bare text call `formatUserName`. */
export function UserName({
  user,
  formal,
  firstNameOnly,
  lastNameOnly,
  as: Element = 'span',
  ...rest
}: UserNameProps) {
  // A missing user becomes {}, since formatUserName takes its argument apart and would throw on
  // null.
  return (
    <Element {...rest}>
      {formatUserName(user ?? {}, { formal, firstNameOnly, lastNameOnly })}
    </Element>
  );
}
