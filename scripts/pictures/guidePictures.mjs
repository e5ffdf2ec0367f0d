/*
 * Draws small screens of an app as SVG, for a browser and for a phone, to show steps without
 * words. `makeSteps` describes a step as the state of a screen and, mostly, an area to press;
 * `drawScreen` puts a page into the frame of the device, and `mark` adds the ring with the pointer
 * or finger. `WEB` and `PHONE` offer the same fields, so the drawing code mostly need not know
 * which one it has. Areas that are both drawn and marked come from shared functions or repeat the
 * same numbers, and must stay in step.
 */
import { ACCENT, fill, INK, makePicture } from './pictureMakers.mjs';

const FOLDER = 'src/ui/pictures/files/guides';
const GREY = '#b3bccb';
const SOFT = '#dfe7fa';
const GROUND = '#f3f5f9';

/** An area is `[x, y, width, height]`. */
const box = ([x, y, width, height], colour, corner = 4, more = '') =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${corner}" fill="${colour}" ${more}/>`;
const outline = (colour, width = 1) => `stroke="${colour}" stroke-width="${width}"`;
const disc = (x, y, radius, colour, more = '') =>
  `<circle cx="${x}" cy="${y}" r="${radius}" fill="${colour}" ${more}/>`;
/** Stands for a word of any language. */
const word = (x, y, width, colour = GREY) => box([x, y, width, 5], colour, 2.5);
const range = (count) => Array.from({ length: count }, (_, index) => index);

/**
 * The white figure is drawn for a radius of 10 and scaled to the one asked for: a radius of 8
 * gives .8.
 */
const drawPerson = (x, y, radius, colour = '#e39a52') =>
  disc(x, y, radius, colour) +
  `<g transform="translate(${x} ${y}) scale(${radius / 10})" fill="#fff"><circle cy="-2.5" r="3.3"/><path d="M-6 7a6 5 0 0 1 12 0 9.3 9.3 0 0 1-12 0Z"/></g>`;
const drawColleague = (x, y, radius) => drawPerson(x, y, radius, '#7f9acb');
const drawNobody = (x, y, radius) =>
  disc(x, y, radius, '#fff', `${outline(GREY, 1.5)} stroke-dasharray="3 2.5"`);

/** Where to press, and the pointer or the finger that does. */
const mark = ([x, y, width, height], isPhone) =>
  box([x - 3, y - 3, width + 6, height + 6], 'none', 7, outline(ACCENT, 2.5)) +
  (isPhone
    ? drawFinger(x + width - 7, y + height - 5)
    : drawPointer(x + width - 8, y + height - 5));
const drawFinger = (x, y) => disc(x, y, 10, INK, `fill-opacity=".35" ${outline('#fff', 2)}`);
/**
 * The path starts at the tip, so `x` and `y` are the point that is pressed.
 */
const drawPointer = (x, y) =>
  `<path fill="${INK}" stroke="#fff" stroke-width="1.5" stroke-linejoin="round" transform="translate(${x} ${y})" d="M0 0v17l4.3-3.9 2.9 6.4 3-1.4-2.9-6.2 5.7-.5Z"/>`;

/** The entries of the menu that stands beside every page, on a phone below it. */
const [HELP, HOME, , CASES, MORE] = range(5);
/**
 * In the order of the names above: `HELP` is 0, `HOME` 1, `CASES` 3 and `MORE` 4. The third has no
 * name because no picture opens or marks it.
 */
const ENTRIES = [
  'M5.5 0a5.5 5 0 0 1 0 10H0l1.5-2.500A5.5 5 0 0 1 5.5 0Z',
  'M5.5 0 11 5v5.500H7V7H4v3.500H0V5Z',
  'M5.5 0a2.5 2.5 0 1 1 0 5 2.5 2.5 0 0 1 0-5ZM0 10.500a5.5 4.5 0 0 1 11 0Z',
  'M0 1h2v2H0Zm4 0h7v2H4ZM0 4.500h2v2H0Zm4 0h7v2H4ZM0 8h2v2H0Zm4 0h7v2H4Z',
  'M0 4h2.500v2.500H0Zm4.250 0h2.500v2.500h-2.500Zm4.250 0H11v2.500H8.500Z',
];

