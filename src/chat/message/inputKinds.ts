import type { MessageOption } from '#/chat/records';

/** What an entry asks for, or which date or time it carries. */
export const BLOCK_INPUT_KINDS = {
  BUTTON: 'BUTTON',
  RADIO: 'RADIO',
  FEEDBACK: 'FEEDBACK',
  /** The person's answer came out of a picker. */
  DATE: 'date',
  TIME: 'time',
  /** The newest message asks for one. */
  INPUT_DATE: 'INPUT_DATE',
  INPUT_TIME: 'INPUT_TIME',
  /** The agent has recognised one. */
  SYS_ISO_DATE: 'Sys.ISODATE',
  SYS_ISO_TIME: 'Sys.ISOTime',
} as const;

export type BlockInputKind = (typeof BLOCK_INPUT_KINDS)[keyof typeof BLOCK_INPUT_KINDS];

export interface ChatInput {
  readonly type?: 'BUTTON' | 'RADIO' | 'FEEDBACK';
  readonly options?: readonly ChatInputOption[];
  /** The answer that was given. Empty: none yet. Null: a button that takes no answer. */
  readonly value?: unknown;
  readonly readOnly?: boolean;
  /** Without it the choice becomes a message. */
  readonly handleOptionSelection?: (option: ChatInputOption) => void;
}

export interface ChatInputOption extends MessageOption {
  readonly id?: number | string;
  /** Of a survey: the field of the answer. */
  readonly action?: string;
}
