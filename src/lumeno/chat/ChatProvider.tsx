/*
 * Puts a themed frame around a conversation. The key of the chosen theme is the only state; it
 * starts with the first of `CHAT_THEMES` and looks up the whole theme in `CHAT_THEME_MAP`. From
 * there the theme goes two ways: as style properties onto the outer element, whose content
 * inherits them, and as fonts to the page, after the render. The input component stands outside
 * the scrolling section, so it keeps its place while messages move.
 */
import { useEffect, useState, type CSSProperties, type ReactNode } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { Boundaries } from '#/ui/boundary/Boundaries';
import { classNames } from '#/ui/kit/classNames';
import { Dropdown } from '#/ui/kit/Dropdown';
import { addFontFaces } from './addFontFaces';
import { CHAT_THEME_MAP, CHAT_THEMES, type ChatTheme } from './chatThemes';
import styles from './ChatProvider.module.css';

export interface ChatProviderProps {
  readonly children?: ReactNode;
  /** Stays below the conversation, in the same theme. */
  readonly inputComponent?: ReactNode;
  /** Lets people choose among the themes. */
  readonly isThemeSelectable?: boolean;
}

/**
 * The values are keys of `CHAT_THEME_MAP`, so what the dropdown reports can go into the state as
 * it is.
 */
const THEME_OPTIONS = CHAT_THEMES.map(({ header, value }) => ({ text: header, value }));

/** Gives a conversation its look, and scrolls it: `<ChatProvider><Chat messages={messages} /></ChatProvider>`. */
export function ChatProvider({
  children,
  inputComponent,
  isThemeSelectable = false,
}: ChatProviderProps) {
  const { formatMessage } = useIntl();
  const [value, setValue] = useState<keyof typeof CHAT_THEME_MAP>(CHAT_THEMES[0].value);
  const theme = CHAT_THEME_MAP[value];
  // Gives back no cleanup: fonts stay with the page when the theme changes or the chat is gone.
  // `addFontFaces` remembers what it added, so returning to an earlier theme adds nothing twice.
  useEffect(() => addFontFaces(theme.fontFaces), [theme]);
  return (
    <Boundaries>
      <div
        data-component="ChatProvider"
        className={styles.provider}
        style={createProperties(theme)}
      >
        {isThemeSelectable && (
          <Dropdown
            fluid
            aria-label={formatMessage({ id: 'ui.chat_kit.select_theme' })}
            options={THEME_OPTIONS}
            value={value}
            onChange={setValue}
          />
        )}
        <section
          // oxlint-disable-next-line jsx-a11y/no-noninteractive-tabindex -- the arrow keys scroll it
          tabIndex={0}
          aria-label={formatMessage({ id: 'label.conversation' })}
          className={classNames('scroll-content', styles.conversation)}
        >
          {children}
        </section>
        {inputComponent}
      </div>
    </Boundaries>
  );
}

/** What the style sheets read. */
function createProperties(theme: ChatTheme): CSSProperties {
  // A role called `text`, for example, becomes the property `--colour-text`.
  const colours = Object.entries(theme.colours).map(([role, colour]) => [
    `--colour-${role}`,
    colour,
  ]);
  // `ownSide` becomes a flex direction: 'right' reverses the row, anything else leaves it as it
  // is.
  return {
    ...Object.fromEntries(colours),
    '--chat-side-padding': theme.sidePadding,
    '--chat-gutter': theme.gutter,
    '--chat-avatar-size': theme.avatarSize,
    '--chat-avatar-radius': theme.avatarRadius,
    '--chat-own-direction': theme.ownSide === 'right' ? 'row-reverse' : 'row',
    colorScheme: theme.scheme,
    fontFamily: theme.fontFamily,
    fontSize: theme.fontSize,
  };
}
