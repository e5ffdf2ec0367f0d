import { escape } from 'es-toolkit/string';
import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { forChanges } from '#/backend/http/forChanges';
import { platformDetect } from '#/backend/shells/platformDetect';
import { channelActions } from '#/chat/channelActions';
import type { FormValues } from '#/core/forms/formRecord';
import type { Command } from '#/core/store/command';
import { getTenantRecord } from '#/core/tenant/tenantSelectors';

/** Writes to the support team. Tells whether the message has arrived; people hear of a failure through the client. */
export function sendFeedback({ typeFeedback, msgFeedback }: FormValues): Command<Promise<boolean>> {
  return async (dispatch, getState, { APIcall }) => {
    const tenant = getTenantRecord(getState())?.name ?? '';
    // The message travels as HTML: what people type must arrive as they typed it.
    const body = `Msg: ${escape(String(msgFeedback))}<br> Tenant: ${escape(tenant)}<br> Device: ${escape(describeDevice())}`;
    dispatch(channelActions.sendFeedbackStart());
    try {
      await forChanges(APIcall).post({
        url: apiEndpoints.genPath('qvrNotification.supportEmail'),
        token: true,
        data: { subject: typeFeedback, body },
      });
      dispatch(channelActions.sendFeedbackSuccess());
      return true;
    } catch (error) {
      dispatch(channelActions.sendFeedbackFail(error));
      return false;
    }
  };
}

function describeDevice(): string {
  if (!platformDetect.isMobileShell()) return `browser - ${navigator.userAgent}`;
  return `mobile app - ${platformDetect.isIOSApp() ? 'iOS' : 'Android'}`;
}
