/** What the server pushes. */
export const WS_MESSAGE_KINDS = {
  CHATMESSAGE: 'chat.Message',
  CHANNEL: 'chat.Channel',
  CHANNEL_READ_COUNT: 'chat.ChannelReadCount',
  RTE: 'rte',
  TYPING: 'rte.Typing',
  CARDUPDATE: 'cardfeed.QvrCard',
  TASKUPDATE: 'task.Task',
  TENANTUPDATE: 'tenant.update',
  REFRESH: 'RbacRefresh',
  RESTART_SUPPORT_CHANNEL: 'tellwyn.GoToChannel',
  DPC_PRODUCT_UPDATE_COMPLETE: 'DpcProductUpdateComplete',
  DESKTOP_NOTIFICATION: 'notification.desktop',
  DELETE_CHAT_MESSAGE: 'delete.chat.Message',
  DELETE_CHAT_CHANNEL: 'delete.chat.Channel',
} as const;

export interface ServerFrame {
  readonly type: string;
  readonly body?: unknown;
}

/** What the application sends: a request that the server treats like a POST to that address. */
export interface SocketFrame {
  readonly request: string;
  readonly body: object;
  readonly rttype?: string;
}

/** How the socket stood when it closed. */
export interface CloseDetails {
  /** Tries since the last successful opening. */
  readonly attempts: number;
  /** Milliseconds before the next try. */
  readonly interval: number;
}
