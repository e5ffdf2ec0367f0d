import { useQuery, type UseQueryOptions } from '@tanstack/react-query';
import { useContext } from 'react';
import type { Query } from '#/backend/http/httpTypes';
import { AuthContext } from './AuthContext';
import type { KitAnswer } from './createRequestInstance';
import { fillPathParams, type KitPathParams } from './fillPathParams';
import { checkMethod, type FetchMethod } from './httpMethods';
import { parseQueryString } from './parseQueryString';

export interface ReadRequest {
  /** A path on the company's server. Segments such as ":id" take the values of `params`. */
  readonly url: string;
  readonly method?: FetchMethod;
  readonly params?: KitPathParams;
  readonly query?: Query | string;
  /** Tells requests apart that are otherwise the same. */
  readonly pagination?: unknown;
}

type ReadOptions<Body> = Omit<UseQueryOptions<KitAnswer<Body>>, 'queryKey' | 'queryFn'>;

/**
 * Reads from the company's server and remembers the answer: `const { data, refetch } = useAPIGet({ url: '/api/users/:id/', params: { id } })`.
 * The answer's body is `data.data`.
 */
export function useAPIGet<Body = unknown>(
  { method = 'GET', pagination, params, query, url }: ReadRequest,
  options?: ReadOptions<Body>,
) {
  checkMethod(method, 'fetch');
  const context = useContext(AuthContext);
  if (!context) {
    throw new Error('useAPIGet Hook can only be called inside AuthContext.Provider!');
  }
  const path = fillPathParams(url, params);
  const state = useQuery({
    ...options,
    queryKey: [path, { method, pagination, params, query, url: path }],
    queryFn: () =>
      context.requestInstance<Body>({
        method,
        url: path,
        params: typeof query === 'string' ? parseQueryString(query) : query,
      }),
  });
  return { ...state, queryKey: path };
}
