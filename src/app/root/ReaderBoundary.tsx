import { useEffect, useState, type ReactNode } from 'react';
import { appBootstrapThunks } from '#/backend/session/bootstrapCommands';
import { readSessionToken } from '#/backend/session/readSessionToken';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { getCurrentUser } from '#/core/users/currentUser';
import { Loader } from '#/ui/kit/Loader';

/**
 * Around the pages that have no frame to ask who is signed in, and with that for their language. They wait for it:
 * with another language all begins anew. Where nobody can say, they speak English.
 */
export function ReaderBoundary({ children }: { readonly children: ReactNode }) {
  const dispatch = useAppDispatch();
  const isUnknown = useAppSelector(
    (state) => readSessionToken(state) !== '' && getCurrentUser(state) === undefined,
  );
  const [hasFailed, setFailed] = useState(false);
  useEffect(() => {
    if (!isUnknown) return;
    dispatch(appBootstrapThunks.appBootstrap()).catch((error: unknown) => {
      passOver(error);
      setFailed(true);
    });
  }, [dispatch, isUnknown]);
  return isUnknown && !hasFailed ? <Loader /> : children;
}
