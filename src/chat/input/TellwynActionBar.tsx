import { useEffect, useState, type ReactNode } from 'react';
import { supportChannelThunks } from '#/agent/supportChannelCommands';
import { appHistory } from '#/core/routes/appHistory';
import { appRoutes } from '#/core/routes/appRoutes';
import type { Command } from '#/core/store/command';
import { useAppDispatch } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { Dropdown } from '#/ui/kit/Dropdown';
import type { Message, MessageOption } from '../records';
import { ReopenButton } from './ReopenButton';
import styles from './TellwynActionBar.module.css';

/** What somebody answers the agent. For "api" it goes to a service, and a mere button has no option. */
export type AnswerHandler = (kind: 'select' | 'confirm' | 'api', option?: MessageOption) => void;

interface TellwynActionBarProps {
  /** The agent's message that waits for an answer. */
  readonly question: Message;
  readonly caseTaskId?: number | string;
  readonly isCaseMgmt?: boolean;
  /** It stands in the agent's own conversation, which can be left. */
  readonly supportChannelStart?: boolean;
  readonly canSend: boolean;
  readonly onAnswer: AnswerHandler;
  /** Answers in words, as somebody who types does. */
  readonly onWrite: (text: string) => void;
}

const SEARCHED_FROM = 6;
const SERVICE_PAUSE = 10_000;

/** Stands in place of the input while the agent waits for one of certain answers. Give it a new `key` for each question. */
export function TellwynActionBar({
  question,
  caseTaskId,
  isCaseMgmt = false,
  supportChannelStart = false,
  canSend,
  onAnswer,
  onWrite,
}: TellwynActionBarProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const [isAnswered, setAnswered] = useState(false);
  const input = question.metadata?.user_input ?? {};
  const hasCase = Boolean(caseTaskId);

  const answer: AnswerHandler = (kind, option) => {
    if (isAnswered) return;
    setAnswered(true);
    onAnswer(kind, option);
  };
  useEffect(() => {
    // Nothing tells whether the service has done its work: the button may be needed again.
    if (!isAnswered || !input.api_action_button) return undefined;
    const timer = setTimeout(() => setAnswered(false), SERVICE_PAUSE);
    return () => clearTimeout(timer);
  }, [isAnswered, input.api_action_button]);

  const leave = () => {
    setAnswered(true);
    dispatch(leaveAgent());
  };
  const button = { basic: true, primary: true, size: 'large', fluid: true } as const;

  if (input.select) {
    const options = input.select.map((option) => ({
      value: getOptionId(option),
      text: option.label ?? '',
    }));
    const [only, ...others] = options;
    return (
      <Bar mode="select">
        <Dropdown
          fluid
          upward
          search={options.length >= SEARCHED_FROM}
          options={options}
          disabled={hasCase || isAnswered}
          aria-label={formatMessage({ id: 'label.choose_an_option' })}
          placeholder={
            only && others.length === 0
              ? only.text
              : formatMessage({ id: 'label.choose_an_option' })
          }
          onChange={(id) => {
            const chosen = input.select?.find((option) => getOptionId(option) === id);
            if (chosen) answer(input.api_action_button ? 'api' : 'select', chosen);
          }}
        />
      </Bar>
    );
  }
  if (input.confirm) {
    return (
      <Bar mode="confirm">
        {input.confirm.map((option) => (
          <Button
            key={`${option.pk}.${option.original}`}
            basic
            primary
            size="large"
            className={styles.choice}
            disabled={isAnswered || (hasCase && isCaseMgmt)}
            onClick={() => answer('confirm', option)}
          >
            {option.label}
          </Button>
        ))}
      </Bar>
    );
  }
  if (input.reopen) {
    return (
      <Bar mode="reopen">
        <ReopenButton disabled={hasCase || !canSend} onWrite={onWrite} />
      </Bar>
    );
  }
  if ((input.task_created && supportChannelStart) || input.dismiss) {
    const isCreated = input.task_created && supportChannelStart;
    return (
      <Bar mode={isCreated ? 'task_created' : 'dismiss'}>
        <Button {...button} disabled={isAnswered || hasCase} onClick={leave}>
          {isCreated ? formatMessage({ id: 'ui.chat.okay' }) : input.dismiss?.label}
        </Button>
      </Bar>
    );
  }
  if (input.api_action_button) {
    return (
      <Bar mode="api_action_button">
        <Button {...button} disabled={isAnswered} onClick={() => answer('api')}>
          {input.api_action_button.label}
        </Button>
      </Bar>
    );
  }
  return null;
}

function Bar({ mode, children }: { readonly mode: string; readonly children: ReactNode }) {
  const { formatMessage } = useIntl();
  return (
    <fieldset
      tabIndex={-1}
      aria-label={formatMessage({ id: 'label.choose_an_option' })}
      data-component="TellwynActionBar"
      data-tellwyn-button={mode}
      className={styles.bar}
    >
      {children}
    </fieldset>
  );
}

function getOptionId({ eid, pk }: MessageOption): number | string {
  return pk ?? eid ?? '';
}

/** An address that opened the agent's window would only open it again. */
function leaveAgent(): Command {
  return (dispatch) => {
    const isAgentPage = appHistory.location.pathname.startsWith(appRoutes.genPath('app.tellwyn'));
    const path = isAgentPage ? appRoutes.genPath('app.toDo') : '';
    dispatch(supportChannelThunks.exitTellwynSupportChannel(path));
  };
}
