import { useStoreField } from '#/core/forms/useStoreField';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { Message } from '#/ui/kit/Message';
import { Radio } from '#/ui/kit/Radio';
import { TryAgainButton } from '#/ui/text/TryAgainButton';
import { BlockFrame } from '#/workflow/blocks/BlockFrame';
import type { BlockProps } from '#/workflow/blocks/createBlock';
import { useHold, useOwnMove } from '#/workflow/blocks/WorkflowStep';
import { workflowStateActions } from '#/workflow/workflowStateActions';
import { faqTeachThunks } from '../teachCommands';
import { getTeachScratch } from '../teachScratch';
import { findTaughtCase } from './findTaughtCase';
import styles from './teaching.module.css';
import type { teachDefinition } from './teachingDefinitions';
import { usePreparation } from './usePreparation';
import { useTeachSubject } from './useTeachSubject';

/** Begins to teach the question of a case. */
export function BeginTeachingBlock() {
  const dispatch = useAppDispatch();
  const { taskId } = useTeachSubject();
  const hasBegun = useAppSelector((state) => Object.keys(getTeachScratch(state)).length > 0);
  const isLost = !hasBegun && !taskId;
  const retry = usePreparation(async () => {
    if (hasBegun || isLost) return;
    await dispatch(findTaughtCase(taskId));
    await dispatch(faqTeachThunks.setTeachTellwynBEScratch(taskId));
  });
  return (
    <BlockFrame>
      {isLost && <NoSubject reason="No taskId has been passed in the query parameters" />}
      {retry && <TryAgainButton onTry={retry} />}
    </BlockFrame>
  );
}

/** Looks whether the agent knows an answer already, and asks whether it is the right one. Without any it goes on. */
export function MatchQuestionBlock({ id }: BlockProps<typeof teachDefinition>) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const step = useOwnMove();
  const { articleId, taskId, title } = useTeachSubject();
  const { value, onChange } = useStoreField(id).input;
  const { case_trigger: match, faq_question: begun } = useAppSelector(getTeachScratch);
  // Whoever goes on from the feed has left the case, but not the question.
  const phrase = title ?? (taskId ? undefined : (begun ?? undefined));
  const isLost = !value && !taskId && !phrase && !articleId;
  const retry = usePreparation(async () => {
    // Whoever comes back finds what they have chosen, and all that was written since.
    if (value || isLost) return;
    await dispatch(findTaughtCase(taskId));
    const task = await dispatch(faqTeachThunks.setTeachTellwynBEScratch(taskId, phrase));
    const faq = await dispatch(faqTeachThunks.getFAQMatchByTrigger(task, phrase));
    onChange(faq ? 'match' : 'no_match');
    if (faq) dispatch(workflowStateActions.updateAttributesFromBEScratch());
    else void step.proceed();
  });
  const choices = [
    ['match', 'console.teach.update_responses'],
    ['no_match', 'console.teach.wrong_match'],
  ] as const;
  return (
    <BlockFrame>
      {isLost && (
        <NoSubject reason="No taskId or Title and ID has been passed in the query parameters" />
      )}
      {retry && <TryAgainButton onTry={retry} />}
      {Boolean(value) && !match && <p>{formatMessage({ id: 'console.teach.no_match' })}</p>}
      {Boolean(value) && match && (
        <fieldset className={styles.choices}>
          <legend className="only-heard">{match}</legend>
          {choices.map(([choice, text]) => (
            <Radio
              key={choice}
              name={id}
              value={choice}
              label={formatMessage({ id: text })}
              checked={value === choice}
              onChange={() => onChange(choice)}
            />
          ))}
        </fieldset>
      )}
    </BlockFrame>
  );
}

/** Without a question there is nothing to go on with. */
function NoSubject({ reason }: { readonly reason: string }) {
  const { formatMessage } = useIntl();
  useHold('closed');
  return (
    <Message kind="error" header={formatMessage({ id: 'label.error' })}>
      {reason}
    </Message>
  );
}
