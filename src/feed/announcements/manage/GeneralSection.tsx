/*
 * Shows what kind of announcement this is, in one of two ways picked by isDraft. A draft gets
 * radio buttons for the type and, unless it is a survey, a picker for the category. The chosen
 * type is kept by the parent, which hears of a change through onTypeChange and passes the new
 * value back down. Otherwise the stored record is laid out as a list of facts, with the results of
 * a published survey below it.
 */
import { formatLocalizedDate } from '#/core/dates/formatLocalizedDate';
import { formatMessage as formatName } from '#/i18n/formatMessage';
import { toMessageId } from '#/i18n/toMessageId';
import { useIntl } from '#/i18n/useIntl';
import { FactList } from '#/lumeno/admin/page/FactList';
import { Fields } from '#/ui/kit/Fields';
import { Radio } from '#/ui/kit/Radio';
import { DEFAULT_CATEGORY } from '../announcementForm';
import { SelectCategoryModal } from '../category/SelectCategoryModal';
import { ANNOUNCEMENT_STATUSES, ANNOUNCEMENT_TYPES, type Announcement } from '../records';
import styles from './manage.module.css';
import { AnnouncementSurveyResults } from './survey/AnnouncementSurveyResults';

const { GENERAL, SURVEY } = ANNOUNCEMENT_TYPES;
/**
 * The general type is offered under the word for announcement. The const assertion keeps the
 * message ids as literal types instead of plain strings.
 */
const CHOICES = [
  { value: GENERAL.value, text: 'label.announcement' },
  { value: SURVEY.value, text: 'label.survey' },
] as const;

interface GeneralSectionProps {
  readonly announcement: Partial<Announcement>;
  readonly isDraft: boolean;
  /**
   * The radio buttons compare themselves with this and keep no choice of their own, so a parent
   * that ignored onTypeChange would leave them as they were.
   */
  readonly type: string;
  readonly onTypeChange: (type: string) => void;
}

/** What kind of announcement it is, and how far it has come. */
export function GeneralSection(props: GeneralSectionProps) {
  return props.isDraft ? <DraftKind {...props} /> : <PublishedFacts {...props} />;
}

function DraftKind({ type, onTypeChange }: GeneralSectionProps) {
  const { formatMessage } = useIntl();
  const isSurvey = type === SURVEY.value;
  return (
    <div className={styles.kind}>
      <Fields label={formatMessage({ id: 'label.type' })} layout="inline">
        {CHOICES.map(({ value, text }) => (
          <Radio
            key={value}
            name="announcement_type"
            label={formatMessage({ id: text })}
            checked={type === value}
            onChange={() => onTypeChange(value)}
          />
        ))}
      </Fields>
      {isSurvey ? (
        <p className={styles.hint}>{formatMessage({ id: 'label.survey_note' })}</p>
      ) : (
        <Fields label={formatMessage({ id: 'label.category' })}>
          <SelectCategoryModal isDraft />
        </Fields>
      )}
    </div>
  );
}

function PublishedFacts({ announcement, type }: GeneralSectionProps) {
  const { formatMessage } = useIntl();
  // A missing status becomes '', which nameOf hands straight back, so the fact has an empty value
  // and no message is looked up.
  const { category, status = '', survey_identifier: survey } = announcement;
  // Decides on two things below: a survey has no category among its facts, and only a survey can
  // show results. Those also need an identifier and exactly the published status; updated or
  // resolved doesn't count.
  const isSurvey = type === SURVEY.value;
  // Made for surveys too, but added to the facts only for other types. The || also catches null
  // and '', so an empty category is shown as the default one.
  const topic = {
    label: formatMessage({ id: 'label.category' }),
    value: nameOf('category', category || DEFAULT_CATEGORY),
  };
  return (
    <>
      <FactList
        facts={[
          { label: formatMessage({ id: 'label.status' }), value: nameOf('label', status) },
          { label: formatMessage({ id: 'label.type' }), value: nameOf('label', type) },
          ...(isSurvey ? [] : [topic]),
          {
            label: formatMessage({ id: 'label.created_by' }),
            value: writeChange(announcement.sys_created_by, announcement.sys_date_created),
          },
          {
            label: formatMessage({ id: 'label.updated_by' }),
            value: writeChange(announcement.sys_updated_by, announcement.sys_date_updated),
          },
        ]}
      />
      {isSurvey && survey && status === ANNOUNCEMENT_STATUSES.STATUS_PUBLISHED && (
        <AnnouncementSurveyResults identifier={survey} />
      )}
    </>
  );

  // A function declaration is hoisted, which is why it can stand after the return and still be
  // used above it.
  function nameOf(family: 'label' | 'category', name: string): string {
    // Of a name that has no text it makes words.
    return name && formatName({ id: toMessageId(family, name) });
  }
}

/**
 * A missing person is written as N/A, while a date that formats to nothing is dropped together
 * with its dash. Person and date give "person - date", a person alone gives just the name, and
 * neither gives "N/A".
 */
function writeChange(person: string | null | undefined, date: string | undefined): string {
  return [person || 'N/A', formatLocalizedDate(date, true)].filter(Boolean).join(' - ');
}
