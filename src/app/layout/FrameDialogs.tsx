import { useLocation } from '#/core/routes/useLocation';
import { useAppSelector } from '#/core/store/hooks';
import { lateModule } from '#/ui/kit/lateModule';
import { WorkflowGate } from '#/workflow/modal/WorkflowGate';

const usePasswordModal = lateModule(() => import('#/sign-in/ChangePasswordModal'));
const useDelegateSelector = lateModule(() => import('#/feed/menu/CardDelegateSelector'));
const useArticleModal = lateModule(() => import('#/chat/article/KbArticleModal'));
const useThanksModal = lateModule(() => import('#/app/feedback/FeedbackThanksModal'));

/** What may open over any page. Hardly anybody ever sees them, so they load when they are first asked for. */
export function FrameDialogs() {
  const isPasswordAsked = useAppSelector(
    ({ anonResetPassword }) => anonResetPassword.promptResetPassword,
  );
  const isFeedbackGiven = useAppSelector(({ appUI }) => appUI.isFeedbackModalOpen);
  const isCardHandedOn = useAppSelector(({ appUI }) => appUI.cardDelegate.open);
  const isArticleOpen = useAppSelector(({ tellwyn }) => tellwyn.tellwynKBArticleIsOpen);
  const { pathname } = useLocation();
  const password = usePasswordModal(isPasswordAsked);
  const thanks = useThanksModal(isFeedbackGiven);
  const delegate = useDelegateSelector(isCardHandedOn);
  const article = useArticleModal(isArticleOpen);
  return (
    <>
      {password && <password.ChangePasswordModal />}
      {thanks && <thanks.FeedbackThanksModal />}
      {delegate && <delegate.CardDelegateSelector />}
      {/* An article goes with the page that it was opened over. */}
      {article && <article.KbArticleModal key={pathname} isStandIn />}
      <WorkflowGate startsOnboarding />
    </>
  );
}
