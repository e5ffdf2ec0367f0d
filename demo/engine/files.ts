import { orNotFound, Reply } from './call';
import type { Clock } from './clock';

interface StoredFile {
  readonly name: string;
  readonly type: string;
  readonly content: Uint8Array;
}

/** What people uploaded, or the company had ready, each under an address that ends with its name. */
export class Files {
  readonly #files = new Map<string, StoredFile>();
  readonly #clock: Clock;

  constructor(clock: Clock) {
    this.#clock = clock;
  }

  async store(file: File): Promise<string> {
    const content = new Uint8Array(await file.arrayBuffer());
    return this.put({ name: file.name, type: file.type, content });
  }

  put(file: StoredFile): string {
    const id = this.#clock.newId();
    this.#files.set(id, file);
    return `/api/demo/files/${id}/${encodeURIComponent(file.name)}`;
  }

  send(id = ''): Reply {
    const { content, type } = orNotFound(this.#files.get(id));
    return new Reply(200, content, {
      'content-type': SHOWN_TYPES.test(type) ? type : 'application/octet-stream',
      // An uploaded page or drawing must not run scripts on the application's own address.
      'content-security-policy': "default-src 'none'; style-src 'unsafe-inline'; sandbox",
      'x-content-type-options': 'nosniff',
    });
  }
}

const SHOWN_TYPES = /^(image|audio|video)\/|^application\/pdf$|^text\/plain/;
