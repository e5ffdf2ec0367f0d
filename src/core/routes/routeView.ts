import type { History } from 'history';
import type { ReactNode } from 'react';
import type { RouteMatch } from './matchPath';
import type { RouteLocation } from './routeLocation';
import type { ROUTE_TABLE, RouteKey } from './routeTable';

type Table = typeof ROUTE_TABLE;

type ParamsOfPattern<Pattern extends string> = Pattern extends `${infer Head}/${infer Rest}`
  ? ParamsOfPattern<Head> & ParamsOfPattern<Rest>
  : Pattern extends `:${infer Name}(\\d+)`
    ? { readonly [K in Name]: number }
    : Pattern extends `:${infer Name}(${string})`
      ? { readonly [K in Name]: string }
      : Pattern extends `:${infer Name}?`
        ? { readonly [K in Name]?: string }
        : Pattern extends `:${infer Name}`
          ? { readonly [K in Name]: string }
          : unknown;

/** What the address of a page holds: numbers where the route insists on digits, texts otherwise. */
export type RouteParams<
  Key extends string,
  Above extends string = '',
> = Key extends `${infer Head}.${infer Rest}`
  ? ParamsOfPattern<PatternOf<`${Above}${Head}`>> & RouteParams<Rest, `${Above}${Head}.`>
  : ParamsOfPattern<PatternOf<`${Above}${Key}`>>;

type PatternOf<Key extends string> = Key extends keyof Table ? Table[Key] : '';

/** What a guarded route hands its page: `function UserPage({ params }: RouteViewProps<'app.directory.detail'>)`. */
export interface RouteViewProps<Key extends RouteKey = RouteKey> {
  readonly params: RouteParams<Key>;
  readonly location: RouteLocation;
  readonly match: RouteMatch;
  readonly history: History;
  /** The matching page of a frame. */
  readonly children?: ReactNode;
}

/** Any view that a route can show. */
export type RouteView = (props: never) => ReactNode;