/**
 * The list ends at 242, where the detail begins, so both show at once. The five entries stand in a
 * column 21 apart, the last from 132 to 150, and the further ones of the open menu follow from
 * 153.
 */
const WEB = {
  size: [480, 300],
  screen: [14, 12, 452, 276],
  list: [112, 40, 130, 248],
  detail: [242, 40, 224, 248],
  getEntry: (index) => [20, 48 + 21 * index, 86, 18],
  getMore: (index) => [36, 153 + 19 * index, 70, 16],
  drawEntry: ([x, y, , height], icon, colour) =>
    `<path fill="${colour}" transform="translate(${x + 5} ${y + height / 2 - 5})" d="${icon}"/>` +
    word(x + 22, y + height / 2 - 2.5, 46, colour),
  menu: '',
};

/** What lies beside the menu. */
const PAGE = [112, 40, 354, 248];

/**
 * List and detail are the same area, as a phone shows one at a time. The entries stand in a row
 * 34.5 apart; the last ends at 235, just inside the edge of the screen at 238.
 */
const PHONE = {
  size: [300, 400],
  screen: [62, 12, 176, 376],
  list: [62, 40, 176, 308],
  detail: [62, 40, 176, 308],
  getEntry: (index) => [65 + 34.5 * index, 352, 32, 32],
  getMore: (index) => [72, 232 + 27 * index, 156, 22],
  drawEntry: ([x, y, width], icon, colour) =>
    `<path fill="${colour}" transform="translate(${x + width / 2 - 5.5} ${y + 6})" d="${icon}"/>` +
    box([x + 6, y + 22, width - 12, 3.5], colour, 1.75),
  menu: box([62, 348, 176, 40], '#fff', 0),
};

function drawScreen(device, { active = HOME, page, chosen }) {
  const [x, y, width, height] = device.screen;
  // `chosen` has three states: undefined keeps the further menu shut, -1 opens it with nothing
  // picked out, and 0 to 3 open it with that entry coloured. A test for truth would take 0 for
  // shut.
  const isOpen = chosen !== undefined;
  const entries = ENTRIES.map((icon, index) => {
    const area = device.getEntry(index);
    const isActive = index === active;
    const back = isActive ? box(area, SOFT, 5) : '';
    return back + device.drawEntry(area, icon, isActive ? ACCENT : '#8390a5');
  });
  // On the phone the further entries would lie on top of the page, so they get a white sheet that
  // ends at 348, where the menu begins. In the browser they have free space below the menu.
  const sheet = device === PHONE ? box([62, 222, 176, 126], '#fff', 8, outline('#d5dbe5')) : '';
  const more = range(4).map((index) => {
    const [left, top, across, down] = device.getMore(index);
    const isChosen = index === chosen;
    const back = isChosen ? box([left, top, across, down], SOFT, 5) : '';
    const length = [52, 40, 58, 34][index];
    return back + word(left + 7, top + down / 2 - 2.5, length, isChosen ? ACCENT : '#8390a5');
  });
  // The dark bar is 28 high and rounded at the top corners alone. Pages start right under it: 12 +
  // 28 is the 40 in the areas of both devices.
  const top = `M${x} ${y + 28}v-18a10 10 0 0 1 10-10h${width - 20}a10 10 0 0 1 10 10v18Z`;
  // The order is the stacking: the page lies over the white ground, menu and sheet over the page,
  // and the outline comes last so that nothing covers the edge.
  return [
    box([x, y, width, height], '#fff', 10),
    page,
    device.menu,
    isOpen ? sheet + more.join('') : '',
    ...entries,
    `<path fill="${INK}" d="${top}"/>`,
    word(x + 12, y + 12, 34, '#fff'),
    drawPerson(x + width - 18, y + 14, 8),
    box([x, y, width, height], 'none', 10, outline('#c3cbd8', 1.5)),
  ].join('');
}

