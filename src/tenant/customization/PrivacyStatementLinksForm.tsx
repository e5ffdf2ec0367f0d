import { useState } from 'react';
import { useInterruptedForm } from '#/core/forms/useInterruptedForm';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { getTenantUiConfig } from '#/core/tenant/tenantSelectors';
import type { StoredUiConfig } from '#/core/tenant/records';
import { useIntl } from '#/i18n/useIntl';
import { withFormSetup, type SetupFormProps } from '#/ui/fields/withFormSetup';
import { Button } from '#/ui/kit/Button';
import { Field } from '#/ui/kit/Field';
import { Form } from '#/ui/kit/Form';
import { Input } from '#/ui/kit/Input';
import { takeFocus } from '#/ui/takeFocus';
import { saveOnFreshTenant } from '../saving/saveOnFreshTenant';
import { tenantThunks } from '../tenantCommands';
import { SaveButton } from '../saving/SaveButton';
import styles from './customization.module.css';

type PrivacyLinks = NonNullable<StoredUiConfig['privacystatementsettings']>;
type LinksValues = { readonly links: PrivacyLinks };

interface LinksFormProps {
  readonly privacyLinks: PrivacyLinks;
  readonly isSaving: boolean;
  readonly onSave: (links: PrivacyLinks) => Promise<void>;
}

const NO_LINKS: PrivacyLinks = [];

/** The company's own privacy statements, which people find beside ours. */
export function PrivacyStatementLinksForm() {
  const dispatch = useAppDispatch();
  return (
    <LinksForm
      privacyLinks={useAppSelector(
        (state) => getTenantUiConfig(state).privacystatementsettings ?? NO_LINKS,
      )}
      isSaving={useAppSelector(({ tenant }) => tenant.updateTenant.isLoading)}
      onSave={(links) =>
        dispatch(saveOnFreshTenant(tenantThunks.saveTenantPrivacyStatement(links)))
      }
    />
  );
}

const LinksForm = withFormSetup({
  mapPropsToValues: ({ privacyLinks }: LinksFormProps): LinksValues => ({ links: privacyLinks }),
  enableReinitialize: 'merge',
  // Both fields of each link are marked as required, which says enough.
  validate: ({ links }) => (links.every(({ label, url }) => label && url) ? {} : { links: true }),
  onSubmit: ({ links }, { onSave }) => onSave(links),
})(LinksFields);

function LinksFields({
  values,
  dirty,
  isValid,
  isSaving,
  privacyLinks,
  setFieldValue,
  setValues,
  handleSubmit,
}: LinksFormProps & SetupFormProps<LinksValues>) {
  const { formatMessage } = useIntl();
  const { links } = values;
  useInterruptedForm({
    form: 'PrivacyStatementLinks',
    initialValues: { links: privacyLinks },
    values,
    setValues,
  });
  const [addedPlace, setAddedPlace] = useState<number>();
  const setLinks = (next: PrivacyLinks) => setFieldValue('links', next);
  const change = (index: number, fields: Partial<PrivacyLinks[number]>) =>
    setLinks(links.map((link, place) => (place === index ? { ...link, ...fields } : link)));
  return (
    <Form onSubmit={handleSubmit}>
      {links.map((link, index) => (
        <div key={index} className={styles.link}>
          <Field label={formatMessage({ id: 'console.customization.link_label' })} required>
            <Input
              ref={index === addedPlace ? takeFocus : undefined}
              value={link.label}
              onChange={({ target }) => change(index, { label: target.value })}
            />
          </Field>
          <Field label={formatMessage({ id: 'label.url' })} required>
            <Input
              value={link.url}
              autoCapitalize="none"
              spellCheck={false}
              onChange={({ target }) => change(index, { url: target.value })}
            />
          </Field>
          <Button
            basic
            negative
            icon="trash"
            aria-label={formatMessage({ id: 'ui.common.remove' }, { name: link.label || link.url })}
            onClick={() => {
              setAddedPlace(undefined);
              setLinks(links.toSpliced(index, 1));
            }}
          />
        </div>
      ))}
      <Button
        basic
        icon="add"
        onClick={() => {
          setAddedPlace(links.length);
          setLinks([...links, { label: '', url: '' }]);
        }}
      >
        {formatMessage({ id: 'console.customization.add_link' })}
      </Button>
      <SaveButton isDirty={dirty} canSave={isValid} isSaving={isSaving} />
    </Form>
  );
}
