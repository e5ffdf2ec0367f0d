/*
 * Renders the button that opens the matching wizard for one question, the wizard, the manager for
 * its words, and the two questions that guard unsaved work. The columns form a tree of panels,
 * declared from the innermost outwards, and the path computed from the selections in the store
 * tells which of them are open. Hooks supply the list loads, the word edits, the save and the two
 * support requests, and their results are handed down to the panels. A finished save or request
 * closes the wizard, while the wizard's own close button goes through handleClose, which asks
 * first when changes would be lost.
 */
import { useEffect, useState } from 'react';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { AbandonQuestion } from '#/lumeno/actions/AbandonQuestion';
import { LeaveQuestion } from '#/lumeno/admin/LeaveQuestion';
import type { WizardPanel } from '#/lumeno/admin/wizard/findPanels';
import { Wizard } from '#/lumeno/admin/wizard/Wizard';
import { Button } from '#/ui/kit/Button';
import { faqWizardActions } from '../faqWizardActions';
import { CategoryPanel } from './CategoryPanel';
import { ExampleMatchesPanel } from './ExampleMatchesPanel';
import { KeywordPanel } from './KeywordPanel';
import { KeywordSynonymManager, type ManagerMode } from './KeywordSynonymManager';
import { PanelButton } from './PanelButton';
import { RequestForm } from './RequestForm';
import { selectIsWizardDirty, selectPath, selectWizardNames } from './matchingSelectors';
import { SynonymPanel } from './SynonymPanel';
import { TemplatePanel } from './TemplatePanel';
import { KEYWORD_QUERY, useMatchingLists } from './useMatchingLists';
import { useSaveMatch } from './useSaveMatch';
import { KEYWORDS_REQUEST, TEMPLATE_REQUEST, useSupportRequest } from './useSupportRequest';
import { useWordEditing } from './useWordEditing';

interface MatchingWizardProps {
  readonly faqEid: string;
  /** It can't be opened now. */
  readonly isLocked: boolean;
  /** A match was saved, which changes how the question is found. */
  readonly onSaved: () => void;
}

