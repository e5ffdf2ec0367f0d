/** The company's own pictures. */
const CHAIR =
  '<path d="M14 8v26M14 34h26M40 34v22M14 34v22M14 46h26M40 34V22" fill="none" stroke-width="6" stroke-linecap="round" stroke-linejoin="round"/>';

/**
 * The chair's path names no stroke colour and takes it from the group around it, so one argument
 * colours chair and lettering alike. The value goes into the markup unchanged and must be a colour
 * that SVG understands. The size of 264 by 64 is repeated in the table of drawings in pictures.ts
 * and has to match it.
 */
function drawLogo(color: string): string {
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 264 64" width="264" height="64" role="img" aria-label="Aldermoor"><g stroke="${color}">${CHAIR}</g><text x="60" y="45" fill="${color}" font-family="Georgia, 'Times New Roman', serif" font-size="37" letter-spacing=".5">Aldermoor</text></svg>`;
}

export const LOGO = drawLogo('#ffffff');
export const LOGO_ON_DARK = drawLogo('#173f36');

/**
 * The scale applies before the shift. The chair reaches from 14 to 40 across, so it lands between
 * 9 + 0.85 × 14 = 20.9 and 9 + 0.85 × 40 = 43, about the middle of the 64 wide tile.
 */
export const FAVICON = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 64 64"><rect width="64" height="64" rx="14" fill="#1f6f5c"/><g stroke="#fff" transform="translate(9 6) scale(.85)">${CHAIR}</g></svg>`;

/** One colour, on a grid of 512 with a margin of 64, so that any theme can tint it. */
export const AGENT_ICON =
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 512 512" width="512" height="512"><path fill="currentColor" fill-rule="evenodd" d="M256 80c-97 0-176 68-176 152 0 49 27 92 68 120l-14 72c-1 7 6 12 12 9l77-45c11 2 22 3 33 3 97 0 176-69 176-159S353 80 256 80Zm-66 116a30 30 0 1 1 0 60 30 30 0 0 1 0-60Zm132 0a30 30 0 1 1 0 60 30 30 0 0 1 0-60Zm-134 98h136c-10 30-37 50-68 50s-58-20-68-50Z"/></svg>';

/** Evening hills, quiet enough to put a form on. */
export const SIGN_IN_BACKGROUND =
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 1600 1000" width="1600" height="1000" preserveAspectRatio="xMidYMid slice"><defs><linearGradient id="s" x2="0" y2="1"><stop stop-color="#f3e9d8"/><stop offset=".55" stop-color="#d7e3d6"/><stop offset="1" stop-color="#8fb5a6"/></linearGradient></defs><rect width="1600" height="1000" fill="url(#s)"/><circle cx="1180" cy="330" r="90" fill="#fff6e4"/><path d="M0 640c220-110 420-120 640-40s420 60 600-30 260-60 360-20v450H0Z" fill="#a9c8b9"/><path d="M0 740c260-90 480-60 700 0s520 50 900-60v320H0Z" fill="#6f9f8e"/><path d="M0 860c300-80 620-50 860-10s500 20 740-50v200H0Z" fill="#3f7566"/></svg>';
