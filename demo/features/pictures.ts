/*
 * Serves and stores pictures: the company's own, the portraits drawn for people and the files that
 * were uploaded. Reading goes through `open`, while uploading and deleting go through `routes`,
 * where the caller is known. An upload is first handed to `files`, and what that returns is then
 * kept in a tenant image or in the `images` of the caller's record. Built-in drawings are served
 * from memory, and the tenant images made at the start point to them.
 */
import { orNotFound, Refusal, Reply, requireGroup } from '../engine/call';
import { answerList } from '../engine/list';
import { Table, toText } from '../engine/records';
import { nextId } from '../engine/resource';
import type { World } from '../world';
import { AGENT_ICON, FAVICON, LOGO, LOGO_ON_DARK, SIGN_IN_BACKGROUND } from './drawings';
import { drawPortrait } from './portrait';
import type { User } from './users';

/** A picture of the company itself: its logo, the agent's icon and so on. */
export type TenantImage = {
  readonly id: number;
  readonly url: string;
  readonly type: string;
  readonly ordering: number;
  /**
   * Either this or `svg` is filled and the other is null, depending on the kind of file.
   */
  readonly image: string | null;
  readonly svg: string | null;
  readonly width: number;
  readonly height: number;
};

/**
 * The keys are both the image types and the last part of the drawing's address. Their order gives
 * the first ids, from `logo` as 1 to `favicon` as 5, so a key put in between shifts those after
 * it.
 */
const DRAWINGS: Readonly<Record<string, string>> = {
  logo: LOGO,
  alternate_logo: LOGO_ON_DARK,
  background: SIGN_IN_BACKGROUND,
  bot: AGENT_ICON,
  favicon: FAVICON,
};

export function createTenantImages(): Table<TenantImage> {
  return new Table(
    Object.keys(DRAWINGS).map((type, index) =>
      createTenantImage(index + 1, type, { svg: `/api/demo/drawings/${type}/` }),
    ),
  );
}

function createTenantImage(
  id: number,
  type: string,
  picture: { svg: string } | { image: string },
): TenantImage {
  // `picture` is spread last so that it replaces one of the two nulls. Width and height are the
  // same for every picture, whatever its real size.
  return {
    id,
    url: `/api/images/v0.1/tenant_images/${id}/`,
    type,
    ordering: 0,
    image: null,
    svg: null,
    width: 320,
    height: 80,
    ...picture,
  };
}

export function addPictureRoutes({ files, open, routes, tenantImages, users }: World): void {
  // Pictures are asked for by the page itself, which sends no token.
  open.get('demo/drawings/:type', ({ params }) => sendSvg(orNotFound(DRAWINGS[params.type ?? ''])));
  open.get('demo/pictures/:id', ({ params }) => sendSvg(drawPortrait(Number(params.id))));
  open.get('demo/files/:id/:name', ({ params }) => files.send(params.id));
  open.get('tenant-favicon', () => {
    // Takes the last favicon in the table, so one that stands after the built-in one wins. With
    // none left, the redirect still leads to the built-in drawing.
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
    const type = toText(call.body.type);
    // When both kinds are sent, `svg` wins and `image` is not stored.
    const picture = svg
      ? { svg: await files.store(svg) }
      : image && { image: await files.store(image) };
    if (!picture) throw new Refusal(400, 'No picture came with this.', 'image');
    // The id is picked after the upload has been awaited, and nothing is awaited between picking
    // and `put`, so two uploads at once don't get the same id.
    return new Reply(201, tenantImages.put(createTenantImage(nextId(tenantImages), type, picture)));
  });
  routes.delete('images/v0.1/tenant_images/:id', (call) => {
    requireGroup(call, 'ADMIN');
    tenantImages.remove(toText(call.params.id));
    return new Reply(204);
  });

  const setImages = (user: User, images: User['images']) => users.change(user.id, { images });
  // Serves both adding and replacing: an image with the same id is taken out first and the new one
  // goes to the end of the list.
  const savePicture = async (user: User, id: number, file: File | undefined, type: unknown) => {
    if (!file) throw new Refusal(400, 'No picture came with this.', 'picture');
    const picture = await files.store(file);
    const image = {
      id,
      type: type === 'BACKGROUND' ? 'BACKGROUND' : 'PROFILE',
      picture,
      thumbnail: picture,
    } as const;
    setImages(user, [...user.images.filter((other) => other.id !== id), image]);
    return image;
  };
  // Shared by all uploads of profile pictures; the first gets 5001. It starts afresh whenever the
  // routes are set up.
  let lastImageId = 5000;
  routes.post('images/v0.1/profile_image', ({ body, files: sent, user }) =>
    savePicture(user, (lastImageId += 1), sent.picture, body.type),
  );
  routes.patch('images/v0.1/profile_image/:id', ({ body, files: sent, params, user }) =>
    savePicture(user, Number(params.id), sent.picture, body.type),
  );
  routes.delete('images/v0.1/profile_image/:id', ({ params, user }) => {
    // Only the caller's own list is touched, and an id that isn't in it leaves the list as it was.
    setImages(
      user,
      user.images.filter(({ id }) => id !== Number(params.id)),
    );
    return new Reply(204);
  });
}

function sendSvg(svg: string): Reply {
  // Browsers may keep a drawing for 3600 seconds, so a changed one can take an hour to show.
  return new Reply(200, svg, { 'content-type': 'image/svg+xml', 'cache-control': 'max-age=3600' });
}
