/*
 * Shows one account of a list as a network chooser beside a text box, and writes both to the form
 * under paths built from the account's own. The network shown comes from the account prop, the
 * name from the form field. Each edit of the name passes through findNameInLink, so a pasted
 * profile link shrinks to the name in it, while other text stays as typed apart from spaces. The
 * only local state is whether the latest edit held such a link, which decides the check mark.
 */
import { useState } from 'react';
import { useStoreField } from '#/core/forms/useStoreField';
import { useIntl } from '#/i18n/useIntl';
import { Dropdown } from '#/ui/kit/Dropdown';
import { Field } from '#/ui/kit/Field';
import { Input } from '#/ui/kit/Input';
import {
  findNameInLink,
  SOCIAL_NETWORKS,
  type SocialAccount,
  type SocialNetwork,
} from '../socialNetworks';
import styles from './SocialAccountRow.module.css';

interface SocialAccountRowProps {
  /** Leads to the account in the form. */
  readonly name: string;
  readonly account: SocialAccount;
  /** What can be chosen in place of its network. */
  readonly networks: readonly SocialNetwork[];
}

/**
 * Flattened over the kinds, so that an account still gets its text when its network belongs to
 * another kind than the one offered.
 */
const ALL_NETWORKS = Object.values(SOCIAL_NETWORKS).flat();

/** One account: the network, and somebody's name there. */
export function SocialAccountRow({ name, account, networks }: SocialAccountRowProps) {
  const { formatMessage } = useIntl();
  const network = useStoreField(`${name}.network`).input;
  const username = useStoreField(`${name}.username`).input;
  const [isFromLink, setFromLink] = useState(false);

  // Records hold networks that nobody offers any more.
  const known = ALL_NETWORKS.find(({ value }) => value === account.network);
  const text = known?.text ?? account.network;
  const handleName = (typed: string) => {
    const found = findNameInLink(typed, known ?? {});
    setFromLink(found !== undefined);
    // Spaces go even from the middle, so "ann l" is stored as "annl". An emptied box stores null,
    // not an empty string.
    username.onChange((found ?? typed).replaceAll(' ', '') || null);
  };
  return (
    <Field label={text} isLabelHidden controlId={username.name}>
      <div className={styles.row}>
        {networks.length === 0 ? (
          <span className={styles.network}>{text}</span>
        ) : (
          <Dropdown
            id={network.name}
            className={styles.network}
            aria-label={formatMessage({ id: 'ui.profile.network' })}
            options={networks}
            chosenOptions={[{ value: account.network, text }]}
            value={account.network}
            onChange={network.onChange}
          />
        )}
        <Input
          fluid
          name={username.name}
          autoCapitalize="none"
          autoComplete="false"
          icon={isFromLink ? 'check' : undefined}
          placeholder={formatMessage({ id: known?.placeholder ?? 'label.user_name' })}
          value={typeof username.value === 'string' ? username.value : ''}
          onChange={(event) => handleName(event.target.value)}
          onFocus={username.onFocus}
          onBlur={() => username.onBlur()}
        />
      </div>
    </Field>
  );
}
