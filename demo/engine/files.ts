import { orNotFound, Reply } from './call';
import type { Clock } from './clock';

interface StoredFile {
  readonly name: string;
  readonly type: string;
  readonly content: Uint8Array;
}

/** What people uploaded, or the company had ready, each under an address of its own. */
export class Files {
  readonly #files = new Map<string, StoredFile>();
  readonly #clock: Clock;

  constructor(clock: Clock) {
    this.#clock = clock;
  }

  async store(file: File): Promise<string> {
    return this.put({
      name: file.name,
      type: file.type,
      content: new Uint8Array(await file.arrayBuffer()),
    });
  }

  put(file: StoredFile): string {
    const id = this.#clock.newId();
    this.#files.set(id, file);
    return `/api/demo/files/${id}/`;
  }

  send(id = ''): Reply {
    const { content, name, type } = orNotFound(this.#files.get(id));
    return new Reply(200, content, {
      'content-type': SHOWN_TYPES.test(type) ? type : 'application/octet-stream',
      'content-disposition': `inline; filename*=UTF-8''${encodeURIComponent(name)}`,
      // An uploaded page or drawing must not run scripts on the application's own address.
      'content-security-policy': "default-src 'none'; style-src 'unsafe-inline'; sandbox",
      'x-content-type-options': 'nosniff',
    });
  }
}

const SHOWN_TYPES = /^(image|audio|video)\/|^application\/pdf$|^text\/plain/;
