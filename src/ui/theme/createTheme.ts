import { colord, extend } from 'colord';
import a11yPlugin from 'colord/plugins/a11y';

extend([a11yPlugin]);

const NO_COLOUR = '#ccc';

/**
 * Sizes, durations and colours as values, for code that can't read the page's custom properties, such as a preview of
 * colours that nobody has saved yet. Style sheets use the properties of the kit.
 */
export function createTheme(primaryColour?: string | null, headerColour?: string | null) {
  const primaryColor = primaryColour || NO_COLOUR;
  const headerColor = headerColour || primaryColor;
  return {
    ...FIXED,
    brandTenant: {
      primaryColor,
      headerColor,
      textColorPrimary: chooseTextColour(primaryColor),
      textColorHeader: chooseTextColour(headerColor),
    },
  };
}

/** White where it can be read in large letters, else black. */
function chooseTextColour(background: string): '#fff' | '#000' {
  return colord('#fff').isReadable(background, { level: 'AA', size: 'large' }) ? '#fff' : '#000';
}

const FIXED = {
  globals: {
    borderRadius: '2px',
    fontSize: '16px',
    lineHeight: '1em',
    padding: '1em',
    transitionDuration: 200,
    transitionTimingFunction: 'ease-in-out',
    zIndexDropdown: 101,
    zIndexInput: 10,
  },
  breakpoints: {
    small: '0',
    ip5: '321px',
    medium: '640px',
    large: '1024px',
    xlarge: '1200px',
    xxlarge: '1368px',
    iphonex:
      'only screen and (device-width : 375px) and (device-height : 812px) and (-webkit-device-pixel-ratio : 3)',
  },
  brandQuarvel: { green: '#2db59e', orange: '#e59925' },
  colors: {
    black: '#000',
    darkGray: '#aaa',
    gray: '#e0e1e2',
    lightGray: '#fafafa',
    red: '#a00',
    text: '#4a4a4a',
    white: '#fff',
  },
  component: { announcementPadding: '.125em' },
} as const;
