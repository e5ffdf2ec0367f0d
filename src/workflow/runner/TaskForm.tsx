import { useEffect, useRef, type FocusEvent, type KeyboardEvent } from 'react';
import { isFormValid } from '#/core/forms/formSelectors';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { ErrorForm } from '#/ui/fields/ErrorForm';
import { classNames } from '#/ui/kit/classNames';
import { Loader } from '#/ui/kit/Loader';
import { ScrollArea } from '#/ui/movement/ScrollArea';
import { Block } from '../blocks/Block';
import { WorkflowStepContext } from '../blocks/WorkflowStep';
import { WORKFLOW_FORM, type WorkflowBlock, type WorkflowNav } from '../records';
import { workflowStateActions } from '../workflowStateActions';
import { afterClick } from './afterClick';
import { checkBlocks } from './checkBlocks';
import { focusTask } from './focusTask';
import { StepNotice } from './StepNotice';
import { TaskFooter } from './TaskFooter';
import { TaskHeader } from './TaskHeader';
import { useTaskStep } from './useTaskStep';
import type { WorkflowFormProps } from './WorkflowForm';
import styles from './WorkflowForm.module.css';

interface TaskFormProps extends Omit<WorkflowFormProps, 'task'> {
  readonly blocks: readonly WorkflowBlock[];
  readonly nav: WorkflowNav;
  readonly logo?: WorkflowBlock;
  /** Lies behind all. */
  readonly background?: WorkflowBlock;
}

export function TaskForm(props: TaskFormProps) {
  const {
    blocks,
    nav,
    logo,
    background,
    taskKey,
    initialValues,
    progress,
    isLoading,
    moves,
    onClose,
  } = props;
  const dispatch = useAppDispatch();
  const isValid = useAppSelector((state) => isFormValid(state, WORKFLOW_FORM));
  const { step, press, isBusy, isClosed, isSkipped, isLeading, claims } = useTaskStep(moves, () =>
    onClose?.(),
  );
  const isWaiting = isBusy || isLoading;
  const content = useRef<HTMLDivElement>(null);
  useEffect(() => {
    // Some fields appear only once their first value is there.
    const frame = requestAnimationFrame(() => focusTask(content.current));
    return () => cancelAnimationFrame(frame);
  }, []);

  const { footer } = nav;
  const isFooterShown = footer !== undefined && footer.hide !== true;
  const isPassable = isFooterShown && ((footer.next && !isClosed) || footer.skip);
  const isDeadEnd = !isLoading && !isLeading && !isPassable;
  // Without a button of its own, nothing else would show that something is on its way.
  const isVeiled =
    isLoading && !(isFooterShown && footer.next) && step.hooks.find('submit') === undefined;

  const submit = async () => {
    // Enter comes here past the buttons.
    if (isWaiting || isClosed || (await press('submit'))) return;
    // What the server refused stands at its field by the next drawing.
    requestAnimationFrame(() => {
      content.current?.querySelector<HTMLElement>('[aria-invalid=true]')?.focus();
    });
  };
  const noteBlur = ({ target }: FocusEvent) => {
    const { id } = target;
    if (id) afterClick(() => dispatch(workflowStateActions.onBlurField(id)));
  };
  /** The text of a task without fields has the focus, and Enter goes on. */
  const submitByKey = ({ key, target, currentTarget }: KeyboardEvent<HTMLDivElement>) => {
    if (key === 'Enter' && target === currentTarget) currentTarget.closest('form')?.requestSubmit();
  };
  return (
    <WorkflowStepContext value={step}>
      <ErrorForm
        form={WORKFLOW_FORM}
        subject={taskKey}
        initialValues={initialValues}
        enableReinitialize="merge"
        validate={(values) => checkBlocks(blocks, values)}
        onSubmit={submit}
        className={classNames('qvr-workflow', styles.form, background && styles.pictured)}
      >
        <TaskHeader
          nav={nav}
          progress={progress}
          isWaiting={isWaiting}
          isDeadEnd={isDeadEnd}
          onBack={() => press('back')}
          onLeave={onClose}
        />
        <div className={styles.content} aria-busy={isVeiled || undefined}>
          <ScrollArea indicateScrolling>
            {/* oxlint-disable-next-line jsx-a11y/no-static-element-interactions -- it only takes the focus where nothing else can */}
            <div
              ref={content}
              tabIndex={-1}
              className={`qvr-blocks ${styles.blocks}`}
              onBlur={noteBlur}
              onKeyDown={submitByKey}
            >
              {blocks.map((block) => (
                <Block key={String(block.id)} block={block} />
              ))}
              {logo && <Block block={logo} />}
            </div>
          </ScrollArea>
          {isVeiled && (
            <div className={styles.veil}>
              <Loader size="large" />
            </div>
          )}
        </div>
        <StepNotice blocks={blocks} claims={claims} isHidden={isWaiting} />
        {isFooterShown && (
          <TaskFooter
            next={footer.next}
            skip={footer.skip}
            isWaiting={isWaiting}
            isBlocked={!isValid || isClosed}
            isSkipped={isSkipped}
            onSkip={() => press('skip')}
          />
        )}
        {background && <Block block={background} />}
      </ErrorForm>
    </WorkflowStepContext>
  );
}
