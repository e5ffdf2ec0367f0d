/*
 * Describes picture files as records of path, pixel size and complete SVG frames, without writing
 * or rasterizing anything. The caller hands in the agent component, its paths and the icon
 * drawings; small local makers turn these into markup, and one shared step wraps each frame in an
 * svg element. The final list then pairs every drawing with its path. A moving picture carries
 * several frames and, beside them, a list of delays in the same order. The constants below the
 * exported function are read when it runs, so it must not be called before this module has
 * finished loading.
 */
import { createElement } from 'react';
import { renderToStaticMarkup } from 'react-dom/server';
import { drawBackdrop, PROFILE_BACKGROUNDS } from './backgrounds.mjs';
import { INTEGRATION_TILES } from './integrationTiles.mjs';
import { drawWord } from './lettering.mjs';

const INK = '#2b3446';
const ACCENT = '#2f5bd7';
const FOLDER = 'public/images';
const FILES = 'src/ui/pictures/files';

/**
 * Every picture that exists as a file: its path, its drawing (several for a moving picture) and its size. The drawings
 * come from the modules beside the components, so that a file shows what the screen shows.
 */
export function listPictureFiles({ AgentFigure, agentPaths, announcements, cards, menus }) {
  // Static markup carries no React bookkeeping, so the result is a plain string that can be set
  // inside a larger SVG.
  const drawAgent = (properties) => renderToStaticMarkup(createElement(AgentFigure, properties));
  // The mark takes its colour from the color attribute of the group around it, so one string
  // serves white, dark and accent logos. The even-odd rule lets inner outlines of the path cut
  // holes.
  const mark = `<path fill="currentColor" fill-rule="evenodd" d="${agentPaths.AGENT_ICON_PATH}"/>`;
  // Drawn on an area of 1600 × 1000, and the offsets below depend on that size. Moving it by -1100
  // shows the rightmost 500 columns, moving it by -467 shows the lowest 533 rows, and a scale of
  // .812 makes it exactly 812 high for the phone.
  const backdrop = drawBackdrop(agentPaths.AGENT_BODY);

  // The box is the part of the drawing that is shown, the size is what the file measures in
  // pixels. Without a size the box serves as both, and only its first two numbers count: [88, 88,
  // 4, 3] gives a file of 88 × 88. A single drawing and a list of them both end up as a list of
  // frames.
  const picture = (path, box, drawing, size = box) => ({
    path,
    width: size[0],
    height: size[1],
    frames: [drawing].flat().map((frame) => wrap(box, frame)),
  });
  const icon = (path, drawing) => picture(path, [96, 96], drawLines(drawing), [96, 96]);
  const tile = (path, width, height) => {
    // The agent's grid of 96 fills 72% of the height. A tile of 310 × 150 gets a scale of 1.125,
    // so the agent is 108 high. Going by the height keeps it inside a tile that is wider than
    // high.
    const scale = (height * 0.72) / 96;
    // Puts the point (48, 47) of the agent's grid on the middle of the tile. For 310 × 150 that is
    // a shift of 101 across and about 22 down.
    const place = `translate(${width / 2 - 48 * scale} ${height / 2 - 47 * scale}) scale(${scale})`;
    return picture(
      path,
      [width, height],
      `<path fill="#e3eafb" d="M0 0h${width}v${height}H0Z"/><g transform="${place}">${drawAgent({})}</g>`,
    );
  };
  // A caller can replace the plain mark, as the logo with the small agent does. The mark has the
  // left 96 units and the word starts at 112, so a replacement must stay within that grid.
  const productLogo = (path, colour, drawnMark = mark) =>
    picture(
      path,
      [396, 96],
      `<g color="${colour}">${drawnMark}${drawWord('quarvel', { x: 112, y: 14, height: 50, weight: 2.5, gap: 4 })}</g>`,
    );
  const companyLogo = (path, colour) =>
    picture(
      path,
      [318, 96],
      `<g color="${colour}"><path fill="currentColor" d="M10 80 40 18a9 9 0 0 1 16 0l30 62H66L48 42 30 80Z"/>${drawWord('acme', { x: 112, y: 14, height: 50, weight: 2.5, gap: 4 })}</g>`,
    );

  // The order matters: the delays of the moving picture below belong to these faces by position.
  const sorry = [drawAgent({ mood: 'sorry' }), drawAgent({ mood: 'happy' })];
  // The sorry face stays seven times as long as the happy one, 280 against 40. The white ground
  // covers the whole box, and the shift by 12 centres the 96 units of the face in 120.
  const noTenant = (path) => ({
    ...picture(
      path,
      [120, 120],
      sorry.map(
        (face) =>
          `<path fill="#fff" d="M0 0h120v120H0Z"/><g transform="translate(12 12)">${face}</g>`,
      ),
      [192, 192],
    ),
    delays: [280, 40],
  });

  // Order has no meaning between the entries, but inside the mapped lists the position becomes the
  // number in the file name. Inserting a mood or an avatar in the middle therefore renames all
  // that follow.
  return [
    // Known by name in the registry, and served under a name that changes with the content.
    ...Object.entries(PROFILE_BACKGROUNDS).map(([name, draw]) =>
      picture(`${FILES}/${name}.png`, [1500, 500], draw()),
    ),
    picture(
      `${FILES}/bu_default-background.png`,
      [1600, 533],
      `<path fill="#7b8db0" d="M0 0h1600v533H0Z"/><g transform="translate(0 -467)">${backdrop}</g>`,
      [1500, 500],
    ),
    picture(`${FILES}/backdrop.svg`, [1600, 1000], backdrop),
    picture(`${FILES}/large_tellwyn_05.svg`, [110, 110, -7, -8], drawAgent({})),
    picture(`${FILES}/default-avatar.svg`, [96, 96], DEFAULT_AVATAR),
    productLogo(`${FILES}/tellwyn-logo-white.svg`, '#fff'),
    companyLogo(`${FILES}/default-logo-light.svg`, '#fff'),
    picture(
      `${FILES}/product.png`,
      [192, 192],
      `<path fill="#eef1f5" d="M0 0h192v192H0Z"/><g transform="translate(48 48)">${drawLines(cards.PurchaseOrder, '#8e99ac', '#8e99ac')}</g>`,
      [384, 384],
    ),

    // Served under their own names, which the back end writes into its records.
    picture(`${FOLDER}/MenuBackgroundLeft.png`, [500, 1000], backdrop, [320, 640]),
    picture(
      `${FOLDER}/MenuBackgroundRight.png`,
      [500, 1000],
      `<g transform="translate(-1100)">${backdrop}</g>`,
      [320, 640],
    ),
    tile(`${FOLDER}/apple-touch-icon.png`, 180, 180),
    icon(`${FOLDER}/bu_my_team.svg`, announcements.Hr),
    icon(`${FOLDER}/calendar.png`, cards.CalendarEvent),
    icon(`${FOLDER}/disabled_wifi.png`, menus.DisabledWifi),
    icon(`${FOLDER}/edit_document.png`, menus.EditDocument),
    productLogo(`${FOLDER}/qvr-logo.svg`, INK, drawAgent({ isSmall: true })),
    productLogo(`${FOLDER}/qvr-logo_bu.svg`, INK),
    picture(
      `${FOLDER}/iphone-812h-safe.png`,
      [375, 812],
      `<path fill="${ACCENT}" d="M0 0h375v812H0Z"/><g transform="translate(-460) scale(.812)">${backdrop}</g><g color="#fff" transform="translate(91 370) scale(.5)">${mark}${drawWord('quarvel', { x: 112, y: 14, height: 50, weight: 2.5, gap: 4 })}</g>`,
    ),
    {
      ...picture(`${FOLDER}/loading.gif`, [96, 96], LOADING_FRAMES),
      delays: LOADING_FRAMES.map(() => 12),
    },
    icon(`${FOLDER}/mail_add.png`, cards.AddedEmail),
    icon(`${FOLDER}/mobile_phone.png`, menus.MobilePhone),
    icon(`${FOLDER}/my_favorites.svg`, menus.MyFavorites),
    icon(`${FOLDER}/my_team.svg`, menus.MyTeam),
    icon(`${FOLDER}/onboard_icon.png`, cards.Onboarding),
    icon(`${FOLDER}/profile_edit.png`, menus.ProfileEdit),
    icon(`${FOLDER}/shopping_cart.png`, cards.ShoppingCart),
    icon(`${FOLDER}/support.svg`, menus.Support),
    picture(
      `${FOLDER}/tall_image.png`,
      [500, 1000],
      `<path fill="${ACCENT}" d="M0 0h500v1000H0Z"/>${backdrop}`,
      [400, 800],
    ),
    tile(`${FOLDER}/tile-wide.png`, 310, 150),
    tile(`${FOLDER}/tile.png`, 270, 270),
    picture(`${FOLDER}/transparent.png`, [1, 1], ''),

    ...[
      announcements.Hr,
      cards.ItIncident,
      announcements.Expenses,
      announcements.Facilities,
      announcements.Security,
      announcements.Alert,
    ].map((drawing, index) =>
      picture(
        `${FOLDER}/avatars/system_avatar_0${index + 1}.svg`,
        [96, 96],
        `<circle cx="48" cy="48" r="48" fill="${AVATAR_COLOURS[index]}"/><g transform="translate(19 19) scale(.6)">${drawLines(drawing, '#fff', '#fff')}</g>`,
      ),
    ),

    ...['calm', 'happy', 'thinking', 'sorry', 'winking'].map((mood, index) =>
      picture(
        `${FOLDER}/tellwyn/tellwyn_0${index + 1}.svg`,
        [88, 88, 4, 3],
        drawAgent({ mood, isSmall: true }),
      ),
    ),
    ...[
      { wings: 'right' },
      { mood: 'happy', wings: 'both' },
      { mood: 'thinking' },
      { mood: 'sorry' },
    ].map((properties, index) =>
      picture(
        `${FOLDER}/tellwyn/large_tellwyn_0${index + 1}.svg`,
        [120, 120, -12, -12],
        drawAgent(properties),
      ),
    ),

    tile(`${FOLDER}/cards/Icon-196.png`, 196, 196),
    ...Object.entries(cards).map(([name, drawing]) =>
      icon(`${FOLDER}/cards/cards-${joinWords(name)}.svg`, drawing),
    ),

    icon(`${FOLDER}/defaults/broken.png`, menus.BrokenPicture),
    picture(
      `${FOLDER}/defaults/default-background.png`,
      [1600, 1000],
      `<path fill="${ACCENT}" d="M0 0h1600v1000H0Z"/>${backdrop}`,
    ),
    companyLogo(`${FOLDER}/defaults/default-logo-dark.svg`, INK),
    companyLogo(`${FOLDER}/defaults/default-logo-primary.svg`, ACCENT),
    noTenant(`${FOLDER}/defaults/no-tenant copy.gif`),
    noTenant(`${FOLDER}/defaults/no-tenant.gif`),
    icon(`${FOLDER}/defaults/question.png`, menus.Question),

    ...INTEGRATION_TILES.map(({ file, drawing }) =>
      picture(`${FOLDER}/integrations/${file}`, [96, 96], drawing),
    ),
  ];
}

