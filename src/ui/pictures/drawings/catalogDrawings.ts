/*
 * Builds the line icons of the catalog as path data on a grid of 96, once, when the module loads.
 * `draw` and `inWindow` return a whole drawing with its faint `tint` and stroked `line`; `dots`
 * and `person` return pieces of a path to be joined into one. Drawings that several catalog
 * entries share are constants and must stand above the table that reads them. Text is joined
 * without separators, which works as long as each piece begins with its own absolute `M`.
 */
import { box, circle, dot, star, type LineDrawing } from './shapes';

/** A tinted shape with its outline, and the lines that stand on it or beside it. */
function draw(shape: string, lines = ''): LineDrawing {
  // The outline goes into both paths, the details only into the stroke, so a detail inside the
  // shape never cuts a hole into the tint. Shapes that overlap within `shape` itself do, because
  // the icon is filled by the even-odd rule. Without `lines` the two paths are equal, as for
  // `CompanyStoreShortSleeve`.
  return { tint: shape, line: shape + lines };
}

/** Keys, buttons, eyes: dots as thick as a line. */
function dots(...places: readonly string[]): string {
  // Each place is "x y". `dots('22 23', '33 23')` gives "M22 23h.01M33 23h.01": strokes of almost
  // no length, which the icon's round line ends turn into dots 5 wide. They show only in `line`,
  // since a fill has no area to cover here.
  return places.map((place) => `M${place}h.01`).join('');
}

/** Somebody's head and shoulders. */
function person(x: number, y: number, head: number, shoulders: number): string {
  // The 7 is the space between head and shoulders. For `person(34, 34, 14, 24)` the head ends at
  // 48, the shoulders begin at 55 and the base is 34 + 14 + 7 + 24 = 79. Strokes are 5 wide, so 2
  // remain visible between them; with a smaller number the lines would run together.
  const base = y + head + 7 + shoulders;
  // The arc spans twice its radius, which makes it a half circle, and its last flag, 1, bends it
  // upwards. The example above gives "M10 79a24 24 0 0 1 48 0Z" after the head. Whoever calls this
  // has to keep x ± `shoulders` and the base within the grid.
  return `${circle(x, y, head)}M${x - shoulders} ${base}a${shoulders} ${shoulders} 0 0 1 ${2 * shoulders} 0Z`;
}

/** What a program shows in its window. */
function inWindow(lines: string): LineDrawing {
  // Not made with `draw`, because the tint fills only the part below the title bar, while the line
  // goes around the whole window. The bar ends at y = 32, and the two dots stand in it at 23.
  // `lines` should stay between 10 and 86 across and between 32 and 82 down.
  return {
    tint: 'M10 32h76v42a8 8 0 0 1-8 8H18a8 8 0 0 1-8-8Z',
    line: `${box(10, 14, 76, 68, 8)}M10 32h76${dots('22 23', '33 23')}${lines}`,
  };
}

/**
 * The slanted corner runs from 56, 10 to 76, 30. `OtherHrForms` and `SoftwareOffice` both add "M56
 * 10v20h20" to show it folded, so these numbers belong together.
 */
const PAGE = 'M26 10h30l20 20v48a8 8 0 0 1-8 8H26a8 8 0 0 1-8-8V18a8 8 0 0 1 8-8Z';
/**
 * The corner radius of 20 is half the width of 40, which rounds the ends completely. The cable
 * starts at y = 30, the top edge of the box.
 */
const MOUSE = draw(box(28, 30, 40, 56, 20), 'M48 42v8M48 30v-4a8 8 0 0 1 8-8h4a8 8 0 0 0 8-8');
/**
 * Pocket, handle and side pockets are details, so only the body between 20 and 76 is tinted.
 */
