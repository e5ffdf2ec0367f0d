import { useEffect, useEffectEvent, useState } from 'react';
import { askToConfirm } from '#/backend/shells/askToConfirm';
import { formActions } from '#/core/forms/formActions';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { BlockModal } from '#/ui/modals/BlockModal';
import { tellInToast } from '#/workflow/describeStepFailure';
import { WORKFLOW_FORM } from '#/workflow/records';
import type { FaqResponseLine } from '../../audience/faqResponseLines';
import type { AudienceCondition } from '../../audience/records';
import { faqLineThunks } from '../../faqLineCommands';
import { useEditedAudience } from '../AudienceField';
import { keepFile } from '../lines/keepFile';
import { LinesEditor } from '../lines/LinesEditor';
import { isBlankValue, writeLine } from '../lines/lineValue';
import { useEditedLines } from '../lines/useEditedLines';
import { TellwynSays } from '../TellwynSays';
import styles from './answers.module.css';
import { AUDIENCE_FIELD, AudienceSection } from './AudienceSection';
import type { AnswerGroup } from './groupAnswers';

interface AnswerDialogProps {
  /** Nothing for a new answer. */
  readonly group?: AnswerGroup;
  /** All lines of the question. */
  readonly others: readonly FaqResponseLine[];
  readonly isLineRequired: boolean;
  /** Files wait until the answer is saved; otherwise they go to the stored answer at once. */
  readonly isUploadedLater: boolean;
  /** Whose conversation offers lines. */
  readonly caseId?: number;
  readonly onClose: () => void;
  readonly onSave: (lines: readonly FaqResponseLine[]) => void;
}

const LONGEST_TITLE = 30;

/** Writes one answer, over the step that shows them all. */
export function AnswerDialog({
  group,
  others,
  isLineRequired,
  isUploadedLater,
  caseId,
  onClose,
  onSave,
}: AnswerDialogProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { lines, addFile, begin } = useEditedLines();
  const audience = useEditedAudience(AUDIENCE_FIELD);
  const [isReading, setReading] = useState(false);
  const isAttaching = useAppSelector(({ adminFaqs }) => adminFaqs.isLoadingImage) || isReading;
  const [isDirty, setDirty] = useState(false);
  const handleDirty = () => setDirty(true);

  const open = useEffectEvent(() => {
    const edited = { 0: { locationdeptrole: group ? numberIds(group.audience) : {} } };
    dispatch(formActions.change(WORKFLOW_FORM, AUDIENCE_FIELD, edited));
    begin(group?.lines ?? []);
  });
  useEffect(() => open(), []);

  const attach = async (file: File) => {
    const { answerEID } = group ?? {};
    setReading(true);
    try {
      if (isUploadedLater || !answerEID) {
        const waiting = [
          ...others.map(({ response }) => response),
          ...lines.map((one) => one.value),
        ];
        addFile(await dispatch(keepFile(file, waiting)));
      } else {
        const {
          attachment_url: address,
          eid,
          url,
        } = await dispatch(faqLineThunks.addFileToFaq(answerEID, file));
        addFile({ eid, url: address ?? url });
      }
    } catch (error) {
      dispatch(tellInToast('console.teach.not_attached', error));
    }
    setReading(false);
  };
  const close = async () => {
    const question = { text: 'message.unsaved_changes_dialog' } as const;
    if (!isDirty || (await askToConfirm(question))) onClose();
  };
  const hasBlank = lines.some(({ value }) => isBlankValue(value));
  const save = () => {
    const written = lines
      .filter(({ value }) => !isBlankValue(value))
      .map((line) => toAnswerLine(writeLine(line), audience, group));
    onSave(written);
    onClose();
  };
  return (
    <BlockModal
      open
      onClose={() => void close()}
      modalTitle={
        group
          ? formatMessage({ id: 'console.teach.edit' }, { audience: shorten(group.summary) })
          : formatMessage({ id: 'console.teach.new_answer' })
      }
      modalActions={
        <Button
          primary
          size="large"
          disabled={
            !isDirty ||
            isAttaching ||
            (hasBlank && (isLineRequired || lines.every(({ value }) => isBlankValue(value))))
          }
          onClick={save}
        >
          {formatMessage({ id: 'label.save' })}
        </Button>
      }
    >
      <div className={styles.dialog}>
        <TellwynSays text={formatMessage({ id: 'console.teach.concise' })} />
        <AudienceSection onDirty={handleDirty} />
        <section className={styles.section}>
          <h3 className={styles.label}>{formatMessage({ id: 'label.faq_answer' })}</h3>
          <LinesEditor
            isRequired={isLineRequired}
            caseId={caseId}
            isAttaching={isAttaching}
            onAttach={(file) => void attach(file)}
            onDirty={handleDirty}
          />
        </section>
      </div>
    </BlockModal>
  );
}

function shorten(text: string): string {
  return text.length > LONGEST_TITLE ? `${text.slice(0, LONGEST_TITLE)}...` : text;
}

/** It stays in its answer, and its place follows from the list. */
function toAnswerLine(
  { order: _order, ...line }: FaqResponseLine,
  audience: AudienceCondition,
  group: AnswerGroup | undefined,
): FaqResponseLine {
  const { answerEID = group?.answerEID } = line;
  return { ...line, ...(answerEID && { answerEID }), locationdeptrole: audience };
}

/** Pickers compare numbers. */
function numberIds(audience: AudienceCondition): AudienceCondition {
  const lists = Object.entries(audience).map(([key, entries]) => [
    key,
    Array.isArray(entries)
      ? entries.map((entry) =>
          /^\d+$/.test(entry.id) ? { ...entry, id: Number(entry.id) } : entry,
        )
      : entries,
  ]);
  return Object.fromEntries(lists) as AudienceCondition;
}
