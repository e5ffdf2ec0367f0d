import { formActions } from '#/core/forms/formActions';
import { getFormValue } from '#/core/forms/formSelectors';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { WORKFLOW_FORM } from '#/workflow/records';
import { AudienceConditionPicker } from '../audience/AudienceConditionPicker';
import type { AudienceCondition, AudienceHolder } from '../audience/records';

interface AudienceFieldProps {
  /** Of a list of records with an audience each; the last one is edited. */
  readonly name: string;
  readonly pickLocation?: boolean;
  readonly pickDept?: boolean;
  readonly pickRole?: boolean;
  readonly pickComputer?: boolean;
  readonly pickMobile?: boolean;
  readonly disableRemoteAndNewHires?: boolean;
  readonly onChange?: () => void;
}

const EVERYBODY: AudienceCondition = {};

/** Picks an audience in the form of a workflow. */
export function AudienceField({ name, onChange, ...parts }: AudienceFieldProps) {
  const dispatch = useAppDispatch();
  const audience = useEditedAudience(name);
  const place = useAppSelector((state) => findPlace(getFormValue(state, WORKFLOW_FORM, name)));
  return (
    <AudienceConditionPicker
      {...parts}
      noRootPreselect
      formValues={audience}
      changeField={(value, key) => {
        const path = [name, place, 'locationdeptrole', key];
        dispatch(formActions.change(WORKFLOW_FORM, path, value));
        onChange?.();
      }}
    />
  );
}

export function useEditedAudience(name: string): AudienceCondition {
  return useAppSelector((state) => {
    const entries = getFormValue(state, WORKFLOW_FORM, name) as readonly AudienceHolder[];
    return entries?.[findPlace(entries)]?.locationdeptrole ?? EVERYBODY;
  });
}

function findPlace(entries: unknown): number {
  const count = typeof entries === 'object' && entries ? Object.keys(entries).length : 0;
  return Math.max(0, count - 1);
}
