import { useState } from 'react';
import { AppRouter } from '#/core/routes/AppRouter';
import { IntlProvider } from '#/i18n/useIntl';
import { ButtonChoice } from '#/ui/kitPage/ButtonChoice';
import { LANGUAGES, type ExampleLocale } from '#/ui/kitPage/languages';
import styles from './ExamplePage.module.css';
import { FormExample } from './FormExample';
import { LayoutExample } from './LayoutExample';
import { TableExample } from './TableExample';

/** The kit of the administration pages at work, in two languages. For development. */
export function ExamplePage() {
  const [locale, setLocale] = useState<ExampleLocale>('en-us');
  return (
    <main className={styles.page}>
      <header>
        <h1>Administration kit</h1>
        <ButtonChoice
          aria-label="Language"
          options={LANGUAGES}
          value={locale}
          onChange={setLocale}
        />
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