/** Ties a question to a keyword and a template, so that the agent knows what people say when they mean it. */
export function MatchingWizard({ faqEid, isLocked, onSaved }: MatchingWizardProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { isOpen, selections } = useAppSelector((state) => state.matchingWizard);
  const { category, keyword } = useAppSelector(selectWizardNames);
  // The slice holds the match of one question at a time, so it counts here only if it was loaded
  // for this faqEid. Until then the button shows itself as loading.
  const isMatchKnown = useAppSelector((state) => state.matchingWizard.matchedFaqEid === faqEid);
  const isChanged = useAppSelector(selectIsWizardDirty);
  // Each number is an index into the tree below: [0, 1, 0, 0] goes from the categories to their
  // condition 1, the keywords, and on through the synonyms to the templates.
  const path = useAppSelector(selectPath);
  // Undefined while the manager is closed; any mode also marks the wizard as covered.
  const [manager, setManager] = useState<ManagerMode>();
  const [isAsking, setAsking] = useState(false);

  const lists = useMatchingLists();
  const editing = useWordEditing();
  // The category search lives in the state of useMatchingLists, out of reach of the store action,
  // so it is dropped separately.
  const close = () => {
    dispatch(faqWizardActions.closeWizard());
    lists.forgetSearch();
  };
  const saving = useSaveMatch(faqEid, () => {
    close();
    onSaved();
  });
  // The callback runs after a successful send. A failed one leaves the wizard open with the typed
  // text and the failure in place.
  const templateRequest = useSupportRequest(TEMPLATE_REQUEST, () => {
    dispatch(faqWizardActions.removeRequestTemplate());
    close();
  });
  const keywordsRequest = useSupportRequest(KEYWORDS_REQUEST, () => {
    dispatch(faqWizardActions.removeRequestKeywordList());
    close();
  });
  // One flag for the three things that may be under way, because each of them closes the wizard
  // itself when it succeeds.
  const isBusy =
    saving.isBusy || templateRequest.form.isSubmitting || keywordsRequest.form.isSubmitting;
  // Selections count only while the wizard is open. With keyword k1 and template t1 saved,
  // choosing t2 is a change, but as long as no keyword is chosen the selections are none, whatever
  // the category.
  const isDirty = isOpen && (isChanged || templateRequest.form.dirty || keywordsRequest.form.dirty);

  // What was chosen here is no choice for the next question.
  useEffect(
    () => () => {
      // Runs on unmount, since dispatch keeps its identity. The slice outlives this component,
      // while the state held in hooks goes with it.
      dispatch(faqWizardActions.closeWizard());
      dispatch(faqWizardActions.resetSearchQuery(KEYWORD_QUERY));
    },
    [dispatch],
  );

  // Throws away everything, directly when nothing was changed or after the user has confirmed. The
  // forms stay mounted with this component, so without forget their text would make the wizard
  // dirty again at the next opening.
  const exit = () => {
    setAsking(false);
    saving.forgetFailure();
    templateRequest.forget();
    keywordsRequest.forget();
    close();
    dispatch(faqWizardActions.resetSearchQuery(KEYWORD_QUERY));
  };
  // A close during a save or a send is ignored, not postponed; the user has to press again if it
  // fails.
  const handleClose = () => {
    if (isBusy) return;
    if (isDirty) setAsking(true);
    else exit();
  };
  // A category found through some of its keywords lists just those. The manager lifts that
  // restriction first, though a typed keyword term still applies.
  const openManager = (mode: ManagerMode) => {
    lists.showAllKeywords();
    setManager(mode);
  };

  // The order of the conditions is fixed by selectPath: a last index of 0 opens the request, 1 the
  // examples. Swapping them would show the wrong column.
  const templates: WizardPanel = {
    id: 'FaqTemplateSelect',
    panelContent: <TemplatePanel load={lists.templates} keyword={keyword} />,
    panelActionAlt: (
      <Button text onClick={() => dispatch(faqWizardActions.selectRequestTemplate())}>
        {formatMessage({ id: 'console.matching.ask_for_template' })}
      </Button>
    ),
    condition: [
      {
        id: 'FaqTemplateRequest',
        panelContent: (
          <RequestForm
            header="console.matching.request_template"
            explanation="console.matching.request_template_hint"
            request={templateRequest}
            fields={TEMPLATE_REQUEST.fields}
          />
        ),
        panelAction: (
          <PanelButton
            failure={templateRequest.failure}
            loading={templateRequest.form.isSubmitting}
            disabled={!templateRequest.form.isValid}
            onClick={() => templateRequest.form.handleSubmit()}
          >
            {formatMessage({ id: 'label.send' })}
          </PanelButton>
        ),
      },
      {
        id: 'FaqExampleMatches',
        panelContent: <ExampleMatchesPanel load={lists.examples} />,
        panelAction: (
          <PanelButton
            failure={saving.failure}
            loading={saving.isBusy}
            disabled={!selections.templateEid}
            onClick={() => void saving.save()}
          >
            {formatMessage({ id: 'label.save' })}
          </PanelButton>
        ),
      },
    ],
  };
  // Nothing is selected in this column, so the templates, its one condition, open together with
  // it.
  const synonyms: WizardPanel = {
    id: 'FaqSynonyms',
    panelContent: (
      <SynonymPanel
        lists={lists}
        header={formatMessage({ id: 'console.matching.synonyms_of' }, { name: keyword })}
        onAdd={() => {
          // Starting an edit without an eid means a new word, so the manager opens with an empty
          // input at the end of its list.
          openManager('synonyms');
          editing.start('synonyms');
        }}
      />
    ),
    panelActionAlt: (
      <Button text onClick={() => openManager('synonyms')}>
        {formatMessage({ id: 'console.matching.manage_synonyms' })}
      </Button>
    ),
    condition: [templates],
  };
  // The root of the tree. Here too the order matters: [0, 0] is the request for keywords and [0,
  // 1] the list of keywords.
  const categories: WizardPanel = {
    id: 'FaqEntitySelect',
    panelContent: <CategoryPanel lists={lists} />,
    panelActionAlt: (
      <Button text onClick={() => dispatch(faqWizardActions.selectRequestKeywordList())}>
        {formatMessage({ id: 'console.matching.ask_for_keywords' })}
      </Button>
    ),
    condition: [
      {
        id: 'FaqRequestKeywordsList',
        panelContent: (
          <RequestForm
            header="console.matching.request_keywords"
            explanation="console.matching.request_keywords_hint"
            request={keywordsRequest}
            fields={KEYWORDS_REQUEST.fields}
          />
        ),
        panelAction: (
          <PanelButton
            failure={keywordsRequest.failure}
            loading={keywordsRequest.form.isSubmitting}
            disabled={!keywordsRequest.form.isValid}
            onClick={() => keywordsRequest.form.handleSubmit()}
          >
            {formatMessage({ id: 'label.send' })}
          </PanelButton>
        ),
      },
      {
        id: 'FaqWords',
        panelContent: (
          <KeywordPanel
            lists={lists}
            onAdd={() => {
              // The manager's mode is called 'words' but the editor 'keywords'. The searched term
              // goes in as the starting text, so a keyword that wasn't found needn't be typed
              // twice.
              openManager('words');
              editing.start('keywords', undefined, lists.keywordTerm);
            }}
          />
        ),
        panelActionAlt: (
          <Button text onClick={() => openManager('words')}>
            {formatMessage({ id: 'console.matching.manage_words' })}
          </Button>
        ),
        condition: [synonyms],
      },
    ],
  };
  // LeaveQuestion also looks at editing.isDirty, because a half-typed word in the manager is no
  // part of the wizard's own isDirty.
  return (
    <>
      <Button
        primary
        fluid
        loading={!isMatchKnown}
        disabled={isLocked}
        onClick={() => dispatch(faqWizardActions.openWizard(faqEid))}
      >
        {formatMessage({ id: 'console.matching.wizard' })}
      </Button>
      <Wizard
        open={isOpen}
        onClose={handleClose}
        header={formatMessage({ id: 'console.matching.wizard' })}
        panels={[categories]}
        activePanels={path}
        isCovered={manager !== undefined}
        isDirty={isDirty}
      />
      <KeywordSynonymManager
        mode={manager}
        title={
          manager === 'synonyms'
            ? formatMessage({ id: 'console.matching.manage_synonyms_of' }, { name: keyword })
            : formatMessage({ id: 'console.matching.manage_words_of' }, { name: category })
        }
        lists={lists}
        editing={editing}
        onClose={() => setManager(undefined)}
      />
      <AbandonQuestion open={isAsking} onCancel={() => setAsking(false)} onConfirm={exit} />
      <LeaveQuestion isDirty={isDirty || editing.isDirty} />
    </>
  );
}
