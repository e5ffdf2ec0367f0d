import type { FormEvent } from 'react';

/**
 * For inputs of numbers on a page whose language writes "1.249,50". Where the browser's own language writes "1,249.50",
 * Chromium would drop that comma, and Firefox and Safari would read no number. It becomes the point that they know.
 */
export function keepDecimalComma(event: FormEvent<HTMLInputElement> & { readonly data?: string }) {
  const { data: text = '', currentTarget: input } = event;
  // Firefox and Safari take any letter, and the number then counts as none. Chromium drops it.
  if (/^[^\p{Nd}\p{Cc}.,+\-e]$/iu.test(text)) event.preventDefault();
  if (!text.includes(',')) return;
  const { lang } = document.documentElement;
  const isDecimal = new Intl.NumberFormat(lang || 'en').format(0.5).includes(',');
  // Pasted, a number comes in one piece: "1.249,50 €".
  const [, pasted] = /^[^\d,]*?([-−]?[\d.\s]*,\d+)[^\d,.]*$/.exec(text) ?? [];
  if (isDecimal && pasted) {
    event.preventDefault();
    write(pasted.replace(/[.\s]/g, '').replace('−', '-').replace(',', '.'));
    return;
  }
  if (text !== ',') return;
  event.preventDefault();
  // Between thousands, Chromium drops it. Firefox would keep it, and the number would count as none.
  if (!isDecimal) return;
  let isTaken = false;
  const take = () => (isTaken = true);
  const hadNumber = input.value !== '';
  input.addEventListener('input', take, { once: true });
  write(',');
  input.removeEventListener('input', take);
  if (hadNumber && input.validity.badInput) {
    // Safari shows the comma, but reads a number with it only where its own language writes one.
    document.execCommand('delete');
    isTaken = false;
  }
  if (isTaken) return;
  // The point of "1.249,50" stood between thousands.
  if (/^-?[1-9]\d{0,2}\.(\d{3})+$/.test(input.value)) {
    const whole = input.value.replace('.', '');
    input.select();
    write(whole);
  }
  write('.');
}

/** Deprecated, and the only way to write into an input as if by hand. */
function write(text: string): void {
  document.execCommand('insertText', false, text);
}
