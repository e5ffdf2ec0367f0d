import type { Command } from '#/core/store/command';
import { onboardActivityActions } from '../onboardActivityActions';
import { templateThunks } from '../templateCommands';

/** The list says itself why something could not be loaded. */
const SILENT = { preventShowError: true };

/** The list of templates for new colleagues, page by page. */
export const templatePageThunks = {
  /** Other pages leave templates behind. */
  loadFirstPage: (): Command<Promise<void>> => async (dispatch) => {
    const page = await dispatch(templateThunks.loadTemplatesList(true, SILENT));
    dispatch(onboardActivityActions.loadTemplateActivityListSuccess(page));
  },

  /**
   * The next page is asked for by how many templates are held. An old one that was opened by its address would count,
   * and another be left out.
   */
  loadNextPage: (): Command<Promise<void>> => async (dispatch, getState) => {
    const { items } = getState().onboardActivity.template;
    const end = items.at(-1)?.sys_date_created ?? '';
    const listed = items.filter(({ sys_date_created: created = end }) => created >= end);
    dispatch(onboardActivityActions.loadTemplateActivityListSuccess(listed));
    await dispatch(templateThunks.loadTemplatesList(false, SILENT));
  },
};
