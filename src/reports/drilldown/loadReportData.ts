/*
 * Turns the address of the drill-down table into one request for its rows. A keyword goes straight
 * to the server, while conditions first need the supported languages, because
 * `buildInteractionQuery` works with the server's codes for them. The languages come from the
 * store or are loaded once they are missing, and a dropped load ends the command before anything
 * is asked.
 */
import type { Command } from '#/core/store/command';
import { intlThunks } from '#/i18n/intlCommands';
import { dashboardActions } from '../dashboard/dashboardActions';
import { interactionThunks } from '../dashboard/interactionCommands';
import { buildInteractionQuery, type ServerLanguage } from './buildInteractionQuery';
import type { DrillDownView } from './drillDownAddress';

/** Fills the table with the interactions that its address asks for: `dashboard.report`. */
export function loadReportData({
  conditions,
  dates,
  keyword,
  paging,
}: DrillDownView): Command<Promise<unknown>> {
  return async (dispatch) => {
    const { limit, offset } = paging;
    const { getReportData } = interactionThunks;
    // A keyword takes the place of the conditions, which aren't sent with it. Paging and dates
    // still count.
    if (keyword) return dispatch(getReportData({ query: keyword, limit, offset, ...dates }));
    const languages = await dispatch(readLanguages());
    if (languages === 'dropped') return languages;
    const { qvr_filters, ...plain } = buildInteractionQuery(conditions, languages);
    // An export asks for the same.
    dispatch(dashboardActions.setReportDataQvrFilter(qvr_filters ?? null));
    // Later spreads win, so `dates` replaces a key of the same name in `plain`.
    return dispatch(getReportData({ limit, offset, ...plain, ...dates, qvr_filters }));
  };
}

function readLanguages(): Command<Promise<readonly ServerLanguage[] | 'dropped'>> {
  return async (dispatch, getState) => {
    const { supportedLanguages: known } = getState().intl;
    // An empty list counts as not loaded yet.
    const languages =
      known.length > 0 ? known : await dispatch(intlThunks.loadSupportedLanguages());
    return languages === 'dropped' ? languages : toServerLanguages(languages);
  };
}

/** Interactions know the server's codes. */
export function toServerLanguages(
  languages: readonly {
    readonly beCode: string;
    readonly language: string;
    readonly legacy_code?: string | null;
  }[],
) {
  return languages.map(({ beCode, language, legacy_code }) => ({
    code: beCode,
    language,
    legacy_code,
  }));
}
