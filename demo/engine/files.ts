import { orNotFound, Reply } from './call';
import type { Clock } from './clock';
import { readPictureSize, type PictureSize } from './pictureSize';

interface StoredFile {
  readonly type: string;
  readonly content: Uint8Array;
  readonly url: string;
}

interface StoredAddress extends Partial<PictureSize> {
  readonly id: string;
  readonly url: string;
}

/** What people uploaded, or the company had ready, each under an address that ends with its name. */
export class Files {
  readonly #files = new Map<string, StoredFile>();
  readonly #clock: Clock;

  constructor(clock: Clock) {
    this.#clock = clock;
  }

  /** Keeps a file and answers its address, and its size when it is a picture. */
  async store(file: File): Promise<StoredAddress> {
    const content = new Uint8Array(await file.arrayBuffer());
    return { ...this.#add(content, file.name, file.type), ...readPictureSize(content) };
  }

  /** Keeps a text that the company has written, and gives its address. */
  write(text: string, name: string, type: string): string {
    return this.#add(new TextEncoder().encode(text), name, type).url;
  }

  #add(content: Uint8Array, name: string, type: string): StoredAddress {
    const id = this.#clock.newId();
    const url = `/api/demo/files/${id}/${encodeURIComponent(name)}`;
    this.#files.set(id, { type, content, url });
    return { id, url };
  }

  findAddress(id = ''): string | undefined {
    return this.#files.get(id)?.url;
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

const SHOWN_TYPES = /^(image|audio|video)\/|^application\/pdf$|^text\/(plain|csv)/;
