/*
 * Supplies the options for the saved-group search: groups that match the words, or all active ones
 * when there are no words, sorted by name.
 */
import type { Command } from '#/core/store/command';
import { currentLocale } from '#/core/currentLocale';
import { toLanguageTag } from '#/core/dates/toLanguageTag';
import { userGroupThunks } from '#/people/groups/userGroupCommands';
import type { DropdownOption } from '#/ui/kit/dropdownTypes';

type Options = readonly DropdownOption<number>[];

/** Saved groups as choices, by name: those that fit the words, or all. */
export function findUserGroups(words = ''): Command<Promise<Options>> {
  return async (dispatch) => {
    const groups = await dispatch(
      words ? userGroupThunks.searchGroup(words) : userGroupThunks.getAllActiveGroups(),
    );
    // Names are compared by the rules of the current language, since plain string order would put
    // accented letters after "z".
    const language = toLanguageTag(currentLocale.get());
    return groups
      .map(({ id, name }) => ({ value: id, text: name }))
      .toSorted((one, other) => one.text.localeCompare(other.text, language));
  };
}