/** A list of cases; whoever looks after a case stands at its end. */
function drawList([x, y, width], { active = -1, agent = drawNobody } = {}) {
  // Four rows, of which the first alone uses `agent`; the others always show a colleague. That
  // first row is the case the steps follow.
  return range(4)
    .map((index) => {
      // Rows are 50 high and 58 apart, which leaves gaps of 8. `makeSteps` repeats the area of the
      // first row to mark it, so a change here is needed there too.
      const top = y + 8 + index * 58;
      const right = x + width - 20;
      return (
        box([x + 7, top, width - 14, 50], index === active ? SOFT : '#fff', 6, outline('#d5dbe5')) +
        word(x + 16, top + 10, width * [0.45, 0.5, 0.38, 0.48][index], '#75829a') +
        word(x + 16, top + 22, width * 0.36) +
        word(x + 16, top + 34, width * 0.28) +
        (index === 0 ? agent(right, top + 34, 8) : drawColleague(right, top + 34, 8))
      );
    })
    .join('');
}

/**
 * Used for drawing the button and for marking it, so the two cannot drift apart. For the detail in
 * the browser it gives [400, 116, 52, 18].
 */
const getAgentRow = ([x, y, width]) => [x + width - 66, y + 76, 52, 18];

/** A case with what is known of it, a line each; the second says who looks after it. */
function drawCase(area, isTaken) {
  const [x, y, width, height] = area;
  const [left, top, across, down] = getAgentRow(area);
  // The lines are 32 apart, with their labels at 50, 82 and 114 below the top. The person or the
  // empty place at 84 therefore belongs to the second one.
  const lines = range(3).map(
    (index) =>
      word(x + 14, y + 50 + index * 32, 28) +
      `<path stroke="#d5dbe5" d="M${x + 14} ${y + 68 + index * 32}h${width - 28}"/>`,
  );
  // A taken case shows the person with a green tick; an open one shows the dashed circle and the
  // button that takes it.
  const agent = isTaken
    ? drawPerson(x + 66, y + 84, 10) +
      `<path fill="none" stroke="#2e8b57" stroke-width="3" stroke-linecap="round" stroke-linejoin="round" d="M${x + 84} ${y + 84}l4.5 4.5 8-9"/>`
    : drawNobody(x + 66, y + 84, 9) +
      box([left, top, across, down], ACCENT, 5) +
      word(left + 10, top + down / 2 - 2.5, across - 20, '#fff');
  return (
    box([x, y, width, height], GROUND, 0) +
    word(x + 14, y + 18, width * 0.56, '#4c5870') +
    lines.join('') +
    drawColleague(x + 66, y + 52, 8) +
    word(x + 56, y + 114, 54) +
    agent +
    box([x + 14, y + 148, width - 28, 56], '#fff', 6, outline('#d5dbe5'))
  );
}

/**
 * Shared by `drawProfile` and the mark in "EDIT_PROFILE", like the row of the agent. For `PAGE` it
 * gives [426, 112, 26, 20].
 */
const getPencil = ([x, y, width]) => [x + width - 40, y + 72, 26, 20];

/** One's own page: a picture, a name, and what colleagues find there. */
function drawProfile(area, isChecked) {
  const [x, y, width] = area;
  const [left, top] = getPencil(area);
  // Once checked, the facts get a tick each, and the pencil further down is left out.
  const facts = range(4).map((index) => {
    const line = y + 112 + index * 26;
    return (
      word(x + 20, line, 34) +
      word(x + 68, line, [60, 44, 66, 38][index], '#75829a') +
      (isChecked
        ? `<path fill="none" stroke="#2e8b57" stroke-width="2.5" stroke-linecap="round" stroke-linejoin="round" d="M${x + width - 30} ${line + 2}l3.5 3.5 6-7"/>`
        : '')
    );
  });
  return (
    box([x, y, width, 58], '#7b96d8', 0) +
    disc(x + 46, y + 58, 25, '#fff') +
    drawPerson(x + 46, y + 58, 22) +
    word(x + 80, y + 70, 62, '#4c5870') +
    word(x + 80, y + 82, 44) +
    (isChecked
      ? ''
      : `<path fill="${ACCENT}" transform="translate(${left + 7} ${top + 4})" d="M0 9.5 8.5 1l2.5 2.500L2.5 12H0Z"/>`) +
    facts.join('')
  );
}

