import type { History } from 'history';
import { createContext, useContext, useMemo, type ReactNode } from 'react';
import { useRouter } from '#/core/routes/routerContext';
import { useAppSelector } from '#/core/store/hooks';
import { getTenantUiConfig } from '#/core/tenant/tenantSelectors';
import { getCurrentUserId } from '#/core/users/currentUser';
import {
  selectIsTenantMultiLanguageSupported,
  selectLanguage,
  selectLocale,
} from '#/i18n/intlSelectors';
import type { CardActionFlags } from './menu/getMenusForCard';

/** What all cards need to know of the person and the company. */
export interface CardSurroundings {
  readonly currentUserId: number;
  readonly flags?: CardActionFlags;
  readonly isServiceRequestEnabled: boolean;
  readonly language: string;
  /** Chooses the words of buttons, where the company speaks more than one language. */
  readonly locale: string | null;
  /** The company's own host. */
  readonly domain: string;
  readonly history: History;
}

const Context = createContext<CardSurroundings | null>(null);

export function useCardSurroundings(): CardSurroundings {
  const surroundings = useContext(Context);
  if (!surroundings) throw new Error('A card needs <CardSurroundingsProvider> around it.');
  return surroundings;
}

/** Asks the store once for all cards below it, however many there are. */
export function CardSurroundingsProvider({ children }: { readonly children: ReactNode }) {
  const { history } = useRouter();
  const currentUserId = useAppSelector(getCurrentUserId) ?? 0;
  const flags = useAppSelector((state) => getTenantUiConfig(state).card_actions_config);
  const isServiceRequestEnabled = useAppSelector((state) =>
    Boolean(getTenantUiConfig(state).newFeature?.serviceRequest),
  );
  const language = useAppSelector(selectLanguage);
  const locale = useAppSelector((state) =>
    selectIsTenantMultiLanguageSupported(state) ? selectLocale(state) : null,
  );
  const domain = useAppSelector(({ tenant }) => tenant.entity.domain?.domain ?? '');
  const surroundings = useMemo(
    () => ({ currentUserId, flags, isServiceRequestEnabled, language, locale, domain, history }),
    [currentUserId, flags, isServiceRequestEnabled, language, locale, domain, history],
  );
  return <Context value={surroundings}>{children}</Context>;
}
