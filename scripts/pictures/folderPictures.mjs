/*
 * Lists pictures as data, pairing a path below `public/images` with a drawing; the makers it
 * imports turn each pair into an entry. `listFolderPictures` makes the agent's drawing functions
 * once, hands them to the helpers that need them, and joins all the lists into one flat list. Many
 * file names are derived from the keys of `drawings` or from a place in an array, so renaming a
 * key or changing an order here renames files.
 */
import { INTEGRATION_TILES } from './integrationTiles.mjs';
import {
  ACCENT,
  createAgentMakers,
  drawIcon,
  fill,
  INK,
  makeCompanyLogo,
  makeIcon,
  makePicture,
} from './pictureMakers.mjs';

const FOLDER = 'public/images';

/** Pictures that are served under their own names, which the back end writes into its records. */
export function listFolderPictures(drawings) {
  const agent = createAgentMakers(drawings);
  return [
    ...listTopPictures(drawings, agent),
    ...listSystemAvatars(drawings),
    ...listAgentPictures(agent),
    ...listDefaults(drawings, agent),
    agent.makeTile(`${FOLDER}/cards/Icon-196.png`, 196, 196),
    ...Object.entries(drawings.cards).map(([name, drawing]) =>
      makeIcon(`${FOLDER}/cards/cards${joinWords(name)}.svg`, drawing),
    ),
    ...Object.entries(drawings.catalog).map(([name, drawing]) =>
      makeIcon(`${FOLDER}/catalog/catalog${joinWords(name)}.svg`, drawing),
    ),
    ...listActivities(drawings),
    ...INTEGRATION_TILES.map(({ file, drawing }) =>
      makePicture(`${FOLDER}/integrations/${file}`, [96, 96], drawing),
    ),
  ];
}

/** By kind of activity, and for some single things that somebody new has to do. */
function listActivities({ activities, announcements, cards, catalog, menus }) {
  // The keys become file names just as they are spelt, so a corrected spelling would be a
  // different file.
  const single = {
    Bunsiness_Card: menus.ProfileEdit,
    Business_Accounts: catalog.SoftwareBusiness,
    Direct_Deposit: announcements.Expenses,
    Download_Software: catalog.Software,
    Email_Setup: cards.AddedEmail,
    Employee_ID: cards.NewEmployee,
    Employee_Portrait: activities.AccountProfile,
    Install_Printer: catalog.HardwarePrinter,
    Office_Supplies: catalog.OfficeSupplies,
    Order_Computer_Equipment: catalog.HardwareLaptop,
    Phone_Setup: catalog.HardwarePhone,
    Security_Badge: announcements.Security,
    Submit_Timecard: cards.EtaNormal,
    Telephone_Account: catalog.CommunicationPhonePlans,
    VPN_Setup: catalog.SoftwareVpn,
    Web_Conferencing: catalog.CommunicationVideoConferencing,
  };
  // Puts an underscore before each capital but the first: "AccountProfile" becomes
  // "Account_Profile". Capitals in a row are parted too, so "MyVPN" would become "My_V_P_N".
  const kinds = Object.entries(activities).map(([name, drawing]) => [
    name.replace(/(?!^)[A-Z]/g, '_$&'),
    drawing,
  ]);
  // Nothing removes doubles: a name found in both lists would give two pictures with one path.
  return [...kinds, ...Object.entries(single)].map(([name, drawing]) =>
    makeIcon(`${FOLDER}/onboard-activities/${name}.svg`, drawing),
  );
}

function listTopPictures({ announcements, cards, menus }, agent) {
  const { backdrop, drawAgent, drawProductLogo, makeProductLogo, makeTile } = agent;
  // Moves the backdrop to the left, so that what lies from 1100 on starts at the left edge.
  const rightEnd = `<g transform="translate(-1100)">${backdrop}</g>`;
  // The scale of .812 makes 1000 units of backdrop as high as the 812 of the phone. With the
  // shift, the 375 units of width show the part from about 567 to 1028.
  const phone = `<g transform="translate(-460) scale(.812)">${backdrop}</g><g transform="translate(91 370) scale(.5)">${drawProductLogo('#fff')}</g>`;
  return [
    makePicture(`${FOLDER}/MenuBackgroundLeft.png`, [500, 1000], backdrop, [320, 640]),
    makePicture(`${FOLDER}/MenuBackgroundRight.png`, [500, 1000], rightEnd, [320, 640]),
    makeTile(`${FOLDER}/apple-touch-icon.png`, 180, 180),
    makeIcon(`${FOLDER}/bu_my_team.svg`, announcements.Hr),
    makeIcon(`${FOLDER}/calendar.png`, cards.CalendarEvent),
    makeIcon(`${FOLDER}/disabled_wifi.png`, menus.DisabledWifi),
    makeIcon(`${FOLDER}/edit_document.png`, menus.EditDocument),
    makePicture(`${FOLDER}/iphone-812h-safe.png`, [375, 812], fill(ACCENT, [375, 812], phone)),
    createLoadingPicture(),
    makeIcon(`${FOLDER}/mail_add.png`, cards.AddedEmail),
    makeIcon(`${FOLDER}/mobile_phone.png`, menus.MobilePhone),
    makeIcon(`${FOLDER}/my_favorites.svg`, menus.MyFavorites),
    makeIcon(`${FOLDER}/my_team.svg`, menus.MyTeam),
    makeIcon(`${FOLDER}/onboard_icon.png`, cards.Onboarding),
    makeIcon(`${FOLDER}/profile_edit.png`, menus.ProfileEdit),
    makeProductLogo(`${FOLDER}/qvr-logo.svg`, INK, drawAgent({ isSmall: true })),
    makeProductLogo(`${FOLDER}/qvr-logo_bu.svg`, INK),
    makeIcon(`${FOLDER}/shopping_cart.png`, cards.ShoppingCart),
    makeIcon(`${FOLDER}/support.svg`, menus.Support),
    makePicture(
      `${FOLDER}/tall_image.png`,
      [500, 1000],
      fill(ACCENT, [500, 1000], backdrop),
      [400, 800],
    ),
    makeTile(`${FOLDER}/tile-wide.png`, 310, 150),
    makeTile(`${FOLDER}/tile.png`, 270, 270),
    makePicture(`${FOLDER}/transparent.png`, [1, 1], ''),
  ];
}

