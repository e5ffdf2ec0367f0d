import { useState } from 'react';
import { useFieldList } from '#/core/forms/useFieldList';
import { useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { useFocusAfter } from '#/lumeno/admin/page/useFocusAfter';
import { FormField } from '#/ui/fields/FormField';
import { Button } from '#/ui/kit/Button';
import styles from './EmailPolicySettings.module.css';

export function EmailAddressRuleList({ isPristine }: { readonly isPristine: boolean }) {
  const { formatMessage } = useIntl();
  const isSaving = useAppSelector(
    ({ emailPolicies }) => emailPolicies.updateAddressPolicy.isLoading,
  );
  useFocusAfter(isSaving);
  const { items, insert, remove } = useFieldList<string>('addressRules');
  const [hasAdded, setAdded] = useState(false);
  return (
    <>
      {items.map((_rule, index) => (
        // oxlint-disable-next-line react/no-array-index-key -- a rule is known by its place
        <div key={index} className={styles.rule}>
          <FormField
            name={`addressRules[${index}]`}
            inline
            label={String(index + 1)}
            autoCapitalize="none"
            disabled={isSaving}
            forceFocus={hasAdded}
          />
          <Button
            basic
            negative
            icon="trash"
            aria-label={formatMessage(
              { id: 'console.email_policy.remove_rule' },
              { number: index + 1 },
            )}
            disabled={isSaving}
            onClick={() => remove(index)}
          />
        </div>
      ))}
      <div className={styles.buttons} data-unsaved={!isPristine || undefined}>
        <Button type="submit" primary loading={isSaving} disabled={isPristine && !isSaving}>
          {formatMessage({ id: 'label.save' })}
        </Button>
        <Button
          basic
          icon="add"
          disabled={isSaving}
          onClick={() => {
            setAdded(true);
            insert('');
          }}
        >
          {formatMessage({ id: 'console.email_policy.add_rule' })}
        </Button>
      </div>
    </>
  );
}
