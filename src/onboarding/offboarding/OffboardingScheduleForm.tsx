import { useCallback, useMemo, useState } from 'react';
import type { FormErrors, FormValues } from '#/core/forms/formRecord';
import { isFormPristine, isFormValid } from '#/core/forms/formSelectors';
import { useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { FormField } from '#/ui/fields/FormField';
import { FormScope } from '#/ui/fields/FormScope';
import { TextAreaField } from '#/ui/fields/TextAreaField';
import { Accordion } from '#/ui/kit/Accordion';
import { SCHEDULE_STATUSES, type ActivityTemplate, type ScheduledTemplateEntry } from '../records';
import { ScheduleButtons } from '../schedules/ScheduleButtons';
import { ScheduleFrame } from '../schedules/ScheduleFrame';
import styles from '../schedules/schedules.module.css';
import { ScheduleWords } from '../schedules/ScheduleWords';
import { AdministrativeRecipientsFields } from './AdministrativeRecipientsFields';
import { DepartingEmployeeRecipientGroups } from './DepartingEmployeeRecipientGroups';
import { DepartureActivities } from './DepartureActivities';
import { DepartureTimingDialog } from './DepartureTimingDialog';
import { NewestTemplates } from './NewestTemplates';
import {
  genOffboardingFormName,
  toOffboardingForm,
  type OffboardingSchedule,
} from './offboardingSchedule';
import { useDepartureActivities } from './useDepartureActivities';
import { useOffboardingSteps } from './useOffboardingSteps';

const { STATUS_ARCHIVED, STATUS_DRAFT, STATUS_PUBLISHED } = SCHEDULE_STATUSES;

interface OffboardingScheduleFormProps {
  readonly scheduleID: number | 'new';
  /** A new schedule is made of the one with this id. */
  readonly isCopy: boolean;
  /** As it is stored. */
  readonly schedule: Partial<OffboardingSchedule>;
  readonly onStored: (schedule: OffboardingSchedule) => void;
  readonly onReload: () => void;
}

const SECTIONS = {
  departing: 'console.offboarding.departing',
  administrative: 'console.offboarding.administrative',
  activities: 'label.activities',
} as const;

type Section = keyof typeof SECTIONS;

interface Placement {
  readonly template: ActivityTemplate;
  /** The activity at its old place; none for one that is being added. */
  readonly moved?: ScheduledTemplateEntry;
}

/** One schedule: what it is called, whom it reaches, who helps, and what they do when. */
export function OffboardingScheduleForm({
  scheduleID,
  isCopy,
  schedule,
  onStored,
  onReload,
}: OffboardingScheduleFormProps) {
  const { formatMessage } = useIntl();
  const form = genOffboardingFormName(scheduleID, isCopy);
  const isNew = scheduleID === 'new';
  const status = isNew || isCopy ? undefined : schedule.status;
  const isDraft = !status || status === STATUS_DRAFT;
  const isPublished = status === STATUS_PUBLISHED;
  // Nothing would store what is typed there.
  const isArchived = status === STATUS_ARCHIVED;

  const initialValues = useMemo(() => toOffboardingForm(schedule, isCopy), [schedule, isCopy]);
  const isDirty = useAppSelector((root) => !isFormPristine(root, form));
  const isInvalid = useAppSelector((root) => !isFormValid(root, form));
  const steps = useOffboardingSteps({ scheduleID, isCopy, onStored, onReload });
  const activities = useDepartureActivities(scheduleID);
  const [placement, setPlacement] = useState<Placement>();
  const move = useCallback(
    (moved: ScheduledTemplateEntry) => setPlacement({ template: moved.template, moved }),
    [],
  );
  const [section, setSection] = useState<Section>();
  const drawSection = (name: Section) => ({
    title: formatMessage({ id: SECTIONS[name] }),
    open: section === name,
    onOpenChange: (isOpen: boolean) => setSection(isOpen ? name : undefined),
  });

  const isUnfinished = activities.state !== 'ready' || activities.entries.length === 0;
  /** Why a draft can't be published yet; a new one says it among its activities. */
  const reason =
    isDraft && !isNew && isUnfinished && activities.state !== 'loading'
      ? activities.state === 'ready'
        ? 'console.offboarding.add_first'
        : 'console.schedules.activities_not_loaded'
      : undefined;
  return (
    <FormScope
      form={form}
      initialValues={{ ...initialValues }}
      enableReinitialize="merge"
      validate={({ schedule_activity_name: name }: FormValues): FormErrors =>
        typeof name === 'string' && name.trim()
          ? {}
          : { schedule_activity_name: formatMessage({ id: 'console.schedules.name_missing' }) }
      }
      tellsWhenLeft
    >
      {() => (
        <ScheduleFrame
          isUnsaved={isDirty && !steps.isDone}
          isSaving={steps.running !== undefined}
          picker={
            !isNew && (
              <NewestTemplates
                disabled={activities.state !== 'ready'}
                onAdd={(template) => setPlacement({ template })}
              />
            )
          }
          buttons={
            <ScheduleButtons
              status={status}
              closed={{ save: isInvalid, publish: isInvalid || (isDraft && isUnfinished) }}
              canPublish={!isNew}
              running={steps.running}
              failure={steps.failure}
              onStep={(step) => void steps.run(step)}
            >
              {reason && <p className={styles.missing}>{formatMessage({ id: reason })}</p>}
            </ScheduleButtons>
          }
        >
          {isArchived ? (
            <ScheduleWords schedule={schedule} readOnly />
          ) : (
            <>
              <FormField
                name="schedule_activity_name"
                required
                label={formatMessage({ id: 'label.schedule_name' })}
              />
              <FormField
                name="schedule_activity_description"
                component={TextAreaField}
                rows={3}
                label={formatMessage({ id: 'label.schedule_description' })}
              />
            </>
          )}
          <Accordion {...drawSection('departing')}>
            <DepartingEmployeeRecipientGroups
              readOnly={isPublished || isArchived}
              areRolesEditable={!isArchived}
            />
          </Accordion>
          <Accordion {...drawSection('administrative')}>
            <AdministrativeRecipientsFields isNew={isNew} disabled={isNew || isArchived} />
          </Accordion>
          <Accordion {...drawSection('activities')}>
            <DepartureActivities
              entries={activities.entries}
              state={activities.state}
              onRetry={activities.onRetry}
              kind={isNew ? 'new' : isCopy ? 'copy' : 'stored'}
              readOnly={isPublished}
              onMove={move}
              onDeleted={activities.drop}
            />
          </Accordion>
          {placement && (
            <DepartureTimingDialog
              {...placement}
              scheduleID={isNew || isCopy ? undefined : scheduleID}
              entries={activities.entries}
              onPlaced={(entry) => {
                activities.keep(entry, placement.moved);
                // Where it can be seen.
                setSection('activities');
              }}
              onClose={() => setPlacement(undefined)}
            />
          )}
        </ScheduleFrame>
      )}
    </FormScope>
  );
}