function createLoadingPicture() {
  const frames = Array.from({ length: 8 }, (_, frame) => {
    const dots = [0, 1, 2].map((place) => {
      // The cosine makes one full turn in 8 frames, so the last leads back to the first without a
      // jump. Each dot lags 1.4 frames behind the one before, and the lower half of the wave is
      // cut to 0. In frame 0 the dots have an opacity of 1.00, 0.65 and 0.35.
      const swing = Math.max(0, Math.cos(((frame - place * 1.4) * Math.PI) / 4));
      return `<circle cx="${28 + place * 20}" cy="48" r="6" fill="#8e99ac" fill-opacity="${(0.35 + 0.65 * swing).toFixed(2)}"/>`;
    });
    return fill('#eef1f5', [96, 96], dots.join(''));
  });
  const picture = makePicture(`${FOLDER}/loading.gif`, [96, 96], frames);
  // One delay for each frame: derived from `frames`, the two lists keep the same length when the
  // number of frames changes.
  return { ...picture, delays: frames.map(() => 12) };
}

function listSystemAvatars({ announcements, cards }) {
  // The place in this list is the number in the file name, 01 to 06, so a new avatar belongs at
  // the end; put in earlier, it would shift the pictures behind it to other names.
  const avatars = [
    ['#8a4f7d', announcements.Hr],
    ['#2f6690', cards.ItIncident],
    ['#9a5b13', announcements.Expenses],
    ['#4a6b3a', announcements.Facilities],
    ['#3d4a6b', announcements.Security],
    ['#b04a3a', announcements.Alert],
  ];
  // The 0 in the name is fixed text, which gives two digits up to the ninth avatar. At .6 a
  // drawing of 96 is 57.6 wide, and the shift of 19 leaves about the same margin on both sides.
  return avatars.map(([colour, drawing], index) =>
    makePicture(
      `${FOLDER}/avatars/system_avatar_0${index + 1}.svg`,
      [96, 96],
      `<circle cx="48" cy="48" r="48" fill="${colour}"/><g transform="translate(19 19) scale(.6)">${drawIcon(drawing, '#fff', '#fff')}</g>`,
    ),
  );
}

function listAgentPictures({ drawAgent }) {
  // Order matters here as with the avatars: "calm" is 01 and "winking" 05, while the large
  // pictures count their poses from 01 on their own.
  const moods = ['calm', 'happy', 'thinking', 'sorry', 'winking'];
  const poses = [
    { wings: 'right' },
    { mood: 'happy', wings: 'both' },
    { mood: 'thinking' },
    { mood: 'sorry' },
  ];
  return [
    ...moods.map((mood, index) =>
      makePicture(
        `${FOLDER}/tellwyn/tellwyn_0${index + 1}.svg`,
        [88, 88, 4, 3],
        drawAgent({ mood, isSmall: true }),
      ),
    ),
    ...poses.map((pose, index) =>
      makePicture(
        `${FOLDER}/tellwyn/large_tellwyn_0${index + 1}.svg`,
        [120, 120, -12, -12],
        drawAgent(pose),
      ),
    ),
  ];
}

function listDefaults({ menus }, { backdrop, drawAgent }) {
  // Two frames on a white ground, which both gifs share.
  const faces = ['sorry', 'happy'].map((mood) =>
    fill('#fff', [120, 120], `<g transform="translate(12 12)">${drawAgent({ mood })}</g>`),
  );
  // Gives the same animation under different names. The delays follow the order of `faces`, so the
  // sorry face has seven times the delay of the happy one.
  const makeNoTenant = (name) => ({
    ...makePicture(`${FOLDER}/defaults/${name}.gif`, [120, 120], faces, [192, 192]),
    delays: [280, 40],
  });
  return [
    makeIcon(`${FOLDER}/defaults/broken.png`, menus.BrokenPicture),
    makePicture(
      `${FOLDER}/defaults/default-background.png`,
      [1600, 1000],
      fill(ACCENT, [1600, 1000], backdrop),
    ),
    makeCompanyLogo(`${FOLDER}/defaults/default-logo-dark.svg`, INK),
    makeCompanyLogo(`${FOLDER}/defaults/default-logo-primary.svg`, ACCENT),
    makeNoTenant('no-tenant copy'),
    makeNoTenant('no-tenant'),
    makeIcon(`${FOLDER}/defaults/question.png`, menus.Question),
  ];
}

/** "ItIncident" becomes "-it-incident". */
function joinWords(name) {
  // The hyphen in front of the first capital parts the name from the word its callers put before
  // it, as in "cards-it-incident.svg". Lower case must come last, or there would be no capitals
  // left to find.
  return name.replace(/[A-Z]/g, '-$&').toLowerCase();
}
