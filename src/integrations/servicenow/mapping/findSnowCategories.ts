import type { Command } from '#/core/store/command';
import { passOver } from '#/core/store/passOver';
import { snowActions } from '../snowActions';
import { snowThunks } from '../snowCommands';

/** Adds categories of the connected service desk to those that are known. A search that has failed is over, too. */
export function findSnowCategories(keyword = '', sysId = ''): Command<Promise<void>> {
  return async (dispatch) => {
    try {
      await dispatch(snowThunks.loadSnowCategories(keyword, sysId));
    } catch (error) {
      passOver(error);
      dispatch(snowActions.loadSnowCategoriesSuccess([]));
    }
  };
}
