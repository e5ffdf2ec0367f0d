import { debounce } from 'es-toolkit/function';
import { pick } from 'es-toolkit/object';
import { useEffect, useEffectEvent, useMemo, useState } from 'react';
import { selectEntity } from '#/core/entities/entitySelectors';
import { isPlain } from '#/core/forms/areValuesEqual';
import { useFieldCheck } from '#/core/forms/useFieldCheck';
import { useStoreField } from '#/core/forms/useStoreField';
import type { Command } from '#/core/store/command';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { useIntl } from '#/i18n/useIntl';
import { caseMgmtSelectors } from '#/service-desk/caseMgmtSelectors';
import { teamContextThunks } from '#/service-desk/teamContextCommands';
import { SelectField } from '#/ui/fields/SelectField';
import { Field } from '#/ui/kit/Field';
import { Input } from '#/ui/kit/Input';
import { Radio } from '#/ui/kit/Radio';
import { TryAgainButton } from '#/ui/text/TryAgainButton';
import { BlockFrame } from '#/workflow/blocks/BlockFrame';
import type { BlockProps } from '#/workflow/blocks/createBlock';
import { useHold, useSkipHook, useSubmitHook } from '#/workflow/blocks/WorkflowStep';
import { tellInForm } from '#/workflow/describeStepFailure';
import { workflowScratchThunks } from '#/workflow/workflowScratchCommands';
import { faqActions } from '../faqActions';
import { faqLookupThunks } from '../faqLookupCommands';
import type { Faq } from '../records';
import { faqTeachThunks } from '../teachCommands';
import { getTeachScratch } from '../teachScratch';
import styles from './teaching.module.css';
import type { searchFaqDefinition } from './teachingDefinitions';
import { useTeachSubject } from './useTeachSubject';

interface Choice {
  readonly faq_selected?: string;
  readonly skip?: 'skip' | 'noskip';
  readonly trigger?: string;
}

const SEARCH_PAUSE = 300;

/** Finds the question to which the new words belong. */
export function SearchFaqBlock({ id }: BlockProps<typeof searchFaqDefinition>) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { taskId, title } = useTeachSubject();
  const { value, onChange } = useStoreField(id).input;
  const choice: Choice = isPlain(value) ? value : {};
  const { value: typed, onChange: setTerm } = useStoreField('searchFaq').input;
  const term = typeof typed === 'string' ? typed : '';
  const department = useStoreField('service_department').input.value;
  const { found, hasFailed, isLoading, search, searchSoon } = useFaqSearch(title);
  const question = useAppSelector((state) => {
    const { faq_initial_question: asked, faq_question: written } = getTeachScratch(state);
    // After a reload the case may still be on its way.
    return selectEntity(state, 'tasks', taskId)?.title ?? asked ?? written;
  });
  const [isSkipped, setSkipped] = useState(choice.skip === 'skip');
  useHold(isSkipped ? 'skipped' : undefined);
  useDepartmentOfCase();
  const chosen = found.find(({ eid }) => eid === choice.faq_selected);
  const isClosed = Boolean(title) && !department;

  const begin = useEffectEvent(() => {
    const text = choice.trigger ?? title ?? question;
    if (text) setTerm(text);
    search(text ?? '');
  });
  useEffect(() => begin(), []);

  const choose = ({ eid, matched_trigger: trigger }: Faq) => {
    setSkipped(false);
    onChange({ faq_selected: eid, skip: 'noskip', trigger });
  };
  useFieldCheck(id, () => !chosen && !choice.faq_selected && !isSkipped);
  useSkipHook(() => {
    setSkipped(true);
    onChange({ skip: 'skip' });
  });
  useSubmitHook(async (proceed) => {
    try {
      await dispatch(openChosen(isSkipped ? undefined : choice.faq_selected, chosen, title));
    } catch (error) {
      dispatch(tellInForm(error));
      throw error;
    }
    await proceed();
  });

  const count = isLoading
    ? formatMessage({ id: 'console.teach.searching' })
    : formatMessage({ id: 'console.teach.found' }, { count: found.length });
  return (
    <BlockFrame className="blocks-top">
      <div className={styles.search}>
        {title && (
          <DepartmentField
            onChoose={() => {
              onChange({ skip: 'skip' });
              if (term) search(term);
            }}
          />
        )}
        <Field label={formatMessage({ id: 'console.teach.search_faq' })} isLabelHidden={!title}>
          <Input
            type="search"
            icon="search"
            iconAtStart
            loading={isLoading}
            disabled={isClosed}
            value={term}
            onChange={({ target }) => {
              setTerm(target.value);
              if (choice.faq_selected) onChange({ skip: 'skip' });
              searchSoon(target.value);
            }}
          />
        </Field>
        {hasFailed && <TryAgainButton loading={isLoading} onTry={() => search(term)} />}
        {!isClosed && !hasFailed && <output className={styles.count}>{count}</output>}
        {!isClosed && !hasFailed && !isLoading && (
          <div role="radiogroup" aria-label={count} className={styles.found}>
            {found.map((faq) => (
              <MatchedTriggerItem
                key={faq.eid}
                faq={faq}
                isChosen={faq === chosen && !isSkipped}
                onChoose={() => choose(faq)}
              />
            ))}
          </div>
        )}
      </div>
    </BlockFrame>
  );
}

