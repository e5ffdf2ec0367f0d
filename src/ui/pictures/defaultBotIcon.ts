import { AGENT_ICON_PATH } from './drawings/agentPaths';

/** The virtual agent's head in one colour, as an address that an image or a CSS mask takes. */
export const DEFAULT_BOT_ICON = `data:image/svg+xml,${encodeURIComponent(
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="4 3 88 86"><path fill-rule="evenodd" d="${AGENT_ICON_PATH}"/></svg>`,
)}`;
