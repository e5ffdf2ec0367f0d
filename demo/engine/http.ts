/*
 * Turns request bodies into records and files, and answers into HTTP responses. Inside, addresses
 * are paths that start with "/api/": fromJson cuts the caller's host off on the way in and toJson
 * puts it back on the way out, so both need the same origin. sendReply picks the form of the body
 * and hands it to send, which writes it.
 */
import type { IncomingMessage, ServerResponse } from 'node:http';
import { Readable } from 'node:stream';
import { promisify } from 'node:util';
import { gzip } from 'node:zlib';
import { Reply } from './call';
import { isRecord, type Fields } from './records';

const compress = promisify(gzip);
const COMPRESSIBLE = /^text\/|json|javascript|svg/;

/** Sends a body, compressed where that is asked for and helps. */
export async function send(
  request: IncomingMessage,
  response: ServerResponse,
  status: number,
  headers: Record<string, string>,
  body: string | Uint8Array,
): Promise<void> {
  let content = Buffer.from(body);
  // The length is in bytes before compression, so a body of exactly 1000 bytes goes out as it is.
  const isCompressed =
    content.length > 1000 &&
    COMPRESSIBLE.test(headers['content-type'] ?? '') &&
    /\bgzip\b/.test(String(request.headers['accept-encoding']));
  if (isCompressed) content = Buffer.from(await compress(content));
  response.writeHead(status, {
    ...headers,
    vary: 'Accept-Encoding',
    'content-length': String(content.length),
    ...(isCompressed && { 'content-encoding': 'gzip' }),
  });
  // A HEAD request gets the headers, with the length of the content, but no body.
  response.end(request.method === 'HEAD' ? undefined : content);
}

/**
 * Records hold the addresses of others without a host; they leave with the host that was called. A service, which has
 * a `url_type` beside its `url`, stays a path: it may only be called on that very host.
 */
export function toJson(body: unknown, origin: string): string {
  // JSON.stringify passes the object that holds the key as `this`, which an arrow function could
  // not receive.
  return JSON.stringify(body ?? {}, function addHost(this: unknown, key, value: unknown) {
    const isService = key === 'url' && isRecord(this) && this.url_type !== undefined;
    const isAddress = typeof value === 'string' && value.startsWith('/api/');
    return isAddress && !isService ? origin + value : value;
  });
}

export function fromJson(text: string, origin: string): unknown {
  // Works on the raw text before parsing, so addresses at any depth are caught, but only where a
  // string begins with the origin.
  return JSON.parse(text.replaceAll(`"${origin}/api/`, '"/api/'));
}

export interface SentData {
  readonly body: Fields;
  readonly files: Record<string, File>;
}

/** Reads the JSON record or the form that a request carries. */
export async function readData(request: IncomingMessage, origin: string): Promise<SentData> {
  const type = request.headers['content-type'] ?? '';
  if (type.startsWith('multipart/')) return readForm(request, type);
  const chunks: Buffer[] = [];
  for await (const chunk of request) chunks.push(chunk as Buffer);
  const text = Buffer.concat(chunks).toString('utf8');
  if (!text) return { body: {}, files: {} };
  const data = fromJson(text, origin);
  // The body is a record whatever was sent: a list [1, 2] becomes { data: [1, 2] }.
  return { body: isRecord(data) ? data : { data }, files: {} };
}

async function readForm(request: IncomingMessage, type: string): Promise<SentData> {
  // This Request is never sent: it only lends its multipart parser, and its constructor needs some
  // address. A stream as body also requires `duplex: 'half'`.
  const form = await new Request('http://localhost/', {
    method: 'POST',
    headers: { 'content-type': type },
    body: Readable.toWeb(request) as ReadableStream,
    duplex: 'half',
  } as RequestInit).formData();
  const body: Fields = {};
  const files: Record<string, File> = {};
  // When a name comes twice, the later text or file replaces the earlier one.
  for (const [name, value] of form) {
    if (typeof value === 'string') body[name] = value;
    else files[name] = value;
  }
  return { body, files };
}

export function sendReply(
  request: IncomingMessage,
  response: ServerResponse,
  answer: unknown,
  origin: string,
): Promise<void> {
  const { status, headers, body } = answer instanceof Reply ? answer : new Reply(200, answer);
  const isJson = headers['content-type'] === 'application/json';
  const isText = isJson || !(body instanceof Uint8Array);
  // A 204 carries no content, so the reply's body and own headers are dropped.
  return send(
    request,
    response,
    status,
    { 'cache-control': 'no-store', ...(status !== 204 && headers) },
    status === 204 ? '' : isJson ? toJson(body, origin) : isText ? String(body) : body,
  );
}
