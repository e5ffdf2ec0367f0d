import { memo, type CSSProperties } from 'react';
import { classNames } from '#/ui/kit/classNames';
import { INITIALS_COLOURS } from './initialsColours';
import styles from './avatars.module.css';

export interface InitialsAvatarProps {
  /** The person's id, which chooses the colour. */
  readonly backgroundSeed?: number | string | null;
  /** Stands in where no id does. */
  readonly backgroundColor?: string;
  /** At most two characters. */
  readonly initials?: string;
  /** Fills its box. */
  readonly responsive?: boolean;
  /** In pixels, unless it fills its box. */
  readonly size?: number | string;
  readonly className?: string;
  readonly style?: CSSProperties;
}

/** A person without a picture: `<InitialsAvatar backgroundSeed={12} initials="AO" size={40} />`. Screen readers skip it. */
export const InitialsAvatar = memo(function InitialsAvatar({
  backgroundSeed,
  backgroundColor = '#ccc',
  initials = '',
  responsive = false,
  size = 96,
  className,
  style,
}: InitialsAvatarProps) {
  if (!backgroundColor && backgroundSeed == null) {
    throw new Error('A backgroundColor or backgroundSeed are required.');
  }
  if (Array.from(initials).length > 2) {
    throw new Error('initials requires no more than two characters.');
  }
  const side = responsive ? '100%' : size;
  return (
    <svg
      className={classNames(styles.initials, className)}
      style={style}
      width={side}
      height={side}
      viewBox="0 0 96 96"
      aria-hidden
    >
      <circle cx="48" cy="48" r="48" fill={chooseColour(backgroundSeed) ?? backgroundColor} />
      {initials && (
        <text x="48" y="49" dy="0.35em" textAnchor="middle">
          {initials}
        </text>
      )}
    </svg>
  );
});

function chooseColour(seed: InitialsAvatarProps['backgroundSeed']): string | undefined {
  const id = Number(seed);
  return id > 0 ? INITIALS_COLOURS[id % INITIALS_COLOURS.length] : undefined;
}
