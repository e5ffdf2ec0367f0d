import { tellSuccess } from '#/backend/toasts/tellSuccess';
import type { Command } from '#/core/store/command';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { getTenantRecord } from '#/core/tenant/tenantSelectors';
import { useIntl } from '#/i18n/useIntl';
import { ErrorForm } from '#/ui/fields/ErrorForm';
import { FormField } from '#/ui/fields/FormField';
import { TextAreaField } from '#/ui/fields/TextAreaField';
import { SaveButton } from '../saving/SaveButton';
import { tenantThunks } from '../tenantCommands';

const FORM = 'TenantLinksConfiguration';

/** What stands below a shared link. */
export function LinkDescriptionForm() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const description = useAppSelector((state) => getTenantRecord(state)?.description);
  const isSaving = useAppSelector(({ tenant }) => tenant.updateTenant.isLoading);
  return (
    <ErrorForm
      form={FORM}
      initialValues={{ description: description ?? '' }}
      enableReinitialize="merge"
      onSubmit={({ description: text }) =>
        dispatch(saveDescription(typeof text === 'string' ? text : ''))
      }
    >
      <div>
        <FormField
          name="description"
          component={TextAreaField}
          label={formatMessage({ id: 'label.description' })}
          rows={4}
        />
      </div>
      <SaveButton form={FORM} isSaving={isSaving} />
    </ErrorForm>
  );
}

function saveDescription(description: string): Command<Promise<void>> {
  return async (dispatch, getState) => {
    const { entity, updateTenant } = getState().tenant;
    if (!entity.value || updateTenant.isLoading) return;
    await dispatch(tenantThunks.updateTenant(entity.value.id, { description }));
    dispatch(tellSuccess('console.link_metadata.saved'));
  };
}
