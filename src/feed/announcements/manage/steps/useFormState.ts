import {
  getFormErrors,
  getFormValues,
  hasErrors,
  isFormPristine,
} from '#/core/forms/formSelectors';
import { useAppSelector } from '#/core/store/hooks';
import { genAnnouncementFormName, type AnnouncementFormValues } from '../../announcementForm';
import { areAllCounted, countRecipients, hasToldGroups } from '../../announcementSelectors';
import { ANNOUNCEMENT_AUDIENCE_TYPES, NEW_ANNOUNCEMENT } from '../../records';
import type { StepsProps } from './stepsProps';

/** How far the form of an announcement is from being sent. */
export function useFormState({ id, announcement, audience }: Omit<StepsProps, 'steps'>) {
  const form = genAnnouncementFormName(id);
  const values = useAppSelector((state) =>
    getFormValues(state, form),
  ) as Partial<AnnouncementFormValues>;
  const errors = useAppSelector((state) => getFormErrors(state, form));
  const isDirty = useAppSelector((state) => !isFormPristine(state, form));
  const hasChannels = Boolean(values.slack_channels?.length);
  const isSlack = audience === ANNOUNCEMENT_AUDIENCE_TYPES.SLACK.value;
  const hasPeople = countRecipients(values.groups) > 0;
  return {
    form,
    /** None until the form is there. */
    values,
    errors,
    isDirty,
    isInvalid: hasErrors(errors),
    isSlack,
    hasChannels,
    /** Some get it on their feeds, be it beside channels. */
    hasPeople,
    /** Somebody would get it, and it is known how many. */
    isAddressed:
      (isSlack ? hasChannels : audience !== null && hasPeople) && areAllCounted(values.groups),
    /** A save would take its groups away, for they aren't known yet. */
    isUnknown: id !== NEW_ANNOUNCEMENT && !hasToldGroups(announcement),
  };
}
