/*
 * Lists the loaded templates with the chosen keyword filled in, narrows them by a search term and
 * stores the eid of the one that is selected. Rows and selection come from the store, while the
 * term is local to this column.
 */
import { useState } from 'react';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { PanelHeader } from '#/lumeno/admin/wizard/PanelHeader';
import { PanelList } from '#/lumeno/admin/wizard/PanelList';
import { PanelSearch } from '#/lumeno/admin/wizard/PanelSearch';
import { faqWizardActions } from '../faqWizardActions';
import { CtaMessage } from './CtaMessage';
import { fillTemplate } from './matchingPhrases';
import type { ListLoad } from './useMatchingLists';

interface TemplatePanelProps {
  readonly load: ListLoad;
  /** Stands in each template. */
  readonly keyword: string;
}

/** Ways to ask about the chosen keyword. */
export function TemplatePanel({ load: { state, reload }, keyword }: TemplatePanelProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const templates = useAppSelector((all) => all.matchingWizard.templatesResults);
  const chosen = useAppSelector((all) => all.matchingWizard.selections.templateEid);
  // Filters rows that are already loaded, so typing here causes no request, unlike the searches
  // for categories and keywords.
  const [term, setTerm] = useState('');
  // The keyword is filled in before the filter, so the search sees what the user reads: for
  // Chisel, "Reset my <app>" becomes "Reset my <Chisel>" and " chis " finds it. A blank term keeps
  // every row. An empty description falls back to the name, then to the eid.
  const items = templates
    .map(({ description, eid, name }) => ({
      key: eid,
      name: fillTemplate(description || name || eid, keyword),
      active: eid === chosen,
    }))
    .filter(({ name }) => name.toLowerCase().includes(term.trim().toLowerCase()))
    .toSorted((left, right) => left.name.localeCompare(right.name));
  return (
    <>
      <PanelHeader
        content={formatMessage({ id: 'console.common.templates' })}
        subheader={formatMessage({ id: 'console.matching.templates_hint' })}
      />
      <PanelSearch
        label={formatMessage({ id: 'console.matching.search_templates' })}
        value={term}
        onSearch={setTerm}
      />
      <PanelList
        items={items}
        state={state}
        onRetry={reload}
        onSelection={({ key }) => dispatch(faqWizardActions.selectTemplate(key))}
        empty={
          <CtaMessage
            header={formatMessage({ id: 'console.matching.no_templates' })}
            text={term && formatMessage({ id: 'console.matching.no_templates_for' }, { term })}
          />
        }
      />
    </>
  );
}
