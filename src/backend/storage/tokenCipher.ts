import sjcl from 'sjcl';

/** Texts can be read again only by a page of the same host. */
const PASSWORD = globalThis.location?.host ?? '';

const PARAMETERS = { cipher: 'aes', ks: 128, mode: 'ccm', ts: 64, v: 1 } as const;

/** The package's types know neither its defaults nor that the answer is JSON text. */
const encryptText = sjcl.encrypt as unknown as (
  password: string,
  text: string,
  parameters: typeof PARAMETERS,
) => string;

/** The last one, because the token is read often and deriving a key takes tens of milliseconds. */
let latest = { cipherText: '', token: '', password: '' };

export const tokenCipher = {
  encrypt(token: string, password = PASSWORD): string {
    latest = { cipherText: encryptText(password, token, PARAMETERS), token, password };
    return latest.cipherText;
  },

  /** Throws when the text was written under another host or password, or isn't one of ours. */
  decrypt(cipherText: string, password = PASSWORD): string {
    if (cipherText !== latest.cipherText || password !== latest.password) {
      latest = { cipherText, token: sjcl.decrypt(password, cipherText), password };
    }
    return latest.token;
  },

  isCipherText: (text: string): boolean => text.startsWith('{') && text.includes('"ct":'),
};
