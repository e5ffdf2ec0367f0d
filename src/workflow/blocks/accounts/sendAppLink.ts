import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { forChanges } from '#/backend/http/forChanges';
import type { Command } from '#/core/store/command';
import { APP_DOWNLOAD_LINKS } from '#/core/utilities/appDownloadLinks';
import { formatMessage } from '#/i18n/formatMessage';
import { selectTenantLabelValues } from '#/i18n/tenantLabels';

export type PhoneSystem = 'ANDROID' | 'IOS';

/** Sends the signed-in person a text message that says where the application for their phone is. The caller tells of a failure. */
export function sendAppLink(system: PhoneSystem): Command<Promise<void>> {
  return async (_dispatch, getState, { APIcall }) => {
    const { androidUrl = '', iosUrl = '' } = APP_DOWNLOAD_LINKS;
    const values = {
      company: selectTenantLabelValues(getState()).tenant.name ?? '',
      link: system === 'ANDROID' ? androidUrl : iosUrl,
    };
    const message_content = formatMessage({ id: 'ui.workflow.app_message', values }).trim();
    const url = apiEndpoints.genPath('qvrNotification.sendSMS');
    const data = { message_content, subject: '' };
    await forChanges(APIcall).post({ url, data, token: true, preventShowError: true });
  };
}
