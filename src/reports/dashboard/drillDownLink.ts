import { appRoutes } from '#/core/routes/appRoutes';
import { type AddressQuery, readQueryText, writeQueryText } from '#/core/urls/queryText';
import { APPLICATION_TYPES, INTERACTION_REPORT_FIELDS } from './interactionFields';
import { DEFAULT_PAGING, PAGING_PARAMS } from './paging';

const TYPE = INTERACTION_REPORT_FIELDS.ACTUAL_MATCHED_APPLICATION_TYPE;

/** An address's query without the page of its list. */
export function omitPagingParams(text: string): AddressQuery {
  const names: readonly string[] = Object.values(PAGING_PARAMS);
  return Object.fromEntries(
    Object.entries(readQueryText(text)).filter(([name]) => !names.includes(name)),
  );
}

/**
 * Leads from the dashboard to the interactions behind it. "chitchat" means there that small talk is shown, too, and in the
 * table that nothing else is: so it goes, or comes with an operator that leaves small talk out.
 */
export function drillDownLink(text: string): string {
  const { [TYPE]: type, ...query } = omitPagingParams(text);
  const { CHITCHAT } = APPLICATION_TYPES;
  const smallTalk =
    type === CHITCHAT ? {} : { [TYPE]: CHITCHAT, [`operator_${TYPE}`]: 'differentTo' };
  const filters = writeQueryText({ ...query, ...smallTalk });
  const paging = writeQueryText(DEFAULT_PAGING);
  return `${appRoutes.genPath('admin.interactionsDashboard.drillDown')}?${filters}&${paging}`;
}
