/*
 * Draws the two sign-in fields and registers neither a step hook nor a check of its own. The
 * fields are named "email" and "password" whatever the block's id is, so the form's values must be
 * read under these names. The block's template also serves as the class name given to
 * `BodyClassName`.
 */
import { useIntl } from '#/i18n/useIntl';
import { FormField } from '#/ui/fields/FormField';
import { BodyClassName } from '#/ui/theme/BodyClassName';
import { BlockFrame } from '../BlockFrame';
import type { BlockProps } from '../createBlock';
import type { loginDefinition } from './accountDefinitions';
import styles from './accounts.module.css';

/** Who somebody is. The page of an invitation signs them in with it. */
export function LoginBlock({ template }: BlockProps<typeof loginDefinition>) {
  const { formatMessage } = useIntl();
  return (
    <BodyClassName className={template}>
      <BlockFrame className={styles.fields}>
        <FormField
          name="email"
          label={formatMessage({ id: 'label.Email' })}
          icon="user"
          autoComplete="username"
          autoCapitalize="none"
        />
        <FormField
          name="password"
          type="password"
          label={formatMessage({ id: 'label.password' })}
          icon="lock"
          autoComplete="current-password"
        />
      </BlockFrame>
    </BodyClassName>
  );
}
