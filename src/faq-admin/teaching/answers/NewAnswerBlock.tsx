import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { areValuesEqual } from '#/core/forms/areValuesEqual';
import { formActions } from '#/core/forms/formActions';
import { useFieldCheck } from '#/core/forms/useFieldCheck';
import { useStoreField } from '#/core/forms/useStoreField';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import type { RootState } from '#/core/store/rootState';
import { useIntl } from '#/i18n/useIntl';
import { FieldError } from '#/ui/fields/FieldError';
import { BlockFrame } from '#/workflow/blocks/BlockFrame';
import type { BlockProps } from '#/workflow/blocks/createBlock';
import { FixedAnswer } from '#/workflow/blocks/FixedAnswer';
import { useBlockError } from '#/workflow/blocks/useBlockError';
import { useBusyBlock } from '#/workflow/blocks/WorkflowStep';
import { tellInToast } from '#/workflow/describeStepFailure';
import { WORKFLOW_FORM } from '#/workflow/records';
import { describeAudienceConditions } from '../../audience/describeAudienceConditions';
import type { FaqResponseLine } from '../../audience/faqResponseLines';
import { useEditedAudience } from '../AudienceField';
import { keepFile } from '../lines/keepFile';
import { LinesEditor } from '../lines/LinesEditor';
import { isBlankValue, writeLine } from '../lines/lineValue';
import { LINES_FIELD, useEditedLines } from '../lines/useEditedLines';
import type { newAnswerDefinition } from '../teachingDefinitions';
import { useKeepOnBack } from '../useKeepOnBack';
import { useTeachSubject } from '../useTeachSubject';
import styles from './answers.module.css';
import { AUDIENCE_FIELD, AudienceSection } from './AudienceSection';
import { readLines } from './groupAnswers';

/** Writes one answer beside those that there are: a further one where that was asked for, else the last one again. */
export function NewAnswerBlock({
  id,
  charLimit,
  checkMessage,
  emptyState,
  labelText,
  nonEmptyLineRequired,
  placeholder,
  readOnly,
  rows,
}: BlockProps<typeof newAnswerDefinition>) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const error = useBlockError();
  const { taskId, title } = useTeachSubject();
  const { lines, addFile } = useEditedLines();
  const others = useWrittenAnswer(id);
  useKeepOnBack();
  const isMissing = lines.length === 0 || lines.some(({ value }) => isBlankValue(value));
  useFieldCheck(LINES_FIELD, nonEmptyLineRequired ? () => isMissing : undefined);
  // Without the wait, the answer would go on without its file.
  const [isAttaching, setAttaching] = useState(false);
  useBusyBlock(isAttaching);

  if (readOnly && emptyState.readOnly && emptyState.value && lines.every(isEmptyLine)) {
    return (
      <BlockFrame>
        <FixedAnswer label={labelText} text={emptyState.value} />
      </BlockFrame>
    );
  }
  const attach = async (file: File) => {
    const waiting = [...others.map(({ response }) => response), ...lines.map((one) => one.value)];
    setAttaching(true);
    try {
      addFile(await dispatch(keepFile(file, waiting)));
    } catch (failure) {
      dispatch(tellInToast('console.teach.not_attached', failure));
    }
    setAttaching(false);
  };
  return (
    <BlockFrame className="blocks-top">
      <div className={styles.answers}>
        <AudienceSection />
        <section className={styles.section}>
          <h3 className={styles.label}>{labelText || formatMessage({ id: 'label.faq_answer' })}</h3>
          <LinesEditor
            isRequired={nonEmptyLineRequired}
            maxLength={charLimit}
            placeholder={placeholder}
            rows={rows}
            readOnly={readOnly}
            caseId={checkMessage && !title ? taskId : undefined}
            isAttaching={isAttaching}
            onAttach={(file) => void attach(file)}
          />
          {error && <FieldError pointing="above" inputName={id} error={error} />}
        </section>
      </div>
    </BlockFrame>
  );
}

const isEmptyLine = ({ value }: { readonly value: unknown }) => value === '';

/** Keeps the field of the block as the lines and their audience say. Gives the lines of all other answers. */
function useWrittenAnswer(id: string): readonly FaqResponseLine[] {
  const dispatch = useAppDispatch();
  const { value, onChange } = useStoreField(id).input;
  const audience = useEditedAudience(AUDIENCE_FIELD);
  const { lines, begin } = useEditedLines();
  const isFurther = useAppSelector(
    ({ workflowState }) => workflowState.frontendScratch['createNewResponse'] === true,
  );
  const [{ edited, others }] = useState(() => {
    const known = readLines(value);
    const last = isFurther ? undefined : known.at(-1);
    const own = last ? known.filter((line) => isForSame(line, last)) : [];
    return { edited: own, others: known.filter((line) => !own.includes(line)) };
  });

  const start = useEffectEvent(() => {
    // Whose session has ended in the middle of it finds it again.
    if (dispatch(hasInterruptedLines)) return;
    const holder = { locationdeptrole: edited[0]?.locationdeptrole ?? {} };
    dispatch(formActions.change(WORKFLOW_FORM, AUDIENCE_FIELD, { 0: holder }));
    begin(edited);
  });
  const write = useEffectEvent(() => {
    const written = lines
      .filter((line) => !isBlankValue(line.value))
      .map((line) => ({ ...writeLine(line), locationdeptrole: audience }));
    const next = Object.fromEntries([...others, ...written].entries());
    if (!areValuesEqual(value, next)) onChange(next);
  });
  const hasBegun = useRef(false);
  useEffect(() => {
    if (hasBegun.current) write();
    else start();
    hasBegun.current = true;
  }, [lines, audience]);
  return others;
}

const hasInterruptedLines = (_dispatch: unknown, getState: () => RootState) => {
  const { initialValues, values } = getState().form[WORKFLOW_FORM] ?? {};
  return !areValuesEqual(values?.[LINES_FIELD], initialValues?.[LINES_FIELD]);
};

function isForSame(one: FaqResponseLine, other: FaqResponseLine): boolean {
  const [key, otherKey] = [one, other].map(
    (line) => describeAudienceConditions(line.locationdeptrole ?? {}).locationDeptRoleName,
  );
  return key === otherKey;
}