/** Questions that people ask in such words. The client tells of a failure. */
function useFaqSearch(title: string | undefined) {
  const dispatch = useAppDispatch();
  const found = useAppSelector(({ adminFaqs }) => adminFaqs.triggerList);
  const isLoading = useAppSelector(({ adminFaqs }) => adminFaqs.isLoadingTriggerList);
  const [hasFailed, setFailed] = useState(false);
  const { search, searchSoon } = useMemo(() => {
    const search = (text: string) => {
      dispatch(faqLookupThunks.getFAQListByTrigger(text, title)).then(
        () => setFailed(false),
        () => setFailed(true),
      );
    };
    return { search, searchSoon: debounce(search, SEARCH_PAUSE) };
  }, [dispatch, title]);
  useEffect(() => () => searchSoon.cancel(), [searchSoon]);
  return { found, hasFailed, isLoading, search, searchSoon };
}

/** Says with the press on Next only whether the search was skipped. */
export function SkipSearchBlock({ id }: BlockProps<typeof searchFaqDefinition>) {
  const [isSkipped, setSkipped] = useState(false);
  useHold(isSkipped ? 'skipped' : undefined);
  useDepartmentOfCase();
  useSkipHook(() => setSkipped(true));
  useSubmitHook((proceed) => proceed({ [id]: { skip: isSkipped ? 'skip' : 'noskip' } }));
  return null;
}

interface MatchedTriggerItemProps {
  readonly faq: Faq;
  readonly isChosen: boolean;
  readonly onChoose: () => void;
}

function MatchedTriggerItem({ faq, isChosen, onChoose }: MatchedTriggerItemProps) {
  const { formatMessage } = useIntl();
  const { description, matched_trigger: trigger, name } = faq;
  return (
    <Radio
      name="faq"
      value={faq.eid}
      checked={isChosen}
      onChange={onChoose}
      label={
        <span className={styles.match}>
          <strong>{name}</strong>
          {description && <span>{description}</span>}
          <span>{formatMessage({ id: 'console.teach.matched' }, { trigger })}</span>
        </span>
      }
    />
  );
}

function DepartmentField({ onChoose }: { readonly onChoose: () => void }) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const departments = useAppSelector(caseMgmtSelectors.selectMyServiceDepartments);
  const isMissing = !departments;
  useEffect(() => {
    if (isMissing) dispatch(teamContextThunks.MyTeams()).catch(passOver);
  }, [dispatch, isMissing]);
  const choose = useEffectEvent((id: unknown) => {
    const type = departments?.find((one) => one.id === id)?.type;
    dispatch(faqActions.faqSelectDepartment(Number(id), type));
    onChoose();
  });
  const { value } = useStoreField('service_department').input;
  useEffect(() => {
    if (value) choose(value);
  }, [value]);
  return (
    <SelectField
      name="service_department"
      label={formatMessage({ id: 'console.teach.select_department' })}
      options={(departments ?? []).map(({ id, name }) => ({ value: id, text: name ?? '' }))}
    />
  );
}

/** What is taught belongs to the department of the case. */
function useDepartmentOfCase(): void {
  const dispatch = useAppDispatch();
  const { taskId } = useTeachSubject();
  const task = useAppSelector((state) => selectEntity(state, 'tasks', taskId));
  const id = task?.service_department?.id;
  const type = task?.service_department?.service_department_type_id;
  useEffect(() => {
    if (id) dispatch(faqActions.faqSelectDepartment(id, type));
  }, [dispatch, id, type]);
}

/** What is known of the question that was asked stays, whatever answer it belongs to. */
const KEPT = [
  'faq_trigger',
  'faq_selected',
  'faq_name_selected',
  'case_trigger',
  'faq_initial_question',
] as const;

/** Hands the chosen question on. What was written for another one goes; for the same one it stays. */
function openChosen(
  eid: string | undefined,
  faq: Faq | undefined,
  title: string | undefined,
): Command<Promise<void>> {
  return async (dispatch, getState) => {
    const scratch = getTeachScratch(getState());
    if (scratch.faq_edited !== eid && ('category_faq' in scratch || 'faq_desc' in scratch)) {
      await dispatch(
        workflowScratchThunks.saveToBackEndScratch({ 'scratch.temp_data': pick(scratch, KEPT) }),
      );
    }
    if (!eid) return;
    await dispatch(
      workflowScratchThunks.updateTempDataBackEndScratch({
        ...(faq && { faq_name_selected: faq.name, isVTN: `${faq.is_protected === true}` }),
        isKB: `${title !== undefined}`,
      }),
    );
    dispatch(faqActions.faqSelectFAQtoEdit(eid));
    if (title) await dispatch(faqTeachThunks.setFaqBEScratch(true, null, title));
  };
}
