import { useState } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { PageTools } from '#/lumeno/admin/page/PageTools';
import { Dropdown } from '#/ui/kit/Dropdown';
import {
  INTEGRATION_CATEGORIES,
  type IntegrationCatalogEntry,
  type IntegrationCategory,
} from './integrationCatalog';
import styles from './IntegrationCatalogGrid.module.css';
import { IntegrationHubCard } from './IntegrationHubCard';
import { pickIntegrations, type IntegrationSwitches } from './pickIntegrations';

const CATEGORIES = Object.keys(INTEGRATION_CATEGORIES) as IntegrationCategory[];

/** All products, first those that an administrator can set up, or the products of one category. */
export function IntegrationCatalogGrid({ switches }: { readonly switches: IntegrationSwitches }) {
  const { formatMessage } = useIntl();
  const [category, setCategory] = useState<IntegrationCategory | 'ALL'>('ALL');
  const entries = pickIntegrations(category, switches);
  const isOwn = ({ route }: IntegrationCatalogEntry) => route !== undefined;
  const grids =
    category === 'ALL'
      ? [entries.filter(isOwn), entries.filter((entry) => !isOwn(entry))]
      : [entries];
  return (
    <>
      <PageTools>
        <Dropdown
          aria-label={formatMessage({ id: 'console.hub.category' })}
          options={[
            { value: 'ALL' as const, text: formatMessage({ id: 'console.common.all_categories' }) },
            ...CATEGORIES.map((value) => ({
              value,
              text: formatMessage({ id: INTEGRATION_CATEGORIES[value] }),
            })),
          ]}
          value={category}
          onChange={setCategory}
        />
      </PageTools>
      {grids.map(
        (grid, place) =>
          grid.length > 0 && (
            <ul key={place} className={styles.grid}>
              {grid.map((entry) => (
                <IntegrationHubCard key={entry.name} {...entry} />
              ))}
            </ul>
          ),
      )}
    </>
  );
}
