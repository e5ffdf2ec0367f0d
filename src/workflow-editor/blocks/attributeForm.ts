import { isPlain } from '#/core/forms/areValuesEqual';
import type { FormErrors } from '#/core/forms/formRecord';
import { formatMessage } from '#/i18n/formatMessage';
import type { ObjectMapping, TaskAttribute, TaskAttributes } from '../records';
import type { AttributeValues } from '../taskCommands';

/** The form in the store that holds an attribute. One is open at a time. */
export const ATTRIBUTE_FORM = 'AddAttributeForm';

/** The model of what only the workflow keeps. */
export const TEMP_DATA = 'temp_data';

export function toAttributeValues(attribute?: TaskAttribute, attrKey = ''): AttributeValues {
  const value = attribute?.attribute_value;
  return {
    model: attribute?.app_label ?? '',
    object: attribute?.object ?? 'self',
    storage: attribute?.storage ?? null,
    name: attribute?.name ?? '',
    action: attribute?.action ?? 'readonly',
    is_object: isPlain(value) || Array.isArray(value),
    attrKey,
  };
}

/** What is no longer offered, since another model or object was chosen, counts as missing. */
export function checkAttribute(
  values: Partial<AttributeValues>,
  models: readonly ObjectMapping[],
  used: TaskAttributes,
  edited?: TaskAttribute,
): FormErrors {
  const { model, object, name, action } = values;
  const known = findModel(models, model);
  const isOffered = !known || listFreeFields(known, values, used, edited).includes(name ?? '');
  const missing = {
    name: !name || !isOffered,
    action: !action || (action === 'write' && !canWrite(models, model, name)),
    model: !model,
    object: !object,
  };
  const error = formatMessage({ id: 'console.workflow.not_empty' });
  return Object.fromEntries(
    Object.entries(missing).flatMap(([field, isMissing]) => (isMissing ? [[field, error]] : [])),
  );
}

export function findModel(models: readonly ObjectMapping[], model: string | undefined) {
  return models.find(({ app_label }) => app_label === model);
}

/** The server says for each field whether workflows may write it; what only the workflow keeps they may. */
export function canWrite(
  models: readonly ObjectMapping[],
  model: string | undefined,
  name = '',
): boolean {
  const known = findModel(models, model);
  return !known || known.attributes[name] === 'write';
}

/** The fields of a model that the task doesn't use in this way yet. The attribute that is edited stays among them. */
export function listFreeFields(
  { attributes }: ObjectMapping,
  { model, object, storage }: Partial<AttributeValues>,
  used: TaskAttributes,
  edited?: TaskAttribute,
): readonly string[] {
  return Object.keys(attributes).filter((name) => {
    if (edited?.app_label === model && edited?.name === name) return true;
    return !Object.values(used).some(
      (attribute) =>
        attribute.name === name &&
        attribute.app_label === model &&
        attribute.object === object &&
        (attribute.storage ?? null) === (storage ?? null),
    );
  });
}
