import { useCallback } from 'react';
import { useAppDispatch } from '#/core/store/hooks';
import { useLoad } from '#/core/store/useLoad';
import { useIntl } from '#/i18n/useIntl';
import { DropdownField } from '#/ui/fields/DropdownField';
import { ErrorForm } from '#/ui/fields/ErrorForm';
import { FormField } from '#/ui/fields/FormField';
import { TextAreaField } from '#/ui/fields/TextAreaField';
import type { BundleValues } from '../../bundleCommands';
import { bundlePermissionThunks } from '../../bundlePermissionCommands';
import { BUNDLE_KINDS, type BundleKind } from '../../records';
import { KIND_WORDS } from '../bundleKinds';
import { SELECTION_MODES } from '../selectionModes';
import { JobRoleChoice } from './JobRoleChoice';

export const BUNDLE_FORM = 'AdminBundleDetailDescriptionForm';

interface BundleDescriptionFormProps {
  readonly kind: BundleKind;
  /** Absent for a bundle that isn't there yet. */
  readonly bundleID?: number;
  readonly initialValues: BundleValues;
  /** The focus has left a field. */
  readonly onLeave?: () => void;
  readonly onSubmit?: (values: BundleValues) => unknown;
}

/** What a bundle is called, and how or by whom it is chosen. */
export function BundleDescriptionForm({
  kind,
  bundleID,
  initialValues,
  onLeave,
  onSubmit,
}: BundleDescriptionFormProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { state, reload } = useLoad(
    useCallback(() => dispatch(bundlePermissionThunks.loadBundleJobRoles()), [dispatch]),
  );

  const isRoleBundle = kind === BUNDLE_KINDS.ROLE_BUNDLE;
  const isNew = bundleID === undefined;
  const check = ({ name, selects }: BundleValues) => ({
    ...(!name?.trim() && { name: formatMessage({ id: 'label.bundle_title_error' }) }),
    ...(!isRoleBundle && !selects && { selects: formatMessage({ id: 'label.required_field' }) }),
  });
  return (
    <ErrorForm
      form={BUNDLE_FORM}
      subject={bundleID}
      initialValues={initialValues}
      validate={check}
      onSubmit={onSubmit}
    >
      <div onBlur={onLeave}>
        <FormField
          name="name"
          required
          label={formatMessage({ id: KIND_WORDS[kind].name })}
          showErrorsWithoutSubmitting={!isNew}
        />
        <FormField
          name="description"
          component={TextAreaField}
          growing
          label={formatMessage({ id: 'label.description' })}
        />
        {!isRoleBundle && (
          <FormField
            name="selects"
            component={DropdownField}
            required
            label={formatMessage({ id: 'label.selection_options' })}
            options={Object.entries(SELECTION_MODES).map(([value, id]) => ({
              value,
              text: formatMessage({ id }),
            }))}
          />
        )}
        {isRoleBundle && (
          <JobRoleChoice bundleID={bundleID} hasFailed={state === 'failed'} onRetry={reload} />
        )}
      </div>
    </ErrorForm>
  );
}
