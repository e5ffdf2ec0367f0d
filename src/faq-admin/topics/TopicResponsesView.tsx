import { usePageTitle } from '#/core/routes/pageTitles';
import { useIntl } from '#/i18n/useIntl';
import { LoadFrame } from '#/lumeno/admin/page/LoadFrame';
import { FaqResponsesTab } from '../record/answers/FaqResponsesTab';
import { useListedFaq } from '../record/useListedFaq';
import type { TellwynApplication } from '../records';

interface TopicResponsesViewProps {
  readonly selectedApplication: TellwynApplication;
  readonly onWriting: (isWriting: boolean) => void;
}

/** What the agent answers to whatever belongs to a topic. */
export function TopicResponsesView({ selectedApplication, onWriting }: TopicResponsesViewProps) {
  const { formatMessage } = useIntl();
  usePageTitle(formatMessage({ id: 'console.topics.responses' }));
  const { state, reload, faq } = useListedFaq(selectedApplication.override_intent_id ?? '');
  return (
    <LoadFrame state={state} onRetry={reload} isEmpty={!faq}>
      {faq && <FaqResponsesTab faq={faq} isTopic onWriting={onWriting} />}
    </LoadFrame>
  );
}
