import { useCallback, useMemo, useState } from 'react';
import type { StoredTip } from '#/agent/readStoredTip';
import { tellFailure } from '#/backend/toasts/tellFailure';
import { useAppSettings } from '#/core/appSettings/AppSettingsContext';
import { passOver } from '#/core/store/passOver';
import { useAppDispatch } from '#/core/store/hooks';
import { useLoad } from '#/core/store/useLoad';
import type { TenantLabel } from '#/core/tenant/records';
import { intlThunks } from '#/i18n/intlCommands';
import { useIntl } from '#/i18n/useIntl';
import { refreshTenant } from '../branding/refreshBranding';
import { chatTipThunks } from './chatTipCommands';
import { listChatTips, readHelpSettings, type ChatTipRow, type TipSwitches } from './chatTipRows';
import { readTipColor, saveTipSettings } from './saveTipSettings';

/** What somebody has changed on the page and not saved yet. */
interface TipChanges {
  readonly color?: string;
  readonly switches: TipSwitches;
}

const NO_CHANGES: TipChanges = { switches: {} };
const NO_RECORDS: readonly TenantLabel[] = [];

/** What is saved of the agent's tips, with somebody's changes laid over it, and what can be done about it. */
export function useChatTips() {
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const { tenantInfo, isTenantLoading, updateTenant } = useAppSettings().tenant;
  const load = useCallback(
    () => dispatch(intlThunks.loadHelpMessagesLocalization({ preventShowError: true })),
    [dispatch],
  );
  const { state, answer, setAnswer, reload } = useLoad(load);
  const records = answer ?? NO_RECORDS;
  const [changes, setChanges] = useState(NO_CHANGES);
  const [isSaving, setSaving] = useState(false);

  const savedColor = readTipColor(tenantInfo);
  const { color = savedColor, switches } = changes;
  const saved = useMemo(
    () => listChatTips(records, readHelpSettings(tenantInfo), {}, intl),
    [records, tenantInfo, intl],
  );
  const rows = useMemo(
    () => listChatTips(records, readHelpSettings(tenantInfo), switches, intl),
    [records, tenantInfo, switches, intl],
  );
  const isDirty =
    color !== savedColor ||
    saved.some(({ messageKey, isActive }) => (switches[messageKey] ?? isActive) !== isActive);

  const keepRecord = (record: TenantLabel) =>
    setAnswer((all = NO_RECORDS) =>
      all.some(({ id }) => id === record.id)
        ? all.map((one) => (one.id === record.id ? record : one))
        : [...all, record],
    );

  /**
   * The company's record first, then each of its own tips, in the words that a colleague may have given it meanwhile. What
   * fails can be saved again.
   */
  const save = async () => {
    setSaving(true);
    const isSaved = await dispatch(saveTipSettings(tenantInfo, changes, updateTenant));
    const fresh = await load().catch(() => records);
    if (fresh === 'dropped') return;
    setAnswer(fresh);
    try {
      for (const { rawData, texts = [], isActive } of listChatTips(fresh, {}, switches, intl)) {
        if (!rawData) continue;
        keepRecord(
          await dispatch(chatTipThunks.patchLocalizationText(rawData.id, { isActive, texts })),
        );
      }
      if (isSaved) setChanges(NO_CHANGES);
    } catch (error) {
      dispatch(tellFailure('label.error', error));
    }
    setSaving(false);
  };

  const isReady = tenantInfo.id !== undefined;
  return {
    /** Without the company's own tips there are still ours. */
    rows: isReady && (answer || state === 'failed') ? rows : undefined,
    hasFailed: state === 'failed' || (!isReady && !isTenantLoading),
    reload: () => {
      reload();
      // The record follows the store's.
      if (!isReady) dispatch(refreshTenant()).catch(passOver);
    },
    color,
    isDirty,
    isSaving,
    save,
    reset: () => setChanges(NO_CHANGES),
    setColor: (next: string) => setChanges((last) => ({ ...last, color: next })),
    toggle: ({ messageKey }: ChatTipRow, isOn: boolean) =>
      setChanges((last) => ({ ...last, switches: { ...last.switches, [messageKey]: isOn } })),
    /** Stores one of the company's own tips, or a new one. */
    saveTip: async (row: ChatTipRow, texts: StoredTip['texts']) => {
      const { messageKey, rawData } = row;
      if (!rawData) {
        const tip = { isActive: row.isActive, texts };
        keepRecord(await dispatch(chatTipThunks.createTipLocalization(messageKey, tip)));
        return;
      }
      // A colleague may have switched it off since the page was opened.
      const fresh = await load().catch(() => records);
      if (fresh === 'dropped') return;
      const latest = listChatTips(fresh, {}, switches, intl);
      const { isActive } = latest.find((one) => one.messageKey === messageKey) ?? row;
      keepRecord(
        await dispatch(chatTipThunks.patchLocalizationText(rawData.id, { isActive, texts })),
      );
    },
    /** It leaves the list in any case; the client tells when the server has refused. */
    deleteTip: async ({ rawData }: ChatTipRow) => {
      if (!rawData) return;
      await dispatch(chatTipThunks.deleteLocalization(rawData.id)).catch(passOver);
      setAnswer((all = NO_RECORDS) => all.filter(({ id }) => id !== rawData.id));
    },
  };
}
