import { useEffect, useEffectEvent } from 'react';
import type { FieldCheck } from '#/core/forms/FieldChecks';
import { useFieldCheck } from '#/core/forms/useFieldCheck';
import { useFieldList } from '#/core/forms/useFieldList';
import { useStoreField } from '#/core/forms/useStoreField';
import { useIntl } from '#/i18n/useIntl';
import { FieldError } from '#/ui/fields/FieldError';
import { findFieldError } from '#/ui/fields/findFieldError';
import { Button } from '#/ui/kit/Button';
import { Fields } from '#/ui/kit/Fields';
import {
  SOCIAL_NETWORKS,
  type SocialAccount,
  type SocialNetwork,
  type SocialNetworkKind,
} from '../socialNetworks';
import { SocialAccountRow } from './SocialAccountRow';

export interface SocialAccountsFieldProps {
  /** Leads to the list of accounts in the form. */
  readonly name: string;
  readonly label?: string;
  /** The kind of networks to choose from. */
  readonly mediaType?: SocialNetworkKind;
  /** What an empty list begins with. */
  readonly defaultNetwork?: string;
  /** Networks that are never offered. */
  readonly disabledOptions?: readonly string[];
  /** False: no more accounts can be added. */
  readonly multiple?: boolean;
  /** The network of an account can't be changed. */
  readonly noNetworkElegibility?: boolean;
  /** An empty list gets its first account at once. */
  readonly showOneByDefault?: boolean;
  /** Tells what is wrong with the list. */
  readonly fieldValidation?: FieldCheck;
}

/**
 * Somebody's names on networks, inside a form. Of a pasted link to a profile only the name stays:
 * `<SocialAccountsField name="social_coordinates" label="Social Media" mediaType="social" defaultNetwork="linkedin" />`
 */
export function SocialAccountsField({
  name,
  label,
  mediaType = 'collab',
  defaultNetwork = 'slack',
  disabledOptions = [],
  multiple = true,
  noNetworkElegibility = false,
  showOneByDefault = true,
  fieldValidation,
}: SocialAccountsFieldProps) {
  const { formatMessage } = useIntl();
  const { items, insert } = useFieldList<SocialAccount>(name);
  const { meta } = useStoreField(name);
  useFieldCheck(name, fieldValidation);

  const offered = SOCIAL_NETWORKS[mediaType].filter(
    ({ value }) => !disabledOptions.includes(value),
  );
  const unused = omitNetworks(offered, items);
  const next =
    items.length === 0 ? offered.find(({ value }) => value === defaultNetwork) : unused.at(-1);
  const add = () => {
    if (next) insert({ network: next.value, username: '' });
  };
  const addFirst = useEffectEvent(() => {
    if (showOneByDefault && items.length === 0) add();
  });
  useEffect(() => addFirst(), []);

  const problem =
    items.length === 0 &&
    !next &&
    formatMessage({ id: 'ui.profile.no_network' }, { kind: mediaType, network: defaultNetwork });
  const error = problem || findFieldError({ meta });
  return (
    <Fields label={label}>
      {items.map((account, index) => (
        <SocialAccountRow
          key={index}
          name={`${name}[${index}]`}
          account={account}
          networks={noNetworkElegibility ? [] : omitNetworks(offered, items.slice(0, index + 1))}
        />
      ))}
      {error && <FieldError error={error} inputName={name} pointing="above" />}
      {multiple && next && (
        <Button basic icon="add" onClick={add}>
          {formatMessage({ id: 'ui.profile.add_account' })}
        </Button>
      )}
    </Fields>
  );
}

function omitNetworks(networks: readonly SocialNetwork[], accounts: readonly SocialAccount[]) {
  return networks.filter(({ value }) => accounts.every(({ network }) => network !== value));
}
