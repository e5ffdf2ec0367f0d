import { uniqBy } from 'es-toolkit/array';
import { useEffect, useEffectEvent, useState } from 'react';
import { getSelectedFaqDepartmentId } from '#/agent/tellwynSelectors';
import { isPlain } from '#/core/forms/areValuesEqual';
import { useFieldCheck } from '#/core/forms/useFieldCheck';
import { useStoreField } from '#/core/forms/useStoreField';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { DropdownField } from '#/ui/fields/DropdownField';
import { SearchDropdownField } from '#/ui/fields/SearchDropdownField';
import { TryAgainButton } from '#/ui/text/TryAgainButton';
import { BlockFrame } from '#/workflow/blocks/BlockFrame';
import type { BlockProps } from '#/workflow/blocks/createBlock';
import { useOnce } from '#/workflow/blocks/useOnce';
import { useHold, useSkipHook, useSubmitHook } from '#/workflow/blocks/WorkflowStep';
import { tellInForm } from '#/workflow/describeStepFailure';
import { workflowScratchThunks } from '#/workflow/workflowScratchCommands';
import { agentFaqThunks } from '../agentFaqCommands';
import { faqActions } from '../faqActions';
import { faqLookupThunks } from '../faqLookupCommands';
import type { Faq } from '../records';
import { faqTeachThunks } from '../teachCommands';
import { getTeachScratch } from '../teachScratch';
import type {
  templateDefinition,
  templateFaqDefinition,
  wordDefinition,
} from './teachingDefinitions';
import { useForgetErrorsOnBack } from './useForgetErrorsOnBack';
import { usePreparation } from './usePreparation';

interface Choice {
  /** Eid of the template. */
  readonly template?: string;
  /** Eid of the keyword. */
  readonly word?: string | null;
  readonly faqEID?: string;
  readonly skip?: 'skip' | 'noskip';
}

const SEARCH_PAUSE = 300;

/** A template out of which the question is made, such as "Reset my <program>". */
export function TemplateBlock({ id }: BlockProps<typeof templateDefinition>) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { choice, input, meta, write } = useChoice(id);
  const departmentID = useAppSelector(getSelectedFaqDepartmentId);
  const { templateName } = useAppSelector(getTeachScratch);
  const templates = useAppSelector(({ adminFaqs }) => adminFaqs.archetypeList);
  const { chosen, remember } = useChosen(choice.template, templates);
  const isSkipped = useSkippedChoice(() => write({ skip: 'skip' }), choice);
  useFieldCheck(id, () => !choice.template && !isSkipped);

  const search = async (text: string) => {
    await dispatch(faqLookupThunks.searchArchetype(text, '', departmentID));
    const found = dispatch((_dispatch, getState) => getState().adminFaqs.archetypeList);
    remember(found);
    return found.map(({ description, eid, name }) => ({
      value: eid,
      text: description || name || '',
    }));
  };
  useSubmitHook(async (proceed) => {
    if (chosen) {
      const names = { archTemplateDescription: chosen.description, templateName: chosen.name };
      await dispatch(workflowScratchThunks.updateTempDataBackEndScratch(names));
    }
    await proceed();
  });
  const words = chosen?.description || chosen?.name || templateName;
  return (
    <BlockFrame className="blocks-top">
      <SearchDropdownField
        input={{ ...input, value: isSkipped ? undefined : choice.template }}
        meta={meta}
        label={formatMessage({ id: 'console.common.templates' })}
        placeholder={formatMessage({ id: 'console.teach.search_template' })}
        wait={SEARCH_PAUSE}
        hasFirstOptions
        chosenOptions={choice.template ? [{ value: choice.template, text: words ?? '' }] : []}
        onSearch={search}
        onChange={(_event, { value }) => write({ skip: 'noskip', template: String(value) })}
      />
    </BlockFrame>
  );
}

/** The keyword that fills the template, such as "Chisel". */
export function WordBlock({ id }: BlockProps<typeof wordDefinition>) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { choice, input, meta, write } = useChoice(id);
  const scratch = useAppSelector(getTeachScratch);
  const template = choice.template ?? scratch.selected_template?.template ?? '';
  const words = useAppSelector(({ adminFaqs }) => adminFaqs.entityList);
  const { chosen, remember } = useChosen(choice.word, words);
  const isSkipped = useSkippedChoice(
    () => write({ ...choice, template, word: null, skip: 'skip' }),
    choice,
  );
  useFieldCheck(id, () => !choice.word && !isSkipped);

  const search = async (text: string) => {
    const found = await dispatch(agentFaqThunks.searchEntityByArchetype(template, text));
    if (found === 'dropped') return [];
    remember(found);
    return found.map(({ eid, label }) => ({ value: eid, text: label }));
  };
  useSubmitHook(async (proceed) => {
    // A keyword of before would win over the new one.
    const entityLabel = chosen?.label ?? (isSkipped ? '' : scratch.entityLabel);
    if (entityLabel !== scratch.entityLabel) {
      await dispatch(workflowScratchThunks.updateTempDataBackEndScratch({ entityLabel }));
    }
    await proceed();
  });
  const label = chosen?.label ?? scratch.entityLabel ?? '';
  return (
    <BlockFrame className="blocks-top">
      <SearchDropdownField
        input={{ ...input, value: choice.word ?? undefined }}
        meta={meta}
        label={formatMessage({ id: 'console.teach.word' })}
        placeholder={formatMessage({ id: 'console.teach.search_word' })}
        wait={SEARCH_PAUSE}
        hasFirstOptions
        chosenOptions={choice.word ? [{ value: choice.word, text: label }] : []}
        onSearch={search}
        onChange={(_event, { value }) =>
          write({ ...choice, template, skip: 'noskip', word: String(value) })
        }
      />
    </BlockFrame>
  );
}

