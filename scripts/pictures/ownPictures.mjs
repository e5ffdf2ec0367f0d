/*
 * Lists the picture records for the folder that the application imports from, each with its path,
 * pixel size and SVG markup. The makers and the backdrop come from the drawings passed in, so the
 * agent in these files is the one that the component draws. The guide pictures close the list and
 * get the same drawing function.
 */
import { PROFILE_BACKGROUNDS } from './backgrounds.mjs';
import { listGuidePictures } from './guidePictures.mjs';
import {
  createAgentMakers,
  drawIcon,
  fill,
  makeCompanyLogo,
  makePicture,
} from './pictureMakers.mjs';

const FOLDER = 'src/ui/pictures/files';
const GREY = '#8e99ac';
const PERSON =
  '<circle cx="48" cy="48" r="48" fill="#dfe4ec"/><g fill="#97a2b6"><circle cx="48" cy="37" r="16"/><path d="M16.6 84.3C19 69 31 60 48 60s29 9 31.4 24.3a48 48 0 0 1-62.8 0Z"/></g>';

/** Pictures that the application imports: a build serves them under names that change with their content. */
export function listOwnPictures(drawings) {
  const { backdrop, drawAgent, makeProductLogo } = createAgentMakers(drawings);
  // The backdrop is 1000 high and the picture shows 533 of it, so moving it up by 467 leaves the
  // lowest part in view.
  const hills = `<g transform="translate(0 -467)">${backdrop}</g>`;
  // Centres the icon: 96 × 1.35 is about 130, which leaves 31 on either side of 192.
  const product = `<g transform="translate(31 31) scale(1.35)">${drawIcon(drawings.cards.PurchaseOrder, GREY, GREY)}</g>`;
  return [
    ...Object.entries(PROFILE_BACKGROUNDS).map(([name, draw]) =>
      makePicture(`${FOLDER}/${name}.png`, [1500, 500], draw()),
    ),
    makePicture(
      `${FOLDER}/bu_default-background.png`,
      [1600, 533],
      fill('#7b8db0', [1600, 533], hills),
      [1500, 500],
    ),
    makePicture(`${FOLDER}/backdrop.svg`, [1600, 1000], backdrop),
    // Leaves room for a round frame.
    makePicture(`${FOLDER}/large_tellwyn_05.svg`, [110, 110, -7, -8], drawAgent({})),
    makePicture(`${FOLDER}/default-avatar.svg`, [96, 96], PERSON),
    makeProductLogo(`${FOLDER}/tellwyn-logo-white.svg`, '#fff'),
    makeCompanyLogo(`${FOLDER}/default-logo-light.svg`, '#fff'),
    makePicture(
      `${FOLDER}/product.png`,
      [192, 192],
      fill('#eef1f5', [192, 192], product),
      [384, 384],
    ),
    ...listGuidePictures(drawAgent),
  ];
}
