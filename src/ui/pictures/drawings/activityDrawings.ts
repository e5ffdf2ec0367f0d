/*
 * Holds the line icons for activities as SVG path data on a grid of 96. Each entry has a `tint`,
 * which is filled faintly, and a `line`, which is stroked over it in the text colour. Shapes
 * needed in both, or by several entries, are constants that get joined into longer paths. Joining
 * works because each piece begins with its own absolute `M`.
 */
import { box, circle, star, type LineDrawing } from './shapes';

const RING = circle(48, 48, 37);
const CALENDAR = `${box(13, 18, 70, 66, 8)}M13 39h70M32 10v15M64 10v15`;
/**
 * Traces the top of `CALENDAR`: the same corners of 8 at 13 and 83, closed along the line at 39.
 * If the calendar moves, this has to move with it.
 */
const CALENDAR_HEAD = 'M13 39V26a8 8 0 0 1 8-8h54a8 8 0 0 1 8 8v13Z';
const TRAY = 'M12 54v22a8 8 0 0 0 8 8h56a8 8 0 0 0 8-8V54H64l-6 11H38l-6-11Z';
/**
 * The pans mirror each other around x = 48 (22 + 74 = 96) and hang from the beam that
 * `ComplianceTask` draws at y = 27.
 */
const LEFT_PAN = 'M22 27 10 54a12 12 0 0 0 24 0Z';
const RIGHT_PAN = 'M74 27 62 54a12 12 0 0 0 24 0Z';
const CAP = 'M48 25 68 34 48 43 28 34Z';
const ROCKET = 'M48 9c14 11 19 28 16 48H32c-3-20 2-37 16-48Z';
/**
 * The lower edge is an arc of 37, the radius of `RING`, so the tint ends on the ring.
 * `AccountProfile` strokes only the upper arc, as the ring already draws the lower one.
 */
const SHOULDERS = 'M23 75a26 26 0 0 1 50 0 37 37 0 0 1-50 0Z';
const BUBBLE =
  'M20 12h40a8 8 0 0 1 8 8v22a8 8 0 0 1-8 8H38L24 62V50h-4a8 8 0 0 1-8-8V20a8 8 0 0 1 8-8Z';
const BAG = 'M19 32h58l7 52H12Z';
/**
 * Turned by half around the centre 48, 48 it falls on itself: 64, 32 lies opposite 32, 64, and 55,
 * 55 opposite 41, 41.
 */
const NEEDLE = 'M64 32 55 55 32 64l9-23Z';
const PAGE = box(16, 10, 64, 76, 8);

/**
 * `satisfies` checks that each entry is a `LineDrawing` and still keeps the exact keys in the
 * type, so code that names a missing drawing doesn't compile.
 */
export const ACTIVITY_DRAWINGS = {
  WatchVideo: { tint: RING, line: `${RING}M40 33l23 15-23 15Z` },
  OnlineTraining: {
    tint: CAP,
    line: `${box(12, 12, 72, 54)}M7 82h82${CAP}M37 39v11c6 4 16 4 22 0V39`,
  },
  ComplianceTask: {
    tint: `${LEFT_PAN}${RIGHT_PAN}`,
    line: `${LEFT_PAN}${RIGHT_PAN}M18 27h60M48 13v70M32 83h32`,
  },
  TurnInDocuments: { tint: TRAY, line: `${TRAY}M48 12v32M34 31l14 14 14-14` },
  EnrollmentDeadline: { tint: CALENDAR_HEAD, line: `${CALENDAR}M34 61l10 10 19-20` },
  BenefitDeadline: {
    tint: circle(68, 68, 18),
    line: `M42 75C25 63 12 53 12 37a15 15 0 0 1 29-6 15 15 0 0 1 29 6${circle(68, 68, 18)}M68 58v10l7 4`,
  },
  MeetingInvite: { tint: CALENDAR_HEAD, line: `${CALENDAR}M48 50v23M36.5 61.5h23` },
  GenericActivity: { tint: RING, line: `${RING}M31 49l12 12 23-26` },
  ImportantReading: {
    tint: 'M48 26c-8-8-22-10-38-9v57c16-1 30 1 38 9Z',
    line: 'M48 26c-8-8-22-10-38-9v57c16-1 30 1 38 9 8-8 22-10 38-9V17c-16-1-30 1-38 9ZM48 26v57',
  },
  KickoffEvent: {
    tint: ROCKET,
    line: `${ROCKET}${circle(48, 34, 6)}M31 42 18 58v15l14-7M65 42l13 16v15l-14-7M40 70v12M56 70v12`,
  },
  AccountProfile: {
    tint: `${circle(48, 38, 13)}${SHOULDERS}`,
    line: `${RING}${circle(48, 38, 13)}M23 75a26 26 0 0 1 50 0`,
  },
  CorporateCreditCard: {
    tint: 'M10 36h76v13H10Z',
    line: `${box(10, 20, 76, 56, 8)}M10 36h76M10 49h76M23 63h15`,
  },
  ChatWith: {
    tint: BUBBLE,
    line: `${BUBBLE}M80 36a8 8 0 0 1 6 8v20a8 8 0 0 1-8 8h-4v12L60 72H48`,
  },
  ShopInCatalog: { tint: BAG, line: `${BAG}M34 45V26a14 14 0 0 1 28 0v19` },
  MailingListOrCollaboration: {
    tint: circle(48, 23, 13),
    line: `${circle(48, 23, 13)}${circle(23, 71, 13)}${circle(73, 71, 13)}M42 35 29 59M54 35l13 24M36 71h24`,
  },
  PickUp: {
    tint: 'M12 56h72v20a8 8 0 0 1-8 8H20a8 8 0 0 1-8-8Z',
    line: 'M34 56H12v20a8 8 0 0 0 8 8h56a8 8 0 0 0 8-8V56H62M48 66V12M34 26l14-14 14 14',
  },
  Orientation: { tint: NEEDLE, line: `${RING}${NEEDLE}` },
  PerformanceReviews: {
    tint: star(48, 54, 17),
    line: `M36 17H26a8 8 0 0 0-8 8v53a8 8 0 0 0 8 8h44a8 8 0 0 0 8-8V25a8 8 0 0 0-8-8H60${box(36, 10, 24, 14, 5)}${star(48, 54, 17)}`,
  },
  Travel: {
    tint: 'M31 30h34v54H31Z',
    line: `${box(10, 30, 76, 54, 8)}M34 30V20a8 8 0 0 1 8-8h12a8 8 0 0 1 8 8v10M31 30v54M65 30v54`,
  },
  Checklist: {
    tint: PAGE,
    line: `${PAGE}M28 31l5 5 9-10M53 31h15M28 52l5 5 9-10M53 52h15M28 71h13M53 71h15`,
  },
} satisfies Record<string, LineDrawing>;