const BACKPACK = draw(
  'M20 42a28 26 0 0 1 56 0v36a8 8 0 0 1-8 8H28a8 8 0 0 1-8-8Z',
  'M38 17a7 7 0 0 1 7-7h6a7 7 0 0 1 7 7M32 86V64a6 6 0 0 1 6-6h20a6 6 0 0 1 6 6v22M36 40h24M20 54h-4a6 6 0 0 0-6 6v14a6 6 0 0 0 6 6h4M76 54h4a6 6 0 0 1 6 6v14a6 6 0 0 1-6 6h-4',
);
/**
 * The ear pieces mirror each other: 10 to 27 on the left, 69 to 86 on the right. The band comes
 * down at 18 and 78, about the middle of each.
 */
const HEADSET = draw(
  box(10, 48, 17, 26, 6) + box(69, 48, 17, 26, 6),
  `M18 48v-6a30 30 0 0 1 60 0v6M78 74a10 10 0 0 1-10 10H58${box(44, 79, 14, 8, 4)}`,
);
/**
 * Stands for the "other" entry of each group. The three shapes keep clear of each other, as the
 * triangle ends at y = 40 and the box and circle begin below 50; an overlap would leave a hole in
 * the tint.
 */
const OTHER = draw('M48 10 66 40H30Z' + box(12, 54, 30, 30, 5) + circle(70, 69, 16));
/**
 * The lid is tilted and the bed lies flat below it, starting at y = 62. Both are in the first
 * argument and so both are tinted.
 */
const SCANNER = draw('M14 46 68 12l8 11L22 57Z' + box(10, 62, 76, 24), `M24 74h24${dots('72 74')}`);
/**
 * Written out because the globe is closed only in the tint. Its arc runs from 73, 34 the long way
 * round to 43, 74, and the straight edge between these points leaves the lower right corner to the
 * lock. With `draw` that edge would be stroked as well.
 */
const VPN = {
  tint: `M73 34A32 32 0 1 0 43 74Z${box(54, 58, 32, 28, 6)}`,
  line: `M73 34A32 32 0 1 0 43 74M10 42h40M42 10c-17 17-17 47 0 64M42 10c7 7 11 15 12 24${box(54, 58, 32, 28, 6)}M61 58v-5a9 9 0 0 1 18 0v5`,
};
/**
 * The lens has the same centre as the housing. As a detail it is only stroked; within the first
 * argument it would become a hole in the tint.
 */
const WEBCAM = draw(circle(48, 38, 28), `${circle(48, 38, 11)}M35 63l-7 23h40l-7-23`);
/**
 * The phone ends at x = 58, so the waves have the right side to themselves. Both are centred on y
 * = 48: 36 to 60 and 26 to 70.
 */
const PHONE = draw(
  box(12, 10, 46, 76, 9),
  'M30 74h10M70 36a17 17 0 0 1 0 24M79 26a31 31 0 0 1 0 44',
);
/**
 * The sheet behind the phone is an open line. It breaks off at 58, 18 and at 36, 80, so it doesn't
 * run through the phone, which begins at 48, 28.
 */
const PHONE_PLAN = draw(
  box(48, 28, 38, 58, 8),
  'M36 80H18a8 8 0 0 1-8-8V18a8 8 0 0 1 8-8h32a8 8 0 0 1 8 8M24 28h18M24 43h12M24 58h12M63 74h8',
);
/**
 * The person takes up 34 ± 24, from 10 to 58, and the arrow stays to the right of that, from 62 to
 * 86.
 */
const CAREER = draw(person(34, 34, 14, 24), 'M74 72V26M62 38l12-12 12 12');
/**
 * The pans hang from the beam at y = 26 and mirror each other around the post at x = 48.
 */
const LEGAL = draw(
  'M10 54 22 26 34 54a12 12 0 0 1-24 0ZM62 54 74 26 86 54a12 12 0 0 1-24 0Z',
  'M48 12v74M30 86h36M16 26h64',
);
/**
 * The teacher isn't made with `person`, since the sides go straight down to 86. The space of 7 is
 * the same: the head ends at 48, the shoulders begin at 55. The board's outline is left open
 * behind the teacher.
 */
