import { useEffect, useEffectEvent, useState } from 'react';
import { useStoreField } from '#/core/forms/useStoreField';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { useIntl } from '#/i18n/useIntl';
import { FieldError } from '#/ui/fields/FieldError';
import { Button } from '#/ui/kit/Button';
import { BlockFrame } from '#/workflow/blocks/BlockFrame';
import type { BlockProps } from '#/workflow/blocks/createBlock';
import { useBlockError } from '#/workflow/blocks/useBlockError';
import { workflowScratchThunks } from '#/workflow/workflowScratchCommands';
import type { FaqResponseLine } from '../../audience/faqResponseLines';
import type { answersDefinition } from '../teachingDefinitions';
import { useKeepOnBack } from '../useKeepOnBack';
import { useTeachSubject } from '../useTeachSubject';
import { AnswerCard } from './AnswerCard';
import { AnswerDialog } from './AnswerDialog';
import styles from './answers.module.css';
import {
  copyLine,
  groupAnswers,
  readLines,
  wantsAnotherAnswer,
  writeLines,
  type AnswerGroup,
} from './groupAnswers';

/** All answers to a question, each with the people for whom it is. */
export function AnswersBlock({
  id,
  addFromMessage,
  addNewWithModal,
  buttonAddResponseText,
  buttonShowBottomAfter,
  isEditable,
  nonEmptyLineRequired,
  readOnly,
  showAddResponse,
}: BlockProps<typeof answersDefinition>) {
  const { formatMessage } = useIntl();
  const error = useBlockError();
  const { value, onChange } = useStoreField(id).input;
  const { taskId, title } = useTeachSubject();
  const another = useAnotherAnswer(value, onChange, !addNewWithModal);
  const [opened, setOpened] = useState<AnswerGroup | 'new'>();
  useKeepOnBack();

  const lines = readLines(value);
  const groups = groupAnswers(lines);
  const write = (next: readonly FaqResponseLine[]) => onChange(writeLines(next));
  const change = (group: AnswerGroup, edit: (line: FaqResponseLine) => FaqResponseLine) =>
    write(lines.map((line) => (line.answerEID === group.answerEID ? edit(line) : line)));

  const addButton = !readOnly && (
    <Button
      basic
      icon="add"
      className={styles.add}
      active={another.isWanted}
      aria-pressed={addNewWithModal ? undefined : another.isWanted}
      aria-haspopup={addNewWithModal ? 'dialog' : undefined}
      onClick={addNewWithModal ? () => setOpened('new') : another.toggle}
    >
      {buttonAddResponseText || formatMessage({ id: 'console.teach.add_new' })}
    </Button>
  );
  const isAddedBelow =
    !isEditable && buttonShowBottomAfter > 0 && lines.length >= buttonShowBottomAfter;
  return (
    <BlockFrame className="blocks-top">
      <div className={styles.answers}>
        {(!isEditable || showAddResponse) && addButton}
        {groups.map((group) => (
          <AnswerCard
            key={group.key}
            group={group}
            onRemove={
              groups.length > 1 && !group.isProtected && !readOnly
                ? () => write(lines.filter((line) => !group.lines.includes(line)))
                : undefined
            }
            onEdit={
              isEditable && group.isActive && !group.isProtected && !readOnly
                ? () => setOpened(group)
                : undefined
            }
            onCopy={
              isEditable && group.isProtected && !readOnly
                ? () => {
                    const copied = lines.filter((line) => line.answerEID === group.answerEID);
                    write([...lines, ...copied.map(copyLine)]);
                  }
                : undefined
            }
            onToggle={
              group.isProtected && !readOnly
                ? () =>
                    change(group, (line) => ({
                      ...line,
                      main_answer_active: !(line.main_answer_active ?? true),
                    }))
                : undefined
            }
          />
        ))}
        {error && <FieldError pointing="above" inputName={id} error={error} />}
        {isAddedBelow && addButton}
        {another.isWanted && (
          <p className={styles.hint}>{formatMessage({ id: 'console.teach.write_next' })}</p>
        )}
      </div>
      {opened && (
        <AnswerDialog
          group={opened === 'new' ? undefined : opened}
          others={lines}
          isLineRequired={nonEmptyLineRequired}
          isUploadedLater={showAddResponse}
          caseId={addFromMessage && !title ? taskId : undefined}
          onClose={() => setOpened(undefined)}
          onSave={(edited) => {
            const old = opened === 'new' ? [] : opened.lines;
            write([...lines.filter((line) => !old.includes(line)), ...edited]);
          }}
        />
      )}
    </BlockFrame>
  );
}

/** Another answer is written in a step of its own, which looks into the request for whether it was wanted. */
function useAnotherAnswer(value: unknown, onChange: (value: unknown) => void, isOffered: boolean) {
  const dispatch = useAppDispatch();
  const isWanted = isOffered && wantsAnotherAnswer(value);
  const isRemembered = useAppSelector(
    ({ workflowState }) => workflowState.frontendScratch['createNewResponse'] === true,
  );
  const want = (isWantedNow: boolean) => {
    onChange(writeLines(readLines(value), isWantedNow));
    const remembered = { createNewResponse: isWantedNow };
    dispatch(workflowScratchThunks.updateFrontEndScratch(remembered)).catch(passOver);
  };
  const forget = useEffectEvent(() => {
    if (isWanted || (isOffered && isRemembered)) want(false);
  });
  useEffect(() => forget(), []);
  return { isWanted, toggle: () => want(!isWanted) };
}
