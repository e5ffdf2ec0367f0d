import { forChanges } from '#/backend/http/forChanges';
import { isHttpFailure } from '#/backend/http/httpFailure';
import { readChanged } from '#/backend/http/readChanged';
import { tellFailure } from '#/backend/toasts/tellFailure';
import { areValuesEqual } from '#/core/forms/areValuesEqual';
import { ToldFailure } from '#/core/forms/ToldFailure';
import type { Command } from '#/core/store/command';
import { formatMessage } from '#/i18n/formatMessage';
import { dashboardThunks } from './dashboardCommands';
import {
  type DashboardView,
  findView,
  isNameTaken,
  readSavedViews,
  type SavedViews,
} from './savedViews';

interface StoredViews {
  readonly value?: unknown;
}

/** The views that a dashboard's part of the configuration holds, for everybody. The client tells of failures. */
export const savedViewThunks = {
  load:
    (url: string): Command<Promise<SavedViews>> =>
    async (dispatch) =>
      readSavedViews(await dispatch(dashboardThunks.getDashboardConfig(url))),

  /**
   * Saves one view, or deletes it when none is given. The server keeps only what it is sent, so that view is laid over
   * what is there by now: colleagues save theirs meanwhile. Gives all of them. A new one doesn't take the place of
   * another, unless that is the same: its first answer was lost.
   */
  change:
    (
      url: string,
      name: string,
      view?: DashboardView,
      isNew = false,
    ): Command<Promise<SavedViews>> =>
    async (dispatch, _getState, { APIcall }) => {
      const tell = (error: unknown) => {
        dispatch(tellFailure('console.interactions.view_not_saved', error));
        return new ToldFailure(error);
      };
      const load = dispatch(dashboardThunks.getDashboardConfig(url));
      const stored = await load.catch((error: unknown) => {
        // The client has told of a call that failed, but not of an answer without anything in it.
        throw isHttpFailure(error) ? error : tell(error);
      });
      const isThere = areValuesEqual(findView(readSavedViews(stored), name), view);
      if (isNew && !isThere && isNameTaken(Object.keys(stored ?? {}), name)) {
        throw tell(new Error(formatMessage({ id: 'console.interactions.view_name_taken' })));
      }
      const others = Object.entries(stored ?? {}).filter(([known]) => known !== name);
      const value = Object.fromEntries(view ? [...others, [name, view]] : others);
      const data = { type: 'json', value };
      const answer = await forChanges(APIcall).patch<StoredViews>({ url, data, token: true });
      const saved = await readChanged(APIcall, answer, { key: 'value' });
      return readSavedViews(saved.value);
    },
};
