import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { forChanges } from '#/backend/http/forChanges';
import type { HttpResponse } from '#/backend/http/httpTypes';
import { HANDOVER_KEYS } from '#/backend/storage/storageKeys';
import { webStorage } from '#/backend/storage/webStorage';
import type { Command } from '#/core/store/command';

/** Leads back to the page whose chat widget asked for the sign-in. False when the company doesn't know that page. */
export function redirectBackToWidgetHost(): Command<Promise<boolean>> {
  return async (dispatch) => {
    try {
      const { href, protocol } = new URL(webStorage.getItem(HANDOVER_KEYS.widgetRedirect) ?? '');
      if (!/^https?:$/.test(protocol)) throw new Error(`The scheme "${protocol}" is refused.`);
      await dispatch(validateRedirectUrl(href));
      webStorage.removeItem(HANDOVER_KEYS.widgetRedirect);
      window.location.assign(href);
      return true;
    } catch (error) {
      console.warn('[WidgetAuthSuccess] invalid redirect url', error);
      return false;
    }
  };
}

/** Rejects unless the server accepts the address as one of the company's. */
function validateRedirectUrl(url: string): Command<Promise<HttpResponse>> {
  return (_dispatch, _getState, { APIcall }) =>
    forChanges(APIcall).post({
      url: apiEndpoints.genPath('commons.validateUrlRedirect'),
      data: { url },
      token: true,
    });
}
