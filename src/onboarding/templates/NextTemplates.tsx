import { useState } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { Loader } from '#/ui/kit/Loader';
import { NextPageMarker } from '#/ui/movement/NextPageMarker';
import { LoadFailure } from '#/ui/text/LoadFailure';

interface NextTemplatesProps {
  readonly onLoad: () => Promise<unknown>;
}

/** Where a list of templates goes on. Give it a key of the page that follows. */
export function NextTemplates({ onLoad }: NextTemplatesProps) {
  const { formatMessage } = useIntl();
  const [state, setState] = useState<'waiting' | 'loading' | 'failed'>('waiting');
  if (state === 'failed') {
    return (
      <LoadFailure
        header={formatMessage({ id: 'ui.load.failed' })}
        onTry={() => setState('waiting')}
      />
    );
  }
  const load = () => {
    setState('loading');
    onLoad().then(
      () => setState('waiting'),
      () => setState('failed'),
    );
  };
  return (
    <>
      {state === 'loading' && <Loader>{formatMessage({ id: 'label.loading_more' })}</Loader>}
      <NextPageMarker isReady={state === 'waiting'} onReach={load} />
    </>
  );
}
