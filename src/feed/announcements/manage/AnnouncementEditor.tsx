import { useMemo, useRef, useState } from 'react';
import { formActions } from '#/core/forms/formActions';
import { getFormValue } from '#/core/forms/formSelectors';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { ErrorForm } from '#/ui/fields/ErrorForm';
import {
  genAnnouncementFormName,
  toAnnouncementForm,
  type AnnouncementFormValues,
} from '../announcementForm';
import {
  ANNOUNCEMENT_AUDIENCE_TYPES,
  ANNOUNCEMENT_STATUSES,
  ANNOUNCEMENT_TYPES,
  NEW_ANNOUNCEMENT,
  type Announcement,
} from '../records';
import { AnnouncementFooter } from './steps/AnnouncementFooter';
import { AudienceSection } from './AudienceSection';
import { ContentSection } from './ContentSection';
import { findProblems, readSwitches, type FormSwitches } from './findProblems';
import { GeneralSection } from './GeneralSection';
import styles from './manage.module.css';
import { AnnouncementScheduleSection } from './schedule/AnnouncementScheduleSection';
import { AnnouncementScheduleSummary } from './schedule/AnnouncementScheduleSummary';
import { AnnouncementSurveySection } from './survey/AnnouncementSurveySection';
import { useSlackCatalogue } from './useSlackCatalogue';

const { DIRECT_TO_USER, SLACK } = ANNOUNCEMENT_AUDIENCE_TYPES;
const SURVEY = ANNOUNCEMENT_TYPES.SURVEY.value;

interface AnnouncementEditorProps {
  readonly id: string;
  readonly announcement: Partial<Announcement>;
  /** More of it is on its way. */
  readonly isLoading?: boolean;
}

/** One announcement: a draft to write, or what became of it. */
export function AnnouncementEditor({
  id,
  announcement,
  isLoading = false,
}: AnnouncementEditorProps) {
  const dispatch = useAppDispatch();
  const form = genAnnouncementFormName(id);
  const initialValues = useMemo(() => toAnnouncementForm(announcement), [announcement]);
  const isNew = id === NEW_ANNOUNCEMENT;
  const isDraft = isNew || announcement.status === ANNOUNCEMENT_STATUSES.STATUS_DRAFT;
  const [isCorrecting, setCorrecting] = useState(false);
  const content = useRef<HTMLDivElement>(null);

  const [switched, setSwitched] = useState<Partial<FormSwitches>>({});
  const switches = { ...readSwitches(initialValues), ...switched };
  const changeSwitches = (changes: Partial<FormSwitches>) =>
    setSwitched((before) => ({ ...before, ...changes }));

  const type = useAppSelector(
    (state) => (getFormValue(state, form, 'type') as string | undefined) ?? initialValues.type,
  );
  const { hasCatalogue, retry } = useSlackCatalogue();
  const hasChannels = initialValues.slack_channels.length > 0;
  // What is meant for channels stays so when the list of all channels doesn't come.
  const hasSlack = hasCatalogue || hasChannels;
  const [chosenAudience, setAudience] = useState<string | null>();
  const knownAudience = hasChannels ? SLACK.value : DIRECT_TO_USER.value;
  // A survey always goes to people.
  const audience =
    type === SURVEY
      ? DIRECT_TO_USER.value
      : chosenAudience === undefined
        ? knownAudience
        : chosenAudience;

  const handleTypeChange = (next: string) => {
    const isOpen = hasSlack && !(isNew && next !== SURVEY);
    setAudience(isOpen ? null : DIRECT_TO_USER.value);
    if (next === SURVEY) {
      dispatch(formActions.change(form, 'slack_channels', []));
      // Nor does a survey say when something should be over.
      dispatch(formActions.change(form, 'eta_date', ''));
      dispatch(formActions.change(form, 'eta_time', ''));
      changeSwitches({ hasEta: false });
    }
    dispatch(formActions.change(form, 'type', next));
  };
  const handleAudienceChange = (next: string) => {
    setAudience(next);
    dispatch(formActions.change(form, 'groups', []));
    dispatch(formActions.change(form, 'slack_channels', []));
  };
  const validate = (values: unknown) =>
    isDraft || isCorrecting
      ? findProblems(values as AnnouncementFormValues, {
          ...switches,
          // What people see already has begun, and nobody can change when.
          isScheduled: isDraft && switches.isScheduled,
        })
      : {};
  const stopCorrecting = () => {
    setCorrecting(false);
    setSwitched({});
  };
  const shared = { id, announcement, isDraft };
  const general = <GeneralSection {...shared} type={type} onTypeChange={handleTypeChange} />;
  return (
    <>
      <ErrorForm
        form={form}
        className={styles.page}
        initialValues={{ ...initialValues }}
        enableReinitialize="merge"
        validate={validate}
      >
        {isDraft && general}
        <div ref={content} className={styles.anchor}>
          <ContentSection
            {...shared}
            type={type}
            isEditable={isDraft || isCorrecting}
            switches={switches}
            onSwitch={changeSwitches}
          />
        </div>
        {!isDraft && general}
        {isDraft && type === SURVEY && <AnnouncementSurveySection />}
        <AudienceSection
          {...shared}
          type={type}
          audience={audience}
          hasSlack={hasSlack}
          onRetrySlack={retry}
          isLoading={isLoading}
          onAudienceChange={handleAudienceChange}
        />
        {isDraft && <AnnouncementScheduleSection switches={switches} onSwitch={changeSwitches} />}
        {!isDraft && switches.isScheduled && (
          <AnnouncementScheduleSummary schedule={initialValues.schedule} />
        )}
      </ErrorForm>
      <AnnouncementFooter
        {...shared}
        audience={audience}
        isCorrecting={isCorrecting}
        onCorrect={() => {
          setCorrecting(true);
          content.current?.scrollIntoView({ behavior: 'smooth' });
        }}
        onCorrected={stopCorrecting}
      />
    </>
  );
}
