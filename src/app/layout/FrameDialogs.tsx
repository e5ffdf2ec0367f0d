import { useAppSelector } from '#/core/store/hooks';
import { lateModule } from '#/ui/kit/lateModule';

const usePasswordModal = lateModule(() => import('#/sign-in/ChangePasswordModal'));
const useDelegateSelector = lateModule(() => import('#/feed/menu/CardDelegateSelector'));
const useThanksModal = lateModule(() => import('#/app/feedback/FeedbackThanksModal'));

/** What may open over any page. Hardly anybody ever sees them, so they load when they are first asked for. */
export function FrameDialogs() {
  const isPasswordAsked = useAppSelector(
    ({ anonResetPassword }) => anonResetPassword.promptResetPassword,
  );
  const isFeedbackGiven = useAppSelector(({ appUI }) => appUI.isFeedbackModalOpen);
  const isCardHandedOn = useAppSelector(({ appUI }) => appUI.cardDelegate.open);
  const password = usePasswordModal(isPasswordAsked);
  const thanks = useThanksModal(isFeedbackGiven);
  const delegate = useDelegateSelector(isCardHandedOn);
  return (
    <>
      {password && <password.ChangePasswordModal />}
      {thanks && <thanks.FeedbackThanksModal />}
      {delegate && <delegate.CardDelegateSelector />}
    </>
  );
}
