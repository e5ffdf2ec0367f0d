/** Decodes a text that is plainly base64 of readable text; anything else comes back as it is. */
export function decodeBase64Safe<Value>(value: Value): Value | string {
  if (typeof value !== 'string' || value === '') return value;
  try {
    const bytes = atob(value);
    // "main/42" also passes for base64, but isn't what its bytes would be written as.
    if (btoa(bytes) !== value) return value;
    const codes = Uint8Array.from(bytes, (character) => character.charCodeAt(0));
    const text = new TextDecoder('utf-8', { fatal: true }).decode(codes);
    return /\p{Cc}/u.test(text) ? value : text;
  } catch {
    return value;
  }
}
