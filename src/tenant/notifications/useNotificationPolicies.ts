import { useCallback, useEffect, useRef, useState } from 'react';
import { useAppDispatch } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { RunningWork } from '#/core/store/runningWork';
import { useLoad } from '#/core/store/useLoad';
import { notificationPolicyThunks } from './policyCommands';
import { NO_FILTERS, type PolicyFilters } from './policyFilters';
import { ALL, type Channel, type ChannelCondition, type NotificationPolicy } from './records';

const CHANGING_PAUSE = 1000;

type Conditions = readonly ChannelCondition[];

/**
 * The policies that the filters let through, and how to change one. They are loaded with the page, after `prepare`, and
 * again a moment after each change of the filters.
 */
export function useNotificationPolicies(filters: PolicyFilters, prepare: () => Promise<void>) {
  const dispatch = useAppDispatch();
  /** Nothing at first: then all are loaded. */
  const [asked, setAsked] = useState<PolicyFilters>();
  useEffect(() => {
    const timer = setTimeout(() => setAsked(filters), CHANGING_PAUSE);
    return () => clearTimeout(timer);
  }, [filters]);

  const [saves] = useState(() => new RunningWork());
  const presses = useRef(0);
  const { state, answer, setAnswer, reload } = useLoad(
    useCallback(async () => {
      if (!asked) await prepare();
      let policies: readonly NotificationPolicy[];
      let seen: number;
      do {
        // What the server knew before a press would turn that switch back.
        // oxlint-disable-next-line no-await-in-loop
        await saves.settle();
        seen = presses.current;
        // oxlint-disable-next-line no-await-in-loop
        policies = await dispatch(notificationPolicyThunks.loadPolicies(asked ?? NO_FILTERS));
      } while (seen !== presses.current);
      // Beside them, what each will be once its saves have ended.
      return { policies, next: new Map<number, Promise<Conditions>>() };
    }, [dispatch, asked, prepare, saves]),
  );

  const change = useCallback(
    (update: (policy: NotificationPolicy) => NotificationPolicy) =>
      setAnswer((last) => last && { ...last, policies: last.policies.map(update) }),
    [setAnswer],
  );

  const next = answer?.next;
  /** A channel that a colleague has switched since the page was opened stays as they left it. */
  const readConditions = useCallback(
    async ({ id, feature = ALL, audience = ALL }: NotificationPolicy, known: Conditions) => {
      const filter = { search: '', feature, audiences: [audience] };
      const rows = await dispatch(notificationPolicyThunks.loadPolicies(filter)).catch(passOver);
      return rows?.find((row) => row.id === id)?.conditions ?? known;
    },
    [dispatch],
  );
  /** Ends when it is known whether that is stored. Each save goes out on what the one before has left. */
  const switchChannel = useCallback(
    async (pressed: NotificationPolicy, channel: Channel, isOn: boolean) => {
      const { id, conditions } = pressed;
      presses.current += 1;
      const save = (next?.get(id) ?? Promise.resolve(conditions)).then(async (known) => {
        const before = await readConditions(pressed, known);
        const after = setChannel(before, channel, isOn);
        try {
          await dispatch(notificationPolicyThunks.saveChannels(id, after));
          return after;
        } catch (error) {
          passOver(error);
          return before;
        }
      });
      next?.set(id, save);
      const stored = await saves.follow(save);
      change((policy) => (policy.id === id ? { ...policy, conditions: stored } : policy));
    },
    [dispatch, next, saves, change, readConditions],
  );

  const isWaiting = (asked ?? NO_FILTERS) !== filters;
  return {
    state: isWaiting ? ('loading' as const) : state,
    policies: answer?.policies,
    reload,
    switchChannel,
    /** The filter by channel goes by what holds now. */
    listAnew: () => change((policy) => ({ ...policy, listedFor: policy.conditions })),
  };
}

export function setChannel(conditions: Conditions, channel: Channel, isOn: boolean): Conditions {
  const others = conditions.filter(({ type }) => type !== channel);
  if (!isOn) return others;
  if (others.length < conditions.length) return conditions;
  const condition = channel === 'EMAIL' ? 'IN_APP,DESKTOP' : 'ALWAYS';
  return [...conditions, { condition, type: channel }];
}
