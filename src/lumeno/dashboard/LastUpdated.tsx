import { toLanguageTag } from '#/core/dates/toLanguageTag';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { classNames } from '#/ui/kit/classNames';
import styles from './LastUpdated.module.css';

interface LastUpdatedProps {
  /** Nothing has been asked for yet. */
  readonly time?: Date;
  readonly onRefresh: () => void;
}

/** When the figures of a dashboard were asked for, and the button that asks anew. */
export function LastUpdated({ time, onRefresh }: LastUpdatedProps) {
  const { formatMessage, locale } = useIntl();
  const format = { dateStyle: 'short', timeStyle: 'short' } as const;
  return (
    <>
      <div className={classNames(styles.updated, !time && styles.unknown)}>
        <span>{formatMessage({ id: 'console.interactions.last_updated' })}</span>
        <output>{new Intl.DateTimeFormat(toLanguageTag(locale), format).format(time)}</output>
      </div>
      <Button
        basic
        icon="retweet"
        aria-label={formatMessage({ id: 'console.kb.refresh' })}
        onClick={onRefresh}
      />
    </>
  );
}
