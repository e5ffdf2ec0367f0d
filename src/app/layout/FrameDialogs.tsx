import { useAppSelector } from '#/core/store/hooks';
import { lateModule } from '#/ui/kit/lateModule';

const usePasswordModal = lateModule(() => import('#/sign-in/ChangePasswordModal'));
const useThanksModal = lateModule(() => import('#/app/feedback/FeedbackThanksModal'));

/** What may open over any page. Hardly anybody ever sees them, so they load when they are first asked for. */
export function FrameDialogs() {
  const isPasswordAsked = useAppSelector(
    ({ anonResetPassword }) => anonResetPassword.promptResetPassword,
  );
  const isFeedbackGiven = useAppSelector(({ appUI }) => appUI.isFeedbackModalOpen);
  const password = usePasswordModal(isPasswordAsked);
  const thanks = useThanksModal(isFeedbackGiven);
  return (
    <>
      {password && <password.ChangePasswordModal />}
      {thanks && <thanks.FeedbackThanksModal />}
    </>
  );
}
