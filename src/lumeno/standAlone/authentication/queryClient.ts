import { QueryClient } from '@tanstack/react-query';
import { isHttpFailure } from '#/backend/http/httpFailure';

/** A server that has answered says the same again. */
const isWorthAnotherTry = (failures: number, error: Error) =>
  failures < 3 && !(isHttpFailure(error) && error.response);

/** What the pages inside the kit have read, for as long as somebody is signed in. */
export const queryClient = new QueryClient({
  defaultOptions: {
    queries: {
      networkMode: 'always',
      refetchOnReconnect: true,
      // Nothing changes under somebody's hands only because they have looked at another window.
      refetchOnWindowFocus: false,
      retry: isWorthAnotherTry,
    },
    // Who is offline is told so, and keeps what was typed.
    mutations: { networkMode: 'always' },
  },
});
