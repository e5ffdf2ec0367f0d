import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import type { FormValues } from '#/core/forms/formRecord';
import { getFormValues } from '#/core/forms/formSelectors';
import { useAppDispatch } from '#/core/store/hooks';
import { useIsShown } from '#/ui/useIsShown';
import { StepHooks, type Proceed, type StepHook, type StepKind } from '../blocks/StepHooks';
import type { Hold, WorkflowStep } from '../blocks/WorkflowStep';
import { WORKFLOW_FORM, type WorkflowRequest } from '../records';

/** How a task goes on. Each tells whether it has; a failure counts as no. */
export interface TaskMoves {
  /** Null moves on without saving. */
  readonly submit: (values: FormValues | null) => Promise<boolean>;
  readonly back?: () => Promise<boolean>;
  readonly skip?: () => Promise<boolean>;
  /** Comes before all work of the blocks. True: another window was quicker, and the task is over. */
  readonly catchUp?: () => Promise<boolean>;
  /** A block has moved on by itself. */
  readonly tellMove?: (request: WorkflowRequest) => void;
}

/** Lets the blocks of a task do their work before it moves on. One press at a time: two moves would pass over a task. */
export function useTaskStep(moves: TaskMoves, close: () => void) {
  const dispatch = useAppDispatch();
  const [hooks] = useState(() => new StepHooks());
  const [isWorking, setWorking] = useState(false);
  const [holds, hold] = useOwned<Hold>();
  const [claims, claimErrors] = useOwned<string>();
  const latest = useRef({ moves, close });
  useEffect(() => {
    latest.current = { moves, close };
  });
  const isRunning = useRef(false);
  const isShown = useIsShown();

  const press = useCallback(
    async (kind: StepKind, hook: StepHook = hooks.find(kind) ?? goOn): Promise<boolean> => {
      if (isRunning.current) return false;
      let move: Promise<boolean> | undefined;
      const proceed: Proceed = (values) => {
        // Whoever has left meanwhile stays where they are.
        if (!isShown.current) return Promise.resolve(false);
        const { submit, back, skip } = latest.current.moves;
        const save = () =>
          submit(
            values === undefined
              ? dispatch((_dispatch, getState) => getFormValues(getState(), WORKFLOW_FORM))
              : values,
          );
        move ??= ({ submit: save, back, skip }[kind] ?? stay)().catch(stayUnlessBroken);
        return move;
      };
      isRunning.current = true;
      setWorking(true);
      try {
        // Without an answer the step itself finds out.
        if (await latest.current.moves.catchUp?.().catch(stayUnlessBroken)) return true;
        if (kind === 'submit' && !(await hooks.saveChoices())) return false;
        await hook(proceed);
        return (await move) ?? false;
      } catch (error) {
        return stayUnlessBroken(error);
      } finally {
        isRunning.current = false;
        setWorking(false);
      }
    },
    [dispatch, hooks, isShown],
  );

  const step = useMemo<WorkflowStep>(
    () => ({
      hooks,
      hold,
      claimErrors,
      proceed: (values) => press('submit', (proceed) => proceed(values)),
      tellMove: (request) => latest.current.moves.tellMove?.(request),
      close: () => latest.current.close(),
    }),
    [hooks, hold, claimErrors, press],
  );
  return {
    step,
    press,
    isBusy: isWorking || holds.includes('busy'),
    isClosed: holds.includes('closed'),
    isSkipped: holds.includes('skipped'),
    /** A block leads on or out, whatever buttons the task has. */
    isLeading: holds.includes('leading'),
    /** Names of the fields whose errors a block shows. */
    claims,
  };
}

const goOn: StepHook = (proceed) => proceed();
const stay = () => Promise.resolve(false);

/** Commands tell people of their failures themselves; a bug has nobody else to tell of it. */
function stayUnlessBroken(error: unknown): false {
  if (error instanceof TypeError || error instanceof ReferenceError) throw error;
  return false;
}

/** What several components say of themselves, each for as long as it is there. */
function useOwned<Value>() {
  const [values, setValues] = useState<ReadonlyMap<string, Value>>(new Map());
  const set = useCallback((owner: string, value: Value | undefined) => {
    setValues((known) => {
      if (known.get(owner) === value) return known;
      const next = new Map(known);
      if (value === undefined) next.delete(owner);
      else next.set(owner, value);
      return next;
    });
  }, []);
  return [useMemo(() => [...values.values()], [values]), set] as const;
}
