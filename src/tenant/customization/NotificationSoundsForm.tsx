import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { getTenantUiConfig } from '#/core/tenant/tenantSelectors';
import { useIntl } from '#/i18n/useIntl';
import { CheckboxToggleField } from '#/ui/fields/CheckboxToggleField';
import { ErrorForm } from '#/ui/fields/ErrorForm';
import { FormField } from '#/ui/fields/FormField';
import { Message } from '#/ui/kit/Message';
import { SaveButton } from '../saving/SaveButton';
import { saveOnFreshTenant } from '../saving/saveOnFreshTenant';
import { tenantThunks } from '../tenantCommands';
import styles from './customization.module.css';

const FORM = 'NotificationSounds';

/** Whether the application may be heard at all. */
export function NotificationSoundsForm({ info }: { readonly info: string }) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const isOn = useAppSelector(
    (state) => getTenantUiConfig(state).notifications_config?.sounds_enabled ?? true,
  );
  const isSaving = useAppSelector(({ tenant }) => tenant.updateTenant.isLoading);
  return (
    <ErrorForm
      form={FORM}
      initialValues={{ sounds_enabled: isOn }}
      enableReinitialize="merge"
      onSubmit={({ sounds_enabled: isWanted }) =>
        dispatch(
          saveOnFreshTenant(
            tenantThunks.setTenantNotificationsConfiguration({ sounds_enabled: Boolean(isWanted) }),
          ),
        )
      }
    >
      <div className={styles.columns}>
        <FormField
          name="sounds_enabled"
          component={CheckboxToggleField}
          toggle
          label={formatMessage({ id: 'console.customization.enable_sounds' })}
        />
        <Message>{info}</Message>
      </div>
      <SaveButton form={FORM} isSaving={isSaving} />
    </ErrorForm>
  );
}
