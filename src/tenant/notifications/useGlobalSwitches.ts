import { useCallback, useRef, useState } from 'react';
import { useAppDispatch } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { notificationPolicyThunks } from './policyCommands';
import type { GlobalChannel } from './records';

interface GlobalSwitch {
  readonly isOff: boolean;
  /** The company has no record of it yet. */
  readonly isMissing: boolean;
}

/** The channels that can be switched off for everybody; absent until somebody knows. */
export function useGlobalSwitches() {
  const dispatch = useAppDispatch();
  const [switches, setSwitches] = useState<Partial<Record<GlobalChannel, GlobalSwitch>>>({});
  const saving = useRef(new Set<GlobalChannel>());
  const set = useCallback(
    (channel: GlobalChannel, value: GlobalSwitch) =>
      setSwitches((last) => ({ ...last, [channel]: value })),
    [],
  );

  const read = useCallback(async () => {
    for (const channel of ['EMAIL', 'SMS'] as const) {
      // One after the other, as the server is used to it.
      // oxlint-disable-next-line no-await-in-loop
      const isOff = await dispatch(notificationPolicyThunks.readGlobalSwitch(channel)).catch(
        passOver,
      );
      set(channel, { isOff: isOff ?? false, isMissing: isOff === undefined });
    }
  }, [dispatch, set]);

  const toggle = async (channel: GlobalChannel) => {
    const before = switches[channel];
    // A second press would make a second record.
    if (!before || saving.current.has(channel)) return;
    saving.current.add(channel);
    const isOff = !before.isOff;
    set(channel, { ...before, isOff });
    try {
      await dispatch(
        before.isMissing
          ? notificationPolicyThunks.createGlobalSwitch(channel)
          : notificationPolicyThunks.saveGlobalSwitch(channel, isOff),
      );
      set(channel, { isOff, isMissing: false });
    } catch (error) {
      set(channel, before);
      passOver(error);
    } finally {
      saving.current.delete(channel);
    }
  };
  return { switches, read, toggle };
}
