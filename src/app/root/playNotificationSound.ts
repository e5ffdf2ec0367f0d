import { passOver } from '#/core/store/passOver';
import tones from './newMessage.wav';

let sound: HTMLAudioElement | undefined;

// Browsers play only what was loaded during a touch; before the first one they refuse every sound.
for (const touch of ['click', 'keydown']) {
  window.addEventListener(touch, load, { capture: true, once: true });
}

function load(): void {
  if (sound) return;
  sound = new Audio(tones);
  sound.load();
}

/** Two soft tones, one above the other. A file: opening the browser's synthesizer would hold the page for a moment. */
export function playNotificationSound(): void {
  if (!sound) return;
  sound.currentTime = 0;
  sound.play().catch(passOver);
}
