/*
 * Shows the text of an announcement, as fields while it may be edited and as a finished article
 * otherwise. The fields write to the surrounding form, so what is typed doesn't pass through the
 * props, while the switches belong to the parent and are changed through onSwitch. A general
 * announcement has more to fill in: its expected end whenever the text is editable, its action
 * button only in a draft. Once it is published the stored buttons are shown for reading, even
 * while the text is being corrected.
 */
import { useEffect, useRef } from 'react';
import { formActions } from '#/core/forms/formActions';
import { useFormContext } from '#/core/forms/FormContext';
import { DATE_FORMATS } from '#/core/dates/dateFormats';
import { dayjs } from '#/core/dates/dateLibrary';
import { formatLocalizedDate } from '#/core/dates/formatLocalizedDate';
import { useAppDispatch } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { FactList } from '#/lumeno/admin/page/FactList';
import { FormField } from '#/ui/fields/FormField';
import { TextAreaField } from '#/ui/fields/TextAreaField';
import { Checkbox } from '#/ui/kit/Checkbox';
import { Fields } from '#/ui/kit/Fields';
import { CardText } from '../../card/CardText';
import { ANNOUNCEMENT_TYPES, type Announcement } from '../records';
import { AnnouncementActionButtonView } from './action/AnnouncementActionButtonView';
import { AnnouncementCustomActionSection } from './action/AnnouncementCustomActionSection';
import type { FormSwitches } from './findProblems';
import styles from './manage.module.css';

interface ContentSectionProps {
  readonly announcement: Partial<Announcement>;
  /**
   * Not the opposite of being published for editing: during a correction this is false while
   * isEditable is true.
   */
  readonly isDraft: boolean;
  readonly type: string;
  /** A draft, or one whose text is being corrected. */
  readonly isEditable: boolean;
  readonly switches: FormSwitches;
  /**
   * Gets only the switches that change, such as { hasEta: true }.
   */
  readonly onSwitch: (changes: Partial<FormSwitches>) => void;
}

/** What people read, and the button below it. */
export function ContentSection({ isEditable, ...props }: ContentSectionProps) {
  const { isDraft, type, announcement } = props;
  const isGeneral = type === ANNOUNCEMENT_TYPES.GENERAL.value;
  return (
    <div className={styles.content}>
      {isEditable ? <TextFields {...props} /> : <PublishedText announcement={announcement} />}
      {isEditable && isGeneral && <EtaFields {...props} />}
      {isDraft && isGeneral && <AnnouncementCustomActionSection />}
      {!isDraft &&
        announcement.action?.map((action, index) => (
          <AnnouncementActionButtonView key={index} action={action} />
        ))}
    </div>
  );
}

/**
 * During a correction these fields are mounted at the moment the text becomes editable, which is
 * when the effect below runs. In a draft it leaves the focus where it is.
 */
function TextFields({ isDraft }: Pick<ContentSectionProps, 'isDraft'>) {
  const { formatMessage } = useIntl();
  // Sits on the wrapper, and the input is searched for inside it. If FormField rendered no input
  // element, the optional call would simply skip the focus.
  const subject = useRef<HTMLDivElement>(null);
  useEffect(() => {
    // Somebody has just pressed "Update".
    if (!isDraft) subject.current?.querySelector('input')?.focus();
  }, [isDraft]);
  return (
    <>
      <div ref={subject} className={styles.subject}>
        <FormField
          name="subject"
          label={formatMessage({ id: 'label.title' })}
          placeholder={formatMessage({ id: 'label.subject' })}
          required={isDraft}
        />
      </div>
      <div className={styles.body}>
        <FormField
          name="body"
          component={TextAreaField}
          growing
          label={formatMessage({ id: 'label.summary' })}
          placeholder={formatMessage({ id: 'ui.announcements.body' })}
        />
      </div>
    </>
  );
}

/**
 * Reads the stored announcement and not the form, so unsaved input can't pass for published text.
 */
function PublishedText({ announcement }: Pick<ContentSectionProps, 'announcement'>) {
  const { formatMessage } = useIntl();
  // An empty result leaves out the whole fact, so the label never stands there without a date.
  const eta = formatLocalizedDate(announcement.eta, true);
  return (
    <>
      <article className={styles.published}>
        <h3>{announcement.subject}</h3>
        <div>
          <CardText text={announcement.body} />
        </div>
      </article>
      {eta && (
        <FactList
          facts={[{ label: formatMessage({ id: 'label.announcement_has_eta' }), value: eta }]}
        />
      )}
    </>
  );
}

/** When an announced trouble should be over. What is to be sent later says that in its text. */
function EtaFields({ switches, onSwitch }: Pick<ContentSectionProps, 'switches' | 'onSwitch'>) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  // The same form that the fields below write to, so the changes in toggle reach their values.
  const { form } = useFormContext();
  const { hasEta, isScheduled } = switches;
  // Date and time are emptied in both directions. Switching off from hasEta true sets both to ''
  // and then passes { hasEta: false }, so no hidden date stays in the form; switching on again
  // starts with blank fields.
  const toggle = () => {
    dispatch(formActions.change(form, 'eta_date', ''));
    dispatch(formActions.change(form, 'eta_time', ''));
    onSwitch({ hasEta: !hasEta });
  };
  return (
    <div className={styles.option}>
      <Checkbox
        label={formatMessage({ id: 'label.announcement_has_eta' })}
        checked={hasEta}
        disabled={isScheduled}
        onChange={toggle}
      />
      {hasEta && (
        <Fields layout="equal">
          <FormField
            name="eta_date"
            type="date"
            required
            label={formatMessage({ id: 'label.date' })}
            min={dayjs().format(DATE_FORMATS.DATE_FORMAT)}
          />
          <FormField
            name="eta_time"
            type="time"
            required
            label={formatMessage({ id: 'label.time' })}
          />
        </Fields>
      )}
    </div>
  );
}
