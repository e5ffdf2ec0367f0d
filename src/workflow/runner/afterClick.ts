let isPressed = false;
const note = ({ type }: Event) => {
  isPressed = type === 'pointerdown';
};
for (const type of ['pointerdown', 'pointerup', 'pointercancel']) {
  globalThis.window?.addEventListener(type, note, true);
}

/**
 * Runs what changes the page when a field is left, once the click that has left it has arrived: what appears sooner would
 * push its target away, and the click would be lost.
 */
export function afterClick(run: () => void): void {
  if (!isPressed) {
    // A finger presses and releases at once, and the field is left in between.
    setTimeout(run);
    return;
  }
  const listening = new AbortController();
  const finish = () => {
    listening.abort();
    setTimeout(run);
  };
  const { signal } = listening;
  window.addEventListener('pointerup', finish, { signal });
  window.addEventListener('pointercancel', finish, { signal });
}
