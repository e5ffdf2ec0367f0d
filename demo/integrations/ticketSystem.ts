/*
 * Plays the service desk's side of an integration with one variable of credentials and one table
 * of workflow maps. The set_credential routes read and change the credentials, and is_active
 * judges whatever is stored at that moment, without calling anybody. The table is filled once,
 * when the routes are added, so the shop needs its shelves and goods before that; addResource then
 * serves it.
 */
import { requireGroup } from '../engine/call';
import { Table, toText, type Fields } from '../engine/records';
import { addResource } from '../engine/resource';
import { MODEL_GOODS } from '../shop/questions';
import type { World } from '../world';

const CONNECTION = 'integration/v0.1/integrations/13578ca1-fd6d-4b2a-8b9d-08c91f4cdfc4';

type WorkflowMap = Fields & { readonly id: number };

/** The connected service desk. It lets everybody in whose password isn't "expired", and lies below "service-now". */
export function addTicketSystemRoutes({ open, routes, shop }: World): void {
  let stored: Fields = {
    url: 'https://aldermoor.service-now.example',
    username: 'quarvel.integration',
    password: 'snow-secret-2024',
  };
  routes.get(`${CONNECTION}/set_credential`, (call) => {
    requireGroup(call, 'ADMIN');
    return stored;
  });
  routes.post(`${CONNECTION}/set_credential`, (call) => {
    requireGroup(call, 'ADMIN');
    // Fields the body leaves out keep their value. Sending only the password "expired" keeps the
    // url, so is_active then answers true for URL_IS_VALID and false for the other two.
    stored = { ...stored, ...call.body };
    return stored;
  });
  routes.post(`${CONNECTION}/is_active`, (call) => {
    requireGroup(call, 'ADMIN');
    const isThere = toText(stored.url).includes('service-now');
    // Builds on isThere, so a wrong url makes all three answers false, whatever the password is.
    const isLetIn = isThere && stored.password !== 'expired';
    return {
      URL_IS_VALID: isThere,
      AUTHENTICATION_VALID: isLetIn,
      QUARVEL_APP_AVAILABLE: isLetIn,
    };
  });
  // What is installed over there.
  open.get('demo/update_set/:release/:file', ({ params }) => ({ ...params }));

  // Gives undefined for a name no shelf has; the row is made all the same, without a category.
  const findShelf = (wanted: string) => shop.shelves.find(({ name }) => name === wanted)?.id;
  const maps = new Table<WorkflowMap>(
    Object.entries(MODEL_GOODS).map(([shelf, goods], index) => ({
      id: index + 1,
      catalog_category: findShelf(shelf),
      default_product: shop.findBuyable([goods])[0]?.id,
      snow_category_id: 'cat-phones',
    })),
  );
  // The rows above are numbered from 1 without a gap, so the size plus one is the next free id.
  maps.put({
    id: maps.size + 1,
    catalog_category: findShelf('Chairs'),
    default_product: shop.findBuyable(['Fen chair'])[0]?.id,
    // Somebody has deleted it over there.
    snow_category_id: 'cat-gone',
  });
  addResource(routes, 'integration/servicenow/v0.1/default_workflow_map', maps, {
    editors: ['ADMIN'],
    // The id comes after the body, so an id sent along can't replace the one given here.
    create: ({ body }, id) => ({ ...body, id }),
    isFilterEncodedTwice: true,
  });
}
