/*
 * Shows whether a Gmail account is connected and lets its owner connect, disconnect or change it.
 * The caller passes in the connection check, and its `isConnected` decides between the facts about
 * the account and the button that asks for consent. Changing and disconnecting first go through
 * one confirm dialog, chosen by `asked`; each command then passes through `run`, which keeps the
 * view dimmed until it has ended.
 */
import { useState } from 'react';
import { platformDetect } from '#/backend/shells/platformDetect';
import { DateTools } from '#/core/dates/DateTools';
import type { Command } from '#/core/store/command';
import { useAppDispatch } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import type { MessageId } from '#/i18n/messageIds';
import { useIntl } from '#/i18n/useIntl';
import { FactList } from '#/lumeno/admin/page/FactList';
import { Button } from '#/ui/kit/Button';
import { ConfirmDialog } from '#/ui/kit/ConfirmDialog';
import { Dimmer } from '#/ui/kit/Dimmer';
import { Label } from '#/ui/kit/Label';
import { Loader } from '#/ui/kit/Loader';
import { Message } from '#/ui/kit/Message';
import { gmailThunks } from '../gmailCommands';
import type { EmailCredential } from '../records';
import styles from './GmailConsent.module.css';
import type { useGmailConnection } from './useGmailConnection';

interface GmailConsentProps {
  /** As it is stored; absent until it is. */
  readonly credential?: EmailCredential;
  /**
   * Comes from the caller, so the page and this view share one check, and `forget` changes the
   * answer for both.
   */
  readonly connection: ReturnType<typeof useGmailConnection>;
  /** False while something isn't saved. */
  readonly canAuthorize?: boolean;
  /** What changing the account is called. */
  readonly changeLabel: MessageId;
  /** Takes the account away, to make room for another. */
  readonly removeAccount?: (credentialID: number) => Command<Promise<void>>;
  /** That has worked. */
  readonly onRemoved: () => void;
}

/**
 * The keys are also the possible values of `asked`, so a new question needs an entry here and a
 * branch in `confirm`.
 */
const GMAIL_CONFIRM_TEXTS = {
  change: {
    title: 'console.inboxes.change_primary',
    text: 'console.inboxes.change_question',
    confirm: 'label.ok',
  },
  unauthorize: {
    title: 'console.inboxes.unauthorize',
    text: 'console.inboxes.unauthorize_question',
    confirm: 'console.inboxes.disconnect',
  },
} as const;

/** What the owner of a Gmail account has agreed to, and the way to ask. */
export function GmailConsent({
  credential,
  connection,
  canAuthorize = true,
  changeLabel,
  removeAccount = gmailThunks.removeGmailAccount,
  onRemoved,
}: GmailConsentProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  // The open question, or `undefined` while the dialog is closed.
  const [asked, setAsked] = useState<keyof typeof GMAIL_CONFIRM_TEXTS>();
  const [isBusy, setBusy] = useState(false);
  const { isChecking, isConnected, forget } = connection;
  // The dialog is rendered even while it is closed and needs texts then too, so the texts of
  // `change` stand in when nothing is asked.
  const question = GMAIL_CONFIRM_TEXTS[asked ?? 'change'];
  // The page on which the owner agrees doesn't find its way back into a shell.
  const isInShell = platformDetect.isMobileShell() || platformDetect.isDesktopShell();

  // Never rejects because of the command, which is why callers can drop its promise with `void`.
  const run = async (command: Command<Promise<void>>, onDone?: () => void) => {
    setBusy(true);
    try {
      await dispatch(command);
      // Reached only when the command has succeeded, so a failure leaves the connection as it was
      // shown.
      onDone?.();
    } catch (error) {
      passOver(error);
    } finally {
      // Closes the dialog after a failure as well; to try again, the owner has to press the button
      // once more.
      setAsked(undefined);
      setBusy(false);
    }
  };
  const confirm = () => {
    // The dialog opens only from buttons that need a credential; this covers one that has gone
    // since.
    if (!credential) return;
    if (asked === 'unauthorize') {
      // The account stays and only the consent ends. `forget` then turns `isConnected` false, and
      // outside a shell the authorize button comes back.
      void run(gmailThunks.disconnectGmailAccount(credential.id), forget);
      return;
    }
    // Both callbacks wait for the removal: `forget` drops the old answer first, then `onRemoved`
    // lets the page react to the missing account.
    void run(removeAccount(credential.id), () => {
      forget();
      onRemoved();
    });
  };
  return (
    <Dimmer active={isChecking || isBusy} inverted veil={<Loader />}>
      {isConnected && credential ? (
        <>
          <FactList
            facts={[
              {
                label: formatMessage({ id: 'label.status' }),
                value: (
                  <Label tone="positive">
                    {formatMessage({ id: 'console.inboxes.connected' })}
                  </Label>
                ),
              },
              {
                label: formatMessage({ id: 'console.inboxes.connected_date' }),
                value: DateTools.getFormatDate(credential.extra_creds?.updated_at),
              },
              {
                label: formatMessage({ id: 'console.inboxes.authorized_by' }),
                value: credential.sys_custom_fields?.oauth_authorized_by,
                isWide: true,
              },
            ]}
          />
          <div className={styles.actions}>
            <Button basic onClick={() => setAsked('change')}>
              {formatMessage({ id: changeLabel })}
            </Button>
            <Button basic onClick={() => setAsked('unauthorize')}>
              {formatMessage({ id: 'console.inboxes.unauthorize' })}
            </Button>
          </div>
        </>
      ) : (
        !isInShell && (
          <>
            <Message>{formatMessage({ id: 'console.inboxes.save_first' })}</Message>
            <Button
              basic
              disabled={!credential || !canAuthorize}
              onClick={() => credential && void run(gmailThunks.connectGmailAccount(credential.id))}
            >
              {formatMessage({ id: 'console.inboxes.authorize' })}
            </Button>
          </>
        )
      )}
      <ConfirmDialog
        open={asked !== undefined}
        header={formatMessage({ id: question.title })}
        content={formatMessage({ id: question.text })}
        confirmButton={formatMessage({ id: question.confirm })}
        loading={isBusy}
        onConfirm={confirm}
        onCancel={() => setAsked(undefined)}
      />
    </Dimmer>
  );
}
