/*
 * Shows how the open question is matched and offers the ways to change that. The match and the
 * full question are loaded together into store slots that hold one question at a time, so each is
 * checked against the `eid` before use. From then on `is_kb` decides what is seen: the additional
 * text for an article, or the saved match and a button to convert it. Editing the text locks the
 * wizard and hides the relationships.
 */
import { useCallback, useEffect, useState } from 'react';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { useLoad } from '#/core/store/useLoad';
import { useIntl } from '#/i18n/useIntl';
import { FactList } from '#/lumeno/admin/page/FactList';
import { LoadFrame } from '#/lumeno/admin/page/LoadFrame';
import { useFormEditing } from '#/lumeno/admin/page/useFormEditing';
import { Section } from '#/lumeno/Section';
import { Boundaries } from '#/ui/boundary/Boundaries';
import { Button } from '#/ui/kit/Button';
import { Message } from '#/ui/kit/Message';
import { faqChangeThunks } from '../faqChangeCommands';
import { faqLoadThunks } from '../faqLoadCommands';
import { matchingWizardThunks } from '../matchingWizardCommands';
import type { ArchetypeConditionElement, Faq } from '../records';
import { useOpenFaq } from '../record/openFaq';
import { FaqKbRelationships } from '../relationships/FaqKbRelationships';
import { ADDITIONAL_TEXT_FORM, FaqKbAdditionalText } from './FaqKbAdditionalText';
import { FaqKbArticleWarning } from './FaqKbArticleWarning';
import { MatchingWizard } from './MatchingWizard';
import styles from './matching.module.css';

/** How the agent recognises a question: by a keyword in a template, or by its own text. */
export function FaqMatchingTab() {
  const { faq } = useOpenFaq();
  // Held up here because both halves need it. The relationships are hidden rather than unmounted,
  // so they keep their state while somebody writes.
  const [isEditing, setEditing] = useFormEditing(ADDITIONAL_TEXT_FORM);
  return (
    <Boundaries resetKey={faq.eid}>
      <div className={styles.tab}>
        <div className={styles.match}>
          <Matching key={faq.eid} faq={faq} isEditing={isEditing} setEditing={setEditing} />
        </div>
        <div hidden={isEditing}>
          <FaqKbRelationships key={`articles of ${faq.eid}`} faqEid={faq.eid} />
        </div>
      </div>
    </Boundaries>
  );
}

interface MatchingProps {
  readonly faq: Faq;
  /** Somebody is writing the question's own text. */
  readonly isEditing: boolean;
  readonly setEditing: (isEditing: boolean) => void;
}

/**
 * Mounted with the `eid` as its key, so another question starts with fresh local state, `isShown`
 * included.
 */
