/*
 * Draws the fields that describe one attribute of a task, each choice narrowing the next. The
 * values are read back from the form in the store, so choosing a model redraws what depends on it:
 * the objects, the way to name the attribute and the actions. Temporary data takes a name typed
 * freely, while a known model offers a list of its fields. Until there is one or the other, name,
 * action and the object checkbox stay away. Saving is left to whatever surrounds these fields.
 */
import type { KeyboardEvent } from 'react';
import { getFormValues } from '#/core/forms/formSelectors';
import { useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { CheckboxField } from '#/ui/fields/CheckboxField';
import { DropdownField } from '#/ui/fields/DropdownField';
import { FormField } from '#/ui/fields/FormField';
import { FormRadioField } from '#/ui/fields/FormRadioField';
import { Fields } from '#/ui/kit/Fields';
import type { ObjectMapping, TaskAttribute, TaskAttributes } from '../records';
import type { AttributeValues } from '../taskCommands';
import { ATTRIBUTE_FORM, canWrite, findModel, listFreeFields, TEMP_DATA } from './attributeForm';

interface AddAttributeFormProps {
  readonly existingAttribute?: TaskAttribute;
  readonly objectMappingList: readonly ObjectMapping[];
  readonly taskAttributes: TaskAttributes;
}

/**
 * For values that are shown just as they are stored.
 */
const toOption = (value: string) => ({ value, text: value });

const OBJECTS = ['self', 'workflowrequest.requested_for'].map(toOption);
const TEMP_OBJECTS = [toOption(TEMP_DATA)];
/**
 * The null choice stores a real null, not the word, so its text and key are written out instead of
 * coming from `toOption`.
 */
const STORAGES = [toOption('scratch'), { value: null, text: 'null', key: 'null' }];
const ACTIONS = [
  ['readonly', 'console.workflow.read'],
  ['write', 'console.workflow.write'],
  ['validate', 'console.workflow.validate'],
] as const;

/** Which field of which record a task uses, and how. */
export function AddAttributeForm({
  existingAttribute,
  objectMappingList: models,
  taskAttributes,
}: AddAttributeFormProps) {
  const { formatMessage } = useIntl();
  // Any of these may be absent, hence the `Partial`: the code below has to bear a missing model,
  // name or object.
  const values: Partial<AttributeValues> = useAppSelector((state) =>
    getFormValues(state, ATTRIBUTE_FORM),
  );
  const { model, name, object } = values;
  const isTemporary = model === TEMP_DATA;
  // Temporary data is no entry of the mappings, so it isn't looked up. That keeps the two ways of
  // drawing the name field apart: at most one of `isTemporary` and `known` holds.
  const known = isTemporary ? undefined : findModel(models, model);
  // Reading and validating are offered for every field, writing only where `canWrite` agrees for
  // this model and name. It is worked out again at each drawing, so another name can add or take
  // away the choice.
  const actions = ACTIONS.filter(([action]) => action !== 'write' || canWrite(models, model, name));
  const attribute = formatMessage({ id: 'console.workflow.attribute' });
  return (
    // oxlint-disable-next-line jsx-a11y/no-static-element-interactions -- the keys belong to the fields inside
    <div onKeyDown={keepFromSending}>
      <FormField
        name="model"
        component={DropdownField}
        label={formatMessage({ id: 'console.workflow.model' })}
        placeholder={formatMessage({ id: 'console.workflow.model' })}
        required
        search
        options={[
          ...models.filter(hasFields).map(({ app_label }) => toOption(app_label)),
          toOption(TEMP_DATA),
        ]}
        chosenOptions={model ? [toOption(model)] : undefined}
      />
      <Fields layout="equal">
        <FormField
          name="object"
          component={DropdownField}
          label={formatMessage({ id: 'console.workflow.object' })}
          placeholder={formatMessage({ id: 'console.workflow.object' })}
          required
          search
          options={isTemporary ? TEMP_OBJECTS : OBJECTS}
          // What was chosen for another model stays until somebody chooses anew.
          chosenOptions={object ? [toOption(object)] : undefined}
        />
        <FormField
          name="storage"
          component={DropdownField}
          label={formatMessage({ id: 'console.workflow.storage' })}
          placeholder="null"
          search
          options={STORAGES}
        />
      </Fields>
      {isTemporary && <FormField name="name" required label={attribute} placeholder={attribute} />}
      {known && (
        <FormField
          name="name"
          component={DropdownField}
          label={attribute}
          placeholder={attribute}
          required
          search
          options={listFreeFields(known, values, taskAttributes, existingAttribute).map(toOption)}
        />
      )}
      {(isTemporary || known) && (
        <>
          <Fields label={formatMessage({ id: 'console.workflow.action_type' })} layout="inline">
            {actions.map(([action, label]) => (
              <FormField
                key={action}
                name="action"
                component={FormRadioField}
                option={action}
                label={formatMessage({ id: label })}
              />
            ))}
          </Fields>
          <CheckboxField
            name="is_object"
            label={formatMessage({ id: 'console.workflow.is_object' })}
          />
        </>
      )}
    </div>
  );
}

/**
 * A model without attributes would lead to an empty list of names, so it isn't offered. One that
 * is already chosen is still handed to the drop-down, through `chosenOptions`.
 */
function hasFields({ attributes }: ObjectMapping): boolean {
  return Object.keys(attributes).length > 0;
}

/** Enter saves nothing here. */
function keepFromSending(event: KeyboardEvent) {
  // Pressing Enter in an input would send the form around it. Other targets, such as buttons, keep
  // their Enter, because there it is how the keyboard presses them.
  if (event.key === 'Enter' && event.target instanceof HTMLInputElement) event.preventDefault();
}
