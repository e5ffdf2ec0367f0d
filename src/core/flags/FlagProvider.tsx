/*
 * Takes the flags from the store and puts them, with a lookup bound to them, into one context
 * value.
 */
import { createContext, useMemo, type ReactNode } from 'react';
import { useAppSelector } from '#/core/store/hooks';
import {
  readFlag,
  selectNewFeatureFlags,
  type FeatureName,
  type NewFeatureFlags,
} from './featureFlags';

interface FlagContextValue {
  readonly flags: NewFeatureFlags;
  readonly isFlag: (name: FeatureName) => NewFeatureFlags[FeatureName] | false;
}

/**
 * Where no provider stands above, each name reads false.
 */
const FlagContext = createContext<FlagContextValue>({ flags: {}, isFlag: () => false });

/** Offers the company's feature switches to everything below it. */
export function FlagProvider({ children }: { readonly children?: ReactNode }) {
  const flags = useAppSelector(selectNewFeatureFlags);
  // Kept while `flags` is the same object, since a new value would draw all consumers again.
  const value = useMemo(
    () => ({ flags, isFlag: (name: FeatureName) => readFlag(flags, name) }),
    [flags],
  );
  return <FlagContext value={value}>{children}</FlagContext>;
}
