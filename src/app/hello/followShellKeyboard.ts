/** Tells the styles when the device's keyboard covers half the screen, and keeps the last words of a chat in sight. */
export function followShellKeyboard(): void {
  document.body.dataset.osVersion = window.mobileShell?.device?.version ?? '';
  window.addEventListener('keyboardDidShow', handleShow);
  window.addEventListener('keyboardDidHide', handleHide);
}

function handleShow(): void {
  document.body.dataset.keyboard = 'open';
  const messages = document.getElementById('chat-area')?.firstElementChild;
  if (messages) messages.scrollTop = messages.scrollHeight;
}

function handleHide(): void {
  document.body.dataset.keyboard = 'closed';
}
