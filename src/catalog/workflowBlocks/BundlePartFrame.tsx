import { useEffect, useEffectEvent, useState, type ReactNode } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { Loader } from '#/ui/kit/Loader';
import { NoticeMessage } from '#/ui/text/NoticeMessage';
import { BlockFrame } from '#/workflow/blocks/BlockFrame';
import { useBusyBlock } from '#/workflow/blocks/WorkflowStep';
import { ShopFailure } from '../shop/ShopFailure';

interface BundlePartFrameProps {
  /** Nothing of it is there. */
  readonly isEmpty: boolean;
  /** Never rejects, but tells whether it has worked. */
  readonly load: () => Promise<boolean>;
  readonly children: ReactNode;
}

/** Loads one part of the chosen bundle for what is drawn inside. */
export function BundlePartFrame({ isEmpty, load, children }: BundlePartFrameProps) {
  const { formatMessage } = useIntl();
  const [state, setState] = useState<'loading' | 'ready' | 'failed'>('loading');
  const start = () => load().then((isLoaded) => setState(isLoaded ? 'ready' : 'failed'));
  const startOnce = useEffectEvent(start);
  useEffect(() => void startOnce(), []);
  const retry = () => {
    setState('loading');
    void start();
  };
  useBusyBlock(state === 'loading');
  if (!isEmpty) return children;
  if (state === 'loading') return <Loader />;
  if (state === 'failed') return <ShopFailure onRetry={retry} />;
  return (
    <BlockFrame>
      <NoticeMessage content={formatMessage({ id: 'ui.pager.nothing' })} />
    </BlockFrame>
  );
}
