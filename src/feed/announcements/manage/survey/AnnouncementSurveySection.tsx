import { formActions } from '#/core/forms/formActions';
import { useFormContext } from '#/core/forms/FormContext';
import { useFieldList } from '#/core/forms/useFieldList';
import { useAppDispatch } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { Accordion } from '#/ui/kit/Accordion';
import { Dropdown } from '#/ui/kit/Dropdown';
import { Field } from '#/ui/kit/Field';
import { SURVEY_BUTTON_KINDS } from '../../../announcementTables';
import { AnswerIcon } from '../../../card/AnswerIcon';
import { createSurveyButtons } from '../../announcementForm';
import { ANNOUNCEMENT_BUTTON_TYPES, type AnnouncementActionButton } from '../../records';
import { showAnswerText } from '../../showAnswerText';
import { ButtonFields } from '../action/ButtonFields';
import { FormSection } from '../FormSection';
import styles from '../manage.module.css';

const KINDS = Object.values(SURVEY_BUTTON_KINDS);

/** What people can answer: two buttons of one kind, the good one first. */
export function AnnouncementSurveySection() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { form } = useFormContext();
  const { items } = useFieldList<AnnouncementActionButton>('actions');
  const positions = [...items.keys()].toSorted(
    (one, other) => Number(isPositive(items[other])) - Number(isPositive(items[one])),
  );
  const options = KINDS.map(({ value, buttons }) => ({
    value,
    text: buttons.some(({ icon }) => icon)
      ? buttons.map(({ button_text: id }) => showAnswerText(id)).join('/')
      : formatMessage({ id: 'label.text_only' }),
  }));
  return (
    <FormSection title={formatMessage({ id: 'label.survey_action_buttons' })}>
      <Field label={formatMessage({ id: 'label.button_type' })}>
        <Dropdown
          options={options}
          value={items[0]?.button_type}
          onChange={(kind) =>
            dispatch(formActions.change(form, 'actions', createSurveyButtons(kind)))
          }
        />
      </Field>
      <div className={styles.answers}>
        {positions.map((position, place) => (
          <AnnouncementActionButtonAccordion
            key={`${items[position]?.button_type}.${position}`}
            action={items[position]!}
            position={position}
            place={place}
          />
        ))}
      </div>
    </FormSection>
  );
}

function isPositive(button: AnnouncementActionButton | undefined): boolean {
  return button?.is_button_positive === true;
}

interface AnswerProps {
  readonly action: AnnouncementActionButton;
  /** In the form. */
  readonly position: number;
  /** On the screen. */
  readonly place: number;
}

function AnnouncementActionButtonAccordion({ action, position, place }: AnswerProps) {
  const { formatMessage } = useIntl();
  const { button_type: kind = '', button_text: text } = action;
  const icon = SURVEY_BUTTON_KINDS[kind]?.buttons.find(
    (button) => button.is_button_positive === isPositive(action),
  )?.icon;
  const name = `${place + 1}. ${formatMessage({ id: 'label.action_button' })}`;
  return (
    <Accordion defaultOpen title={text ? `${name} (${showAnswerText(text)})` : name}>
      <div className={styles.answer}>
        {icon && <AnswerIcon name={icon} />}
        <div>
          <ButtonFields
            name={`actions[${position}]`}
            hasPreview={!icon}
            types={Object.values(ANNOUNCEMENT_BUTTON_TYPES)}
          />
        </div>
      </div>
    </Accordion>
  );
}
