import { pxToRem } from './pxToRem';

export interface ChatFontFace {
  readonly name: string;
  /** On the font host. */
  readonly path: string;
  readonly style: 'normal' | 'italic';
  readonly weight: string;
}

/** What one look of the chat has otherwise than the next. */
export interface ChatTheme {
  readonly name: string;
  /** How the browser draws what is its own, such as scroll bars. */
  readonly scheme: 'light' | 'dark';
  /** By role: each becomes a custom property `--colour-...`. */
  readonly colours: Readonly<Partial<Record<keyof typeof DARK, string>>>;
  readonly fontFamily: string;
  readonly fontSize: string;
  readonly fontFaces: readonly ChatFontFace[];
  /** Left and right of the list, and of the words in a bubble. */
  readonly sidePadding: string;
  /** The room beside a message, in which the author's picture stands. */
  readonly gutter: string;
  readonly avatarSize: string;
  readonly avatarRadius: string;
  /** Where the person's own messages stand. */
  readonly ownSide: 'left' | 'right';
}

/** What a light chat has beside the page's own colours, which it keeps: the company's are among them. */
const LIGHT = {
  bubble: 'var(--colour-sunken)',
  'bubble-edge': 'var(--colour-sunken)',
  own: 'color-mix(in srgb, var(--tenant-primary) 18%, white)',
  'own-text': 'var(--colour-text)',
} as const;

/** All that anything in a chat may ask for: what is missing here would stay as light as the page. */
const DARK = {
  text: '#f1f2f5',
  'text-soft': '#c5c9d3',
  'text-faint': '#a9afbc',
  surface: '#1b1d24',
  sunken: '#2b2e38',
  line: '#444957',
  edge: '#8b92a3',
  accent: '#a3b8ff',
  'on-accent': '#10131c',
  link: '#a3b8ff',
  'link-hover': '#cdd8ff',
  focus: '#a3b8ff',
  bubble: '#2b2e38',
  'bubble-edge': '#2b2e38',
  own: '#35427a',
  'own-text': '#fff',
  success: '#7fd4a6',
  info: '#9cc3f5',
  warning: '#f2c06b',
  error: '#ffb4ab',
  'error-soft': '#3a2020',
  'error-line': '#7a3d38',
};

/** Black, white and two signal colours. Lines say what shades say elsewhere. */
const HIGH_CONTRAST: Record<keyof typeof DARK, string> = {
  text: '#fff',
  'text-soft': '#fff',
  'text-faint': '#fff',
  surface: '#000',
  sunken: '#2d2d2d',
  line: '#fff',
  edge: '#fff',
  accent: '#1aebff',
  'on-accent': '#000',
  link: '#ff0',
  'link-hover': '#fff',
  focus: '#1aebff',
  bubble: '#000',
  'bubble-edge': '#fff',
  own: '#fff',
  'own-text': '#000',
  success: '#3ff23f',
  info: '#1aebff',
  warning: '#ff0',
  error: '#ff9b9b',
  'error-soft': '#000',
  'error-line': '#ff9b9b',
};

const tellwynChatTheme: ChatTheme = {
  name: 'tellwyn',
  scheme: 'light',
  // The administration console sets these for all that it holds.
  colours: {
    ...LIGHT,
    own: `var(--brand-color, ${LIGHT.own})`,
    'own-text': `var(--brand-text-color, ${LIGHT['own-text']})`,
  },
  fontFamily: 'Inter, "Helvetica Neue", Arial, Helvetica, sans-serif',
  fontSize: pxToRem(14),
  fontFaces: [],
  sidePadding: pxToRem(10),
  gutter: pxToRem(40),
  avatarSize: pxToRem(32),
  avatarRadius: pxToRem(9999),
  ownSide: 'right',
};

const SLACK_FONT = 'Slack-Lato';
const SLACK_FONT_FOLDER = '/ajax/libs/lato-font/3.0.0/fonts';

const SLACK_FONT_FACES: readonly ChatFontFace[] = [
  { file: 'lato-normal/lato-normal', style: 'normal', weight: '400' } as const,
  { file: 'lato-bold/lato-bold', style: 'normal', weight: '700' } as const,
  { file: 'lato-normal-italic/lato-normal-italic', style: 'italic', weight: '400' } as const,
].map(({ file, ...face }) => ({
  ...face,
  name: SLACK_FONT,
  path: `${SLACK_FONT_FOLDER}/${file}.woff2`,
}));

const slackChatTheme: ChatTheme = {
  ...tellwynChatTheme,
  name: 'slack',
  colours: LIGHT,
  fontFamily: `${SLACK_FONT},appleLogo,sans-serif`,
  fontSize: pxToRem(15),
  fontFaces: SLACK_FONT_FACES,
  sidePadding: pxToRem(16),
  gutter: pxToRem(44),
  avatarSize: pxToRem(36),
  avatarRadius: pxToRem(4),
  ownSide: 'left',
};

const TEAMS_LOOKS = {
  teamsDarkTheme: { scheme: 'dark', colours: DARK },
  teamsHighContrastTheme: { scheme: 'dark', colours: HIGH_CONTRAST },
  teamsTheme: { scheme: 'light', colours: LIGHT },
} as const;

/** By its name: "teamsTheme", "teamsDarkTheme" or "teamsHighContrastTheme". */
export function buildTeamsChatTheme(name: string): ChatTheme {
  const look = Object.entries(TEAMS_LOOKS).find(([known]) => known === name)?.[1];
  if (!look) {
    const names = Object.keys(TEAMS_LOOKS).join(', ');
    throw new Error(`${name} is invalid. Must be one of: ${names}`);
  }
  return { ...tellwynChatTheme, ...look, name, fontFamily: 'var(--font)' };
}

export const CHAT_THEME_MAP = {
  tellwyn: tellwynChatTheme,
  slack: slackChatTheme,
  teamsTheme: buildTeamsChatTheme('teamsTheme'),
  teamsDarkTheme: buildTeamsChatTheme('teamsDarkTheme'),
  teamsHighContrastTheme: buildTeamsChatTheme('teamsHighContrastTheme'),
} as const;

/** In the order in which they are offered. A chat begins in the first one. */
export const CHAT_THEMES = [
  { header: 'Tellwyn', key: 'tellwyn', value: 'tellwyn' },
  { header: 'Slack', key: 'slack', value: 'slack' },
  { header: 'Teams Light', key: 'light', value: 'teamsTheme' },
  { header: 'Teams Dark', key: 'dark', value: 'teamsDarkTheme' },
  { header: 'Teams High Contrast', key: 'hc', value: 'teamsHighContrastTheme' },
] as const satisfies readonly {
  readonly header: string;
  readonly key: string;
  readonly value: keyof typeof CHAT_THEME_MAP;
}[];
