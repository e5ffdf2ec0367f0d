import { useMemo, useState } from 'react';
import { isHttpFailure } from '#/backend/http/httpFailure';
import { appRoutes } from '#/core/routes/appRoutes';
import type { RouteViewProps } from '#/core/routes/routeView';
import { useIntl } from '#/i18n/useIntl';
import { ConsolePage } from '#/lumeno/admin/page/ConsolePage';
import { LoadFrame } from '#/lumeno/admin/page/LoadFrame';
import { ReadOnlyNotice } from '../frame/ReadOnlyNotice';
import { FaqHeadButtons } from './FaqHeadButtons';
import { OpenFaqContext } from './openFaq';
import { useListedFaq } from './useListedFaq';

type FaqProps = RouteViewProps<'admin.faqsV2.detail'>;

const TABS = [
  ['admin.faqsV2.detail.responses', 'label.responses'],
  ['admin.faqsV2.detail.matching', 'console.faqs.matching'],
  ['admin.faqsV2.detail.info', 'console.faqs.info'],
] as const;

/** One question that the agent knows: what it answers, by what it is found, and who looks after it. */
export function FaqDetailPage(props: FaqProps) {
  return <FaqFrame key={props.params.faqEID} {...props} />;
}

function FaqFrame({ params, location, children }: FaqProps) {
  const { formatMessage } = useIntl();
  const { faqEID = '', departmentID = 0, categoryID = 0, intentSearch = 0 } = params;
  const { applicationEID = 0 } = params;
  const { state, failure, reload, isLoaded, faq } = useListedFaq(faqEID);
  const [isWriting, setWriting] = useState(false);
  const open = useMemo(() => faq && { faq, setWriting }, [faq]);
  const isGone = !faqEID || (isHttpFailure(failure) && failure.status === 404);
  const tabParams = { faqEID, departmentID, categoryID, intentSearch, applicationEID };
  const label = formatMessage({ id: 'console.faqs.details' });
  return (
    <ConsolePage
      title={(!isGone && faq?.name) || label}
      sub={isGone || !faq?.name ? undefined : faq.description || label}
      backTo={
        String(applicationEID) === '0'
          ? appRoutes.genPath('admin.faqsV2.list', { page: 1 })
          : appRoutes.genPath('admin.faqsV2.topics', { page: 1, departmentID, applicationEID })
      }
      actions={faq && !isGone && <FaqHeadButtons faq={faq} isLocked={isWriting} />}
      tabs={(isGone ? [] : TABS).map(([key, text]) => ({
        label: formatMessage({ id: text }),
        to: appRoutes.genPath(key, tabParams) + location.search,
      }))}
    >
      <LoadFrame
        state={isGone ? 'ready' : state}
        onRetry={reload}
        isEmpty={!isLoaded || isGone}
        empty={formatMessage({ id: 'console.faqs.gone' })}
      >
        <ReadOnlyNotice />
        <OpenFaqContext value={open}>{children}</OpenFaqContext>
      </LoadFrame>
    </ConsolePage>
  );
}