function Matching({
  faq: { eid, is_protected: isProtected },
  isEditing,
  setEditing,
}: MatchingProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const match = useAppSelector((state) => state.matchingWizard.wizardData);
  // The store has room for one match, and `matchedFaqEid` says whose it is.
  const isMatchKnown = useAppSelector((state) => state.matchingWizard.matchedFaqEid === eid);
  const isMatchLoading = useAppSelector((state) => state.matchingWizard.isLoading);
  // Nothing of the question that was open before gets through: until the right one is in the
  // store, this is `undefined`.
  const faq = useAppSelector(({ adminFaqs: { currentFaq } }) =>
    currentFaq.eid === eid ? currentFaq : undefined,
  );
  // One load for two requests: if either fails, the whole load fails. The callback keeps its
  // identity until `eid` changes.
  const { state, reload } = useLoad(
    useCallback(
      () =>
        Promise.all([
          dispatch(matchingWizardThunks.getArchetypeConditions(eid)),
          dispatch(faqLoadThunks.getCurrentFaq(eid)),
        ]),
      [dispatch, eid],
    ),
  );
  // Once shown, it stays while the match is loaded anew: a wizard may be open.
  const [isShown, setShown] = useState(false);
  // Set while rendering, so React renders again before anything is painted. The test of `isShown`
  // keeps this from looping.
  if (faq && isMatchKnown && !isShown) setShown(true);
  // An answer for the question that was open before has come after ours, or a conversion has ended the match.
  const isLost = state === 'ready' && !(faq && (isMatchKnown || isMatchLoading));
  // `isLost` needs `ready`, so it is false while a load runs or after one has failed, and a
  // failure doesn't lead to endless reloads. Say the load has ended, but `matchedFaqEid` names
  // another question and no match is loading: then everything is asked for again. A match that is
  // still loading is waited for instead.
  useEffect(() => {
    if (isLost) reload();
  }, [isLost, reload]);

  // Until the question is known it counts as an article, which keeps the convert button and the
  // match details away.
  const isKb = faq?.is_kb ?? true;
  const handleSaved = () => {
    // It is found by its match now, and no longer as an article.
    if (isKb) reload();
  };
  // A lost load still has the state `ready`, so the frame is told `loading` until the reload takes
  // over.
  return (
    <LoadFrame state={isLost ? 'loading' : state} onRetry={reload} isEmpty={!(faq && isShown)}>
      {isProtected ? (
        <Message>{formatMessage({ id: 'console.matching.protected' })}</Message>
      ) : (
        <div className={styles.top}>
          <Message className={styles.explanation}>
            <Explanation match={match} />
          </Message>
          <div className={styles.ways}>
            {/* A saved match takes the place of the text, with whatever was typed. */}
            <MatchingWizard faqEid={eid} isLocked={isEditing} onSaved={handleSaved} />
            {!isKb && <ConvertButton eid={eid} />}
          </div>
        </div>
      )}
      {!isKb && isComplete(match) && (
        <Section
          title={isProtected ? undefined : formatMessage({ id: 'console.matching.details' })}
        >
          <FactList
            facts={[
              {
                label: formatMessage({ id: 'console.matching.saved_category' }),
                value: match.entity?.name,
              },
              {
                label: formatMessage({ id: 'console.matching.saved_word' }),
                value: match.entity_value?.name,
              },
              {
                label: formatMessage({ id: 'console.matching.saved_template' }),
                value: match.archetype?.name,
              },
            ]}
          />
        </Section>
      )}
      {!isProtected && isKb && faq && (
        <FaqKbAdditionalText faq={faq} isEditing={isEditing} setEditing={setEditing} />
      )}
    </LoadFrame>
  );
}

function Explanation({ match }: { readonly match: ArchetypeConditionElement }) {
  const { formatMessage } = useIntl();
  // A template without category and keyword gets its own hint. With a template and a category but
  // no keyword, this test fails and `isComplete` is false as well, so the text for an unstructured
  // question is shown.
  if (match.archetype?.name && !match.entity?.name && !match.entity_value?.name) {
    return formatMessage({ id: 'console.matching.choose_keyword' });
  }
  const [text, more] = isComplete(match)
    ? (['console.matching.structured', 'console.matching.freeform'] as const)
    : (['console.matching.unstructured', 'console.matching.unstructured_more'] as const);
  return (
    <>
      <p>{formatMessage({ id: text })}</p>
      <p>{formatMessage({ id: more })}</p>
    </>
  );
}

/**
 * The refusal dialog is mounted beside the button, so it goes away with it when the question has
 * become an article.
 */
function ConvertButton({ eid }: { readonly eid: string }) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const [isBusy, setBusy] = useState(false);
  const convert = async () => {
    // Shows the button as loading from the press until the request has ended.
    setBusy(true);
    // The client tells of a failure, and a dialog of a refusal.
    await dispatch(faqChangeThunks.convertFaqToKbArticle(true, eid)).catch(passOver);
    // The `catch` sits on the promise that is awaited, so a rejection passed over there also leads
    // here and the button is freed.
    setBusy(false);
  };
  return (
    <>
      <Button basic fluid loading={isBusy} onClick={() => void convert()}>
        {formatMessage({ id: 'console.matching.convert' })}
      </Button>
      <FaqKbArticleWarning />
    </>
  );
}

/**
 * All three names are needed. A part that is there but has an empty name counts as missing.
 */
function isComplete({ archetype, entity, entity_value: word }: ArchetypeConditionElement): boolean {
  return Boolean(archetype?.name && entity?.name && word?.name);
}
