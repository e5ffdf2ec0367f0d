import { useState } from 'react';
import { Button } from '#/ui/kit/Button';
import { Buttons } from '#/ui/kit/Buttons';
import { ButtonExamples } from './ButtonExamples';
import { ChoiceExamples } from './ChoiceExamples';
import { ContentExamples } from './ContentExamples';
import { FeedbackExamples } from './FeedbackExamples';
import { FieldExamples } from './FieldExamples';
import { FormExamples } from './FormExamples';
import styles from './KitPage.module.css';
import { ListExamples } from './ListExamples';
import { OverlayExamples } from './OverlayExamples';
import { PickerExamples } from './PickerExamples';
import { ScreenPartExamples } from './ScreenPartExamples';
import { TableExamples } from './TableExamples';
import { TENANT_COLOURS, wearTenantColours, type TenantName } from './tenantColours';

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
};

/** Every piece of the kit in its states, in the colours of two tenants. For development and tests. */
export function KitPage() {
  const [tenant, setTenant] = useState<TenantName>('blue');
  const handleTenant = (name: TenantName) => {
    wearTenantColours(name);
    setTenant(name);
  };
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
        <Buttons aria-label="Tenant">
          {(Object.keys(TENANT_COLOURS) as TenantName[]).map((name) => (
            <Button
              key={name}
              basic
              size="small"
              active={tenant === name}
              aria-pressed={tenant === name}
              onClick={() => handleTenant(name)}
            >
              {name}
            </Button>
          ))}
        </Buttons>
      </header>
      <main className={styles.examples}>
        {Object.entries(EXAMPLES).map(([name, Examples]) => (
          <section key={name} id={name} aria-labelledby={`${name}-title`}>
            <h2 id={`${name}-title`}>{name}</h2>
            <Examples />
          </section>
        ))}
      </main>
    </>
  );
}
