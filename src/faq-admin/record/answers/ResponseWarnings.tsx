import { useEffect } from 'react';
import { appRoutes } from '#/core/routes/appRoutes';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { parseAddress } from '#/core/urls/parseAddress';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { Message } from '#/ui/kit/Message';
import { getTellwynApplicationByEid } from '../../faqSelectors';
import { tellwynApplicationThunks } from '../../tellwynApplicationCommands';

interface ResponseWarningsProps {
  readonly faqEid: string;
  /** Eid of the question's topic; "0" for none. */
  readonly applicationEID?: string;
}

/** What people should know before they change an answer: that it is better done elsewhere, or that nobody will see it. */
export function ResponseWarnings({ faqEid, applicationEID }: ResponseWarningsProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const topicEid = applicationEID === '0' ? undefined : applicationEID;
  const topic = useAppSelector((state) => getTellwynApplicationByEid(state, topicEid));
  const trialAddress = useAppSelector(
    ({ tellwyn }) => tellwyn.subProductionConfiguration.data.value,
  );
  useEffect(() => {
    // Without an answer there is nothing to warn of.
    dispatch(tellwynApplicationThunks.getTellwynSubProdConfiguration()).catch(passOver);
  }, [dispatch]);
  const isTopicUnknown = topicEid !== undefined && !topic;
  useEffect(() => {
    if (!isTopicUnknown) return;
    dispatch(tellwynApplicationThunks.loadTellwynAppByEid(topicEid)).catch(passOver);
    // oxlint-disable-next-line react-hooks/exhaustive-deps -- once for each topic
  }, [dispatch, topicEid]);
  const trialPage = genTrialPage(trialAddress, faqEid);
  return (
    <>
      {trialPage && (
        <Message kind="warning" header={formatMessage({ id: 'console.faqs.production' })}>
          <p>{formatMessage({ id: 'console.faqs.production_hint' })}</p>
          <Button basic size="small" onClick={() => window.location.assign(trialPage)}>
            {formatMessage({ id: 'console.faqs.go_to_trial' })}
          </Button>
        </Message>
      )}
      {topic?.override_faq && (
        <Message kind="warning">{formatMessage({ id: 'console.faqs.overridden' })}</Message>
      )}
    </>
  );
}

/** The same question where the company tries out changes. The setting may lack its scheme. */
function genTrialPage(base: string | undefined, faqEID: string): string | undefined {
  if (!base) return undefined;
  const address = parseAddress(/^[a-z][a-z\d+.-]*:/i.test(base) ? base : `https://${base}`);
  if (!address || !['http:', 'https:'].includes(address.protocol)) return undefined;
  const path = appRoutes.genPath('admin.faqsV2.detail.responses', {
    faqEID,
    applicationEID: 0,
    categoryID: 0,
    departmentID: 0,
    intentSearch: 0,
  });
  return address.href.replace(/\/$/, '') + path;
}
