export const CHANNEL_TYPES = {
  /** Between people. */
  DIRECT_CHANNEL: 'direct',
  /** About a case or request. */
  SCOPED_CHANNEL: 'scoped',
  /** With the virtual agent. */
  SUPPORT_CHANNEL: 'tellwyn',
} as const;

export type ChannelType = (typeof CHANNEL_TYPES)[keyof typeof CHANNEL_TYPES];

/** The kinds of conversation that people list. */
export type ListedChannelType = 'direct' | 'scoped';

export const CHAT_MESSAGE_TYPES = {
  ATTACHMENT: 'attachment',
  MESSAGE: 'message',
  /** A notice of the back end. */
  SYSTEM: 'system',
  /** Stands for somebody who is typing; the server never sends it. */
  TYPING: 'typing',
} as const;

export type ChatMessageType = (typeof CHAT_MESSAGE_TYPES)[keyof typeof CHAT_MESSAGE_TYPES];

/** The most options of the agent that are offered as buttons in the conversation; more go to a picker below it. */
export const MAX_INLINE_OPTIONS = 5;

/** A case or request, among the kinds of object that a channel belongs to. */
export const TASK_CHANNEL_CONTEXT = 'task.Task';

export interface Message {
  readonly id: string;
  /** Id of its channel. */
  readonly channel: string;
  /** Nobody's for a notice of the system. */
  readonly user_id: number | null;
  readonly type: ChatMessageType;
  readonly text: string;
  /** ISO 8601 in UTC; messages are ordered by it as text. */
  readonly sys_date_created: string;
  readonly metadata?: MessageMetadata | null;
}

/** What the agent asks for, or what a message carries beside its text. */
export interface MessageMetadata {
  readonly user_input?: MessageUserInput;
  /** Buttons when they are few, else a picker that can be searched. */
  readonly default_options?: readonly MessageOption[];
  readonly api_meta?: ApiMetaSearch;
  readonly widget?: MessageWidget;
  /** The widget takes no answer any more. */
  readonly read_only?: boolean;
  /** What the agent has recognised, by the name that stands for it in the text. */
  readonly param_values?: Readonly<Record<string, MessageParameter>>;
  readonly bot_metadata?: {
    /** The agent asks for a date or a time. */
    readonly input_type?: 'date' | 'time';
    /** The person's answer came out of a picker. */
    readonly input_message?: 'date' | 'time';
  };
  /** On an answer: what the person chose, under the name of the question's kind. */
  readonly select?: MessageOption;
  readonly confirm?: MessageOption;
  readonly select_special?: MessageOption;
  /** Of an attachment: where its file is. */
  readonly url?: string;
  readonly attachment_eid?: string;
  /** Of a line of an answer that was never sent: the message has the line's eid. */
  readonly faqLine?: { readonly faqEid: string; readonly answerEid: string };
  readonly size?: number;
  /** File name extension. */
  readonly type?: string;
  readonly width?: number;
  readonly height?: number;
}

/** The input that the agent waits for. */
export interface MessageUserInput {
  readonly select?: readonly MessageOption[];
  readonly confirm?: readonly MessageOption[];
  readonly reopen?: unknown;
  /** A case was created; the person may leave. */
  readonly task_created?: unknown;
  /** Ends the conversation in the agent's window. */
  readonly dismiss?: { readonly label?: string };
  readonly api_action_button?: ApiActionButton;
  readonly select_special?: readonly MessageOption[];
  readonly trigger_label?: string;
  readonly none_label?: string;
}

/** Also carries what the agent needs to recognise it again; an answer gives it back whole. */
export interface MessageOption {
  readonly pk?: number | string;
  readonly eid?: string;
  readonly index?: number;
  readonly label?: string;
  readonly sub_label?: string;
  readonly description?: string;
  readonly value?: unknown;
  readonly original?: string;
  readonly actual_text?: string;
  readonly entity?: string;
  readonly type?: string;
  readonly [field: string]: unknown;
}

export interface MessageParameter {
  readonly entity?: string;
  readonly label?: string;
  readonly pk?: number | string;
  readonly value?: unknown;
  readonly [field: string]: unknown;
}

/** A search service of the server behind the offered options. */
export interface ApiMetaSearch {
  /** A path on our own server. */
  readonly url: string;
  readonly url_type?: string;
  /** Dotted path inside this record, where the term goes. */
  readonly user_input?: string;
  readonly url_parameters?: Readonly<Record<string, unknown>>;
}

/** A button that calls a service of the server. */
export interface ApiActionButton {
  readonly label?: string;
  /** A path on our own server. */
  readonly url: string;
  readonly url_type?: string;
  readonly request_body?: Readonly<Record<string, unknown>>;
  /** Absent counts as clicked. */
  readonly clicked?: boolean;
  /** Id of the one person who doesn't see it. */
  readonly hide_from_user?: number;
  readonly close_channel?: boolean;
  readonly proposed_task_type?: string;
  readonly proposed_parent_task_type?: string;
  readonly proposed_service_department?: { readonly id: number };
  readonly proposed_service_team?: { readonly id: number };
  readonly proposed_service_category?: { readonly eid: string };
}

export interface MessageWidget {
  /** Kind, such as "Support Feedback". */
  readonly widget?: string;
  readonly eid?: string;
  readonly body?: readonly WidgetNode[];
}

/** A part of a widget: a text, an option, an offered workflow, or a row of parts. */
export interface WidgetNode {
  readonly children?: readonly WidgetNode[];
  readonly text?: string;
  readonly action?: string;
  readonly eid?: string;
  readonly label?: string;
  readonly value?: string | number | boolean;
  readonly selected?: boolean;
  readonly widget?: string;
  readonly workflow_request_id?: number | string;
  readonly display_bottom?: boolean;
}

/** A conversation. One that is known only by its newest message has no `type` yet. */
export interface Channel {
  readonly id: string;
  readonly type?: ChannelType;
  readonly name?: string;
  readonly participants?: readonly number[];
  readonly participant_count?: number;
  /** Of a case: who alone sees it listed. */
  readonly admin_participants?: readonly number[];
  /** Kind of object that the channel belongs to. */
  readonly app_model_context?: string | null;
  readonly app_model_details?: Readonly<Record<string, unknown>>;
  readonly message_count?: number;
  readonly read_message_count?: number;
  readonly last_message?: Message | null;
  readonly last_message_date?: string | null;
  readonly show_to_user?: boolean;
  readonly sys_date_created?: string;
  readonly sys_date_updated?: string;
  /** Of the agent's channel: the conversation behind it. */
  readonly conversation_id?: string;
}

/** Links to the neighbouring pages of a list: `next` leads to older messages, or to more channels. */
export interface PageLinks {
  readonly next?: string | null;
  readonly prev?: string | null;
}

declare module '#/core/entities/entityRecords' {
  interface EntityRecords {
    channels: Channel;
  }
}
