import { useMutation, type UseMutationOptions } from '@tanstack/react-query';
import { useContext } from 'react';
import { AuthContext } from './AuthContext';
import type { KitAnswer } from './createRequestInstance';
import { fillPathParams, type KitPathParams } from './fillPathParams';
import { checkMethod, type ChangeMethod } from './httpMethods';
import { parseQueryString } from './parseQueryString';

interface ChangeRequest {
  readonly url: string;
  readonly method?: ChangeMethod;
}

interface Change {
  readonly data?: object | FormData;
  readonly params?: KitPathParams;
  readonly query?: string;
}

type ChangeOptions<Body> = Omit<UseMutationOptions<KitAnswer<Body>, Error, Change>, 'mutationFn'>;

/** Changes something on the company's server: `const { save } = useAPISet({ url: '/api/users/:id/' })`, then `save({ params: { id }, data })`. */
export function useAPISet<Body = unknown>(
  { method = 'PATCH', url }: ChangeRequest,
  options?: ChangeOptions<Body>,
) {
  checkMethod(method, 'change');
  const context = useContext(AuthContext);
  if (!context) {
    throw new Error('useAPISet Hook can only be called inside AuthContext.Provider!');
  }
  const { mutateAsync: save, ...state } = useMutation({
    ...options,
    mutationFn: ({ data, params, query = '' }: Change) =>
      context.requestInstance<Body>({
        data,
        method,
        params: parseQueryString(query),
        url: fillPathParams(url, params),
      }),
  });
  return { ...state, save };
}
