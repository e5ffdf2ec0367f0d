import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { errorReporter } from '#/backend/errorReporter';
import { IdleTimer } from './IdleTimer';
import type { CloseDetails, ServerFrame, SocketFrame } from './records';

const HEARTBEAT_MS = 40_000;
/** How long a server may take to answer a try. */
const OPENING_MS = 30_000;
const RECONNECT_DEBOUNCE_MS = 2000;
const FIRST_DELAY_MS = 2000;
const DELAY_GROWTH = 1.2;

const CLOSED_NORMALLY = 1000;
const CUT_OFF = 1006;

declare global {
  interface Window {
    /** Set it in the console to see the socket's comings and goings. */
    wsLogger?: boolean;
  }
}

interface SocketHandlers {
  /** Opens a socket that authenticates itself. Absent while nobody is signed in. */
  readonly openSocket: () => WebSocket | undefined;
  readonly onMessageHandler: (frame: ServerFrame) => void;
  readonly onOpenHandler: () => void;
  readonly onCloseHandler: (event?: CloseEvent, details?: CloseDetails) => void;
  readonly onErrorHandler: (error: unknown) => void;
  readonly onConnectingHandler: () => void;
  readonly onRefusedHandler: (event: CloseEvent, details: CloseDetails) => void;
}

/** The page's one connection: its sockets come and go, it keeps what waits to be sent. */
export class SocketInstance {
  private readonly id = Date.now();
  private readonly handlers: SocketHandlers;
  private readonly idleTimer = new IdleTimer(HEARTBEAT_MS);
  private socket: WebSocket | undefined;
  private outGoingMail: SocketFrame[] = [];
  /** Since the last successful opening. */
  private reconnectionAttempts = 0;
  private increasingReconnectDelayMs = 0;
  private reconnectDebounce: Timer;
  private reconnectTimeout: Timer;
  private heartbeatInterval: Timer;

  constructor(handlers: SocketHandlers) {
    this.handlers = handlers;
  }

  connect(): void {
    if (this.socket && this.socket.readyState <= this.socket.OPEN) return;
    try {
      const socket = this.handlers.openSocket();
      if (!socket) return;
      this.socket = socket;
      this.listenTo(socket);
      setTimeout(() => {
        // That counts as cut off, and leads to the next try.
        if (socket.readyState < socket.OPEN) socket.close();
      }, OPENING_MS);
      this.handlers.onConnectingHandler();
      this.log('New websocket connection by SocketInstance', this.id);
    } catch (error) {
      errorReporter.report('The socket could not be created.', { error });
      this.handlers.onErrorHandler(error);
    }
  }

  /** Asks for a new try. A burst of calls counts as one, and a try that is already waiting keeps its time. */
  reconnect(): void {
    clearTimeout(this.reconnectDebounce);
    this.reconnectDebounce = setTimeout(() => this.scheduleTry(), RECONNECT_DEBOUNCE_MS);
  }

  /** Closes the socket for good; only `connect` or `send` bring it back. What waits to be sent is kept. */
  disconnect(): void {
    this.cancelReconnection();
    clearInterval(this.heartbeatInterval);
    this.idleTimer.deactivate();
    const { socket } = this;
    this.socket = undefined;
    socket?.close();
  }

  /** Forgets what waits to be sent: it was written by somebody else than the next one to connect. */
  dropMail(): void {
    this.outGoingMail = [];
  }

  send(frame: SocketFrame): void {
    const { socket } = this;
    if (socket && socket.readyState === socket.OPEN) {
      socket.send(JSON.stringify(frame));
      return;
    }
    this.handlers.onCloseHandler();
    this.outGoingMail.push(frame);
    this.reconnect();
  }

  /** A socket that was let go still reports its end, which is nobody's business any more. */
  private listenTo(socket: WebSocket): void {
    const ifCurrent =
      <Kind extends Event>(handle: (event: Kind) => void) =>
      (event: Kind) => {
        if (socket === this.socket) handle(event);
      };
    socket.addEventListener('open', ifCurrent(this.onopen));
    socket.addEventListener('close', ifCurrent(this.onclose));
    socket.addEventListener('error', ifCurrent(this.handlers.onErrorHandler));
    socket.addEventListener('message', ifCurrent(this.onmessage));
  }

  private readonly onopen = (): void => {
    this.cancelReconnection();
    this.reconnectionAttempts = 0;
    this.handlers.onOpenHandler();
    this.startHeartbeat();
    const mail = this.outGoingMail;
    this.outGoingMail = [];
    for (const frame of mail) this.send(frame);
  };

  private readonly onclose = (event: CloseEvent): void => {
    const details = {
      attempts: this.reconnectionAttempts,
      interval: this.increasingReconnectDelayMs,
    };
    this.handlers.onCloseHandler(event, details);
    if (event.code === CUT_OFF) this.reconnect();
    else if (event.code !== CLOSED_NORMALLY) this.handlers.onRefusedHandler(event, details);
  };

  private readonly onmessage = ({ data }: MessageEvent): void => {
    try {
      this.handlers.onMessageHandler(JSON.parse(String(data)) as ServerFrame);
    } catch (error) {
      errorReporter.report('A socket message could not be handled.', { error });
    }
  };

  private startHeartbeat(): void {
    clearInterval(this.heartbeatInterval);
    this.idleTimer.activate();
    this.heartbeatInterval = setInterval(() => {
      const request = apiEndpoints.genPath('qvrUser.presence');
      // Of several that wait for a connection, only the newest says something.
      this.outGoingMail = this.outGoingMail.filter((frame) => frame.request !== request);
      this.send({ request, body: { user_interaction_found: !this.idleTimer.isIdle() } });
    }, HEARTBEAT_MS);
  }

  private scheduleTry(): void {
    this.log('Asked to reconnect SocketInstance', this.id);
    // Starting the wait anew would never end: every heartbeat asks again, and the delay outgrows its interval.
    if (this.reconnectTimeout) return;
    if (this.reconnectionAttempts === 0) this.increasingReconnectDelayMs = FIRST_DELAY_MS;
    this.reconnectionAttempts += 1;
    this.reconnectTimeout = setTimeout(() => {
      this.reconnectTimeout = undefined;
      this.increasingReconnectDelayMs *= DELAY_GROWTH;
      this.log('Reconnecting, try number ', this.reconnectionAttempts);
      this.connect();
    }, this.increasingReconnectDelayMs);
  }

  private cancelReconnection(): void {
    clearTimeout(this.reconnectDebounce);
    clearTimeout(this.reconnectTimeout);
    this.reconnectTimeout = undefined;
  }

  private log(text: string, value: number): void {
    if (globalThis.window?.wsLogger) console.log(text, value);
  }
}

type Timer = ReturnType<typeof setTimeout> | undefined;
