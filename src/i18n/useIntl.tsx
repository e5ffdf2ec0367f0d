import { createContext, type ReactNode, useContext, useEffect, useMemo, useReducer } from 'react';
import { initMessages } from './formatMessage';
import { formatText, type MessageValues } from './formatText';
import {
  areMessagesLoaded,
  findText,
  getDateLocale,
  getLocaleMessages,
  loadMessages,
} from './languages';
import { DEFAULT_LOCALE } from './localeCodes';
import type { MessageId } from './messageIds';

export interface ViewIntl {
  /** The text of an id. An id without a text comes back as it is. */
  readonly formatMessage: (message: { readonly id: MessageId }, values?: MessageValues) => string;
  /** Of dates, numbers and the order of names. */
  readonly locale: string;
}

const IntlContext = createContext<ViewIntl>(createIntl(DEFAULT_LOCALE));

/** The texts of the current language, for views. A text with forms by count ("1 user") is `formatMessage`'s. */
export function useIntl(): ViewIntl {
  return useContext(IntlContext);
}

interface IntlProviderProps {
  readonly locale: string;
  /** Shown while the texts of a language are on their way. */
  readonly waiting?: ReactNode;
  readonly children: ReactNode;
}

/** Gives every view below the texts of a locale. Another locale builds them all anew. */
export function IntlProvider({ locale, waiting, children }: IntlProviderProps) {
  const isLoaded = useMessages(locale);
  return isLoaded ? (
    <LoadedIntlProvider key={locale} locale={locale}>
      {children}
    </LoadedIntlProvider>
  ) : (
    waiting
  );
}

function LoadedIntlProvider({ locale, children }: Omit<IntlProviderProps, 'waiting'>) {
  const intl = useMemo(() => {
    // Not in an effect: the views below already ask for texts in their first drawing.
    initMessages(locale);
    return createIntl(locale);
  }, [locale]);
  useEffect(() => {
    // Screen readers pronounce the page by it.
    document.documentElement.lang = getLocaleMessages(locale).language;
  }, [locale]);
  return <IntlContext value={intl}>{children}</IntlContext>;
}

function useMessages(locale: string): boolean {
  const [, drawAgain] = useReducer((count: number) => count + 1, 0);
  const isLoaded = areMessagesLoaded(locale);
  useEffect(() => {
    if (!isLoaded) void loadMessages(locale).then(drawAgain);
  }, [locale, isLoaded]);
  return isLoaded;
}

function createIntl(locale: string): ViewIntl {
  const messages = getLocaleMessages(locale);
  return {
    locale: getDateLocale(locale),
    formatMessage: ({ id }, values) => {
      const { text, language } = findText(messages, id);
      return formatText(text || id, language, values);
    },
  };
}
