/*
 * Holds the line icons for cards as path data on a grid of 96: `tint` is the faint fill, `line`
 * the stroke drawn over it. The constants are outlines shared by several entries or used in both
 * paths of one. The numbers inside an entry depend on each other, because a mark is placed in a
 * gap that the outline leaves for it.
 */
import { box, circle, dot, star, type LineDrawing } from './shapes';

/**
 * Reaches from 11 to 85. The arrows and the clock hands inside it are placed around its centre,
 * 48, 48.
 */
const ARROW_RING = circle(48, 48, 37);
const CHECK_BOX = box(13, 13, 70, 70, 14);
const PACKAGE = 'M48 10 82 28v40L48 86 14 68V28Z';
/**
 * The left face of `PACKAGE`: 14, 28 plus 34, 18 gives 48, 46, the corner where the three visible
 * faces meet.
 */
const PACKAGE_SIDE = 'M14 28l34 18v40L14 68Z';
/**
 * Its centre is 41, 49 and not the middle of the grid, which leaves the right side free for the
 * small cross and the dot in `NewFeature`.
 */
const SPARK = 'M41 16c3 22 11 30 33 33-22 3-30 11-33 33-3-22-11-30-33-33 22-3 30-11 33-33Z';
/**
 * Begins at x = 48, just right of the head in `Mentor`, which ends at 34 + 13 = 47. It is only
 * stroked, so the tint stays on the person.
 */
const BUBBLE =
  'M56 12h22a8 8 0 0 1 8 8v14a8 8 0 0 1-8 8h-6L60 52V42h-4a8 8 0 0 1-8-8V20a8 8 0 0 1 8-8Z';
/**
 * Left open at the foot. `Birthday` closes it with `Z` for the tint, while its line draws a longer
 * base there, from 8 to 88.
 */
const CAKE = 'M16 84V58a8 8 0 0 1 8-8h48a8 8 0 0 1 8 8v26';
/**
 * The round end comes down to y = 32, close above the candle, whose line stops at 36.
 */
const FLAME = 'M48 10c6 6 8 10 8 14a8 8 0 0 1-16 0c0-4 2-8 8-14Z';