/**
 * Matched by position with the system avatars above, so both lists must keep the same length and
 * order.
 */
const AVATAR_COLOURS = ['#8a4f7d', '#2f6690', '#9a5b13', '#4a6b3a', '#3d4a6b', '#b04a3a'];

const DEFAULT_AVATAR =
  '<circle cx="48" cy="48" r="48" fill="#dfe4ec"/><g fill="#97a2b6"><circle cx="48" cy="37" r="16"/><path d="M16.6 84.3C19 69 31 60 48 60s29 9 31.4 24.3a48 48 0 0 1-62.8 0Z"/></g>';

/**
 * One turn of the cosine takes eight frames, so the last frame leads back into the first without a
 * jump. Another number of frames needs another divisor in the angle.
 */
const LOADING_FRAMES = Array.from({ length: 8 }, (_, frame) => {
  const dots = [0, 1, 2].map((place) => {
    // Each dot runs 1.4 frames behind the one to its left, and the negative half of the wave is
    // cut off so that a dot rests at its faintest. In frame 0 the first dot has a swing of 1 and
    // an opacity of 1.00, the second about 0.45 and 0.65.
    const swing = Math.max(0, Math.cos(((frame - place * 1.4) * Math.PI) / 4));
    return `<circle cx="${28 + place * 20}" cy="48" r="6" fill="#8e99ac" fill-opacity="${(0.35 + 0.65 * swing).toFixed(2)}"/>`;
  });
  return `<path fill="#eef1f5" d="M0 0h96v96H0Z"/>${dots.join('')}`;
});

/**
 * The optional left and top move the view, and negative ones add a margin. With [110, 110, -7, -8]
 * a drawing on the grid of 96 gets 7 on both sides, 8 above and 6 below.
 */
function wrap([width, height, left = 0, top = 0], content) {
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="${left} ${top} ${width} ${height}">${content}</svg>`;
}

/**
 * The tint is painted first, so that the strokes lie on top of it. Round caps and joins reach 2.5
 * beyond the path, which a drawing near the edge of the grid has to allow for.
 */
function drawLines({ line, tint }, ink = INK, accent = ACCENT) {
  const area = tint && `<path fill="${accent}" fill-opacity=".3" d="${tint}"/>`;
  return `${area}<path fill="none" stroke="${ink}" stroke-width="5" stroke-linecap="round" stroke-linejoin="round" d="${line}"/>`;
}

/** "ItIncident" becomes "it-incident". */
function joinWords(name) {
  // The lookahead spares the first letter, which would otherwise put a hyphen at the front. Each
  // further capital gets its own hyphen, so a run of capitals is split letter by letter.
  return name.replace(/(?!^)[A-Z]/g, '-$&').toLowerCase();
}
