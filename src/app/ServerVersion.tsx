import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { decodeBase64Safe } from '#/core/utilities/decodeBase64Safe';
import type { AppDispatch } from '#/core/store/command';
import type { RootState } from '#/core/store/rootState';
import { versionThunks } from '#/core/version/versionCommands';

export function ServerVersion() {
  const dispatch = useDispatch<AppDispatch>();
  const { systemId, loaded } = useSelector((state: RootState) => state.appVersion);

  useEffect(() => {
    void dispatch(versionThunks.getVersion());
  }, [dispatch]);

  return (
    <main>
      {loaded ? `The server runs ${decodeBase64Safe(systemId)}.` : 'Asking the server ...'}
    </main>
  );
}
