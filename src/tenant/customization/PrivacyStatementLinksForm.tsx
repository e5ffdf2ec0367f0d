import { useState } from 'react';
import { formActions } from '#/core/forms/formActions';
import { getFormValue, isFormPristine } from '#/core/forms/formSelectors';
import { useFieldList } from '#/core/forms/useFieldList';
import type { RootState } from '#/core/store/rootState';
import type { Command } from '#/core/store/command';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import type { StoredUiConfig } from '#/core/tenant/records';
import { getTenantUiConfig } from '#/core/tenant/tenantSelectors';
import { useIntl } from '#/i18n/useIntl';
import { ErrorForm } from '#/ui/fields/ErrorForm';
import { FormField } from '#/ui/fields/FormField';
import { Button } from '#/ui/kit/Button';
import { mergeLists } from '../saving/mergeLists';
import { SaveButton } from '../saving/SaveButton';
import { saveOnFreshTenant } from '../saving/saveOnFreshTenant';
import { tenantThunks } from '../tenantCommands';
import styles from './customization.module.css';

type PrivacyLinks = NonNullable<StoredUiConfig['privacystatementsettings']>;

const FORM = 'PrivacyStatementLinks';
const NO_LINKS: PrivacyLinks = [];

/** The company's own privacy statements, which people find beside ours. */
export function PrivacyStatementLinksForm() {
  const dispatch = useAppDispatch();
  const links = useAppSelector(selectLinks);
  const isSaving = useAppSelector(({ tenant }) => tenant.updateTenant.isLoading);
  const isPristine = useAppSelector((state) => isFormPristine(state, FORM));
  /** Those that somebody has begun to change. */
  const [opened, setOpened] = useState(links);
  if (isPristine && opened !== links) setOpened(links);
  return (
    <ErrorForm
      form={FORM}
      initialValues={{ links }}
      enableReinitialize="merge"
      // Both fields of each link are marked as required, which says enough.
      validate={(values): { links?: true } =>
        (values.links as PrivacyLinks).every(({ label, url }) => label && url)
          ? {}
          : { links: true }
      }
      onSubmit={(values) =>
        dispatch(saveOnFreshTenant(saveLinks(values.links as PrivacyLinks, opened, setOpened)))
      }
    >
      <LinkFields />
      <SaveButton form={FORM} isSaving={isSaving} />
    </ErrorForm>
  );
}

function selectLinks(state: RootState): PrivacyLinks {
  return getTenantUiConfig(state).privacystatementsettings ?? NO_LINKS;
}

function saveLinks(
  typed: PrivacyLinks,
  opened: PrivacyLinks,
  setOpened: (links: PrivacyLinks) => void,
): Command<Promise<void>> {
  return async (dispatch, getState) => {
    const stored = selectLinks(getState());
    const merge = (links: PrivacyLinks) => mergeLists(links, opened, stored);
    // Otherwise a colleague's link would pass for one that was removed here. More may have been typed since the press.
    const shown = (getFormValue(getState(), FORM, 'links') ?? typed) as PrivacyLinks;
    dispatch(formActions.change(FORM, 'links', merge(shown)));
    setOpened(stored);
    await dispatch(tenantThunks.saveTenantPrivacyStatement(merge(typed)));
    setOpened(selectLinks(getState()));
  };
}

function LinkFields() {
  const { formatMessage } = useIntl();
  const { items: links, insert, remove } = useFieldList<PrivacyLinks[number]>('links');
  const [addedPlace, setAddedPlace] = useState<number>();
  return (
    <>
      {links.map((link, index) => (
        <div key={index} className={styles.link}>
          <FormField
            name={`links[${index}].label`}
            required
            forceFocus={index === addedPlace}
            label={formatMessage({ id: 'console.customization.link_label' })}
          />
          <FormField
            name={`links[${index}].url`}
            required
            autoCapitalize="none"
            spellCheck={false}
            label={formatMessage({ id: 'label.url' })}
          />
          <Button
            basic
            negative
            icon="trash"
            aria-label={formatMessage({ id: 'ui.common.remove' }, { name: link.label || link.url })}
            onClick={() => {
              setAddedPlace(undefined);
              remove(index);
            }}
          />
        </div>
      ))}
      <Button
        basic
        icon="add"
        onClick={() => {
          setAddedPlace(links.length);
          insert({ label: '', url: '' });
        }}
      >
        {formatMessage({ id: 'console.customization.add_link' })}
      </Button>
    </>
  );
}
