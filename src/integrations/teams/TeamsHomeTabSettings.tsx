import { useCallback } from 'react';
import { tellSuccess } from '#/backend/toasts/tellSuccess';
import type { FormValues } from '#/core/forms/formRecord';
import { pickChanges } from '#/core/forms/pickChanges';
import { useAppDispatch } from '#/core/store/hooks';
import { useLoad } from '#/core/store/useLoad';
import { useIntl } from '#/i18n/useIntl';
import { LoadFrame } from '#/lumeno/admin/page/LoadFrame';
import { StoreSaveForm } from '#/lumeno/admin/page/StoreSaveForm';
import { Section } from '#/lumeno/Section';
import { CheckboxField } from '#/ui/fields/CheckboxField';
import { Fields } from '#/ui/kit/Fields';
import { botThunks } from './botCommands';
import type { TellwynBotIntegration } from './records';

const LABELS = {
  displayAnnouncements: 'console.bots.announcements',
  displayApprovals: 'console.bots.approvals',
} as const;

/** What people see on the agent's first page in Microsoft Teams. */
export function TeamsHomeTabSettings() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { state, answer, setAnswer, reload } = useLoad(
    useCallback(() => dispatch(botThunks.getTellwynBotIntegration('TEAMS')), [dispatch]),
  );
  const shown = readHomeTab(answer);
  return (
    <LoadFrame state={state} onRetry={reload} isEmpty={!answer}>
      <StoreSaveForm
        form="TeamsHomeTab"
        initialValues={shown}
        enableReinitialize="merge"
        onSubmit={async (values) => {
          // The server takes the settings as a whole: what a colleague has changed meanwhile stays.
          const newest = await dispatch(botThunks.getTellwynBotIntegration('TEAMS'));
          const { displayAnnouncements, displayApprovals } = {
            ...readHomeTab(newest),
            ...pickChanges<FormValues>(values, shown),
          };
          const saved = await dispatch(
            botThunks.updateTellwynBotIntegration('TEAMS', {
              integration_settings: {
                ...newest.integration_settings,
                display_announcements_on_app_home: displayAnnouncements === true,
                display_approvals_on_app_home: displayApprovals === true,
              },
            }),
          );
          setAnswer(saved);
          dispatch(tellSuccess('console.bots.home_saved'));
        }}
      >
        <Section>
          {(['displayAnnouncements', 'displayApprovals'] as const).map((name) => (
            <Fields key={name} label={formatMessage({ id: LABELS[name] })}>
              <CheckboxField name={name} label={formatMessage({ id: 'console.bots.display' })} />
            </Fields>
          ))}
        </Section>
      </StoreSaveForm>
    </LoadFrame>
  );
}

function readHomeTab({ integration_settings: settings }: TellwynBotIntegration = {}) {
  return {
    displayAnnouncements: settings?.display_announcements_on_app_home === true,
    displayApprovals: settings?.display_approvals_on_app_home === true,
  };
}
