/*
 * Offers the source, status and language by which the counted articles can be narrowed, in one
 * popup. It keeps no choice of its own: the values come from the filters, and each change is
 * reported at once. The two multiple choices pass through normalizeChoice first, whereas the
 * status is a single value and goes out as chosen.
 */
import { useIntl } from '#/i18n/useIntl';
import { FiltersPopup } from '#/lumeno/admin/page/FiltersPopup';
import { Dropdown } from '#/ui/kit/Dropdown';
import { Field } from '#/ui/kit/Field';
import type { ArticleLanguage } from './articleFigureCommands';
import { normalizeChoice, type KBDashboardFilterSet } from './articleFilters';
import { dashboardConstants } from './dashboardConstants';

interface KBFiltersProps {
  readonly filters: KBDashboardFilterSet;
  readonly sources: readonly string[];
  readonly languages: readonly ArticleLanguage[];
  readonly disabled: boolean;
  /**
   * Receives just the field that was changed, so the receiver has to keep the others.
   */
  readonly onChange: (change: Partial<KBDashboardFilterSet>) => void;
}

/** Which articles are counted. */
export function KBFilters({ filters, sources, languages, disabled, onChange }: KBFiltersProps) {
  const { formatMessage } = useIntl();
  // The same constant that normalizeChoice compares with. That function goes by position: ['wiki',
  // 'all'] becomes ['all'], but ['all', 'wiki'] becomes ['wiki'], so the latest choice has to
  // stand last.
  const { value } = dashboardConstants.ALL_OPTION;
  const all = { value, text: formatMessage({ id: 'console.interactions.all' }) };
  // Without any languages that dropdown gets no options, not even "all", while the one for sources
  // still offers it.
  return (
    <FiltersPopup label={formatMessage({ id: 'console.kb.filters' })} disabled={disabled}>
      <Field label={formatMessage({ id: 'console.kb.filter_source' })}>
        <Dropdown
          multiple
          search
          options={[...sources.map((source) => ({ value: source, text: source })), all]}
          value={filters.sources}
          onChange={(chosen) => onChange({ sources: normalizeChoice(chosen) })}
        />
      </Field>
      <Field label={formatMessage({ id: 'console.kb.filter_status' })}>
        <Dropdown
          search
          options={[
            all,
            { value: 'archived', text: formatMessage({ id: 'console.kb.archived' }) },
            { value: 'draft', text: formatMessage({ id: 'console.kb.draft' }) },
            { value: 'published', text: formatMessage({ id: 'console.kb.published' }) },
          ]}
          value={filters.status}
          onChange={(status) => onChange({ status })}
        />
      </Field>
      <Field label={formatMessage({ id: 'console.kb.filter_language' })}>
        <Dropdown
          multiple
          search
          options={
            languages.length > 0
              ? [all, ...languages.map(({ code, language }) => ({ value: code, text: language }))]
              : []
          }
          value={filters.languages}
          onChange={(chosen) => onChange({ languages: normalizeChoice(chosen) })}
        />
      </Field>
    </FiltersPopup>
  );
}
