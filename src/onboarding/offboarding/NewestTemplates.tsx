import { useCallback } from 'react';
import { appRoutes } from '#/core/routes/appRoutes';
import { useAppDispatch } from '#/core/store/hooks';
import { useLoad } from '#/core/store/useLoad';
import type { ActivityTemplate } from '../records';
import { ScheduleTemplatePicker } from '../schedules/ScheduleTemplatePicker';
import { offboardingTemplateThunks } from '../templates/offboardingTemplateCommands';

const genTemplatePath = ({ id }: ActivityTemplate) =>
  appRoutes.genPath('admin.adminActivities.offboarding.templates', { templateID: String(id) });

interface NewestTemplatesProps {
  /** Nothing can be added yet. */
  readonly disabled: boolean;
  /** Asks when people get it. */
  readonly onAdd: (template: ActivityTemplate) => void;
}

/** What a schedule for people who leave can be made of. An older template that is copied becomes the newest. */
export function NewestTemplates(props: NewestTemplatesProps) {
  const dispatch = useAppDispatch();
  const { state, answer, reload } = useLoad(
    useCallback(() => dispatch(offboardingTemplateThunks.fetchOffboardingTemplates()), [dispatch]),
  );
  return (
    <ScheduleTemplatePicker
      {...props}
      templates={answer?.results ?? []}
      state={state}
      onRetry={reload}
      genPath={genTemplatePath}
    />
  );
}
