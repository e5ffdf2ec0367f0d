const WORD = String.raw`[^<>()[\]\\.,;:\s@"]+`;
const LOCAL_PART = String.raw`(?:${WORD}(?:\.${WORD})*|".+")`;
const DOMAIN = String.raw`(?:\[\d{1,3}(?:\.\d{1,3}){3}\]|(?:[a-z\d-]+\.)+[a-z]{2,})`;

/** Matches a text that is an e-mail address from beginning to end. */
export const EMAIL_REGEX = new RegExp(`^${LOCAL_PART}@${DOMAIN}$`, 'i');
