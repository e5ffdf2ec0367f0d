import { useEffect, useState } from 'react';
import { useFieldCheck } from '#/core/forms/useFieldCheck';
import { useStoreField } from '#/core/forms/useStoreField';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { getCurrentUser } from '#/core/users/currentUser';
import type { User } from '#/core/users/records';
import { selectTenantLabelValues } from '#/i18n/tenantLabels';
import { useIntl } from '#/i18n/useIntl';
import { DirectoryUserSelect } from '#/people/directory/DirectoryUserSelect';
import { formatUserName } from '#/people/names/formatUserName';
import { useUserData } from '#/people/users/useUserData';
import { Button } from '#/ui/kit/Button';
import { Fields } from '#/ui/kit/Fields';
import { BlockModal } from '#/ui/modals/BlockModal';
import { workflowScratchThunks } from '../../workflowScratchCommands';
import { getRequestedForUser } from '../../workflowSelectors';
import { BlockFrame } from '../BlockFrame';
import type { BlockProps } from '../createBlock';
import { FixedAnswer } from '../FixedAnswer';
import { PickTile } from '../PickTile';
import type { userDefinition } from './selectionDefinitions';
import styles from './selection.module.css';
import { useInstantSave } from './useInstantSave';

/** The mentor of somebody new, who is one from then on, or the manager. */
export function UserBlock({
  id,
  inputRequired,
  readOnly,
  target,
}: BlockProps<typeof userDefinition>) {
  const isMentor = target === 'mentor_id';
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const me = useAppSelector(getCurrentUser);
  const [isOpen, setOpen] = useState(false);
  const { value, onChange } = useStoreField(id).input;
  const [picked, setPicked] = useState<User>();
  const knownMentor = useAppSelector((state) => getRequestedForUser(state)?.mentor_id);
  const { userData: known } = useUserData(isMentor ? knownMentor : Number(value));
  const shown = picked ?? known;
  useFieldCheck(id, inputRequired ? (answer) => !answer : undefined);

  const mentorUrl = isMentor && !value ? shown?.url : undefined;
  useEffect(() => {
    if (mentorUrl) onChange({ mentor: mentorUrl });
  }, [mentorUrl, onChange]);

  const save = useInstantSave((mentor: string | undefined) =>
    dispatch(workflowScratchThunks.updateRequestedForUser({ mentor })),
  );
  const pick = (user: User) => {
    setOpen(false);
    if (user.id === shown?.id) return;
    setPicked(user);
    onChange(isMentor ? { mentor: user.url } : user.id);
    if (isMentor) save(user.url);
  };

  const words = useWords(isMentor);
  const name = shown && formatUserName(shown);
  if (readOnly) {
    return (
      <BlockFrame>
        <FixedAnswer label={words.label} text={name ?? ''} />
      </BlockFrame>
    );
  }
  return (
    <BlockFrame>
      <Fields label={words.label} required={inputRequired} className={styles.person}>
        <PickTile
          aria-haspopup="dialog"
          data-test-id="pick-mentor-button"
          chosen={name}
          description={shown?.title ?? undefined}
          onClick={() => setOpen(true)}
        >
          {words.pick}
        </PickTile>
        <Button basic fluid onClick={() => me && pick(me)}>
          {words.takeIt}
        </Button>
      </Fields>
      <BlockModal
        open={isOpen}
        modalTitle={formatMessage({ id: 'label.select_user' })}
        useScroll={false}
        withFooter={false}
        onClose={() => setOpen(false)}
      >
        <DirectoryUserSelect defaultSelectedUser={shown} onUserSelect={pick} />
      </BlockModal>
    </BlockFrame>
  );
}

/** Companies have their own word for a mentor. */
function useWords(isMentor: boolean) {
  const { formatMessage } = useIntl();
  const { mentor } = useAppSelector(selectTenantLabelValues).tenant;
  if (isMentor) {
    const name = (text: string) => text.replace('[[tenant.mentor]]', mentor);
    return {
      label: undefined,
      pick: name(formatMessage({ id: 'label.pick_a_buddy' })),
      takeIt: name(formatMessage({ id: 'label.ill_be_the_buddy' })),
    };
  }
  const label = formatMessage({ id: 'label.manager' });
  return {
    label,
    pick: formatMessage({ id: 'ui.workflow.choose_a' }, { role: label }),
    takeIt: formatMessage({ id: 'ui.workflow.will_be_the' }, { role: label }),
  };
}
