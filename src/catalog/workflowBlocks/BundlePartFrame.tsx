import { useEffect, useEffectEvent, useState, type ReactNode } from 'react';
import { Loader } from '#/ui/kit/Loader';
import { useBusyBlock } from '#/workflow/blocks/WorkflowStep';
import { ShopFailure } from '../shop/ShopFailure';

interface BundlePartFrameProps {
  /** Nothing of it is there. */
  readonly isEmpty: boolean;
  /** Never rejects: how it ended is seen by what is there. */
  readonly load: () => Promise<void>;
  readonly children: ReactNode;
}

/** Loads one part of the chosen bundle for what is drawn inside. */
export function BundlePartFrame({ isEmpty, load, children }: BundlePartFrameProps) {
  const [isLoading, setLoading] = useState(true);
  const start = useEffectEvent(() => load().then(() => setLoading(false)));
  useEffect(() => void start(), []);
  const retry = () => {
    setLoading(true);
    void load().then(() => setLoading(false));
  };
  useBusyBlock(isLoading);
  if (!isEmpty) return children;
  return isLoading ? <Loader /> : <ShopFailure onRetry={retry} />;
}
