import { useEffect, useEffectEvent, useMemo, useState } from 'react';
import { isFormPristine, isFormValid } from '#/core/forms/formSelectors';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { AbandonQuestion } from '#/lumeno/actions/AbandonQuestion';
import { LeaveQuestion } from '#/lumeno/admin/LeaveQuestion';
import { Button } from '#/ui/kit/Button';
import { Checkbox } from '#/ui/kit/Checkbox';
import { ConfirmDialog } from '#/ui/kit/ConfirmDialog';
import { Field } from '#/ui/kit/Field';
import { lateModule } from '#/ui/kit/lateModule';
import { Loader } from '#/ui/kit/Loader';
import { Message } from '#/ui/kit/Message';
import { Segment } from '#/ui/kit/Segment';
import { answerLinesFromEditor } from '../../answers/answerLinesFromEditor';
import { AnswerChangedError } from '../../answerVersions';
import { AudienceConditionPicker } from '../../audience/AudienceConditionPicker';
import { getDatesForm, getEditedConditionText } from '../../editedAnswer';
import { faqAdminActions } from '../../faqAdminActions';
import type { Faq, FaqAnswer } from '../../records';
import { sortLines } from '../../sortLines';
import { AnswerDates } from './AnswerDates';
import { createAudienceSelector, hasAudience } from './audienceNames';
import styles from './FaqResponse.module.css';
import { FaqResponsePreview } from './FaqResponsePreview';
import { endWriting, type InterruptedAnswer } from './interruptedAnswer';
import { describeSaveFailure, isFoundAsArticle, saveResponse } from './saveResponse';

interface FaqResponseFormProps {
  readonly faq: Faq;
  /** The answer as it was when somebody began to edit it. A new one has no eid. */
  readonly opened: FaqAnswer;
  /** The same as it is now: a colleague may have saved it since, or deleted it. */
  readonly current?: FaqAnswer;
  /** What was written here when a session ended in the middle of it. */
  readonly interrupted?: InterruptedAnswer;
  /** Gets the eid of what was saved, and nothing when it was given up. */
  readonly onDone: (savedEid?: string) => void;
}

const useLateEditor = lateModule(() => import('../../answers/editor/FaqResponseEditor'));

