/*
 * Draws the sign of a phone system as an inline picture from one path for each system.
 */
import type { PhoneSystem } from './sendAppLink';

const DRAWINGS: Readonly<Record<PhoneSystem, string>> = {
  ANDROID:
    'M7 4.6l1.9 3.1a9 9 0 0 1 6.2 0L17 4.6l1.3.8-1.9 3.1A9 9 0 0 1 21 16H3a9 9 0 0 1 4.6-7.5L5.7 5.4ZM8 11.4a1.1 1.1 0 1 0 0 2.2 1.1 1.1 0 0 0 0-2.2Zm8 0a1.1 1.1 0 1 0 0 2.2 1.1 1.1 0 0 0 0-2.2Z',
  IOS: 'M12 8.2C10 6.6 5 7 5 12.6 5 17.2 8 21 10 21c.8 0 1.2-.5 2-.5s1.2.5 2 .5c2 0 5-3.8 5-8.4C19 7 14 6.6 12 8.2ZM11.8 6.8C11.8 4.4 13.4 3 15.6 3c0 2.4-1.6 3.8-3.8 3.8Z',
};

export function PhoneSystemIcon({ system }: { readonly system: PhoneSystem }) {
  // It takes the colour of the text around it. Screen readers pass over it, so a name has to stand
  // beside it.
  return (
    <svg
      viewBox="0 0 24 24"
      width="28"
      height="28"
      fill="currentColor"
      fillRule="evenodd"
      aria-hidden
    >
      <path d={DRAWINGS[system]} />
    </svg>
  );
}
