import { platformDetect } from '#/backend/shells/platformDetect';

const ANSWERS =
  '[data-component=ChatMessageButton], [data-component=TellwynActionBar], [data-component=ChatForm]';

/** Puts the focus where people answer: into the input, or on the first choice that the agent offers instead. */
export function focusAnswer(room: Element | null): void {
  const answer = [...(room?.querySelectorAll(ANSWERS) ?? [])].at(-1);
  const control =
    answer?.querySelector<HTMLElement>('textarea, [role=combobox]') ??
    answer?.querySelector<HTMLElement>('button:enabled');
  control?.focus({ preventScroll: true });
}

/** On a phone the keyboard would cover the conversation. */
export function isAtDesk(): boolean {
  return !platformDetect.isMobileShell() && !(window.screen?.width < 1024);
}
