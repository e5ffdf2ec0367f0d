import { useStoreField } from '#/core/forms/useStoreField';
import { IntentLookupDropdown } from '#/faq-admin/IntentLookupDropdown';
import { useIntl } from '#/i18n/useIntl';
import { Section } from '#/lumeno/Section';
import { CheckboxField } from '#/ui/fields/CheckboxField';
import { DropdownField } from '#/ui/fields/DropdownField';
import { FormField } from '#/ui/fields/FormField';
import { TextAreaField } from '#/ui/fields/TextAreaField';
import { Fields } from '#/ui/kit/Fields';
import {
  ACTIVITY_TYPE_OPTIONS,
  CONVERSATION_TYPE_OPTION,
  RECIPIENT_OPTIONS,
  writeOptions,
} from '../activities/activityOptions';
import { CategoryPicker } from '../activities/CategoryPicker';
import { ONBOARD_ACTIVITY_CATEGORIES } from '../activityCategories';
import { isContactActivityType } from '../isContactActivityType';
import { ACTIVITY_TYPES, CONVERSATION_TYPE } from '../records';
import { CONVERSATION_CATEGORY } from './conversationCategory';
import type { TemplateDesk } from './templateDesk';
import styles from './templates.module.css';

interface TemplateFieldsProps extends Pick<
  TemplateDesk,
  'typeField' | 'recipients' | 'required' | 'hasConversationSwitch'
> {
  /** The agent may talk about activities. */
  readonly offersConversation: boolean;
}

/** What people read of an activity, who does it, and by when. */
export function TemplateFields({
  typeField,
  recipients,
  required,
  hasConversationSwitch,
  offersConversation,
}: TemplateFieldsProps) {
  const { formatMessage } = useIntl();
  const type = String(useStoreField(typeField).input.value);
  const hasDeadline = Boolean(useStoreField('enable_deadline').input.value);
  const category = useStoreField('category').input;
  const conversation = writeOptions([CONVERSATION_TYPE_OPTION], formatMessage);
  const choose = formatMessage({ id: 'console.activities.choose' });
  const isConversation = type === CONVERSATION_TYPE;
  const bind = (name: string) => ({ name, required: required.includes(name) });
  const followType = (chosen: unknown) => {
    // Its picture can't be chosen.
    if (hasConversationSwitch && chosen === CONVERSATION_TYPE) {
      category.onChange(CONVERSATION_CATEGORY);
    }
  };
  return (
    <Section>
      <div className={styles.main}>
        <div>
          <FormField
            {...bind('activity_recipient')}
            component={DropdownField}
            search
            label={formatMessage({ id: 'console.activities.recipient' })}
            placeholder={choose}
            options={writeOptions(recipients, formatMessage)}
          />
          <FormField
            {...bind(typeField)}
            component={DropdownField}
            search
            label={formatMessage({ id: 'console.activities.type' })}
            placeholder={choose}
            options={[
              ...writeOptions(ACTIVITY_TYPE_OPTIONS, formatMessage),
              ...(offersConversation ? conversation : []),
            ]}
            chosenOptions={conversation}
            onChange={followType}
          />
          {isConversation && (
            <IntentLookupDropdown
              {...bind('intent')}
              label={formatMessage({ id: 'label.target_intent' })}
              placeholder={formatMessage({ id: 'label.choose_target_intent' })}
            />
          )}
          <FormField
            {...bind('title')}
            label={formatMessage({ id: 'console.activities.title' })}
            placeholder={formatMessage({ id: 'console.activities.title_hint' })}
          />
        </div>
        {!isConversation && (
          <CategoryPicker
            icons={ONBOARD_ACTIVITY_CATEGORIES}
            selectedItem={category.value as string | undefined}
            onItemSelect={({ name }) => category.onChange(name)}
          />
        )}
      </div>
      <FormField
        name="private_notes"
        component={TextAreaField}
        rows={5}
        label={formatMessage({ id: 'console.activities.private_notes' })}
      />
      <FormField
        name="description"
        component={TextAreaField}
        rows={5}
        label={formatMessage({ id: 'console.activities.description' })}
      />
      <CheckboxField
        name="enable_deadline"
        label={formatMessage({ id: 'console.activities.enable_deadline' })}
      />
      {hasDeadline && (
        <Fields layout="equal">
          <FormField
            name="deadline_days"
            type="number"
            min={0}
            label={formatMessage({ id: 'console.timing.days' })}
          />
          <FormField
            name="deadline_hours"
            type="number"
            min={0}
            label={formatMessage({ id: 'console.activities.hours' })}
          />
        </Fields>
      )}
      {isContactActivityType(type) && (
        <FormField
          {...bind('person_to_contact')}
          component={DropdownField}
          search
          label={formatMessage({ id: 'console.activities.person_to_contact' })}
          placeholder={choose}
          options={writeOptions(RECIPIENT_OPTIONS, formatMessage)}
        />
      )}
      {type === ACTIVITY_TYPES.WEB_LINK && (
        <FormField
          {...bind('web_link')}
          label={formatMessage({ id: 'console.activities.web_link' })}
        />
      )}
    </Section>
  );
}
