import { useEffect, useMemo } from 'react';
import { platformDetect } from '#/backend/shells/platformDetect';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { Loader } from '#/ui/kit/Loader';
import { NoticeMessage } from '#/ui/text/NoticeMessage';
import styles from './ArticleFile.module.css';
import { displayDownloadDialog } from './saveArticleFile';
import { useSharepointFile } from './useSharepointFile';

/** An article that is a PDF: shown, or offered for download where no page can show it. */
export function ArticleFile({ articleId }: { readonly articleId: string }) {
  const { formatMessage } = useIntl();
  const { file, isLoading, hasFailed } = useSharepointFile(articleId);
  const address = useMemo(() => file && URL.createObjectURL(file), [file]);
  useEffect(() => (address ? () => URL.revokeObjectURL(address) : undefined), [address]);

  if (isLoading || hasFailed || !file) {
    return (
      <div className={styles.panel}>
        {isLoading ? (
          <Loader size="large" aria-label={formatMessage({ id: 'ui.page.loading' })} />
        ) : (
          <NoticeMessage negative content={formatMessage({ id: 'ui.chat.article_failed' })} />
        )}
      </div>
    );
  }
  const isSaved =
    platformDetect.isAndroidApp() || platformDetect.isIOSApp() || platformDetect.isMSTeams();
  return isSaved ? (
    <div className={styles.panel}>
      <Button primary icon="download" onClick={() => void displayDownloadDialog(file)}>
        {formatMessage({ id: 'label.download' })}
      </Button>
    </div>
  ) : (
    <iframe className={styles.file} src={address} title="Sharepoint KB PDF" />
  );
}
