/*
 * Holds line drawings by name, each with a tinted area and the lines above it. Where a tinted part
 * has an outline, its shape occurs in both strings, so a changed coordinate usually has to change
 * in both. `satisfies` checks the entries but keeps their exact names, by which the icon drawings
 * pick `MyTeam` and `MobilePhone`.
 */
import { box, circle, dot, star, type LineDrawing } from './shapes';

/**
 * Goes at the end of a longer path. The page of `EditDocument` stops at 73 45 and starts at 46 84,
 * which leaves its lower right corner open for the pencil.
 */
const PENCIL = 'M58 88l3-12 19-19a6.4 6.4 0 0 1 9 9L70 85Z';

/** Pictures of menu entries and notices, which are files only. */
export const MENU_DRAWINGS = {
  MyTeam: {
    tint: `${circle(48, 32, 14)}M24 82a24 24 0 0 1 48 0Z`,
    line: `${circle(48, 32, 14)}M24 82a24 24 0 0 1 48 0ZM24 22a12 12 0 0 0 0 22M18 56A22 22 0 0 0 8 72M72 22a12 12 0 0 1 0 22M78 56a22 22 0 0 1 10 16`,
  },
  MyFavorites: {
    tint: star(70, 28, 17),
    line: `${circle(34, 40, 14)}M8 84a26 26 0 0 1 52 0Z${star(70, 28, 17)}`,
  },
  Support: {
    tint: `${box(10, 48, 17, 26)}${box(69, 48, 17, 26)}`,
    line: `${box(10, 48, 17, 26)}${box(69, 48, 17, 26)}M14 48v-4a34 34 0 0 1 68 0v4M78 74a14 14 0 0 1-14 12H52`,
  },
  DisabledWifi: {
    tint: 'M48 74 12 38a51 51 0 0 1 72 0Z',
    line: `M12 38a51 51 0 0 1 72 0M24 51a34 34 0 0 1 48 0M36 63a17 17 0 0 1 24 0${dot(48, 76)}M16 82 80 14`,
  },
  EditDocument: {
    tint: PENCIL,
    line: `M46 84H25a8 8 0 0 1-8-8V19a8 8 0 0 1 8-8h28l20 20v14M52 12v20h20M30 48h22M30 62h14${PENCIL}`,
  },
  MobilePhone: { tint: box(25, 9, 46, 78, 10), line: `${box(25, 9, 46, 78, 10)}M42 75h12` },
  ProfileEdit: {
    tint: PENCIL,
    line: `${circle(40, 30, 16)}M46 84H11a29 29 0 0 1 46-24${PENCIL}`,
  },
  Question: {
    tint: circle(48, 48, 37),
    line: `${circle(48, 48, 37)}M37 38a11 11 0 1 1 16 10c-4 2-5 4-5 8${dot(48, 68)}`,
  },
  BrokenPicture: {
    tint: 'M14 70l20-22 14 14 12-11 22 21v4H14Z',
    line: `M40 18H20a8 8 0 0 0-8 8v44a8 8 0 0 0 8 8h56a8 8 0 0 0 8-8V26a8 8 0 0 0-8-8H56l-10 14 8 8-8 10${circle(29, 36, 5)}`,
  },
} satisfies Record<string, LineDrawing>;
