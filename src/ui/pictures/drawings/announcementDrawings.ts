/*
 * Holds the line icons for announcements as path data on a grid of 96, a faintly filled `tint` and
 * a stroked `line` for each. Where the tint is the whole outline, one constant serves both, and
 * the line adds its details behind it. Other entries spell out both paths, so a change to the
 * shape has to be made twice there.
 */
import { box, circle, dot, star, type LineDrawing } from './shapes';

/**
 * Runs from 12 to 84, with its point at 48, 82. The pulse in `Healthwellness` goes from 13 to 83
 * at y = 46, so that it begins and ends close to the outline.
 */
const HEART = 'M48 82C26 67 12 53 12 36a19 19 0 0 1 36-8 19 19 0 0 1 36 8c0 17-14 31-36 46Z';
const CLOUD = 'M28 76a18 18 0 0 1-3-36 25 25 0 0 1 48-3 20 20 0 0 1-3 39Z';
/**
 * The sides mirror each other around x = 48: 42 and 54 at the top, 11 and 85 at the foot. The mark
 * in `Hazard` therefore stands at x = 48.
 */
const TRIANGLE = 'M42 18a7 7 0 0 1 12 0l31 54a7 7 0 0 1-6 10H17a7 7 0 0 1-6-10Z';
/**
 * The torn edge goes back from 76 to 20 in six strokes of about 9.3. Five are written out, and the
 * closing `Z` draws the sixth.
 */
const RECEIPT = 'M20 84V19a7 7 0 0 1 7-7h42a7 7 0 0 1 7 7v65l-9.3-7-9.4 7-9.3-7-9.3 7-9.4-7Z';
const WRENCH =
  'M82 25 69 38 58 27 71 14A23 23 0 0 0 40 44L16 68a9 9 0 0 0 12 12l24-24a23 23 0 0 0 30-31Z';

/**
 * A tint may cover just a part of its drawing: `Security` fills the right half of the shield,
 * `Food` the blade of the knife. Heads and shoulders share one tint in `Hr` and
 * `ReferralPrograms`; they mustn't overlap, since the icon is filled by the even-odd rule and the
 * overlap would turn into a hole.
 */
export const ANNOUNCEMENT_DRAWINGS = {
  Wifi: {
    tint: 'M48 74 12 38a51 51 0 0 1 72 0Z',
    line: `M12 38a51 51 0 0 1 72 0M24 51a34 34 0 0 1 48 0M36 63a17 17 0 0 1 24 0${dot(48, 76)}`,
  },
  ServiceOutage: {
    tint: 'M24 32h48v12a24 24 0 0 1-48 0Z',
    line: 'M35 32V12M61 32V12M17 32h62M24 32v12a24 24 0 0 0 48 0V32M48 68v18',
  },
  FacilitiyOutage: { tint: WRENCH, line: WRENCH },
  Security: {
    tint: 'M48 10v76c18-7 31-20 31-40V21Z',
    line: 'M48 10 79 21v25c0 20-13 33-31 40-18-7-31-20-31-40V21ZM35 47l10 10 17-19',
  },
  PrinterOutage: {
    tint: 'M20 36h56a8 8 0 0 1 8 8v16a8 8 0 0 1-8 8h-8V54H28v14h-8a8 8 0 0 1-8-8V44a8 8 0 0 1 8-8Z',
    line: 'M28 36V12h40v24M28 68h-8a8 8 0 0 1-8-8V44a8 8 0 0 1 8-8h56a8 8 0 0 1 8 8v16a8 8 0 0 1-8 8h-8M28 54h40v30H28Z',
  },
  Parking: {
    tint: box(13, 13, 70, 70, 14),
    line: `${box(13, 13, 70, 70, 14)}M39 69V28h14a13 13 0 0 1 0 26H39`,
  },
  News: {
    tint: 'M26 28h32v18H26Z',
    line: 'M70 36h14v36a8 8 0 0 1-16 0V14H14v58a8 8 0 0 0 8 8h54M26 28h32v18H26ZM26 57h32M26 68h20',
  },
  NoCloud: { tint: CLOUD, line: `${CLOUD}M40 48l16 16M56 48 40 64` },
  Hr: {
    tint: `${circle(36, 30, 15)}M10 82a26 26 0 0 1 52 0Z`,
    line: `${circle(36, 30, 15)}M10 82a26 26 0 0 1 52 0ZM63 17a15 15 0 0 1 0 26M69 58a26 26 0 0 1 17 24`,
  },
  Healthwellness: { tint: HEART, line: `${HEART}M13 46h19l8-12 12 24 8-12h23` },
  Hazard: { tint: TRIANGLE, line: `${TRIANGLE}M48 37v18${dot(48, 68)}` },
  Gym: {
    tint: `${box(20, 22, 15, 52, 5)}${box(61, 22, 15, 52, 5)}`,
    line: `${box(20, 22, 15, 52, 5)}${box(61, 22, 15, 52, 5)}M35 48h26M9 38v20M87 38v20`,
  },
  Alert: {
    tint: 'M34 34 72 14v60L34 56Z',
    line: 'M34 34 72 14v60L34 56ZM34 34H22a11 11 0 0 0 0 22h12M27 56l6 28h12l-6-25M83 35a13 13 0 0 1 0 18',
  },
  Food: {
    tint: 'M64 54V12c10 4 15 14 15 28 0 9-4 14-15 14Z',
    line: 'M18 12v20a13 13 0 0 0 26 0V12M31 12v74M64 86V12c10 4 15 14 15 28 0 9-4 14-15 14',
  },
  Facilities: {
    tint: 'M18 84V19a7 7 0 0 1 7-7h26a7 7 0 0 1 7 7v65Z',
    line: 'M18 84V19a7 7 0 0 1 7-7h26a7 7 0 0 1 7 7v65M58 40h13a7 7 0 0 1 7 7v37M9 84h78M32 28h12M32 42h12M32 56h12M38 84V71',
  },
  Recognition: {
    tint: circle(48, 36, 26),
    line: `${circle(48, 36, 26)}M32 58l-6 28 22-11 22 11-6-28${star(48, 37, 12)}`,
  },
  SalesWins: {
    tint: 'M28 12h40v26a20 20 0 0 1-40 0Z',
    line: 'M28 12h40v26a20 20 0 0 1-40 0ZM28 21H12v5a15 15 0 0 0 16 15M68 21h16v5a15 15 0 0 1-16 15M48 58v13M31 85a17 14 0 0 1 34 0Z',
  },
  ReferralPrograms: {
    tint: `${circle(38, 30, 15)}M10 82a28 28 0 0 1 56 0Z`,
    line: `${circle(38, 30, 15)}M10 82a28 28 0 0 1 56 0ZM74 22v24M62 34h24`,
  },
  Lederboard: {
    tint: 'M36 84V38h24v46Z',
    line: `M36 84V38h24v46M36 56H12v28h72V66H60${star(48, 17, 9)}`,
  },
  Expenses: {
    tint: RECEIPT,
    line: `${RECEIPT}M36 30h24M36 44h24M50 58h10`,
  },
} satisfies Record<string, LineDrawing>;
