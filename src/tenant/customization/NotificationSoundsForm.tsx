import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { getTenantUiConfig } from '#/core/tenant/tenantSelectors';
import { useIntl } from '#/i18n/useIntl';
import { withFormSetup, type SetupFormProps } from '#/ui/fields/withFormSetup';
import { Form } from '#/ui/kit/Form';
import { Message } from '#/ui/kit/Message';
import { Toggle } from '#/ui/kit/Toggle';
import { saveOnFreshTenant } from '../saving/saveOnFreshTenant';
import { tenantThunks } from '../tenantCommands';
import { SaveButton } from '../saving/SaveButton';
import styles from './customization.module.css';

interface SoundsFormProps {
  readonly soundsEnabled: boolean;
  readonly isSaving: boolean;
  readonly info: string;
  readonly onSave: (values: SoundsValues) => Promise<void>;
}

type SoundsValues = { readonly sounds_enabled: boolean };

/** Whether the application may be heard at all. */
export function NotificationSoundsForm({ info }: { readonly info: string }) {
  const dispatch = useAppDispatch();
  return (
    <SoundsForm
      info={info}
      soundsEnabled={useAppSelector(
        (state) => getTenantUiConfig(state).notifications_config?.sounds_enabled ?? true,
      )}
      isSaving={useAppSelector(({ tenant }) => tenant.updateTenant.isLoading)}
      onSave={(values) =>
        dispatch(saveOnFreshTenant(tenantThunks.setTenantNotificationsConfiguration(values)))
      }
    />
  );
}

const SoundsForm = withFormSetup({
  mapPropsToValues: ({ soundsEnabled }: SoundsFormProps): SoundsValues => ({
    sounds_enabled: soundsEnabled,
  }),
  enableReinitialize: 'merge',
  onSubmit: (values, { onSave }) => onSave(values),
})(SoundsFields);

function SoundsFields({
  values,
  dirty,
  info,
  isSaving,
  setFieldValue,
  handleSubmit,
}: SoundsFormProps & SetupFormProps<SoundsValues>) {
  const { formatMessage } = useIntl();
  return (
    <Form onSubmit={handleSubmit}>
      <div className={styles.columns}>
        <Toggle
          label={formatMessage({ id: 'console.customization.enable_sounds' })}
          checked={values.sounds_enabled}
          onChange={({ target }) => setFieldValue('sounds_enabled', target.checked)}
        />
        <Message>{info}</Message>
      </div>
      <SaveButton isDirty={dirty} isSaving={isSaving} />
    </Form>
  );
}
