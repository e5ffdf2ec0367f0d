import { compile, pathToRegexp, type Key } from 'path-to-regexp';
import type { PathArguments, PathParams } from './pathParams';

/** A dotted key for each node, and the part of the path that the node adds to its parent's. */
export type PathTable = Readonly<Record<string, string>>;

type KeyOf<Table> = keyof Table & string;

/** Builds paths from dotted keys, and reads keys and parameters back from paths. */
export class PathsTree<const Table extends PathTable> {
  protected readonly table: Table;
  private readonly rootPattern: string;
  private readonly fullPatterns = new Map<string, string>();
  private readonly fillers = new Map<string, (params: object) => string>();
  private readonly matchers = new Map<
    string,
    { readonly expression: RegExp; readonly keys: Key[] }
  >();

  constructor(table: Table, rootPattern = '') {
    this.table = table;
    this.rootPattern = rootPattern;
  }

  /** The pattern of the whole path, constraints included. Throws for a key that has no node. */
  genFullPattern(key: KeyOf<Table>): string {
    const known = this.fullPatterns.get(key);
    if (known !== undefined) return known;
    let pattern = this.rootPattern && `/${this.rootPattern}`;
    let node = '';
    for (const part of key.split('.')) {
      node = node ? `${node}.${part}` : part;
      if (!Object.hasOwn(this.table, node)) throw new Error(`No path node defined for ${part}.`);
      const own = this.table[node];
      if (own) pattern += `/${own}`;
    }
    this.fullPatterns.set(key, pattern);
    return pattern;
  }

  /** The part that this node alone adds. */
  getPattern(key: KeyOf<Table>): string {
    this.genFullPattern(key);
    return this.table[key] ?? '';
  }

  /** The path with its parameters filled in; any value fits, whatever the constraint. "" and a console message on failure. */
  genPath<K extends KeyOf<Table>>(key: K, ...[params, options]: PathArguments<Table, K>): string {
    try {
      return this.fill(key, params ?? {});
    } catch (error) {
      if (!options?.disableLogError) console.error(error);
      return '';
    }
  }

  /** The same path with other parameters: those of `pathname`, overridden by the given ones. Throws on failure. */
  replacePath<K extends KeyOf<Table>>(
    key: K,
    pathname: string,
    params: Partial<PathParams<Table, K>> = {},
  ): string {
    return this.fill(key, { ...this.matchParams(key, pathname), ...params });
  }

  /** Whether the key's pattern matches the beginning of the path, up to a whole segment. */
  isPartialMatch(key: KeyOf<Table>, pathname: string): boolean {
    return this.matcher(key).expression.test(pathname);
  }

  /** The dotted form of a location: "/app/messages/12/details" gives "app.messages.details". */
  genDotExpression(pathname: string): string {
    if (!pathname.includes('/')) {
      console.error(`Invalid pathname ${pathname}.`);
      return '';
    }
    return pathname
      .split('/')
      .map((segment, position) => ({ segment, position }))
      .filter(({ segment }) => segment !== '' && Number.isNaN(Number(segment)))
      .map(({ segment, position }) => (position >= 2 ? `.${segment}` : segment))
      .join('');
  }

  private fill(key: KeyOf<Table>, params: object): string {
    let filler = this.fillers.get(key);
    if (!filler) {
      filler = compile(withoutConstraints(this.genFullPattern(key)), {
        encode: encodeURIComponent,
      });
      this.fillers.set(key, filler);
    }
    return filler(asTexts(params));
  }

  private matchParams(key: KeyOf<Table>, pathname: string): Record<string, string | undefined> {
    const { expression, keys } = this.matcher(key);
    const match = expression.exec(pathname);
    if (!match) return {};
    return Object.fromEntries(
      keys.map(({ name }, index) => {
        const value = match[index + 1];
        return [String(name), value === undefined ? undefined : decodeURIComponent(value)];
      }),
    );
  }

  private matcher(key: KeyOf<Table>) {
    let matcher = this.matchers.get(key);
    if (!matcher) {
      const keys: Key[] = [];
      const expression = pathToRegexp(this.genFullPattern(key), keys, {
        end: false,
        sensitive: true,
      });
      matcher = { expression, keys };
      this.matchers.set(key, matcher);
    }
    return matcher;
  }
}

/** Links take any value; only matching insists on digits or a UUID. */
function withoutConstraints(pattern: string): string {
  return pattern.replace(/\([^()]*\)/g, '');
}

function asTexts(params: object): Record<string, string> {
  return Object.fromEntries(
    Object.entries(params)
      .filter(([, value]) => value !== undefined && value !== null)
      .map(([name, value]) => [name, String(value)]),
  );
}
