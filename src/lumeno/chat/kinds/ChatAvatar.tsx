/*
 * Draws an author's picture with an optional status dot on it. `ChatAvatar` hands `Image` a
 * fallback: the initials where there is a name, otherwise a plain user icon. `StatusDot` is drawn
 * only when a status is given, and takes its size, colour and icon from it.
 */
import { classNames } from '#/ui/kit/classNames';
import { Icon } from '#/ui/kit/Icon';
import type { IconName } from '#/ui/kit/icons';
import { Image } from '#/ui/kit/Image';
import type { ChatKitAuthor, ChatKitStatus } from '../records';
import styles from './ChatAvatar.module.css';

interface ChatAvatarProps extends Partial<ChatKitAuthor> {
  readonly square?: boolean;
}

/** Somebody's picture, else their initials. The name stands beside it: screen readers hear it once. */
export function ChatAvatar({
  fullName = '',
  imageUrl,
  square = false,
  status,
  userID,
}: ChatAvatarProps) {
  // The user whose id is the number 0 gets a square picture without asking for it; the string "0"
  // doesn't count.
  const isSquare = square || userID === 0;
  return (
    <span className={classNames(styles.avatar, isSquare && styles.square)}>
      <Image
        src={imageUrl}
        alt=""
        fallback={
          fullName ? (
            <span className={styles.initials} aria-hidden>
              {readInitials(fullName)}
            </span>
          ) : (
            <span className={styles.nobody}>
              <Icon name="user" />
            </span>
          )
        }
      />
      {status && <StatusDot status={status} />}
    </span>
  );
}

const STATUS_ICONS = {
  success: 'check',
  info: 'info circle',
  warning: 'exclamation',
  error: 'close',
  unknown: 'help circle',
} as const satisfies Record<string, IconName>;

const DOT_SIZES: Partial<Record<string, string>> = {
  smallest: '0.375rem',
  larger: '1rem',
  largest: '0',
};

function StatusDot({
  status: { accessibility, color, icon, size = 'medium', state = 'unknown' },
}: {
  readonly status: ChatKitStatus;
}) {
  // Sizes that the table doesn't list, "medium" among them, share the 0.625rem.
  const side = DOT_SIZES[size] ?? '0.625rem';
  // A colour of its own wins over the state. "success" reads `--colour-success`, while "unknown"
  // borrows `--colour-edge`, as the themes have no colour of that name.
  const background = color ?? `var(--colour-${state === 'unknown' ? 'edge' : state})`;
  return (
    <span className={styles.status} style={{ width: side, height: side, background }}>
      {icon && <Icon name={STATUS_ICONS[icon]} />}
      {accessibility && <span className="only-heard">{accessibility}</span>}
    </span>
  );
}

/** Of the first and the last name; a name may begin with an emoji. */
function readInitials(name: string): string {
  // "Ann Mary Lee" gives "AL" and "Ann" gives "A". `Array.from` splits by code points, so an emoji
  // made of two code units isn't cut in half.
  const words = name.split(/\s+/).filter(Boolean);
  const ends = words.length > 1 ? [words[0], words.at(-1)] : words;
  return ends.map((word = '') => Array.from(word)[0]).join('');
}
