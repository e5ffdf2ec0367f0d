import { catalogActions } from '#/catalog/catalogActions';
import { catalogThunks } from '#/catalog/catalogCommands';
import type { Command } from '#/core/store/command';
import { passOver } from '#/core/store/passOver';

/** The top shelves, and those below one of them; 0 stands for none. What is there already isn't asked for again. */
export function loadShelves(categoryID: number): Command {
  return (dispatch, getState) => {
    // First, since it forgets all shelves below others.
    dispatch(catalogThunks.loadCategories()).catch(passOver);
    dispatch(catalogActions.setSelectedCategory(categoryID || null));
    if (!categoryID || getState().catalog.subCategories[categoryID]) return;
    dispatch(catalogThunks.loadSubCategories(categoryID)).catch(passOver);
  };
}
