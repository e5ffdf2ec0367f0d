import { platformDetect } from '#/backend/shells/platformDetect';

const ANSWERS =
  '[data-component=ChatMessageButton], [data-component=TellwynActionBar], [data-component=ChatForm]';

/**
 * Puts the focus where people answer: into the input, or on the group of choices that the agent offers instead. Never on
 * a choice itself, which the next key of somebody who is still writing would press.
 */
export function focusAnswer(room: Element | null): void {
  const answer = [...(room?.querySelectorAll<HTMLElement>(ANSWERS) ?? [])].at(-1);
  const input = answer?.querySelector<HTMLElement>('[data-focus-home]');
  (input ?? answer)?.focus({ preventScroll: true });
}

/** On a phone the keyboard would cover the conversation. */
export function isAtDesk(): boolean {
  return !platformDetect.isMobileShell() && !(window.screen?.width < 1024);
}
