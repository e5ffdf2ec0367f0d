import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import type { ApiClient } from '#/backend/http/httpTypes';
import type { Command } from '#/core/store/command';
import type { Tenant } from '#/core/tenant/records';
import type { TenantImageRecord, TenantImageType } from '../records';
import { tenantActions } from '../tenantActions';
import { type BrandingValues, IMAGE_FIELDS, isNewImage } from './brandingValues';
import { fetchTenantImages } from './fetchTenantImages';
import { refreshTenantImages } from './refreshBranding';

/**
 * Saves the record, then the pictures, each even when the other fails. What was saved goes into the store, so that the
 * whole application shows it. Resolves with the failures.
 */
export function saveBranding(
  tenantID: number,
  values: BrandingValues,
  removedTypes: readonly TenantImageType[],
): Command<Promise<readonly unknown[]>> {
  return async (dispatch, _getState, { APIcall }) => {
    const failures: unknown[] = [];
    try {
      const tenant = await saveRecord(APIcall, tenantID, values);
      dispatch(tenantActions.updateTenantStart());
      dispatch(tenantActions.updateTenantSuccess(tenant));
    } catch (error) {
      failures.push(error);
    }
    try {
      const images = await saveImages(APIcall, values, removedTypes);
      dispatch(tenantActions.uploadTenantImageStart());
      dispatch(tenantActions.uploadTenantImageSuccess(images));
    } catch (error) {
      failures.push(error);
      // Some may have been saved before the failure.
      await dispatch(refreshTenantImages()).catch(() => undefined);
    }
    return failures;
  };
}

async function saveRecord(
  APIcall: ApiClient,
  tenantID: number,
  { name, chatBotName, primaryColor, customColor }: BrandingValues,
): Promise<Tenant> {
  const { body } = await APIcall.patch<Tenant>({
    url: apiEndpoints.genPath('qvrTenant.tenants.instance', { tenantID }),
    data: {
      name,
      branding_obj: {
        chatbot_name: chatBotName,
        color_primary: primaryColor || null,
        header_color: customColor || null,
      },
    },
    token: true,
    preventShowError: true,
  });
  return body;
}

/** One request after another, and none after a failure. A new picture takes the place of the old one of its type. */
async function saveImages(
  APIcall: ApiClient,
  values: BrandingValues,
  removedTypes: readonly TenantImageType[],
): Promise<readonly TenantImageRecord[]> {
  let images = await fetchTenantImages(APIcall);
  const remove = async (type: TenantImageType) => {
    const old = images.findLast((image) => image.type === type);
    if (!old) return;
    const url = apiEndpoints.genPath('qvrImage.tenantImages.instance', { tenantImageID: old.id });
    await APIcall.del({ url, token: true, preventShowError: true });
    images = images.filter((image) => image !== old);
  };

  for (const type of removedTypes) await remove(type);
  for (const [field, type] of IMAGE_FIELDS) {
    const value = values[field];
    if (!isNewImage(value)) continue;
    await remove(type);
    images = [...images, await addImage(APIcall, type, value)];
  }
  return images;
}

async function addImage(
  APIcall: ApiClient,
  type: TenantImageType,
  value: File | string,
): Promise<TenantImageRecord> {
  const file =
    typeof value === 'string'
      ? new File([value], 'chatbot_icon.svg', { type: 'image/svg+xml' })
      : value;
  const data = new FormData();
  data.append('type', type);
  data.append(file.type === 'image/svg+xml' ? 'svg' : 'image', file);
  const url = apiEndpoints.genPath('qvrImage.tenantImages');
  const { body } = await APIcall.post<TenantImageRecord>({
    url,
    data,
    token: true,
    preventShowError: true,
  });
  return body;
}
