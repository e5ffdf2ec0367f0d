/*
 * Runs the built application with its API and follows one copy from the reference catalog to the
 * end. It signs in as a catalog manager, reads the first reference family and asks for all its
 * products. The answer comes before the copies exist, so the test polls the company's own products
 * until they are there.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { PASSWORD, people } from '../people/people';
import { serveBuilt, type RunningCompany } from '../serve';

let running: RunningCompany;
let token = '';

beforeAll(async () => {
  running = await serveBuilt('dist');
  const credentials = { email: people.catalogManager.email, password: PASSWORD };
  token = (await call('authentication/v0.1/auth/login/', credentials)).key;
});

afterAll(() => running.stop());

/**
 * A body turns the call into a POST. The token is still empty during the login itself, so that one
 * request goes out without an authorization header.
 */
async function call(path: string, body?: object) {
  const response = await fetch(`${running.url}/api/${path}`, {
    method: body ? 'POST' : 'GET',
    headers: {
      'content-type': 'application/json',
      ...(token && { authorization: `Token ${token}` }),
    },
    ...(body && { body: JSON.stringify(body) }),
  });
  return response.json();
}

test('what is copied from the reference catalog arrives a moment later, with its variants and links', async () => {
  const { results } = await call('catalog/v0.1/pdpc/poption_set/?limit=1');
  const [family] = results;
  const products = family.products.map(({ eid }: { eid: string }) => eid);
  expect(await call('catalog/v0.1/dpci/', { products })).toEqual({ products_requested: products });

  const filter = encodeURIComponent(`sys_dpc_parent.eid__IN=${products.join(',')}`);
  const listCopies = () => call(`catalog/v0.1/product/?qvr_filters=${filter}`);
  // Copies arrive after 1.5 seconds, which the limit of 5 seconds leaves room for.
  await expect.poll(async () => (await listCopies()).count, { timeout: 5000 }).toBe(4);
  const [copy] = (await listCopies()).results;
  expect(copy).toMatchObject({ name: family.name, status: 'DRAFT' });
  const own = await call(`catalog/v0.1/poption_set/${copy.product_family}/`);
  expect(own.products).toHaveLength(4);
});