function drawHelp([x, y, width, height], drawAgent) {
  // The bubbles take shares of this width: in the browser's detail it is 196, so the right one is
  // 98 wide and runs from 348 to 446.
  const inner = width - 28;
  return (
    box([x + 8, y + 8, width - 16, height - 16], '#fff', 8, outline('#c3cbd8', 1.5)) +
    `<g transform="translate(${x + 18} ${y + 20}) scale(.36)">${drawAgent({ mood: 'happy', isSmall: true })}</g>` +
    box([x + 58, y + 26, inner * 0.56, 26], SOFT, 8) +
    word(x + 68, y + 36.5, inner * 0.4, '#75829a') +
    box([x + width - 20 - inner * 0.5, y + 68, inner * 0.5, 26], ACCENT, 8) +
    word(x + width - 10 - inner * 0.5, y + 78.5, inner * 0.34, '#fff') +
    box([x + 18, y + height - 42, width - 36, 22], '#fff', 6, outline(GREY))
  );
}

/**
 * Show newcomers where to press, without a word. Each has the name by which the tasks of the back end ask for it.
 * @param {(properties: object) => string} drawAgent
 */
export function listGuidePictures(drawAgent) {
  const make = (name, device, screen, marked) => {
    // The mark is added after the whole screen, so it lies over menu, sheet and outline. A step
    // without an area to press gets none.
    const drawing = drawScreen(device, screen) + (marked ? mark(marked, device === PHONE) : '');
    return makePicture(`${FOLDER}/${name}.svg`, device.size, fill('#e6ebf5', device.size, drawing));
  };
  const makeSteps = (kind, device) => {
    const { list, detail } = device;
    const isWeb = device === WEB;
    // The browser shows the list and the detail side by side, the phone just the second argument.
    const both = (one, other) => (isWeb ? one + other : other);
    // Fills the empty detail in the browser; on the phone it would cover the list, which has the
    // same area.
    const blank = isWeb ? box(detail, GROUND, 0) : '';
    const feed = drawList(list, { agent: drawColleague }) + blank;
    const [x, y, width] = list;
    const row = getAgentRow(detail);
    // Each step holds the arguments that `make` takes after the device: a screen and, but for the
    // last step, the area to press. In the third step the menu stays open in the browser, but
    // shuts on the phone, where its sheet would hide part of the profile.
    const more = [
      [{ page: feed }, device.getEntry(MORE)],
      [{ page: feed, active: MORE, chosen: -1 }, device.getMore(0)],
      [
        {
          page: drawProfile(isWeb ? PAGE : list),
          active: MORE,
          chosen: isWeb ? 0 : undefined,
        },
      ],
    ];
    // From the feed to the cases, then to the open case, then to the same case taken. The first
    // row has nobody until the last step, where `drawPerson` replaces the dashed circle in the
    // list as well as in the detail.
    const take = [
      [{ page: feed }, device.getEntry(CASES)],
      [{ page: drawList(list) + blank, active: CASES }, [x + 7, y + 8, width - 14, 50]],
      [{ page: both(drawList(list, { active: 0 }), drawCase(detail, false)), active: CASES }, row],
      [
        {
          page: both(drawList(list, { active: 0, agent: drawPerson }), drawCase(detail, true)),
          active: CASES,
        },
      ],
    ];
    // Numbers start at 1 within each series, so a step put in between renames those after it.
    return [
      ...more.map((step, index) =>
        make(`TRAINING_WF.MORE_MENU_${kind}_${index + 1}`, device, ...step),
      ),
      ...take.map((step, index) =>
        make(`TRAINING_WF.TAKE_ASSIGNMENT_${kind}_${index + 1}`, device, ...step),
      ),
    ];
  };
  const help =
    drawList(WEB.list, { agent: drawColleague }) +
    box(WEB.detail, GROUND, 0) +
    drawHelp(WEB.detail, drawAgent);
  return [
    make('EXISTING_EMPLOYEE_WF.CHECK_PROFILE', WEB, { page: drawProfile(PAGE, true) }),
    make('EXISTING_EMPLOYEE_WF.EDIT_PROFILE', WEB, { page: drawProfile(PAGE) }, getPencil(PAGE)),
    make('EXISTING_EMPLOYEE_WF.GET_HELP', WEB, { page: help, active: HELP }, WEB.getEntry(HELP)),
    ...makeSteps('MOBILE', PHONE),
    ...makeSteps('WEB', WEB),
  ];
}
