/**
 * Draws a face as an SVG string, put together from fixed shapes and colours that are all chosen by
 * the person's id. Ids listed in `LOOKS` have their haircut, skin and hair colour set by hand, and
 * for others the same three digits are worked out from the id. Nothing is random or stored, so a
 * portrait can be drawn anew at any time.
 */
const BACKGROUNDS = ['#dcebe4', '#f6e3cf', '#dfe6f4', '#f4dfe2', '#e9e4f3', '#e3efd6'] as const;
/**
 * Skins and hair colours need six entries each, because `drawPortrait` takes remainders by a
 * written 6. Backgrounds and clothes go by the length of their list.
 */
const SKINS = ['#f3cfb3', '#e3b08c', '#c98d63', '#a56b45', '#7b4b30', '#633e28'] as const;
const HAIR_COLOURS = ['#2b201b', '#513222', '#8a5a32', '#c99552', '#b5532e', '#8d8d92'] as const;
const CLOTHES = ['#1f6f5c', '#34507a', '#a64b3c', '#d09a37', '#6b4f7d', '#3d3d45'] as const;

/** Hair behind the head, and hair in front of it. */
const HAIRCUTS = [
  ['', 'M29 46c0-16 8-25 21-25s21 9 21 25c-4-7-7-11-12-12-9 3-18 2-24-1-3 3-5 7-6 13Z'],
  [
    'M26 48c0-19 9-29 24-29s24 10 24 29c0 12 1 22 4 29H22c3-7 4-17 4-29Z',
    'M31 46c0-14 8-20 19-20s19 6 19 20c-8-3-13-7-16-12-4 6-12 10-22 12Z',
  ],
  ['', 'M30 42c0-13 8-20 20-20s20 7 20 20c-6-6-13-8-20-8s-14 2-20 8Z'],
  [
    'M24 44a14 14 0 0 1 10-20 17 17 0 0 1 32 0 14 14 0 0 1 10 20 13 13 0 0 1-9 18H33a13 13 0 0 1-9-18Z',
    'M31 44c2-11 9-17 19-17s17 6 19 17c-5-5-11-8-19-8s-14 3-19 8Z',
  ],
  [
    'M40 16a10 10 0 0 1 20 0c0 4-2 7-5 9H45c-3-2-5-5-5-9Z',
    'M30 45c0-15 8-22 20-22s20 7 20 22c-3-8-9-13-20-13s-17 5-20 13Z',
  ],
] as const;

/** Haircut, skin and hair colour of the people who have a name here, each as a digit. */
const LOOKS = new Map<number, string>([
  [101, '103'],
  [102, '221'],
  [103, '130'],
  [104, '250'],
  [105, '405'],
  [110, '350'],
  [111, '205'],
  [112, '121'],
  [113, '011'],
  [114, '404'],
  [115, '003'],
  [116, '440'],
  [117, '100'],
  [118, '403'],
  [119, '320'],
  [120, '104'],
  [121, '210'],
  [122, '311'],
  [123, '250'],
  [124, '110'],
  [125, '304'],
  [126, '030'],
  [127, '102'],
  [128, '220'],
  [129, '401'],
  [130, '340'],
  [131, '002'],
  [132, '110'],
  [133, '221'],
  [134, '302'],
  [135, '210'],
  [136, '450'],
  [137, '111'],
  [138, '004'],
  [139, '340'],
  [140, '111'],
  [141, '201'],
  [142, '140'],
  [143, '003'],
  [144, '131'],
  [145, '103'],
  [146, '203'],
  [147, '121'],
  [148, '230'],
  [149, '303'],
  [150, '240'],
]);

/** A small flat portrait; the same person always looks the same. */
export function drawPortrait(id: number): string {
  // Id 7 gives 7 % 5 = 2, 35 % 6 = 5 and 49 % 6 = 1, so "251": third haircut, last skin, second
  // hair colour. Each choice has to fit in one digit, as the string is split by character.
  const look = LOOKS.get(id) ?? `${id % 5}${(id * 5) % 6}${(id * 7) % 6}`;
  const [haircut = 0, skinIndex = 0, hairIndex = 0] = look.split('').map(Number);
  // An unknown haircut falls back to the first. Skin and hair colour have no such fallback, so
  // their digits in `LOOKS` must stay between 0 and 5.
  const [back, front] = HAIRCUTS[haircut] ?? HAIRCUTS[0];
  const skin = SKINS[skinIndex];
  const hair = HAIR_COLOURS[hairIndex];
  const background = BACKGROUNDS[id % BACKGROUNDS.length];
  // Multiplying by 5 makes clothes run through their list against the backgrounds: id 103 gets
  // background 1 and clothes 5, id 104 background 2 and clothes 4.
  const clothes = CLOTHES[(id * 5) % CLOTHES.length];
  // Every fifth id wears glasses, listed in `LOOKS` or not.
  const glasses =
    id % 5 === 0
      ? '<path d="M35 47h12v7H35zM53 47h12v7H53zM47 49h6" fill="none" stroke="#333" stroke-width="1.6"/>'
      : '';
  // Later shapes cover earlier ones, so the order counts: hair behind, clothes, neck and its
  // shadow, face, hair in front, then eyes, mouth and glasses. Moving the face after the front
  // hair would hide the fringe.
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 100 100" width="200" height="200"><rect width="100" height="100" fill="${background}"/><path d="${back}" fill="${hair}"/><path d="M14 100c2-18 15-26 36-26s34 8 36 26Z" fill="${clothes}"/><path d="M42 64h16v12c0 5-4 8-8 8s-8-3-8-8Z" fill="${skin}"/><path d="M42 68c5 4 11 4 16 0v5c-5 3-11 3-16 0Z" fill="#0002"/><ellipse cx="50" cy="50" rx="19" ry="22" fill="${skin}"/><path d="${front}" fill="${hair}"/><g fill="#1b1310"><circle cx="42" cy="51" r="1.9"/><circle cx="58" cy="51" r="1.9"/></g><path d="M43 60c4 4 10 4 14 0" fill="none" stroke="#1b1310" stroke-width="1.8" stroke-linecap="round"/>${glasses}</svg>`;
}
