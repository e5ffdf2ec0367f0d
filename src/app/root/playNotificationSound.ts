import { passOver } from '#/core/store/passOver';
import tones from './newMessage.wav';

let sound: HTMLAudioElement | undefined;

// Safari plays only what was loaded during a touch, and not every key counts as one. Before it, all refuse every sound.
for (const touch of ['click', 'keydown']) {
  window.addEventListener(touch, load, { capture: true, once: true });
}

function load(): void {
  sound ??= new Audio(tones);
  sound.load();
}

/** Two soft tones, one above the other. A file: opening the browser's synthesizer would hold the page for a moment. */
export function playNotificationSound(): void {
  if (!sound) return;
  sound.currentTime = 0;
  sound.play().catch(passOver);
}
