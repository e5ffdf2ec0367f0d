import { useCallback } from 'react';
import type { FormValues } from '#/core/forms/formRecord';
import type { Command } from '#/core/store/command';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { useLoad } from '#/core/store/useLoad';
import type { TenantLabel } from '#/core/tenant/records';
import { TENANT_CUSTOM_LABELS } from '#/i18n/tenantLabels';
import { LoadFrame } from '#/lumeno/admin/page/LoadFrame';
import { ErrorForm } from '#/ui/fields/ErrorForm';
import type { TenantLabelChange } from '../records';
import { SaveButton } from '../saving/SaveButton';
import { tenantThunks } from '../tenantCommands';
import { CustomLabelField } from './CustomLabelField';

const FORM = 'TenantLabelConfiguration';
const LABELS = Object.values(TENANT_CUSTOM_LABELS);

/** What the company calls things for which it may have a word of its own. */
export function TenantLabelConfiguration() {
  const dispatch = useAppDispatch();
  const { isLoading, list } = useAppSelector(({ tenant }) => tenant.localization);
  const { state, reload } = useLoad(
    useCallback(() => dispatch(tenantThunks.loadTenantLabelConfiguration()), [dispatch]),
  );
  return (
    <LoadFrame state={state} onRetry={reload} isEmpty={false}>
      <ErrorForm
        form={FORM}
        initialValues={readLabels(list)}
        enableReinitialize="merge"
        onSubmit={(values) => dispatch(saveLabels(values))}
      >
        <div>
          {LABELS.map(({ name }) => (
            <CustomLabelField key={name} name={name} />
          ))}
        </div>
        <SaveButton form={FORM} isSaving={isLoading} />
      </ErrorForm>
    </LoadFrame>
  );
}

function readLabels(list: readonly TenantLabel[]): FormValues {
  const values = LABELS.flatMap(({ key, name, locale }) => {
    const stored = list.find((label) => label.key === key);
    return [
      [name, stored?.text ?? ''],
      [`${name}-language`, stored?.language ?? locale[0]],
    ];
  });
  return Object.fromEntries(values) as FormValues;
}

/** On fresh records: a colleague may have deleted a word, or made one, since the page was opened. */
function saveLabels(values: FormValues): Command<Promise<void>> {
  return async (dispatch, getState) => {
    await dispatch(tenantThunks.loadTenantLabelConfiguration()).catch(passOver);
    const { list } = getState().tenant.localization;
    await dispatch(tenantThunks.setTenantLabelConfiguration(toChanges(values, list)));
  };
}

/** A word that was emptied is deleted. */
function toChanges(values: FormValues, list: readonly TenantLabel[]): TenantLabelChange[] {
  return LABELS.map(({ key, name }) => {
    const { [name]: word, [`${name}-language`]: language } = values;
    const text = typeof word === 'string' ? word : '';
    return {
      application: 'label',
      key,
      language: String(language),
      text,
      update: list.some((label) => label.key === key),
      delete: text === '',
    };
  });
}
