/*
 * Puts the example groups on one page, under a header with links and two switches. One table of
 * names and components drives both the links and the sections, so the two can't disagree. The
 * language goes down through IntlProvider, which wraps the examples but not the header. The
 * tenant's colours take another way: a function call applies them, and the state beside it just
 * tells the switch which button is pressed.
 */
import { useState } from 'react';
import { IntlProvider } from '#/i18n/useIntl';
import { ButtonChoice } from './ButtonChoice';
import { ButtonExamples } from './ButtonExamples';
import { ChoiceExamples } from './ChoiceExamples';
import { ContentExamples } from './ContentExamples';
import { FeedbackExamples } from './FeedbackExamples';
import { FieldExamples } from './FieldExamples';
import { FormExamples } from './FormExamples';
import styles from './KitPage.module.css';
import { LANGUAGES, type ExampleLocale } from './languages';
import { ListExamples } from './ListExamples';
import { OverlayExamples } from './OverlayExamples';
import { PickerExamples } from './PickerExamples';
import { PictureExamples } from './PictureExamples';
import { ScreenPartExamples } from './ScreenPartExamples';
import { TableExamples } from './TableExamples';
import { wearTenantColours, type TenantName } from './tenantColours';

/**
 * Each key is at once a link's text, its hash, the section's id and its heading, so keep it a
 * single word. The order here is the order on the page. ButtonExamples and ContentExamples link to
 * `#Buttons` and `#Content` by hand, so those two keys can't be renamed alone.
 */
const EXAMPLES = {
  Buttons: ButtonExamples,
  Fields: FieldExamples,
  Choices: ChoiceExamples,
  Forms: FormExamples,
  Overlays: OverlayExamples,
  Feedback: FeedbackExamples,
  Content: ContentExamples,
  Tables: TableExamples,
  Parts: ScreenPartExamples,
  Lists: ListExamples,
  Pickers: PickerExamples,
  Pictures: PictureExamples,
};

/**
 * The keys go to `wearTenantColours`, the values are what the buttons read.
 */
const TENANTS = { blue: 'blue', amber: 'amber' } as const;

/** Every piece of the kit in its states, in two languages and the colours of two tenants. For development and tests. */
export function KitPage() {
  // This first value just marks a button as pressed; no colours are applied here until someone
  // picks a tenant.
  const [tenant, setTenant] = useState<TenantName>('blue');
  // Must be a key of `LANGUAGES`, or no language button would show as pressed.
  const [locale, setLocale] = useState<ExampleLocale>('en-us');
  const handleTenant = (name: TenantName) => {
    // The state alone would move the pressed mark and leave the colours as they were.
    wearTenantColours(name);
    setTenant(name);
  };
  // The heading's id is built from the section's name, so `aria-labelledby` finds it and the
  // section is announced by its title.
  return (
    <>
      <header className={styles.top}>
        <h1>Kit</h1>
        <nav aria-label="Examples">
          {Object.keys(EXAMPLES).map((name) => (
            <a key={name} href={`#${name}`}>
              {name}
            </a>
          ))}
        </nav>
        <ButtonChoice
          aria-label="Language"
          options={LANGUAGES}
          value={locale}
          onChange={setLocale}
        />
        <ButtonChoice
          aria-label="Tenant"
          options={TENANTS}
          value={tenant}
          onChange={handleTenant}
        />
      </header>
      <main className={styles.examples}>
        <IntlProvider locale={locale}>
          {Object.entries(EXAMPLES).map(([name, Examples]) => (
            <section key={name} id={name} aria-labelledby={`${name}-title`}>
              <h2 id={`${name}-title`}>{name}</h2>
              <Examples />
            </section>
          ))}
        </IntlProvider>
      </main>
    </>
  );
}
