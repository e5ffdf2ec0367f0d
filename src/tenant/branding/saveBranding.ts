import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { forChanges } from '#/backend/http/forChanges';
import type { ApiClient } from '#/backend/http/httpTypes';
import { readChanged } from '#/backend/http/readChanged';
import { appSettingsThunks } from '#/core/appSettings/appSettingsCommands';
import { pickChanges } from '#/core/forms/pickChanges';
import type { Command } from '#/core/store/command';
import { passOver } from '#/core/store/passOver';
import type { Tenant } from '#/core/tenant/records';
import { addTenantImage, deleteTenantImage, fetchTenantImages } from '../images/imageRequests';
import type { TenantImageRecord, TenantImageType } from '../records';
import { tenantActions } from '../tenantActions';
import { type BrandingValues, IMAGE_FIELDS, isNewImage, readBranding } from './brandingValues';
import { refreshTenantImages } from './refreshBranding';

/** The form itself says what went wrong. */
const QUIETLY = { preventShowError: true };

/**
 * Saves the record, then the pictures, each even when the other fails. What was saved goes into the store, so that the
 * whole application shows it. Resolves with the failures.
 */
export function saveBranding(
  known: Tenant,
  saved: BrandingValues,
  values: BrandingValues,
): Command<Promise<readonly unknown[]>> {
  return async (dispatch, _getState, { APIcall }) => {
    const failures: unknown[] = [];
    try {
      // A colleague may have changed the rest since the page was opened. In the store, their record would end this save.
      const fresh = await dispatch(appSettingsThunks.readTenant()).catch(passOver);
      const latest = readBranding({ ...known, ...fresh }, []);
      const tenant = await saveRecord(APIcall, known, {
        ...latest,
        ...pickChanges(values, saved),
      });
      dispatch(tenantActions.updateTenantStart());
      dispatch(tenantActions.updateTenantSuccess(tenant));
    } catch (error) {
      failures.push(error);
    }
    try {
      const images = await saveImages(APIcall, saved, values);
      dispatch(tenantActions.uploadTenantImageStart());
      dispatch(tenantActions.uploadTenantImageSuccess(images));
    } catch (error) {
      failures.push(error);
      // Some may have been saved before the failure.
      await dispatch(refreshTenantImages()).catch(passOver);
    }
    return failures;
  };
}

async function saveRecord(
  APIcall: ApiClient,
  known: Tenant,
  { name, chatBotName, primaryColor, customColor }: BrandingValues,
): Promise<Tenant> {
  const branding = {
    chatbot_name: chatBotName,
    color_primary: primaryColor || null,
    header_color: customColor || null,
  };
  const answer = await forChanges(APIcall).patch<Tenant>({
    url: apiEndpoints.genPath('qvrTenant.tenants.instance', { tenantID: known.id }),
    data: { name, branding_obj: branding },
    token: true,
    preventShowError: true,
  });
  return readChanged(APIcall, answer, {
    known: () => known,
    changes: { name, branding_obj: { ...known.branding_obj, ...branding } },
  });
}

/** One request after another, and none after a failure. A new picture takes the place of the old one of its type. */
async function saveImages(
  APIcall: ApiClient,
  saved: BrandingValues,
  values: BrandingValues,
): Promise<readonly TenantImageRecord[]> {
  let images = await fetchTenantImages(APIcall, { token: true });
  const remove = async (type: TenantImageType) => {
    const old = images.findLast((image) => image.type === type);
    if (!old) return;
    await deleteTenantImage(APIcall, old.id, QUIETLY);
    images = images.filter((image) => image !== old);
  };

  for (const [field, type] of IMAGE_FIELDS) if (saved[field] && !values[field]) await remove(type);
  for (const [field, type] of IMAGE_FIELDS) {
    const value = values[field];
    if (!isNewImage(value)) continue;
    await remove(type);
    images = [...images, await addTenantImage(APIcall, type, toFile(value), QUIETLY)];
  }
  return images;
}

function toFile(value: File | string): File {
  if (value instanceof File) return value;
  return new File([value], 'chatbot_icon.svg', { type: 'image/svg+xml' });
}
