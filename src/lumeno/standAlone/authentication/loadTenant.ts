import type { ListAnswer } from '#/backend/http/httpTypes';
import { leaveOutNulls } from '#/backend/http/readList';
import { createRequestInstance } from './createRequestInstance';
import { LOGIN_PATH } from './kitPaths';
import { KIT_DEFAULT_TENANT, type KitTenant } from './records';

interface TenantImage {
  readonly type?: string;
  readonly image?: string | null;
  /** In place of the other, where the picture was uploaded as one. */
  readonly svg?: string | null;
}

/** The company's record with all that the sign-in pages show of it. */
export async function loadTenant(baseURL: string): Promise<KitTenant> {
  const request = createRequestInstance({ baseURL });
  const readRows = async <Row>(url: string, params = {}) => {
    const { data } = await request<Partial<ListAnswer<Row>> | null>({ url, params });
    if (!Array.isArray(data?.results)) throw new Error('The answer is no list.');
    return leaveOutNulls(data.results as readonly Row[]);
  };
  const host = baseURL.replace(/^https?:\/\//, '').replace('/', '');

  const pictures = await readRows<TenantImage>('/api/images/v0.1/tenant_images/', { limit: 1000 });
  const [ownDomain] = await readRows<KitTenant>('/api/tenants/v0.1/domain/', { domain: host });
  const [tenant] = await readRows<KitTenant>('/api/tenants/v0.1/tenant/');
  const login = await request<{ readonly redirect_uri?: string } | null>({ url: LOGIN_PATH });
  const { domain, id, is_primary, is_primary_for_email } = ownDomain ?? {};
  const { color_primary, header_color } = KIT_DEFAULT_TENANT.branding_obj;
  return {
    domain,
    id,
    is_primary,
    is_primary_for_email,
    ...tenant,
    authorizationEndpoint: login.data?.redirect_uri,
    images: Object.fromEntries(
      pictures.flatMap(({ type, image, svg }) => {
        const address = image || svg;
        return type && address ? [[type, address]] : [];
      }),
    ),
    theme: {
      color: {
        primary: tenant?.branding_obj?.color_primary || color_primary,
        secondary: tenant?.branding_obj?.header_color || header_color,
      },
    },
  };
}
