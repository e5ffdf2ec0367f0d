/** A length in pixels as one that grows with the person's letters: `pxToRem(15)` is "0.9375rem". */
export function pxToRem(px: number, base = 16): string {
  const ratio = px / (base || 16);
  const tenThousandths = Math.trunc(ratio * 10_000 + (ratio > 0 ? 0.5 : -0.5));
  // What is no number, or minus nothing, is nothing.
  return `${(tenThousandths || 0) / 10_000}rem`;
}
