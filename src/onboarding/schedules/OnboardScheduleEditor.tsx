import { useState } from 'react';
import { areValuesEqual } from '#/core/forms/areValuesEqual';
import type { FormErrors, FormValues } from '#/core/forms/formRecord';
import { getFormErrors, getFormValue, isFormPristine } from '#/core/forms/formSelectors';
import { appRoutes } from '#/core/routes/appRoutes';
import { useAppSelector } from '#/core/store/hooks';
import type { LoadState } from '#/core/store/loadState';
import { useIntl } from '#/i18n/useIntl';
import { FormScope } from '#/ui/fields/FormScope';
import { Accordion } from '#/ui/kit/Accordion';
import {
  SCHEDULE_STATUSES,
  type ActivitySchedule,
  type ActivityTemplate,
  type ScheduledTemplateEntry,
  type ScheduleInterval,
} from '../records';
import { genScheduleFormName } from '../scheduleFormName';
import { OnboardRecipientGroups } from './OnboardRecipientGroups';
import { ScheduleButtons } from './ScheduleButtons';
import { ScheduledActivities } from './ScheduledActivities';
import { ScheduleFrame } from './ScheduleFrame';
import styles from './schedules.module.css';
import { ScheduleTemplatePicker } from './ScheduleTemplatePicker';
import { ScheduleTimingDialog } from './ScheduleTimingDialog';
import { ScheduleWords } from './ScheduleWords';
import { useFirstValues } from './useFirstValues';
import { useScheduleSteps } from './useScheduleSteps';
import type { useTemplateChoice } from './useTemplateChoice';

const { STATUS_ARCHIVED, STATUS_DRAFT } = SCHEDULE_STATUSES;
const NOTHING: Partial<ActivitySchedule> = {};

interface OnboardScheduleEditorProps {
  readonly scheduleID: number | 'new';
  /** A new schedule is made of the one with this id. */
  readonly isCopy: boolean;
  /** As it is stored; none for a new one. */
  readonly schedule?: Partial<ActivitySchedule>;
  /** Its activities, and how their load stands. */
  readonly entries: readonly ScheduledTemplateEntry[];
  readonly state: LoadState;
  readonly onRetry: () => void;
  readonly choice: ReturnType<typeof useTemplateChoice>;
}

interface Placement {
  readonly template: Pick<ActivityTemplate, 'id' | 'title'>;
  /** When it comes now; none for one that is being added. */
  readonly interval?: ScheduleInterval;
}

/** One schedule: what it is called, whom it reaches, and what they get when. Give it a key of its address. */
export function OnboardScheduleEditor({
  scheduleID,
  isCopy,
  schedule = NOTHING,
  entries,
  state,
  onRetry,
  choice,
}: OnboardScheduleEditorProps) {
  const { formatMessage } = useIntl();
  const form = genScheduleFormName(scheduleID);
  const isStored = scheduleID !== 'new' && !isCopy;
  const isEditable = !isStored || schedule.status !== STATUS_ARCHIVED;
  const firstValues = useFirstValues(schedule, isCopy, isEditable);
  const keptName = isStored && !firstValues.name ? schedule.name : undefined;
  const isDirty = useAppSelector((root) => !isFormPristine(root, form));
  const errors = useAppSelector((root) => getFormErrors(root, form));
  const hasGroups = useAppSelector((root) => {
    const groups = getFormValue(root, form, 'groups');
    return Array.isArray(groups) && groups.length > 0;
  });
  const steps = useScheduleSteps({ scheduleID, isCopy, keptName });
  const [placement, setPlacement] = useState<Placement>();

  const problems = Object.values(errors).filter((problem) => typeof problem === 'string');
  const isInvalid = problems.length > 0;
  const validate = (values: FormValues): FormErrors => {
    // Somebody who has only opened the page isn't told off.
    if (areValuesEqual(values, firstValues) && !isInvalid) return {};
    return {
      ...(!values.name &&
        !keptName && { name: formatMessage({ id: 'console.schedules.name_missing' }) }),
      ...(!values.description && {
        description: formatMessage({ id: 'console.schedules.description_missing' }),
      }),
    };
  };

  const isReady = state === 'ready';
  const isWaiting = state === 'loading';
  const isLive = isStored && schedule.status !== STATUS_DRAFT;
  const isUnfinished = entries.length === 0 || !hasGroups;
  const closed = {
    // A new one is stored together with its activities.
    save: isWaiting || isInvalid || (!isStored && !isReady),
    publish: !isReady || isInvalid || (isLive ? !isDirty : isUnfinished),
    unpublish: isWaiting,
    archive: isWaiting,
  };
  if (state === 'failed') {
    problems.push(formatMessage({ id: 'console.schedules.activities_not_loaded' }));
  }

  const [firstEntries, setFirstEntries] = useState<typeof entries>();
  if (isReady && !firstEntries) setFirstEntries(entries);
  const hasOtherActivities = !isStored && isReady && entries !== firstEntries;
  return (
    <FormScope
      form={form}
      subject={isCopy ? 'copy' : undefined}
      initialValues={{ ...firstValues }}
      enableReinitialize="merge"
      validate={validate}
      tellsWhenLeft
    >
      {() => (
        <ScheduleFrame
          isUnsaved={(isDirty || hasOtherActivities) && !steps.isDone}
          isSaving={steps.running !== undefined}
          picker={
            isEditable && (
              <ScheduleTemplatePicker
                {...choice}
                disabled={!isReady}
                genPath={genTemplatePath}
                onAdd={(template) => setPlacement({ template })}
              />
            )
          }
          buttons={
            <ScheduleButtons
              status={isStored ? schedule.status : undefined}
              closed={closed}
              running={steps.running}
              failure={steps.failure}
              onStep={(step) => void steps.run(step)}
            >
              {problems.length > 0 && <p className={styles.missing}>{problems.join(' · ')}</p>}
            </ScheduleButtons>
          }
        >
          <ScheduleWords schedule={schedule} readOnly={!isEditable} keptName={keptName} />
          <Accordion defaultOpen title={formatMessage({ id: 'console.schedules.recipients' })}>
            <OnboardRecipientGroups readOnly={!isEditable} />
          </Accordion>
          <Accordion defaultOpen title={formatMessage({ id: 'label.activities' })}>
            <ScheduledActivities
              entries={entries}
              state={state}
              onRetry={onRetry}
              isLocal={!isStored}
              isSaving={steps.isDone || steps.running !== undefined}
              onMove={isEditable ? setPlacement : undefined}
            />
          </Accordion>
          {placement && (
            <ScheduleTimingDialog
              scheduleID={scheduleID}
              action={isCopy ? 'copy' : undefined}
              templateID={placement.template.id}
              interval={placement.interval}
              title={placement.interval && placement.template.title}
              onClose={() => setPlacement(undefined)}
            />
          )}
        </ScheduleFrame>
      )}
    </FormScope>
  );
}

const genTemplatePath = ({ id }: ActivityTemplate) =>
  appRoutes.genPath('admin.adminActivities.onboardingActivities.templates', {
    templateID: String(id),
  });
