import type { ReactNode } from 'react';

/** A message as the chat kit draws it. */
export interface ChatKitMessage {
  readonly id: string;
  readonly type: 'attachment' | 'message' | 'options' | 'system' | 'typing' | 'widget';
  /** The author; nobody for what the system says. */
  readonly user_id?: number | string | null;
  /** ISO 8601. */
  readonly sys_date_created?: string | null;
  readonly text?: ReactNode;
  /** The time in words. */
  readonly timestamp?: string;
  readonly metadata?: {
    /** Of an attachment: where its file is. */
    readonly url?: string;
    readonly size?: number | string;
    /** File name extension. */
    readonly type?: string;
    readonly width?: number;
    readonly height?: number;
    readonly widget?: { readonly widget?: string };
  } | null;
  readonly handleDownloadAttachment?: () => void;
  readonly options?: readonly ChatKitOption[];
  readonly isTranslated?: boolean;
}

/** One of the answers that a message offers. */
export interface ChatKitOption {
  readonly content: string;
  readonly key?: number | string;
  readonly value?: unknown;
  readonly onClick: () => void;
}

export interface ChatKitUser {
  readonly firstName?: string;
  readonly lastName?: string;
  readonly imageUrl?: string;
  readonly status?: ChatKitStatus;
}

type StatusState = 'success' | 'info' | 'warning' | 'error' | 'unknown';

/** The dot on somebody's picture. */
export interface ChatKitStatus {
  readonly state?: StatusState;
  /** In place of the colour of its state. */
  readonly color?: string;
  readonly icon?: StatusState;
  readonly size?: 'smallest' | 'smaller' | 'small' | 'medium' | 'large' | 'larger' | 'largest';
  /** What it means, for those who hear it. */
  readonly accessibility?: string;
}

export interface ChatKitAuthor extends ChatKitUser {
  readonly fullName: string;
  readonly userID: ChatKitMessage['user_id'];
}