const TRAINING = draw(
  'M10 86V68a13 13 0 0 1 26 0v18Z' + circle(23, 38, 10),
  'M30 12h48a8 8 0 0 1 8 8v36a8 8 0 0 1-8 8H48M52 30h18M52 46h18',
);

/**
 * Keys that name the same constant share one object, so a change to `PHONE` shows in each entry
 * that uses it. Entries are written out where the tint isn't simply the outline: in
 * `AccessoriesPowerStrips` the three circles are only in the tint, where they cut out the sockets;
 * `ServicesLunchPrograms` fills the inner 10 of a plate of 19; and `Hardware` leaves out the
 * corner where the phone stands. `satisfies` checks the entries and keeps the exact keys in the
 * type.
 */
export const CATALOG_DRAWINGS = {
  Accessories: MOUSE,
  AccessoriesBackpacks: BACKPACK,
  AccessoriesCases: draw(
    box(10, 30, 76, 52, 8),
    `M34 30v-8a8 8 0 0 1 8-8h12a8 8 0 0 1 8 8v8M10 52h14M38 52h20M72 52h14${box(24, 46, 14, 12, 3)}${box(58, 46, 14, 12, 3)}`,
  ),
  AccessoriesDongles: draw(
    box(32, 50, 54, 34),
    `${box(44, 61, 12, 12, 2)}${box(64, 61, 12, 12, 2)}M32 67h-4a11 11 0 0 1-11-11V40${box(10, 24, 14, 16, 3)}M13 24V12h8v12`,
  ),
  AccessoriesHeadsets: HEADSET,
  AccessoriesKeyboard: draw(
    box(10, 22, 76, 52, 8),
    `${dots('24 36', '36 36', '48 36', '60 36', '72 36', '24 48', '36 48', '48 48', '60 48', '72 48', '24 60', '72 60')}M37 60h22`,
  ),
  AccessoriesMemoryCards: draw(
    'M20 18a8 8 0 0 1 8-8h28l20 20v48a8 8 0 0 1-8 8H28a8 8 0 0 1-8-8Z',
    `M34 22v12M46 22v12M58 26v8${box(34, 50, 28, 22, 4)}`,
  ),
  AccessoriesOther: OTHER,
  AccessoriesPowerAdaptors: draw(
    box(20, 30, 56, 42, 9),
    'M36 30V12M60 30V12M48 72v14M52 39 42 52h12L44 64',
  ),
  AccessoriesPowerStrips: {
    tint: box(10, 46, 76, 38, 9) + circle(25, 65, 9) + circle(48, 65, 9) + circle(71, 65, 9),
    line: `${box(10, 46, 76, 38, 9)}${dots('21 65', '29 65', '44 65', '52 65', '67 65', '75 65')}M20 46V30a8 8 0 0 1 8-8h20${box(48, 12, 18, 20, 4)}M66 17h12M66 27h12`,
  },
  AccessoriesScanners: SCANNER,
  AccessoriesStorageDevices: draw(
    box(28, 38, 40, 48, 8),
    `M34 38V16a6 6 0 0 1 6-6h16a6 6 0 0 1 6 6v22M48 60v12${dots('43 24', '53 24')}`,
  ),
  AccessoriesVpnToken: VPN,
  AccessoriesWebcams: WEBCAM,
  Communication: draw(
    'M18 12h40a8 8 0 0 1 8 8v20a8 8 0 0 1-8 8H34L20 60V48h-2a8 8 0 0 1-8-8V20a8 8 0 0 1 8-8Z',
    `M76 36h2a8 8 0 0 1 8 8v20a8 8 0 0 1-8 8h-2v12L62 72H46a8 8 0 0 1-8-8v-4${dots('26 30', '38 30', '50 30')}`,
  ),
  CommunicationConferencePhones: draw(
    'M12 30c0-11 15-18 36-18s36 7 36 18v6a4 4 0 0 1-4 4H66a4 4 0 0 1-4-4v-7c-9-2-19-2-28 0v7a4 4 0 0 1-4 4H16a4 4 0 0 1-4-4Z',
    person(20, 58, 6, 10) + person(48, 58, 6, 10) + person(76, 58, 6, 10),
  ),
  CommunicationHeadsets: HEADSET,
  CommunicationMicrophones: draw(
    box(34, 10, 28, 46, 14),
    'M20 42a28 28 0 0 0 56 0M48 70v16M32 86h32',
  ),
  CommunicationMobilePhones: PHONE,
  CommunicationOther: OTHER,
  CommunicationPagers: {
    tint: box(12, 32, 72, 54, 10) + box(24, 43, 48, 21, 4),
    line: `${box(12, 32, 72, 54, 10)}${box(24, 43, 48, 21, 4)}M34 53h18M26 75h12${dots('54 75', '68 75')}M38 21a17 17 0 0 1 20 0M30 11a30 30 0 0 1 36 0`,
  },
  CommunicationPhoneAccessories: draw(
    box(12, 10, 40, 64, 8),
    `M28 62h8M32 74v2a10 10 0 0 0 10 10h23a10 10 0 0 0 10-10V60${box(64, 38, 22, 22, 5)}M70 38V26M80 38V26`,
  ),
  CommunicationPhonePlans: PHONE_PLAN,
  CommunicationVideoConferencing: WEBCAM,
  CommunicationVoipPhones: PHONE,
  CompanyStore: draw(
    'M20 12h56l10 24a9.5 9.5 0 0 1-19 0 9.5 9.5 0 0 1-19 0 9.5 9.5 0 0 1-19 0 9.5 9.5 0 0 1-19 0Z',
    'M18 52v34h60V52M52 86V62h14v24M30 62h10v10H30Z',
  ),
  CompanyStoreBackpacks: BACKPACK,
  CompanyStoreHats: draw(
    'M12 68V54a28 28 0 0 1 56 0v14Z',
    'M40 26v-5M68 54c12 0 18 6 18 14H12M40 26c-8 8-11 22-11 42',
  ),
  CompanyStoreJackets: draw(
    'M36 12 20 18a6 6 0 0 0-4 5L10 72l12 3 6-30v41h40V45l6 30 12-3-6-49a6 6 0 0 0-4-5L60 12Z',
    'M36 12l12 16 12-16M48 28v58M36 62v8M60 62v8',
  ),
  CompanyStoreKeychains: draw(
    box(52, 46, 28, 40, 7),
    `${circle(46, 24, 14)}${circle(26, 54, 10)}M36 34l-5 11M26 64v22M26 78h8M56 34l5 12${dots('66 60')}`,
  ),
  CompanyStoreLongSleeve: draw(
    'M36 12 20 18a6 6 0 0 0-4 5L10 72l12 3 6-30v41h40V45l6 30 12-3-6-49a6 6 0 0 0-4-5L60 12a12 10 0 0 1-24 0Z',
  ),
  CompanyStoreMugs: draw(
    'M16 34h48v40a12 12 0 0 1-12 12H28a12 12 0 0 1-12-12Z',
    'M64 44h8a10 10 0 0 1 10 10v6a10 10 0 0 1-10 10h-8M32 24c-4-5 4-8 0-14M48 24c-4-5 4-8 0-14',
  ),
  CompanyStoreOther: OTHER,
  CompanyStoreShortSleeve: draw(
    'M34 12 10 28l10 20 8-4v42h40V44l8 4 10-20L62 12a14 12 0 0 1-28 0Z',
  ),
  CompanyStoreStickers: draw(
    'M24 10h48a14 14 0 0 1 14 14v30L54 86H24a14 14 0 0 1-14-14V24a14 14 0 0 1 14-14Z',
    `M86 54H68a14 14 0 0 0-14 14v18M30 46a16 13 0 0 0 32 0${dots('37 31', '55 31')}`,
  ),
  Furniture: draw(
    'M22 60v-8a6 6 0 0 0-12 0v18a6 6 0 0 0 6 6h64a6 6 0 0 0 6-6V52a6 6 0 0 0-12 0v8Z',
    'M22 46V28a8 8 0 0 1 8-8h36a8 8 0 0 1 8 8v18M48 20v40M20 76v8M76 76v8',
  ),
  FurnitureBookshelves: draw(
    box(14, 10, 68, 76, 5),
    'M14 36h68M14 61h68M26 20v16M36 20v16M46 22l6 14M58 47v14M69 47v14M26 72v14M37 72v14M48 72v14',
  ),
  FurnitureChairs: draw(
    box(30, 10, 36, 34, 9) + box(20, 54, 56, 12, 6),
    'M48 44v10M48 66v10M26 86l22-10 22 10',
  ),
  FurnitureDesks: draw('M52 32h28v32H52Z', 'M10 32h76M16 32v50M80 64v18M52 48h28M64 40h4M64 56h4'),
  FurnitureDisplayMounts: draw(box(34, 12, 52, 42), 'M34 33H24a6 6 0 0 0-6 6v45M10 84h76M10 72h16'),
  FurnitureFileCabinets: draw(
    box(20, 10, 56, 76, 6),
    'M20 35h56M20 61h56M42 23h12M42 48h12M42 74h12',
  ),
  FurnitureLighting: draw(
    'M50 54 42 30a8 8 0 0 1 10-10l24 8Z',
    'M44 26 20 52l12 34M16 86h36M76 46l7 6M64 56l5 9',
  ),
  FurnitureOther: OTHER,
  FurnitureSitStandDesks: draw(
    box(34, 10, 28, 18, 5),
    'M48 28v10M10 38h76M18 38v46M78 38v46M10 84h16M70 84h16M48 50v32M39 58l9-9 9 9M39 74l9 9 9-9',
  ),
  FurnitureTables: draw(
    'M10 34a38 13 0 0 1 76 0 38 13 0 0 1-76 0Z',
    'M48 47v31M26 86a22 8 0 0 1 44 0Z',
  ),
  FurnitureWhiteboards: draw(
    box(10, 10, 76, 54, 6),
    'M22 44c8-24 16-24 16-10s10 10 14-6M60 48h14M24 64v20M72 64v20M16 84h16M64 84h16',
  ),
  Hardware: {
    tint: 'M10 22a8 8 0 0 1 8-8h60a8 8 0 0 1 8 8v12H54v36H18a8 8 0 0 1-8-8Z',
    line: `M50 70H18a8 8 0 0 1-8-8V22a8 8 0 0 1 8-8h60a8 8 0 0 1 8 8v8M36 70v14M24 84h26${box(62, 42, 24, 44, 6)}${dots('74 75')}`,
  },
  HardwareAccessory: MOUSE,
  HardwareDesktop: draw(
    box(58, 12, 28, 74, 6),
    `M68 26h8M68 38h8${dots('72 72')}M46 62H16a6 6 0 0 1-6-6V30a6 6 0 0 1 6-6h30M32 62v22M20 84h26`,
  ),
  HardwareHeadsets: HEADSET,
  HardwareLaptop: draw(
    'M20 68V26a8 8 0 0 1 8-8h40a8 8 0 0 1 8 8v42Z',
    'M10 68h76v2a10 10 0 0 1-10 10H20a10 10 0 0 1-10-10Z',
  ),
  HardwareMonitor: draw(box(10, 14, 76, 52, 8), 'M48 66v18M30 84h36'),
  HardwareOther: OTHER,
  HardwarePhone: PHONE,
  HardwarePrinter: draw(
    'M28 68h-8a8 8 0 0 1-8-8V44a8 8 0 0 1 8-8h56a8 8 0 0 1 8 8v16a8 8 0 0 1-8 8h-8V54H28Z',
    'M28 36V12h40v24M28 68v18h40V68M38 70h20',
  ),
  HardwareProjector: draw(
    box(10, 40, 76, 36, 8),
    `${circle(62, 58, 10)}M24 52h12M24 64h12M22 76v8M74 76v8M62 28V14M44 30l-6-11M80 30l6-11`,
  ),
  HardwareScanner: SCANNER,
  HardwareTablet: draw(box(10, 10, 54, 76, 8), 'M32 74h10M76 18a5 5 0 0 1 10 0v46l-5 12-5-12Z'),
  OfficeSupplies: draw(
    'M20 50h56l-5 31a6 6 0 0 1-6 5H31a6 6 0 0 1-6-5Z',
    'M28 50V24l7-14 7 14v26M54 50V12h15v38M62 24h7M62 36h7',
  ),
  OfficeSuppliesDryEraseMarkers: draw(
    'M58 58 72 44l14 14-14 14Z',
    'M58 58l-9 11-1 13 13-1 11-9M38 66H18a8 8 0 0 1-8-8V20a8 8 0 0 1 8-8h60a8 8 0 0 1 8 8v12M22 44c6-18 12-18 14-6s8 8 14-10',
  ),
  OfficeSuppliesEnvelopes: draw(
    box(10, 20, 76, 56, 8),
    'M13 26l35 28 35-28M14 72l20-20M82 72 62 52',
  ),
  OfficeSuppliesErasers: draw(
    'M13 56 50 19a8 8 0 0 1 11 0l17 17a8 8 0 0 1 0 11L41 84H30L13 67a8 8 0 0 1 0-11Z',
    'M31 38l28 28M41 84h45',
  ),
  OfficeSuppliesOther: OTHER,
  OfficeSuppliesPaper: draw(
    'M34 10h30l20 20v36a6 6 0 0 1-6 6H34a6 6 0 0 1-6-6V16a6 6 0 0 1 6-6Z',
    'M62 10v22h22M12 26v54a6 6 0 0 0 6 6h46',
  ),
  OfficeSuppliesPens: draw(
    'M18 62 58 22l16 16-40 40-22 6Z',
    'M18 62l16 16M66 30l12-12M58 38 42 54M50 84h36',
  ),
  OfficeSuppliesScotchTape: draw('M67 68A33 33 0 1 0 43 80H86l-5-6 5-6Z', circle(43, 47, 12)),
  OfficeSuppliesSharpies: draw(
    'M36 40 62 14l20 20-26 26Z',
    'M36 40l-10 14 16 16 14-10M26 54l-6 14 8 8 14-6M10 86h60',
  ),
  OfficeSuppliesStickies: draw(
    'M16 30h44a6 6 0 0 1 6 6v32L48 86H16a6 6 0 0 1-6-6V36a6 6 0 0 1 6-6Z',
    'M66 68H54a6 6 0 0 0-6 6v12M24 46h28M24 60h14M30 18v-2a6 6 0 0 1 6-6h44a6 6 0 0 1 6 6v44a6 6 0 0 1-6 6h-2',
  ),
  Other: OTHER,
  OtherCareerAssistance: CAREER,
  OtherContinuingEducation: draw(
    'M48 16 86 35 48 54 10 35Z',
    'M26 44v22c0 6 10 12 22 12s22-6 22-12V44M86 36v26',
  ),
  OtherCounseling: draw(
    'M48 58c-12-8-18-14-18-22a9.5 9.5 0 0 1 18-4 9.5 9.5 0 0 1 18 4c0 8-6 14-18 22Z',
    'M18 12h60a8 8 0 0 1 8 8v42a8 8 0 0 1-8 8H42L28 84V70H18a8 8 0 0 1-8-8V20a8 8 0 0 1 8-8Z',
  ),
  OtherHrForms: draw(PAGE, `M56 10v20h20${circle(47, 42, 7)}M35 66a12 11 0 0 1 24 0M34 76h26`),
  OtherLegalServices: LEGAL,
  OtherMentorProgram: draw(person(32, 32, 13, 22), `${person(72, 54, 8, 14)}${star(72, 24, 11)}`),
  OtherOther: OTHER,
  OtherTrainingCourses: TRAINING,
  Services: draw('M14 70a34 34 0 0 1 68 0Z', 'M10 84h76M48 36V24M38 22h20M16 32l-6-6M80 32l6-6'),
  ServicesCareerAssistance: CAREER,
  ServicesDataRecovery: {
    tint: 'M12 22a28 11 0 0 1 56 0v12C48 36 36 52 40 85 24 85 12 80 12 74Z',
    line: 'M12 22a28 11 0 0 1 56 0 28 11 0 0 1-56 0v52c0 6 10 10 22 11M12 48c0 6 10 10 20 11M68 22v12M50 52a18 18 0 1 1-2 16M48 44v10h11',
  },
  ServicesEmployeeGym: draw(
    box(22, 24, 14, 48, 5) + box(60, 24, 14, 48, 5),
    'M36 48h24M11 38v20M85 38v20',
  ),
  ServicesLegalServices: LEGAL,
  ServicesLunchPrograms: {
    tint: circle(51, 48, 10),
    line: `${circle(51, 48, 19)}M10 14v14a8 8 0 0 0 16 0V14M18 14v72M82 86V12c6 6 6 30 0 40`,
  },
  ServicesOther: OTHER,
  ServicesPhonePlans: PHONE_PLAN,
  ServicesRecreation: draw(
    circle(40, 40, 30),
    `${circle(78, 18, 8)}M54 67l14 17a8 8 0 0 0 14-14L66 56M33 69 69 33`,
  ),
  ServicesRideSharing: draw(
    'M19 78h-3a6 6 0 0 1-6-6V58a6 6 0 0 1 6-6h50l12 4a12 12 0 0 1 8 11v5a6 6 0 0 1-6 6h-3a9 9 0 0 0-18 0H37a9 9 0 0 0-18 0Z',
    `${circle(28, 78, 9)}${circle(68, 78, 9)}${circle(26, 21, 8)}${circle(50, 21, 8)}M15 52v-2a11 11 0 0 1 22 0v2M39 52v-2a11 11 0 0 1 22 0v2M72 52l-5-14`,
  ),
  ServicesSpecialCatering: draw(
    'M26 58a17 17 0 0 1 2-33 22 22 0 0 1 40 0 17 17 0 0 1 2 33v28H26Z',
    'M26 72h44M40 44v14M56 44v14',
  ),
  ServicesTrainingClasses: TRAINING,
  Software: inWindow('M40 44l26 10-11 5-5 11Z'),
  SoftwareBusiness: inWindow('M28 70V58M41 70V46M54 70V54M67 70V42'),
  SoftwareCollaboration: inWindow(`${person(34, 46, 6, 9)}${person(62, 46, 6, 9)}`),
  SoftwareCreative: draw(
    'M48 10a38 38 0 1 0 0 76c9 0 10-7 7-12s-1-13 8-13h9a14 14 0 0 0 14-14C86 26 68 10 48 10Z',
    dot(28, 52) + dot(34, 32) + dot(54, 26) + dot(70, 40),
  ),
  SoftwareDevelopment: inWindow('M34 46 23 57l11 11M62 46l11 11-11 11M52 44l-8 26'),
  SoftwareManagement: draw(
    box(32, 12, 32, 22, 5) +
      box(10, 62, 20, 22, 5) +
      box(38, 62, 20, 22, 5) +
      box(66, 62, 20, 22, 5),
    'M48 34v28M20 62V48h56v14',
  ),
  SoftwareOffice: draw(PAGE, 'M56 10v20h20M32 28h10M32 44h32v28H32ZM32 58h32M48 44v28'),
  SoftwareOs: draw(
    box(10, 12, 76, 56, 8),
    `M48 68v16M30 84h36${circle(48, 40, 9)}M48 31v-6M48 49v6M40 35.5l-5-3M56 44.5l5 3M40 44.5l-5 3M56 35.5l5-3`,
  ),
  SoftwareOther: OTHER,
  SoftwareProjectAndTasking: inWindow('M22 50l5 5 9-10M46 50h26M22 68l5 5 9-10M46 68h26'),
  SoftwareVpn: VPN,
} satisfies Record<string, LineDrawing>;
