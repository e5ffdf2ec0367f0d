import { useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { Loader } from '#/ui/kit/Loader';
import { CloseButton } from '#/ui/modals/CloseButton';
import { NoticeMessage } from '#/ui/text/NoticeMessage';
import { ArticleFile } from './ArticleFile';
import { ArticleFrame } from './ArticleFrame';
import styles from './ArticleView.module.css';

/** The open article under its title, or how its loading goes. */
export function ArticleView({ onClose }: { readonly onClose: () => void }) {
  const { formatMessage } = useIntl();
  const isLoading = useAppSelector(({ tellwyn }) => tellwyn.tellwynKBArticleIsLoading);
  const error = useAppSelector(({ tellwyn }) => tellwyn.tellwynKBArticleError);
  const title = useAppSelector(({ tellwyn }) => tellwyn.tellwynKbTitle);
  const html = useAppSelector(({ tellwyn }) => tellwyn.tellwynKBArticleHTML);
  const text = useAppSelector(({ tellwyn }) => tellwyn.tellwynQvrKbArticle);
  const fileId = useAppSelector(({ tellwyn }) => tellwyn.tellwynKbArticleId);

  const isReady = !isLoading && !error;
  return (
    <div className={styles.view}>
      <header className={styles.bar}>
        {/* Until then it would be that of the article before. */}
        <h2 className={styles.title}>{isReady && title}</h2>
        <CloseButton className={styles.close} onClick={onClose} />
      </header>
      {!isReady && (
        <div className={styles.waiting} data-testid="dimmer">
          {isLoading ? (
            <Loader size="large" aria-label={formatMessage({ id: 'ui.page.loading' })} />
          ) : (
            <NoticeMessage
              negative
              header={formatMessage({ id: 'ui.chat.article_failed' })}
              content={error}
            />
          )}
        </div>
      )}
      {isReady && (html || text) && <ArticleFrame title={title} html={html} text={text} />}
      {isReady && fileId && <ArticleFile articleId={fileId} />}
    </div>
  );
}
