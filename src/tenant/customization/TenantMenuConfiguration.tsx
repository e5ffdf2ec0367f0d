import { pickChanges } from '#/core/forms/pickChanges';
import type { Command } from '#/core/store/command';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { getTenantFeatureFlags } from '#/core/tenant/tenantSelectors';
import { useIntl } from '#/i18n/useIntl';
import { CheckboxToggleField } from '#/ui/fields/CheckboxToggleField';
import { ErrorForm } from '#/ui/fields/ErrorForm';
import { FormField } from '#/ui/fields/FormField';
import { Message } from '#/ui/kit/Message';
import { SaveButton } from '../saving/SaveButton';
import { saveOnFreshTenant } from '../saving/saveOnFreshTenant';
import { tenantThunks } from '../tenantCommands';
import styles from './customization.module.css';
import { MENU_SWITCHES, readMenuValues, toMenuEntries, type MenuValues } from './menuSwitches';

const FORM = 'TenantMenuConfiguration';

/** Which parts of the application everybody finds in the menu. */
export function TenantMenuConfiguration({ info }: { readonly info: string }) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const flags = useAppSelector(getTenantFeatureFlags);
  const isSaving = useAppSelector(({ tenant }) => tenant.updateTenant.isLoading);
  return (
    <ErrorForm
      form={FORM}
      initialValues={readMenuValues(flags)}
      enableReinitialize="merge"
      onSubmit={(values) => dispatch(saveMenu(values as MenuValues))}
    >
      <div className={styles.columns}>
        <div>
          {MENU_SWITCHES.map((name) => (
            <FormField
              key={name}
              name={name}
              component={CheckboxToggleField}
              toggle
              label={formatMessage({ id: `console.customization.${name}` })}
            />
          ))}
        </div>
        <Message>{info}</Message>
      </div>
      <SaveButton form={FORM} isSaving={isSaving} />
    </ErrorForm>
  );
}

/** A switch that nobody has touched here keeps what a colleague has made of it meanwhile. */
function saveMenu(values: MenuValues): Command<Promise<void>> {
  return async (dispatch, getState) => {
    const readSaved = () => readMenuValues(getTenantFeatureFlags(getState()));
    const changes = pickChanges(values, readSaved());
    const save: Command<Promise<void>> = () =>
      dispatch(
        tenantThunks.setTenantMenuConfiguration(toMenuEntries({ ...readSaved(), ...changes })),
      );
    await dispatch(saveOnFreshTenant(save));
  };
}
