import { useState } from 'react';
import { AppRouter } from '#/core/routes/AppRouter';
import { IntlProvider } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { Buttons } from '#/ui/kit/Buttons';
import styles from './ExamplePage.module.css';
import { FormExample } from './FormExample';
import { LayoutExample } from './LayoutExample';
import { TableExample } from './TableExample';

const LANGUAGES = { 'en-us': 'English', 'de-de': 'Deutsch' };

/** The kit of the administration pages at work, in two languages. For development. */
export function ExamplePage() {
  const [locale, setLocale] = useState('en-us');
  return (
    <main className={styles.page}>
      <header>
        <h1>Administration kit</h1>
        <Buttons aria-label="Language">
          {Object.entries(LANGUAGES).map(([code, name]) => (
            <Button
              key={code}
              basic
              size="small"
              active={code === locale}
              aria-pressed={code === locale}
              onClick={() => setLocale(code)}
            >
              {name}
            </Button>
          ))}
        </Buttons>
      </header>
      <IntlProvider locale={locale}>
        <AppRouter>
          <LayoutExample />
          <FormExample />
          <TableExample />
        </AppRouter>
      </IntlProvider>
    </main>
  );
}
