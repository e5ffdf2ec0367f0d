import type { User } from '#/core/users/records';
import type { MessageId } from '#/i18n/messageIds';

interface CodeWay {
  readonly method: 'SMS' | 'PRIMARY_EMAIL' | 'SECONDARY_EMAIL';
  readonly name: MessageId;
  /** Enough of the number or address to recognise it by, and no more. */
  readonly target: string;
}

interface Reachable extends Pick<User, 'email' | 'phone_numbers'> {
  readonly secondary_email?: string | null;
}

/** How somebody can be sent a one-time code. Where nothing is known, nothing would come. */
export function listCodeWays(user: Reachable | null | undefined): readonly CodeWay[] {
  const phones = user?.phone_numbers as
    | { readonly mobile?: { readonly number?: string } }
    | null
    | undefined;
  const ways: readonly CodeWay[] = [
    { method: 'SMS', name: 'ui.reset_password.phone', target: maskNumber(phones?.mobile?.number) },
    { method: 'PRIMARY_EMAIL', name: 'label.work_email', target: maskAddress(user?.email) },
    {
      method: 'SECONDARY_EMAIL',
      name: 'ui.reset_password.personal_email',
      target: maskAddress(user?.secondary_email),
    },
  ];
  return ways.filter(({ target }) => target !== '');
}

function maskNumber(number?: string | null): string {
  return (number ?? '').replace(/.(?=.{4})/g, '*');
}

function maskAddress(address?: string | null): string {
  return (address ?? '').replace(/^[^@]*/, (name) => '*'.repeat(name.length));
}
