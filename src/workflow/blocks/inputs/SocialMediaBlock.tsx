import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useStoreField } from '#/core/forms/useStoreField';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { getCurrentUser } from '#/core/users/currentUser';
import { useIntl } from '#/i18n/useIntl';
import { SocialAccountsField } from '#/people/fields/SocialAccountsField';
import type { SocialAccount } from '#/people/socialNetworks';
import { BodyClassName } from '#/ui/theme/BodyClassName';
import { tellInToast } from '../../describeStepFailure';
import { workflowScratchThunks } from '../../workflowScratchCommands';
import { getRequestedForUser } from '../../workflowSelectors';
import { BlockFrame } from '../BlockFrame';
import type { BlockProps } from '../createBlock';
import type { socialMediaDefinition } from './inputDefinitions';

/** Somebody's names on networks. They go into the person's record when the task is left. */
export function SocialMediaBlock({
  id,
  template,
  defaultNetwork,
  disabledOptions,
  inputRequired,
  labelText,
  mediaType,
}: BlockProps<typeof socialMediaDefinition>) {
  const { formatMessage } = useIntl();
  useKeptAccounts(id, defaultNetwork);
  return (
    <BodyClassName className={template}>
      <BlockFrame>
        <SocialAccountsField
          name={id}
          label={labelText}
          // A task that names no kind gives an empty text.
          mediaType={mediaType || 'social'}
          defaultNetwork={defaultNetwork}
          disabledOptions={disabledOptions.replace(/\s/g, '').split(',')}
          fieldValidation={(accounts) =>
            inputRequired &&
            !(accounts as readonly SocialAccount[] | undefined)?.[0]?.username &&
            formatMessage({ id: 'ui.form.empty' })
          }
        />
      </BlockFrame>
    </BodyClassName>
  );
}

/** Begins with the account that the person has on the network, and saves what was changed when the block goes. */
function useKeptAccounts(id: string, network: string): void {
  const dispatch = useAppDispatch();
  const person = useAppSelector((state) => getRequestedForUser(state) ?? getCurrentUser(state));
  const [known] = useState(() =>
    person?.social_coordinates?.findLast((one) => one.network === network && one.username),
  );
  const { value, onChange } = useStoreField(id).input;
  const show = useEffectEvent(() => {
    if (known) onChange([known]);
  });
  useEffect(() => show(), []);

  // By the time the block has gone, so has the form.
  const entered = useRef<readonly SocialAccount[]>([]);
  useEffect(() => {
    entered.current = Array.isArray(value) ? value : [];
  });
  useEffect(
    () => () => {
      const changed = entered.current.filter(({ network: place, username }) =>
        known && place === known.network ? username !== known.username : username,
      );
      if (changed.length === 0) return;
      const save = workflowScratchThunks.updateRequestedForUser((now) => ({
        social_coordinates: replaceAccounts(now.social_coordinates, changed),
      }));
      dispatch(save).catch((error: unknown) =>
        dispatch(tellInToast('ui.workflow.accounts_unsaved', error)),
      );
    },
    [dispatch, known],
  );
}

/** An account takes the place of the one on the same network. One without a name only takes that away. */
function replaceAccounts(
  accounts: readonly SocialAccount[] = [],
  changed: readonly SocialAccount[],
): readonly SocialAccount[] {
  const others = accounts.filter(({ network }) => changed.every((one) => one.network !== network));
  return [...others, ...changed.filter(({ username }) => username)];
}
