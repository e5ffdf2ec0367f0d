import { useEffect, useMemo, useState } from 'react';
import { areValuesEqual } from '#/core/forms/areValuesEqual';
import type { FormErrors, FormValues } from '#/core/forms/formRecord';
import { getFormErrors, getFormValue, isFormPristine } from '#/core/forms/formSelectors';
import { appRoutes } from '#/core/routes/appRoutes';
import { isBuilt } from '#/core/routes/builtPages';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import type { LoadState } from '#/core/store/loadState';
import { passOver } from '#/core/store/passOver';
import { useIntl } from '#/i18n/useIntl';
import { LeaveQuestion } from '#/lumeno/admin/LeaveQuestion';
import { FactList } from '#/lumeno/admin/page/FactList';
import { FormField } from '#/ui/fields/FormField';
import { FormScope } from '#/ui/fields/FormScope';
import { TextAreaField } from '#/ui/fields/TextAreaField';
import { Accordion } from '#/ui/kit/Accordion';
import { Form } from '#/ui/kit/Form';
import {
  SCHEDULE_STATUSES,
  type ActivitySchedule,
  type ActivityTemplate,
  type RecipientGroup,
  type ScheduledTemplateEntry,
  type ScheduleInterval,
} from '../records';
import { toScheduleForm } from '../scheduleForm';
import { genScheduleFormName } from '../scheduleFormName';
import { createEverybody } from './createEverybody';
import { OnboardRecipientGroups } from './OnboardRecipientGroups';
import { ScheduleButtons } from './ScheduleButtons';
import { ScheduledActivities } from './ScheduledActivities';
import { ScheduleTemplatePicker } from './ScheduleTemplatePicker';
import { ScheduleTimingDialog } from './ScheduleTimingDialog';
import styles from './schedules.module.css';
import { useScheduleSteps } from './useScheduleSteps';
import type { useTemplateChoice } from './useTemplateChoice';

