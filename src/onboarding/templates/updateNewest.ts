import type { FormValues } from '#/core/forms/formRecord';
import { pickChanges } from '#/core/forms/pickChanges';
import type { Command } from '#/core/store/command';
import type { ActivityTemplate } from '../records';
import type { TemplateDesk } from './templateDesk';

/**
 * Saves what somebody has changed in a template. The server takes it as a whole, so the newest is read right before: what
 * a colleague has changed since this one was opened stays.
 */
export function updateNewest(
  { load, readValues, update }: TemplateDesk,
  opened: ActivityTemplate,
  values: FormValues,
): Command<Promise<ActivityTemplate>> {
  return async (dispatch) => {
    // Without the newest, the one at hand has to do.
    const newest = await dispatch(load(opened.id)).catch(() => opened);
    const changes = pickChanges(values, readValues(opened));
    // What the agent talks about is missing where it could not be looked up just now.
    const intent = newest.intent ?? opened.intent;
    return dispatch(update(newest, { ...readValues(newest), intent, ...changes }));
  };
}
