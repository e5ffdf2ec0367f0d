/*
 * Serves the company's own pictures, drawn portraits, stored files and the pictures that users
 * upload of themselves. The built-in drawings start out as records in the table of tenant images,
 * which point to open addresses served here. Uploads go through the world's file store first, and
 * only the address it returns is kept in a record. Company pictures need the ADMIN group to
 * change, while a user's pictures are changed only on the user who calls.
 */
import { orNotFound, Refusal, Reply, requireGroup } from '../engine/call';
import { answerList } from '../engine/list';
import { Table, toText } from '../engine/records';
import { nextId } from '../engine/resource';
import type { World } from '../world';
import { AGENT_ICON, FAVICON, LOGO, LOGO_ON_DARK, SIGN_IN_BACKGROUND } from './drawings';
import { drawPortrait } from '../people/portrait';
import type { User } from '../people/users';

/** A picture of the company itself: its logo, the agent's icon and so on. */
export type TenantImage = {
  readonly id: number;
  readonly url: string;
  readonly type: string;
  readonly ordering: number;
  /**
   * An uploaded picture fills either this or svg and leaves the other null; the built-in ones fill
   * both with the same address.
   */
  readonly image: string | null;
  readonly svg: string | null;
  readonly width: number;
  readonly height: number;
};

/**
 * The keys are used twice: as the type of a tenant image and as the last part of the drawing's
 * address.
 */
const DRAWINGS: Readonly<Record<string, { svg: string; width: number; height: number }>> = {
  logo: { svg: LOGO, width: 264, height: 64 },
  alternate_logo: { svg: LOGO_ON_DARK, width: 264, height: 64 },
  background: { svg: SIGN_IN_BACKGROUND, width: 1600, height: 1000 },
  bot: { svg: AGENT_ICON, width: 512, height: 512 },
  favicon: { svg: FAVICON, width: 64, height: 64 },
};

export function createTenantImages(): Table<TenantImage> {
  return new Table(
    Object.entries(DRAWINGS).map(([type, { width, height }], index) => {
      const address = `/api/demo/drawings/${type}/`;
      // Ids follow the order of the drawings, so the logo is 1 and the favicon 5.
      return createTenantImage(index + 1, type, { svg: address, image: address, width, height });
    }),
  );
}

/**
 * The picture is spread last, so what it brings replaces the defaults and the rest stays null or
 * zero.
 */
function createTenantImage(id: number, type: string, picture: Partial<TenantImage>): TenantImage {
  return {
    id,
    url: `/api/images/v0.1/tenant_images/${id}/`,
    type,
    ordering: 0,
    image: null,
    svg: null,
    width: 0,
    height: 0,
    ...picture,
  };
}

export function addPictureRoutes({ files, open, routes, tenantImages, users }: World): void {
  // Pictures are asked for by the page itself, which sends no token.
  open.get('demo/drawings/:type', ({ params }) =>
    sendSvg(orNotFound(DRAWINGS[params.type ?? '']).svg),
  );
  open.get('demo/pictures/:id', ({ params }) => sendSvg(drawPortrait(Number(params.id))));
  open.get('demo/files/:id/:name', ({ params }) => files.send(params.id));
  open.get('tenant-favicon', () => {
    // The last favicon in the table wins, so an uploaded one takes the place of the built-in one.
    // If all were deleted, the redirect falls back to the drawing.
    const icon = tenantImages.all().findLast(({ type }) => type === 'favicon');
    return new Reply(302, '', {
      location: icon?.svg ?? icon?.image ?? '/api/demo/drawings/favicon/',
    });
  });

  open.get('images/v0.1/tenant_images', ({ address }) => answerList(tenantImages.all(), address));
  open.get('images/v0.1/tenant_images/:id', ({ params }) =>
    orNotFound(tenantImages.get(params.id)),
  );
  routes.post('images/v0.1/tenant_images', async (call) => {
    requireGroup(call, 'ADMIN');
    const { svg, image } = call.files;
    // If both came, the SVG is taken and the other file is left aside.
    const file = svg ?? image;
    if (!file) throw new Refusal(400, 'No picture came with this.', 'image');
    const { url, width = 0, height = 0 } = await files.store(file);
    // The field is named after the kind of file that came, which decides whether svg or image is
    // filled.
    const picture = { [svg ? 'svg' : 'image']: url, width, height };
    const id = nextId(tenantImages);
    return new Reply(201, tenantImages.put(createTenantImage(id, toText(call.body.type), picture)));
  });
  routes.delete('images/v0.1/tenant_images/:id', (call) => {
    requireGroup(call, 'ADMIN');
    tenantImages.remove(toText(call.params.id));
    return new Reply(204);
  });

  const setImages = (user: User, images: User['images']) => users.change(user.id, { images });
  // Serves both a new picture and a changed one. The old entry with this id, if there is one, is
  // filtered out and the new one goes to the end of the list, so a changed picture also moves to
  // the end. Any type but "BACKGROUND" counts as "PROFILE".
  const savePicture = async (user: User, id: number, file: File | undefined, type: unknown) => {
    if (!file) throw new Refusal(400, 'No picture came with this.', 'picture');
    const { url: picture } = await files.store(file);
    const image = {
      id,
      type: type === 'BACKGROUND' ? 'BACKGROUND' : 'PROFILE',
      picture,
      thumbnail: picture,
    } as const;
    setImages(user, [...user.images.filter((other) => other.id !== id), image]);
    return image;
  };
  // One counter for all users of this world, raised before use: the first upload gets 5001.
  let lastImageId = 5000;
  routes.post('images/v0.1/profile_image', ({ body, files: sent, user }) =>
    savePicture(user, (lastImageId += 1), sent.picture, body.type),
  );
  routes.patch('images/v0.1/profile_image/:id', ({ body, files: sent, params, user }) =>
    savePicture(user, Number(params.id), sent.picture, body.type),
  );
  routes.delete('images/v0.1/profile_image/:id', ({ params, user }) => {
    // Path parameters are text and image ids are numbers, hence the conversion; without it no
    // entry would match.
    setImages(
      user,
      user.images.filter(({ id }) => id !== Number(params.id)),
    );
    return new Reply(204);
  });
}

function sendSvg(svg: string): Reply {
  // Browsers may keep a drawing for an hour, so a changed one can take that long to show.
  return new Reply(200, svg, { 'content-type': 'image/svg+xml', 'cache-control': 'max-age=3600' });
}