const { STATUS_ARCHIVED } = SCHEDULE_STATUSES;
const TEMPLATE_ROUTE = 'admin.adminActivities.onboardingActivities.templates';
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
  const initialValues = useInitialValues(schedule, isCopy, isEditable);
  const isDirty = useAppSelector((root) => !isFormPristine(root, form));
  const errors = useAppSelector((root) => getFormErrors(root, form));
  const problems = Object.values(errors).filter((problem) => typeof problem === 'string');
  const hasGroups = useAppSelector((root) => {
    const groups = getFormValue(root, form, 'groups');
    return Array.isArray(groups) && groups.length > 0;
  });
  const steps = useScheduleSteps({
    scheduleID,
    isCopy,
    storedName: isStored ? schedule.name : undefined,
  });
  const [placement, setPlacement] = useState<Placement>();

  const validate = (values: FormValues): FormErrors => {
    // Somebody who has only opened the page isn't told off.
    if (areValuesEqual(values, initialValues) && problems.length === 0) return {};
    // The name that is stored stays where nobody writes another.
    const hasName = Boolean(values.name || (isStored && !initialValues.name && schedule.name));
    return {
      ...(!hasName && { name: formatMessage({ id: 'console.schedules.name_missing' }) }),
      ...(!values.description && {
        description: formatMessage({ id: 'console.schedules.description_missing' }),
      }),
    };
  };
  const isReady = state === 'ready';
  const isWaiting = state === 'loading';
  const isInvalid = problems.length > 0;
  const isPublished = isStored && schedule.status !== SCHEDULE_STATUSES.STATUS_DRAFT;
  const isUnfinished = entries.length === 0 || !hasGroups;
  const closed = {
    // A new one is stored together with its activities.
    save: isWaiting || isInvalid || (!isStored && !isReady),
    publish: !isReady || isInvalid || (isPublished ? !isDirty : isUnfinished),
    unpublish: isWaiting,
    archive: isWaiting,
  };
  const reasons = [
    ...problems,
    ...(state === 'failed'
      ? [formatMessage({ id: 'console.schedules.activities_not_loaded' })]
      : []),
  ];
  // Those of a schedule that isn't stored yet are stored with it.
  const [firstEntries, setFirstEntries] = useState<typeof entries>();
  if (isReady && !firstEntries) setFirstEntries(entries);
  const hasOtherActivities = !isStored && isReady && entries !== firstEntries;
  const isUnsaved = (isDirty || hasOtherActivities) && !steps.isDone;
  return (
    <FormScope
      form={form}
      subject={isCopy ? 'copy' : undefined}
      initialValues={{ ...initialValues }}
      enableReinitialize="merge"
      validate={validate}
      tellsWhenLeft
    >
      {() => (
        <Form className={styles.editor} data-unsaved={isUnsaved || undefined}>
          <div className={styles.columns} inert={steps.running !== undefined}>
            <div className={styles.schedule}>
              {isEditable ? (
                <>
                  <FormField
                    name="name"
                    required
                    label={formatMessage({ id: 'label.schedule_name' })}
                    placeholder={
                      (isStored && !initialValues.name && schedule.name) ||
                      formatMessage({ id: 'console.schedules.name_hint' })
                    }
                  />
                  <FormField
                    name="description"
                    component={TextAreaField}
                    required
                    rows={3}
                    label={formatMessage({ id: 'label.schedule_description' })}
                    placeholder={formatMessage({ id: 'label.enter_description' })}
                  />
                </>
              ) : (
                <FactList
                  facts={[
                    { label: formatMessage({ id: 'label.schedule_name' }), value: schedule.name },
                    {
                      label: formatMessage({ id: 'label.schedule_description' }),
                      value: schedule.description,
                      isWide: true,
                    },
                  ]}
                />
              )}
              <Accordion defaultOpen title={formatMessage({ id: 'console.schedules.recipients' })}>
                <OnboardRecipientGroups readOnly={!isEditable} />
              </Accordion>
              <Accordion defaultOpen title={formatMessage({ id: 'label.activities' })}>
                <ScheduledActivities
                  entries={entries}
                  state={state}
                  onRetry={onRetry}
                  isLocal={!isStored}
                  onMove={isEditable ? setPlacement : undefined}
                />
              </Accordion>
            </div>
            {isEditable && (
              <ScheduleTemplatePicker
                {...choice}
                disabled={!isReady}
                genPath={isBuilt(TEMPLATE_ROUTE) ? genTemplatePath : undefined}
                onAdd={(template) => setPlacement({ template })}
              />
            )}
          </div>
          <ScheduleButtons
            status={isStored ? schedule.status : undefined}
            closed={closed}
            running={steps.running}
            failure={steps.failure}
            onStep={(step) => void steps.run(step)}
          >
            {reasons.length > 0 && <p className={styles.missing}>{reasons.join(' · ')}</p>}
          </ScheduleButtons>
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
          <LeaveQuestion
            isDirty={isUnsaved}
            question={formatMessage({ id: 'message.unsaved_changes_content' })}
          />
        </Form>
      )}
    </FormScope>
  );
}

const genTemplatePath = ({ id }: ActivityTemplate) =>
  appRoutes.genPath(TEMPLATE_ROUTE, { templateID: String(id) });

/** Where nobody has been chosen yet, it begins with everybody. */
function useInitialValues(
  schedule: Partial<ActivitySchedule>,
  isCopy: boolean,
  isEditable: boolean,
) {
  const dispatch = useAppDispatch();
  const [everybody, setEverybody] = useState<RecipientGroup>();
  const stored = useMemo(() => toScheduleForm(schedule, isCopy), [schedule, isCopy]);
  const isMissing = isEditable && stored.groups.length === 0;
  useEffect(() => {
    // People hear of a failure from the client, and can add a group themselves.
    if (isMissing) dispatch(createEverybody()).then(setEverybody, passOver);
  }, [dispatch, isMissing]);
  return useMemo(
    () => (isMissing && everybody ? { ...stored, groups: [everybody] } : stored),
    [everybody, isMissing, stored],
  );
}
