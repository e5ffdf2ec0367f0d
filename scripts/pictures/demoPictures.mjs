/*
 * Lists the demo pictures as entries that draw.mjs encodes, choosing the format by the ending of
 * each path. The local helpers return SVG markup as text, from fixed colours and a seed, so that
 * each run draws the same. The shared makers turn this markup, or a drawing handed in, into
 * entries. Nothing is written here, and the drawings must be loaded before listDemoPictures is
 * called.
 */
import {
  createAgentMakers,
  drawIcon,
  fill,
  INK,
  makeCompanyLogo,
  makeIcon,
  makePicture,
} from './pictureMakers.mjs';

/**
 * Lies within public/images, which draw.mjs deletes before it writes: a file put here by hand is
 * lost with the next run.
 */
const FOLDER = 'public/images/demo';
/**
 * Both the size of the views and the area on which drawView places its points, which are reckoned
 * for a width of 640.
 */
const SIZE = [640, 426];

/** Sky above and below, sun, and the hills from far to near. */
const VIEWS = {
  beach: ['#8fd0ea', '#fbe3b8', '#fff4d0', '#3f9fb8', '#2f86a3', '#f0d7a0'],
  canyon: ['#f7b27a', '#fde3c0', '#fff1d6', '#c9744a', '#a4502f', '#6f3220'],
  coast: ['#9cc4e4', '#e6f0f6', '#ffffff', '#6c93a9', '#43708a', '#27506a'],
  desert: ['#6fb5dd', '#f4e2bd', '#fff7e0', '#e0b06c', '#cb9350', '#ad7438'],
  dusk: ['#4b3f72', '#e58c8a', '#ffd9a0', '#6b4f82', '#45386a', '#2a254b'],
  fields: ['#86c5ee', '#e9f5d8', '#fffbe0', '#a9c96a', '#7fae4b', '#568b38'],
  forest: ['#b6d7d2', '#e9f3e4', '#ffffff', '#6d9c86', '#3f7560', '#1f5040'],
  harbour: ['#c7d6ea', '#f8e9dd', '#ffe6c7', '#7f93b5', '#56709a', '#2f4a78'],
  island: ['#5cb8d6', '#d9f3ee', '#fff9dc', '#4d9f86', '#2f8571', '#186a60'],
  lake: ['#7fa8cf', '#dfe9f2', '#ffffff', '#6a85a4', '#4c6a8c', '#2d4a6c'],
  meadow: ['#a5d8f3', '#f3f8e3', '#fff6cc', '#bcd483', '#8fbb5d', '#62973f'],
  moonlight: ['#141d3a', '#37507f', '#f2f4ff', '#24365f', '#18274a', '#0d1733'],
  snow: ['#a9c4dd', '#f2f6fa', '#ffffff', '#dbe6f0', '#bccfe0', '#94aec6'],
  vineyard: ['#f2c48d', '#fbeedb', '#fffbe9', '#b39a55', '#8b7a3b', '#5d5a2c'],
};

/** Pictures to try things with: views as photographs, faces, logos and plain symbols. */
export function listDemoPictures(drawings) {
  const { drawAgent, makeProductLogo } = createAgentMakers(drawings);
  const { activities, announcements, cards, icons, menus } = drawings;
  const portrait = (skin, hair, shirt, back) => drawPerson({ skin, hair, shirt, back });
  // The keys are file names, spaces and endings included. The ending decides the format, and one
  // drawing may serve several files.
  const symbols = {
    'Contact Card Filled-100.png': cards.NewEmployee,
    'Message Filled-100.png': icons.message,
    'Password 1 Filled-100.png': cards.PasswordReset,
    'User Groups Filled-100.png': menus.MyTeam,
    'checkmark.svg': activities.GenericActivity,
    'clipboard.svg': activities.TurnInDocuments,
    'clipboard_check.svg': activities.Checklist,
    'envelope.svg': icons.envelope,
    'handshake.svg': cards.Mentor,
    'password.svg': cards.PasswordReset,
    'skills.svg': announcements.Recognition,
    'user_card.svg': activities.AccountProfile,
    'user_linkedin.svg': cards.UrlLink,
  };
  const face = portrait('#e8b894', '#4a3226', '#2f6690', '#dfe8f4');
  // The seed differs from the one that harbour.jpg gets by its place in VIEWS, which is 7, so the
  // two share colours but not hills.
  const preview = drawView(VIEWS.harbour, 3);
  // The place of a view in VIEWS is its seed: one put in between changes the hills and the sun of
  // all views after it. Paths must differ, as draw.mjs keeps only the last picture of a path.
  return [
    ...Object.entries(VIEWS).map(([name, colours], index) =>
      makePicture(`${FOLDER}/${name}.jpg`, SIZE, drawView(colours, index)),
    ),
    ...Object.entries(symbols).map(([file, drawing]) => makeIcon(`${FOLDER}/${file}`, drawing)),
    makePicture(`${FOLDER}/SmallFoo.svg`, [96, 96], drawIcon(cards.NewFeature)),
    makeCompanyLogo(`${FOLDER}/acmeLogo.svg`, '#fff'),
    makeCompanyLogo(`${FOLDER}/acmeLogoBlack.svg`, INK),
    makeProductLogo(`${FOLDER}/temp_quarvel.svg`, INK),
    makePicture(`${FOLDER}/mountains.jpg`, SIZE, drawView(VIEWS.coast, 7, true), [240, 160]),
    makePicture(`${FOLDER}/mock_meta_img.jpg`, SIZE, preview),
    makePicture(`${FOLDER}/mock_meta_img.png`, SIZE, preview, [320, 213]),
    makePicture(`${FOLDER}/headshot.jpg`, [96, 96], face, [384, 384]),
    makePicture(
      `${FOLDER}/round_headshot.png`,
      [96, 96],
      `<clipPath id="round"><circle cx="48" cy="48" r="48"/></clipPath><g clip-path="url(#round)">${face}</g>`,
      [192, 192],
    ),
    makePicture(
      `${FOLDER}/vapenation.jpg`,
      [96, 96],
      portrait('#8d5b3f', '#1f1a18', '#9a5b13', '#f3e6d3'),
      [384, 384],
    ),
    ...['doge', 'pepe'].map((name, index) =>
      makePicture(
        `${FOLDER}/${name}.jpg`,
        [120, 120],
        fill(
          ['#fbe9c6', '#dcefd2'][index],
          [120, 120],
          `<g transform="translate(12 12)">${drawAgent({ mood: ['happy', 'thinking'][index] })}</g>`,
        ),
        [384, 384],
      ),
    ),
    makePicture(`${FOLDER}/vn.png`, [96, 64], drawFlag(drawings.shapes.star), [192, 128]),
  ];
}

