/*
 * Answers requests to read, search and change the equipment of whoever calls. Reading and changing
 * by id share one lookup, which checks the owner first. The list and the word search share
 * another, which keeps active things alone. A changed serial number has to pass its checks before
 * anything is stored.
 */
import { orNotFound, Refusal, type Call } from '../engine/call';
import { answerList } from '../engine/list';
import { toText } from '../engine/records';
import type { Equipment } from './equipment';
import type { World } from '../world';
import { hasWords } from '../people/search';
import type { User } from '../people/users';

const ASSETS = 'assets/v0.1/asset';

/** What people have been given. Each sees their own. */
export function addEquipmentRoutes({ routes, shop }: World): void {
  const listOf = (user: User) =>
    shop.equipment
      .all()
      .filter(({ assigned_user: owner, lifecycle }) => owner === user.id && lifecycle === 'ACTIVE');
  // Somebody else's asset gets the same answer as one that does not exist. The lifecycle does not
  // count here, so a thing that has left the list can still be read by its id.
  const find = ({ params, user }: Call<User>) => {
    const asset = shop.equipment.get(params.id);
    return orNotFound(asset?.assigned_user === user.id ? asset : undefined);
  };

  routes.get(ASSETS, ({ address, user }) =>
    answerList(listOf(user), address, { isFilterEncodedTwice: true }),
  );
  routes.get(`${ASSETS}/:id`, find);
  routes.put(`${ASSETS}/:id`, (call) => {
    const asset = find(call);
    const sent = call.body as Partial<Equipment>;
    const serial = toText(sent.serial_number).trim();
    // Only a changed number is checked for its form, so an older one does not block other changes.
    if (serial !== asset.serial_number) checkSerial(serial);
    // Looks through everybody's equipment. Empty numbers may repeat, and the asset does not clash
    // with itself.
    const isTaken = shop.equipment
      .all()
      .some(({ id, serial_number: other }) => other !== '' && other === serial && id !== asset.id);
    if (isTaken) throw new Refusal(400, 'This number belongs to another device.', 'serial_number');
    return shop.equipment.put({
      ...asset,
      lifecycle: sent.lifecycle ?? asset.lifecycle,
      serial_number: serial,
      usage_frequency: sent.usage_frequency ?? asset.usage_frequency,
    });
  });

  routes.get('search/v0.1/typeahead/asset', ({ address, user }) =>
    listOf(user)
      .map((asset) => ({
        pk: asset.id,
        display_value: asset.product_name,
        description: asset.product_short_description,
        image: asset.product_images[0]?.thumbnail ?? null,
      }))
      .filter(({ description, display_value: name }) => hasWords(address, name, description)),
  );
}

function checkSerial(serial: string): void {
  // "AB1" is too short with three characters, "AB-1" passes with four.
  if (/^[\w-]{4,50}$/.test(serial)) return;
  throw new Refusal(400, 'A serial number has letters, digits and hyphens.', 'serial_number');
}
