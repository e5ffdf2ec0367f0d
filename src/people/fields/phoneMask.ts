/** "2015550" by "999-999-9999" reads "201-555-0". Digits that have no place in the pattern stand behind it. */
export function applyMask(number: string, mask: string): string {
  const digits = number.replace(/\D/g, '');
  let text = '';
  let used = 0;
  for (const sign of mask) {
    if (used === digits.length) break;
    text += sign === '9' ? digits[used++] : sign;
  }
  return text + digits.slice(used);
}

export function countDigits(mask: string): number {
  return mask.replace(/[^9]/g, '').length;
}