/**
 * Takes the first three colours for sky and sun, and draws one layer of hills for each that is
 * left, so a longer row of colours gives more layers.
 */
function drawView([top, bottom, sun, ...hills], seed, isJagged = false) {
  const [width, height] = SIZE;
  // The lower colour is reached at three quarters of the height and stays the same from there
  // down.
  const sky = `<linearGradient id="sky" x2="0" y2="1"><stop stop-color="${top}"/><stop offset=".75" stop-color="${bottom}"/></linearGradient>`;
  const layers = hills.map((colour, layer) => {
    // 41 points at steps of 16 run from 0 to exactly 640, the full width.
    const points = Array.from({ length: 41 }, (_, index) => {
      const x = index * 16;
      // Between -1 and 1. The seed shifts the wave from view to view, and the layer shifts it
      // again, so that the ridges don't run in parallel.
      const wave = (length, shift) => Math.sin(x / length + shift * (seed + 1) + layer * 2);
      // Rolling hills swing by up to 35 either way. The jagged ones take absolute values, which
      // fold each wave at zero into a sharp notch and lift the ridge by up to 110.
      const rise = isJagged
        ? Math.abs(wave(34, 1.7)) * 60 + Math.abs(wave(61, 0.9)) * 50
        : wave(95, 1.7) * 26 + wave(41, 0.9) * 9;
      // Each layer lies 62 lower than the one behind, and the rise is subtracted because y grows
      // downwards.
      return `${x} ${Math.round(230 + layer * 62 - rise)}`;
    });
    return `<path fill="${colour}" d="M${points.join('L')}V${height}H0Z"/>`;
  });
  // Keeps the sun between 120 and 519. Seed 3 gives 411 % 400 = 11, so 131, at a height of 144. It
  // is painted before the hills, so a jagged ridge can stand in front of it.
  const place = 120 + ((seed * 137) % 400);
  return `${sky}${fill('url(#sky)', [width, height])}<circle cx="${place}" cy="${90 + (seed % 4) * 18}" r="34" fill="${sun}"/>${layers.join('')}`;
}

/**
 * Drawn for an area of 96 by 96. The order matters: the neck lies over the shirt, the hair over
 * the head. Eyes and mouth take the colour of the hair.
 */
function drawPerson({ skin, hair, shirt, back }) {
  return `${fill(back, [96, 96])}<path fill="${shirt}" d="M12 96c2-20 16-30 36-30s34 10 36 30Z"/><path fill="${skin}" d="M40 56h16v14a8 8 0 0 1-16 0Z"/><circle cx="48" cy="40" r="19" fill="${skin}"/><path fill="${hair}" d="M28 42c-2-16 7-25 20-25s22 9 20 25c-3-8-8-12-14-13-8 4-18 3-22 2-2 3-3 7-4 11Z"/><g fill="${hair}"><circle cx="41" cy="42" r="2"/><circle cx="55" cy="42" r="2"/></g><path fill="none" stroke="${hair}" stroke-width="2" stroke-linecap="round" d="M42 49.5c3 3 9 3 12 0"/>`;
}

/**
 * What `star` returns goes straight into the path, so it must be path data.
 */
const drawFlag = (star) =>
  `${fill('#d0342c', [96, 64])}<path fill="#fce04a" d="${star(48, 33, 19)}"/>`;
