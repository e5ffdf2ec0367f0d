import { useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { lateModule } from '#/ui/kit/lateModule';
import { Loader } from '#/ui/kit/Loader';
import { CloseButton } from '#/ui/modals/CloseButton';
import { NoticeMessage } from '#/ui/text/NoticeMessage';
import styles from './ArticleView.module.css';

const useLateFrame = lateModule(() => import('./ArticleFrame'));
const useLateFile = lateModule(() => import('./ArticleFile'));

/** The open article under its title, or how its loading goes. */
export function ArticleView({ onClose }: { readonly onClose: () => void }) {
  const title = useAppSelector(({ tellwyn }) =>
    // Until then it would be that of the article before.
    tellwyn.tellwynKBArticleIsLoading || tellwyn.tellwynKBArticleError
      ? ''
      : tellwyn.tellwynKbTitle,
  );
  return (
    <div className={styles.view}>
      <header className={styles.bar}>
        <h2 className={styles.title}>{title}</h2>
        <CloseButton className={styles.close} onClick={onClose} />
      </header>
      <ArticleBody title={title} />
    </div>
  );
}

function ArticleBody({ title }: { readonly title: string }) {
  const { formatMessage } = useIntl();
  const isLoading = useAppSelector(({ tellwyn }) => tellwyn.tellwynKBArticleIsLoading);
  const error = useAppSelector(({ tellwyn }) => tellwyn.tellwynKBArticleError);
  const html = useAppSelector(({ tellwyn }) => tellwyn.tellwynKBArticleHTML);
  const text = useAppSelector(({ tellwyn }) => tellwyn.tellwynQvrKbArticle);
  const fileId = useAppSelector(({ tellwyn }) => tellwyn.tellwynKbArticleId);
  const lateFrame = useLateFrame(!fileId);
  const lateFile = useLateFile(fileId !== '');

  if (error) {
    const header = formatMessage({ id: 'ui.chat.article_failed' });
    return (
      <div className={styles.notice} data-testid="dimmer">
        <NoticeMessage negative header={header} content={error} />
      </div>
    );
  }
  if (!isLoading && fileId && lateFile) return <lateFile.ArticleFile articleId={fileId} />;
  if (!isLoading && !fileId && lateFrame) {
    return <lateFrame.ArticleFrame title={title} html={html} text={text} />;
  }
  return (
    <div className={styles.notice} data-testid="dimmer">
      <Loader size="large" aria-label={formatMessage({ id: 'ui.page.loading' })} />
    </div>
  );
}