/** Writes one answer, says whom it is for, and when. Nothing that was typed goes before it is saved or given up. */
export function FaqResponseForm({
  faq,
  opened,
  current,
  interrupted,
  onDone,
}: FaqResponseFormProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const editor = useLateEditor(true);
  const { eid = '' } = opened;
  const [selectAudience] = useState(createAudienceSelector);
  const audience = useAppSelector((state) => selectAudience(state, opened));
  const isAudienceChanged = useAppSelector(
    (state) =>
      (getEditedConditionText(state, eid, opened) ?? opened.condition ?? '') !==
      (opened.condition ?? ''),
  );
  const areDatesChanged = useAppSelector((state) => !isFormPristine(state, getDatesForm(eid)));
  const isArticle = useAppSelector((state) => isFoundAsArticle(state, faq));
  const areDatesRight = useAppSelector((state) => isFormValid(state, getDatesForm(eid)));

  const storedLines = useMemo(() => sortLines(opened), [opened]);
  /** Nothing while the text says what is stored. It may hold whole files: never compare it. */
  const [text, setText] = useState(interrupted?.text);
  const [isElse, setElse] = useState(interrupted?.isElse ?? opened.else_condition ?? false);
  const [isSaving, setSaving] = useState(false);
  const [filesOnTheirWay, countFiles] = useState(0);
  const [failure, setFailure] = useState<{ readonly text: string; readonly isConflict: boolean }>();
  const [question, setQuestion] = useState<'switch' | 'abandon'>();
  const isDirty =
    text !== undefined ||
    filesOnTheirWay > 0 ||
    isAudienceChanged ||
    areDatesChanged ||
    isElse !== (opened.else_condition ?? false);
  const isBlank = text ? text.value.flat().length === 0 : !eid;
  const end = useEffectEvent(() =>
    dispatch(endWriting(faq.eid, isDirty ? { opened, text, isElse } : undefined)),
  );
  useEffect(() => {
    const { audience: chosen } = interrupted ?? {};
    if (chosen) dispatch(faqAdminActions.editConditionForAnswer(eid, chosen));
    return () => {
      end();
      dispatch(faqAdminActions.resetEditCondition(eid));
    };
  }, [dispatch, eid, interrupted]);

  const canSave = isDirty && !isBlank && areDatesRight;

  const save = async () => {
    setQuestion(undefined);
    setFailure(undefined);
    setSaving(true);
    try {
      const lines = text && answerLinesFromEditor(text.value, storedLines);
      onDone(await dispatch(saveResponse(faq, opened, lines, isElse)));
    } catch (error) {
      setFailure({
        text: describeSaveFailure(error),
        isConflict: error instanceof AnswerChangedError,
      });
      setSaving(false);
    }
  };
  const handleSave = () => {
    // Articles are found by their text, whoever asks.
    if (isArticle && !isElse && hasAudience(audience)) setQuestion('switch');
    else void save();
  };
  return (
    <Segment raised data-unsaved={isDirty || undefined} className={styles.form}>
      <div className={styles.fields} inert={isSaving} aria-busy={isSaving || undefined}>
        <div className={styles.text}>
          {editor ? (
            <editor.FaqResponseEditor
              lines={storedLines}
              edited={interrupted?.text}
              getEditorState={setText}
              onReadFile={(isOnItsWay) => countFiles((count) => count + (isOnItsWay ? 1 : -1))}
            />
          ) : (
            <Loader />
          )}
          {failure?.isConflict && current && (
            <section className={styles.theirs}>
              <h3>{formatMessage({ id: 'console.faqs.theirs' })}</h3>
              <FaqResponsePreview faqEid={faq.eid} answer={current} />
            </section>
          )}
        </div>
        <div className={styles.settings}>
          <h3>{formatMessage({ id: 'console.faqs.applies_to' })}</h3>
          {!isElse && (
            <AudienceConditionPicker
              formValues={audience}
              changeField={(value, key) =>
                dispatch(faqAdminActions.editConditionForAnswer(eid, { ...audience, [key]: value }))
              }
              pickLocation
              pickDept
              pickRole
              pickOS
              // Older answers may know these kinds, too.
              pickComputer={Boolean(audience.computerType)}
              pickMobile={Boolean(audience.mobileType)}
              noRootPreselect
              disableRemoteAndNewHires
            />
          )}
          <Field hint={formatMessage({ id: 'console.faqs.alternative_hint' })}>
            <Checkbox
              label={formatMessage({ id: 'console.faqs.alternative' })}
              checked={isElse}
              onChange={({ target }) => setElse(target.checked)}
            />
          </Field>
          <AnswerDates answer={opened} />
        </div>
      </div>
      <div className={styles.bar}>
        {failure && (
          <Message kind="error" size="tiny" header={failure.text} className={styles.failure}>
            {formatMessage({ id: 'console.page.not_saved' })}
          </Message>
        )}
        <Button
          primary
          loading={isSaving || filesOnTheirWay > 0}
          disabled={!isSaving && !canSave}
          onClick={handleSave}
        >
          {formatMessage({ id: 'label.save' })}
        </Button>
        <Button
          basic
          disabled={isSaving}
          onClick={() => (isDirty ? setQuestion('abandon') : onDone())}
        >
          {formatMessage({ id: 'label.cancel' })}
        </Button>
      </div>
      <LeaveQuestion isDirty={isDirty} />
      <AbandonQuestion
        open={question === 'abandon'}
        onCancel={() => setQuestion(undefined)}
        onConfirm={() => onDone()}
      />
      <ConfirmDialog
        open={question === 'switch'}
        header={formatMessage({ id: 'console.faqs.switch' })}
        content={
          <>
            <p>{formatMessage({ id: 'console.faqs.switch_text' })}</p>
            <p>{formatMessage({ id: 'console.faqs.switch_question' })}</p>
          </>
        }
        cancelButton={formatMessage({ id: 'message.no' })}
        confirmButton={formatMessage({ id: 'message.yes' })}
        onCancel={() => setQuestion(undefined)}
        onConfirm={() => void save()}
      />
    </Segment>
  );
}
