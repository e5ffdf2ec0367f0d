import { passOver } from '#/core/store/passOver';
import tones from './newMessage.wav';

let sound: HTMLAudioElement | undefined;

/** Two soft tones, one above the other. A file: opening the browser's synthesizer would hold the page for a moment. */
export function playNotificationSound(): void {
  // Before the first touch browsers refuse every sound.
  if (!navigator.userActivation?.hasBeenActive) return;
  sound ??= new Audio(tones);
  sound.currentTime = 0;
  sound.play().catch(passOver);
}
