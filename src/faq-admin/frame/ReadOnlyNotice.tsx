import { useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { Message } from '#/ui/kit/Message';
import { getFaqAccessRight } from '../faqSelectors';

/** Tells those who can't change questions why. */
export function ReadOnlyNotice() {
  const { formatMessage } = useIntl();
  const mayChange = useAppSelector(getFaqAccessRight) === 'WRITE';
  if (mayChange) return null;
  return <Message kind="warning" header={formatMessage({ id: 'console.faq_list.no_team' })} />;
}