/** One of the questions that the template has made with the keyword already. */
export function TemplateFaqBlock({
  id,
  forceNoValidation,
  label,
}: BlockProps<typeof templateFaqDefinition>) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const doOnce = useOnce();
  const { choice, input, meta, write } = useChoice(id);
  const { faqFromArchetypeSelected: earlier } = useAppSelector(getTeachScratch);
  const { found, retry } = useTemplateFaqs();
  const faqEID = choice.faqEID ?? earlier;
  const isSkipped = useSkippedChoice(() => write({ skip: 'skip' }), choice);
  useFieldCheck(id, forceNoValidation ? undefined : () => !faqEID);
  // Whoever goes on at once hasn't skipped it, and the workflow has to hear so.
  const begin = useEffectEvent(() => {
    if (!choice.skip) write({ ...(faqEID && { faqEID }), skip: 'noskip' });
  });
  useEffect(() => begin(), []);

  useSubmitHook(async (proceed) => {
    try {
      if (faqEID && !isSkipped) dispatch(faqActions.faqSelectFAQtoEdit(faqEID));
      // They belong to the keyword, whatever answer is chosen.
      await doOnce('synonyms', () => dispatch(faqTeachThunks.updateEntityValueInstance()));
    } catch (error) {
      dispatch(tellInForm(error));
      throw error;
    }
    await proceed();
  });
  useForgetErrorsOnBack();
  return (
    <BlockFrame className="blocks-top">
      {retry && <TryAgainButton onTry={retry} />}
      <DropdownField
        input={{ ...input, value: faqEID }}
        meta={meta}
        label={label}
        placeholder={formatMessage({ id: 'console.teach.select_faq' })}
        options={found.map(({ eid, name = '' }) => ({ value: eid, text: name }))}
        onChange={(_event, { value }) => write({ faqEID: String(value), skip: 'noskip' })}
      />
    </BlockFrame>
  );
}

/** Tells the workflow whether the template and the keyword have a question already. */
export function TemplateMatchBlock({ id }: BlockProps<typeof templateFaqDefinition>) {
  const { write } = useChoice(id);
  const { retry } = useTemplateFaqs((found) =>
    write({ skip: found?.length === 0 ? 'skip' : 'noskip' }),
  );
  return <BlockFrame>{retry && <TryAgainButton onTry={retry} />}</BlockFrame>;
}

function useChoice(id: string) {
  const { input, meta } = useStoreField(id);
  const choice: Choice = isPlain(input.value) ? input.value : {};
  return { choice, input, meta, write: (next: Choice) => input.onChange(next) };
}

/** All that belongs to the chosen eid, whatever was searched for since. */
function useChosen<Item extends { readonly eid: string }>(
  eid: string | null | undefined,
  listed: readonly Item[],
) {
  const [seen, setSeen] = useState<readonly Item[]>([]);
  return {
    chosen: [...listed, ...seen].find((one) => one.eid === eid),
    remember: (found: readonly Item[]) =>
      setSeen((known) => uniqBy([...found, ...known], (one) => one.eid)),
  };
}

/** Skip only marks the choice as skipped; choosing something ends that. */
function useSkippedChoice(onSkip: () => void, { skip }: Choice): boolean {
  const [isPressed, setPressed] = useState(skip === 'skip');
  const isSkipped = isPressed && skip === 'skip';
  useHold(isSkipped ? 'skipped' : undefined);
  useSkipHook(() => {
    setPressed(true);
    onSkip();
  });
  return isSkipped;
}

function useTemplateFaqs(onFound?: (found: readonly Faq[] | undefined) => void) {
  const dispatch = useAppDispatch();
  const { template, word } = useAppSelector(getTeachScratch).selected_template ?? {};
  const [found, setFound] = useState<readonly Faq[]>([]);
  const retry = usePreparation(async () => {
    if (!template || !word) {
      console.warn(' Error - No Archetype and entity exists in the BE scratch');
      onFound?.(undefined);
      return undefined;
    }
    const answer = await dispatch(agentFaqThunks.searchFAQByArchetypeAndEntity(template, word));
    // Without it the workflow would take the wrong way.
    if (!answer) return 'failed';
    if (answer === 'dropped') return undefined;
    setFound(answer.results);
    onFound?.(answer.results);
    return undefined;
  });
  return { found, retry };
}
