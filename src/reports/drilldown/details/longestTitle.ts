/** So much of what somebody has said stands in the title. People also paste whole error messages. */
export const LONGEST_TITLE = 200;
