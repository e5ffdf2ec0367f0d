import type { Command } from '#/core/store/command';
import { userGroupThunks } from '#/people/groups/userGroupCommands';
import type { DropdownOption } from '#/ui/kit/dropdownTypes';

/** Saved groups that were chosen, with their names, whether or not they can still be chosen. */
export function nameUserGroups(
  ids: readonly number[],
): Command<Promise<readonly DropdownOption<number>[]>> {
  return async (dispatch) => {
    const groups = await Promise.all(ids.map((id) => dispatch(userGroupThunks.findGroup(id))));
    return groups.flatMap((group) => (group ? [{ value: group.id, text: group.name }] : []));
  };
}
