import type { RouteViewProps } from '#/core/routes/routeView';
import { useOpenFaq } from '../openFaq';
import { FaqResponsesTab } from './FaqResponsesTab';

/** The tab of a question on which its answers stand. */
export function FaqResponsesPage({
  params: { applicationEID },
}: RouteViewProps<'admin.faqsV2.detail.responses'>) {
  const { faq, setWriting } = useOpenFaq();
  return <FaqResponsesTab faq={faq} applicationEID={applicationEID} onWriting={setWriting} />;
}
