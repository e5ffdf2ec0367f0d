import { useEffect, useEffectEvent } from 'react';
import { kbArticleActions } from '#/faq-admin/kbArticleActions';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { Dialog } from '#/ui/kit/Dialog';
import { ArticleView } from './ArticleView';
import styles from './KbArticleModal.module.css';
import { useArticleViewer } from './useArticleViewer';

interface KbArticleModalProps {
  /** For links outside conversations, such as those of cards. */
  readonly isStandIn?: boolean;
}

/** Shows an article over the whole window while one is open, and closes it when the conversation goes away. */
export function KbArticleModal({ isStandIn = false }: KbArticleModalProps) {
  const dispatch = useAppDispatch();
  const { formatMessage } = useIntl();
  const isArticleOpen = useAppSelector(({ tellwyn }) => tellwyn.tellwynKBArticleIsOpen);
  const title = useAppSelector(({ tellwyn }) => tellwyn.tellwynKbTitle);
  const isOpen = useArticleViewer(isStandIn, isArticleOpen);

  const close = () => void dispatch(kbArticleActions.closeKBArticleModal());
  const leave = useEffectEvent(() => isOpen && close());
  useEffect(() => () => void leave(), []);

  return (
    <Dialog
      id="kb_modal"
      open={isOpen}
      // Only its own button closes it: the article may be long, and its place is lost.
      onClose={() => undefined}
      closeOnDimmerClick={false}
      closeButton={null}
      isBare
      size="full"
      className={styles.modal}
      aria-label={title || formatMessage({ id: 'ui.page.loading' })}
    >
      <ArticleView onClose={close} />
    </Dialog>
  );
}
