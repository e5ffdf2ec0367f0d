/*
 * Collects line drawings by name, partly borrowed from the card and menu records and partly put
 * together here. Shapes that recur within a drawing or across several are constants, evaluated
 * once on import. Paths are joined as plain strings, which works because each piece starts with an
 * absolute `M` and so doesn't depend on where the one before ended.
 */
import { CARD_DRAWINGS } from './cardDrawings';
import { MENU_DRAWINGS } from './menuDrawings';
import { box, circle, dot, type LineDrawing } from './shapes';

/**
 * Spans 11 to 85. Half of the 5 wide line adds 2.5 on each side, so it ends at 8.5 and 87.5, just
 * within the margin of 8.
 */
const FACE = circle(48, 48, 37);
const EYES = `${dot(35, 39)}${dot(61, 39)}`;
const ENVELOPE = box(10, 20, 76, 56, 8);
const CAMERA =
  'M18 28h13l6-11h22l6 11h13a8 8 0 0 1 8 8v36a8 8 0 0 1-8 8H18a8 8 0 0 1-8-8V36a8 8 0 0 1 8-8Z';
/**
 * Left open, so that no line joins the eaves. The tint of `home` therefore has a closed outline of
 * its own.
 */
const ROOF = 'M10 46 48 12l38 34';
/**
 * The arc at the top has its centre at 48 38, where `location` puts the inner circle.
 */
const PIN = 'M48 87C31 68 20 54 20 38a28 28 0 0 1 56 0c0 16-11 30-28 49Z';
const BUBBLE =
  'M18 14h60a8 8 0 0 1 8 8v38a8 8 0 0 1-8 8H46L28 84V68H18a8 8 0 0 1-8-8V22a8 8 0 0 1 8-8Z';
const BELL = 'M22 70c6-6 7-14 7-26a19 19 0 0 1 38 0c0 12 1 20 7 26Z';
const HANDSET =
  'M30 10 17 16a9 9 0 0 0-5 10 72 72 0 0 0 58 58 9 9 0 0 0 10-5l6-13-19-11-10 9a54 54 0 0 1-25-25l9-10Z';
const PLANE = 'M86 10 10 42l28 14 14 30Z';
/**
 * The middle of its lower edge is 48 32, where the connecting lines of `hierarchy1` and
 * `hierarchy2` start.
 */
const TOP_BOX = box(35, 10, 26, 22);
/**
 * Their centres are at 21, 48 and 75, and the connecting lines end there: 21 + 54 = 75. Join them
 * with an empty string, as the commas of a plain conversion would break the path.
 */
const LOW_BOXES = [8, 35, 62].map((x) => box(x, 64, 26, 22));

/**
 * The sweep flag 1 bends the mouth upwards in the middle; `happy` has 0 and bends down.
 */
const sad: LineDrawing = { tint: FACE, line: `${FACE}${EYES}M32 67a18 18 0 0 1 32 0` };
const happy: LineDrawing = { tint: FACE, line: `${FACE}${EYES}M30 55a19 19 0 0 0 36 0Z` };

/** Plain pictures that companies name in what they write, by the name of their file. Most are in the icon font, too. */
export const ICON_DRAWINGS = {
  birthday: CARD_DRAWINGS.Birthday,
  bitmap: {
    tint: 'M13 68l20-20 14 13 14-17 22 22v9H13Z',
    line: `${box(13, 17, 70, 62, 8)}M13 68l20-20 14 13 14-17 22 22${circle(36, 34, 5)}`,
  },
  calendar: CARD_DRAWINGS.CalendarEvent,
  camera: { tint: circle(48, 53, 15), line: `${CAMERA}${circle(48, 53, 15)}` },
  cart: CARD_DRAWINGS.ShoppingCart,
  cell: MENU_DRAWINGS.MobilePhone,
  clock: CARD_DRAWINGS.EtaNormal,
  contacts: MENU_DRAWINGS.MyTeam,
  envelope: { tint: 'M12 26l36 27 36-27v-6H12Z', line: `${ENVELOPE}M12 26l36 27 36-27` },
  'feedback-0': sad,
  'feedback-1': { tint: FACE, line: `${FACE}${EYES}M33 62h30` },
  'feedback-2': { tint: FACE, line: `${FACE}${EYES}M32 58a18 18 0 0 0 32 0` },
  'feedback-3': happy,
  'happy-face': happy,
  hierarchy1: {
    tint: TOP_BOX,
    line: `${TOP_BOX}${LOW_BOXES[0]}${LOW_BOXES[2]}M48 32v16M21 64V48h54v16`,
  },
  hierarchy2: { tint: TOP_BOX, line: `${TOP_BOX}${LOW_BOXES.join('')}M48 32v32M21 64V48h54v16` },
  hierarchy3: {
    tint: circle(48, 22, 12),
    line: `${circle(48, 22, 12)}${circle(20, 74, 12)}${circle(76, 74, 12)}M42 33 26 63M54 33l16 30`,
  },
  home: { tint: 'M22 38 48 14l26 24v44H22Z', line: `${ROOF}M22 36v46h52V36M39 82V58h18v24` },
  location: { tint: PIN, line: `${PIN}${circle(48, 38, 10)}` },
  message: { tint: BUBBLE, line: `${BUBBLE}M28 34h40M28 48h24` },
  more: {
    tint: '',
    line: [20, 48, 76].map((x) => `${circle(x, 48, 3)}M${x} 48h.01`).join(''),
  },
  nudge: {
    tint: BELL,
    line: `${BELL}M40 82a9 9 0 0 0 16 0M48 25V14M12 40a34 34 0 0 1 10-22M84 40a34 34 0 0 0-10-22`,
  },
  phone: { tint: HANDSET, line: HANDSET },
  'sad-face': sad,
  search: { tint: circle(41, 41, 28), line: `${circle(41, 41, 28)}M61 61l25 25` },
  send: { tint: 'M38 56 86 10 52 86Z', line: `${PLANE}M38 56 86 10` },
} satisfies Record<string, LineDrawing>;
