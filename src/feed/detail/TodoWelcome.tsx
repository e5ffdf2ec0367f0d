import { useEffect, useState } from 'react';
import { AgentWelcome } from '#/agent/speech/AgentWelcome';
import { pickGreetingTips, type GreetingTip } from '#/agent/tellwynGreetingTips';
import { useAppSettings } from '#/core/appSettings/AppSettingsContext';
import { useAppDispatch } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { readCustomTips } from './readCustomTips';

/** What a company that has chosen nothing else shows. */
const ALWAYS_ON = { default: true, default2: true };

/** The agent greets people beside their feed with a tip, another one each time. */
export function TodoWelcome() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { tenantInfo, isTenantLoading } = useAppSettings().tenant;
  const helpSettings = tenantInfo.ui_config?.helpSettings;
  const [tips, setTips] = useState<readonly GreetingTip[]>();

  useEffect(() => {
    if (isTenantLoading) return undefined;
    let isCurrent = true;
    void dispatch(readCustomTips()).then((customSets) => {
      if (isCurrent) setTips(pickGreetingTips({ ...ALWAYS_ON, ...helpSettings }, customSets));
    });
    return () => {
      isCurrent = false;
    };
  }, [dispatch, helpSettings, isTenantLoading]);

  const waiting = `... ${formatMessage({ id: 'category.loading' })}`;
  return <AgentWelcome texts={tips?.map(({ text }) => text) ?? [waiting]} />;
}
