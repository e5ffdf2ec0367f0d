import { useIntl } from '#/i18n/useIntl';
import { NoticeMessage } from '#/ui/text/NoticeMessage';

/** The address names no role, or one that nobody has. */
export function UnknownRole({ type }: { readonly type: string | undefined }) {
  const { formatMessage } = useIntl();
  return (
    <NoticeMessage
      negative
      header={formatMessage({ id: 'label.error' })}
      content={
        type
          ? formatMessage({ id: 'console.progress.unknown_role' }, { type })
          : formatMessage({ id: 'console.progress.no_role' })
      }
    />
  );
}