export const CARD_DRAWINGS = {
  AddedEmail: {
    tint: 'M11 27l37 28 37-28a8 8 0 0 0-7-5H18a8 8 0 0 0-7 5Z',
    line: 'M52 76H18a8 8 0 0 1-8-8V30a8 8 0 0 1 8-8h60a8 8 0 0 1 8 8v18M12 28l36 27 36-27M74 60v26M61 73h26',
  },
  BenefitsEnrollment: {
    tint: 'M10 50a38 38 0 0 1 76 0 12.7 10 0 0 0-25.4 0 12.7 10 0 0 0-25.2 0 12.7 10 0 0 0-25.4 0Z',
    line: 'M10 50a38 38 0 0 1 76 0 12.7 10 0 0 0-25.4 0 12.7 10 0 0 0-25.2 0 12.7 10 0 0 0-25.4 0ZM48 43v34a9 9 0 0 0 18 0',
  },
  Birthday: {
    tint: `${CAKE}Z${FLAME}`,
    line: `${CAKE}M8 84h80M16 64c5 7 11 7 16 0s11-7 16 0 11 7 16 0 11-7 16 0M48 50V36${FLAME}`,
  },
  CalendarEvent: {
    tint: 'M13 39V26a8 8 0 0 1 8-8h54a8 8 0 0 1 8 8v13Z',
    line: `${box(13, 18, 70, 66, 8)}M13 39h70M32 10v15M64 10v15${box(54, 53, 15, 15, 3)}`,
  },
  CatalogLink: {
    tint: `${box(12, 12, 30, 30)}${box(12, 54, 30, 30)}${box(54, 54, 30, 30)}`,
    line: `${box(12, 12, 30, 30)}${box(12, 54, 30, 30)}${box(54, 54, 30, 30)}M56 40l27-27M61 13h22v22`,
  },
  EtaNormal: { tint: ARROW_RING, line: `${ARROW_RING}M48 26v22l15 10` },
  EtaUrgent: {
    tint: circle(48, 51, 31),
    line: `${circle(48, 51, 31)}M48 35v16l10 8M10 27l15-14M86 27 71 13M26 73l-9 12M70 73l9 12`,
  },
  ItIncident: {
    tint: box(14, 16, 68, 50),
    line: `${box(14, 16, 68, 50)}M7 81h82M48 28v14${dot(48, 54)}`,
  },
  LeftArrow: { tint: ARROW_RING, line: `${ARROW_RING}M66 48H30M45 33 30 48l15 15` },
  Mentor: {
    tint: `${circle(34, 48, 13)}M10 86a24 24 0 0 1 48 0Z`,
    line: `${circle(34, 48, 13)}M10 86a24 24 0 0 1 48 0Z${BUBBLE}`,
  },
  NewEmployee: {
    tint: box(18, 28, 60, 58, 8),
    line: `${box(18, 28, 60, 58, 8)}M38 28V10M58 28V10M38 10h20${circle(48, 50, 8)}M33 74a15 13 0 0 1 30 0`,
  },
  NewFeature: { tint: SPARK, line: `${SPARK}M76 10v18M67 19h18${dot(78, 80)}` },
  Onboarding: {
    tint: `${circle(20, 76, 10)}M60 10h26L78 21l8 11H60Z`,
    line: `${circle(20, 76, 10)}M30 76h34a12 12 0 0 0 0-24H32a12 12 0 0 1 0-24h12M60 40V10h26L78 21l8 11H60`,
  },
  OnboardingComplete: {
    tint: 'M22 14h54l-9 17 9 17H22Z',
    line: 'M22 86V14h54l-9 17 9 17H22M36 30l8 8 13-14',
  },
  Overdue: {
    tint: 'M30 84c0-14 18-12 18-22 0 10 18 8 18 22Z',
    line: 'M22 12h52M22 84h52M29 12v10c0 14 14 17 14 26S29 60 29 74v10M67 12v10c0 14-14 17-14 26s14 12 14 26v10',
  },
  PasswordReset: {
    tint: box(33, 45, 30, 23, 5),
    line: `M16 33a35 35 0 1 1-3 15M14 15v19h19${box(33, 45, 30, 23, 5)}M39 45v-6a9 9 0 0 1 18 0v6`,
  },
  PurchaseOrder: {
    tint: PACKAGE_SIDE,
    line: `${PACKAGE}M14 28l34 18 34-18M48 46v40M31 19l34 18`,
  },
  PurchaseOrderComplete: {
    tint: PACKAGE_SIDE,
    line: 'M48 86 14 68V28l34-18 34 18v22M14 28l34 18 34-18M48 46v40M31 19l34 18M60 74l9 9 18-20',
  },
  Ratings: { tint: star(48, 50, 40), line: star(48, 50, 40) },
  RightArrow: { tint: ARROW_RING, line: `${ARROW_RING}M30 48h36M51 33l15 15-15 15` },
  ShoppingCart: {
    tint: 'M22 27h62L74 59H29Z',
    line: `M8 12h10l11 47h45l10-32H22${circle(34, 77, 5)}${circle(68, 77, 5)}`,
  },
  Survey: {
    tint: 'M36 17H26a8 8 0 0 0-8 8v53a8 8 0 0 0 8 8h44a8 8 0 0 0 8-8V25a8 8 0 0 0-8-8H60v7H36Z',
    line: `M36 17H26a8 8 0 0 0-8 8v53a8 8 0 0 0 8 8h44a8 8 0 0 0 8-8V25a8 8 0 0 0-8-8H60${box(36, 10, 24, 14, 5)}${circle(34, 44, 4)}M48 44h16${circle(34, 66, 4)}M48 66h16`,
  },
  Todo: { tint: CHECK_BOX, line: `${CHECK_BOX}M31 49l12 12 23-26` },
  TodoEta: {
    tint: circle(68, 68, 18),
    line: `M40 82H27a14 14 0 0 1-14-14V27a14 14 0 0 1 14-14h40a14 14 0 0 1 14 14v13M29 44l10 10 18-21${circle(68, 68, 18)}M68 58v10l7 4`,
  },
  Tutorial: {
    tint: box(10, 14, 76, 54, 9),
    line: `${box(10, 14, 76, 54, 9)}M41 29l19 12-19 12ZM32 84h32`,
  },
  UrlLink: {
    tint: 'M30 40 17 53a17 17 0 0 0 25 25l13-13a17 17 0 0 0-25-25Z',
    line: 'M41 55a17 17 0 0 0 25 1l13-13a17 17 0 0 0-25-25l-7 8M55 41a17 17 0 0 0-25-1L17 53a17 17 0 0 0 25 25l7-8',
  },
} satisfies Record<string, LineDrawing>;
