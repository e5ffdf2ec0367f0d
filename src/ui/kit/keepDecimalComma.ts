import type { FormEvent } from 'react';

/**
 * For inputs of numbers on a page whose language writes "19,50": Chromium drops the comma where its own language writes
 * a point, and 1950 would be left. It gets that point then.
 */
export function keepDecimalComma(event: FormEvent<HTMLInputElement> & { readonly data?: string }) {
  // Firefox and Safari take any letter, and the number then counts as none. Chromium drops it.
  if (/^[^\p{Nd}\p{Cc}.,+\-e]$/iu.test(event.data ?? '')) event.preventDefault();
  if (event.data !== ',') return;
  event.preventDefault();
  const { lang } = document.documentElement;
  // Between thousands, Chromium drops it. Firefox would keep it, and the number would count as none.
  if (!new Intl.NumberFormat(lang || 'en').format(0.5).includes(',')) return;
  let isTaken = false;
  const take = () => (isTaken = true);
  const input = event.currentTarget;
  const hadNumber = input.value !== '';
  input.addEventListener('input', take, { once: true });
  // Deprecated, and the only way to write into an input as if by hand.
  document.execCommand('insertText', false, ',');
  input.removeEventListener('input', take);
  if (hadNumber && input.validity.badInput) {
    // Safari shows the comma, but reads a number with it only where its own language writes one.
    document.execCommand('delete');
    isTaken = false;
  }
  if (!isTaken) document.execCommand('insertText', false, '.');
}
