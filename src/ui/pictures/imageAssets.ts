import avatar from './files/default-avatar.svg?no-inline';
import profileBackground from './files/bu_default-background.png?no-inline';
import agent from './files/large_tellwyn_05.svg?no-inline';
import logoLight from './files/default-logo-light.svg?no-inline';
import productLogo from './files/tellwyn-logo-white.svg?no-inline';
import product from './files/product.png?no-inline';
import geometric from './files/geometric.png?no-inline';
import jungle from './files/jungle.png?no-inline';
import waves from './files/waves.png?no-inline';
import weave from './files/weave.png?no-inline';
import blocks from './files/blocks.png?no-inline';
import bokeh from './files/bokeh.png?no-inline';
import { getImageAddress } from './getImageAddress';

/** Addresses of the application's own pictures. Only those that are shown load. */
export const IMAGE_ASSETS = {
  BACKGROUND_PRESETS: [geometric, jungle, waves, weave, blocks, bokeh],
  TELLWYN_AVATAR: agent,
  BROKEN: avatar,
  QUARVEL_LOGO: productLogo,
  LOADING: getImageAddress('loading.gif'),
  LOGO_DARK: getImageAddress('defaults/default-logo-dark.svg'),
  LOGO_LIGHT: logoLight,
  PRODUCT_IMAGE: product,
  USER_AVATAR: avatar,
  USER_BACKGROUND: profileBackground,
} as const;
