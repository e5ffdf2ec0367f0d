/*
 * Upgrades HTTP requests to WebSocket connections and keeps them in one set, which pushing,
 * closing and looking people up all work from. A connection joins without a user; an
 * authentication frame gives it one, and until then its other frames are ignored and nothing is
 * pushed to it. Later frames go to the `receive` option and are acknowledged once that has
 * finished.
 */
import type { IncomingMessage } from 'node:http';
import type { Duplex } from 'node:stream';
import { WebSocketServer, type WebSocket } from 'ws';
import { fromJson, toJson } from './http';
import { isRecord, type Fields } from './records';

interface Connection {
  readonly socket: WebSocket;
  readonly origin: string;
  /**
   * Undefined until authentication succeeds, and again after a later attempt fails.
   */
  userId?: number;
}

interface SocketOptions {
  /** Who opens a connection, or nobody. */
  readonly authenticate: (credentials: Fields) => number | undefined;
  readonly receive: (frame: Fields, userId: number, origin: string) => Promise<void>;
}

/** The live connections: each begins with an authentication frame and then carries JSON both ways. */
export class Sockets {
  readonly #server = new WebSocketServer({ noServer: true });
  readonly #connections = new Set<Connection>();
  readonly #options: SocketOptions;
  /** Bad days for frames that go out, see `Control`. */
  disturbance: { readonly delay?: number; readonly isDoubled?: boolean } = {};
  /**
   * Turns new connections away before the handshake; those already open stay.
   */
  isRefusing = false;

  constructor(options: SocketOptions) {
    this.#options = options;
  }

  accept(request: IncomingMessage, stream: Duplex, head: Buffer): void {
    if (this.isRefusing) {
      stream.destroy();
      return;
    }
    this.#server.handleUpgrade(request, stream, head, (socket) => {
      const connection = { socket, origin: `http://${request.headers.host}` };
      this.#connections.add(connection);
      socket.on('message', (data: Buffer) => {
        this.#receive(connection, data.toString('utf8')).catch(console.error);
      });
      socket.on('close', () => this.#connections.delete(connection));
      // The listener is needed because an 'error' event without one would be thrown. Terminating
      // leads to 'close', which takes the connection out of the set.
      socket.on('error', () => socket.terminate());
    });
  }

  /** Sends a frame to the people given, or to everybody who is connected. */
  push(type: string, body: unknown, userIds?: readonly number[]): void {
    const { delay = 0, isDoubled = false } = this.disturbance;
    for (const connection of this.#connections) {
      const { userId } = connection;
      // An empty list reaches nobody; a list left out reaches everybody who has authenticated.
      if (userId === undefined || (userIds && !userIds.includes(userId))) continue;
      const send = () => this.#send(connection, { type, body });
      // Doubling queues the same frame twice. With a delay, whether the socket is still open is
      // checked when the timer fires, not now.
      for (const deliver of isDoubled ? [send, send] : [send]) {
        if (delay > 0) setTimeout(deliver, delay);
        else deliver();
      }
    }
  }

  isConnected(userId: number): boolean {
    return [...this.#connections].some((connection) => connection.userId === userId);
  }

  /** Ends the connections in good order, with a close code. */
  close(code = 1000, userIds?: readonly number[]): void {
    for (const { socket } of this.#of(userIds)) socket.close(code);
  }

  /** Breaks the connections off, as a lost network does. */
  cut(userIds?: readonly number[]): void {
    for (const { socket } of this.#of(userIds)) socket.terminate();
  }

  /**
   * Without a list this includes connections that haven't authenticated, unlike `push`. The result
   * is a copy, so the set may shrink while its sockets are being closed.
   */
  #of(userIds?: readonly number[]): Connection[] {
    return [...this.#connections].filter(
      ({ userId }) => !userIds || (userId !== undefined && userIds.includes(userId)),
    );
  }

  async #receive(connection: Connection, text: string): Promise<void> {
    const frame = readFrame(text, connection.origin);
    if (!frame) return;
    if (frame.rttype === 'authentication') {
      connection.userId = this.#options.authenticate(isRecord(frame.body) ? frame.body : {});
      if (connection.userId === undefined) connection.socket.close(4001);
      return;
    }
    if (connection.userId === undefined) return;
    await this.#options.receive(frame, connection.userId, connection.origin);
    // Reached after `receive` resolves: if it rejects, no ack goes out and the error ends up on
    // the console.
    this.#send(connection, { type: 'ack', body: { message: 'ok' } });
  }

  #send({ socket, origin }: Connection, frame: Fields): void {
    if (socket.readyState === socket.OPEN) socket.send(toJson(frame, origin));
  }
}

/**
 * Text that can't be parsed, or that holds something other than a record, becomes undefined, which
 * `#receive` drops without an answer.
 */
function readFrame(text: string, origin: string): Fields | undefined {
  try {
    const frame = fromJson(text, origin);
    return isRecord(frame) ? frame : undefined;
  } catch {
    return undefined;
  }
}
