import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { fetchList } from '#/backend/http/fetchList';
import { forExtras } from '#/backend/http/forExtras';
import type { Command } from '#/core/store/command';
import type { Tenant } from '#/core/tenant/records';
import { fetchTenantImages } from '../images/imageRequests';
import { normalizeTenant } from '../normalizeTenant';
import { tenantActions } from '../tenantActions';

/** Loads the company's record again. The old one stays until the new one is here, and when none comes. */
export function refreshTenant(): Command<Promise<void>> {
  return async (dispatch, _getState, { APIcall }) => {
    const answer = await fetchList<Tenant>(forExtras(APIcall), {
      url: apiEndpoints.genPath('qvrTenant.tenants'),
      token: true,
      preventShowError: true,
    });
    const [tenant] = answer.results;
    if (tenant) dispatch(tenantActions.getTenantSuccess(normalizeTenant(tenant)));
  };
}

/** The same for its pictures. */
export function refreshTenantImages(): Command<Promise<void>> {
  return async (dispatch, _getState, { APIcall }) => {
    const images = await fetchTenantImages(APIcall, { token: true });
    dispatch(tenantActions.getTenantImagesSuccess(images));
  };
}

/** Both of them, as far as they can be had. */
export function refreshBranding(): Command<Promise<unknown>> {
  return (dispatch) =>
    Promise.allSettled([dispatch(refreshTenant()), dispatch(refreshTenantImages())]);
}
