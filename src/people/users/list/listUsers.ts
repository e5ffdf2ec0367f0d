import type { Command } from '#/core/store/command';
import { NewestLoad } from '#/core/store/NewestLoad';
import type { AddressQuery } from '#/core/urls/queryText';
import { filtersToQvrFilters } from '#/lumeno/admin/filter/filtersToQvrFilters';
import { userEntityActions } from '../userEntityActions';
import { userTableThunks } from '../userTableCommands';

/** What nobody filters people by. */
export const EXCLUDED_USER_ATTRIBUTES = [
  'password',
  'social_profile_picture',
  'custom_map',
  'match',
  'sys_custom_fields',
];

const listedUsers = new NewestLoad();

/** Fills the administration's table with the people whom its address asks for: by a keyword, or by conditions. */
export function listUsers(
  asked: AddressQuery,
  { limit, offset }: { readonly limit: number; readonly offset: number },
): Command<Promise<void>> {
  return async (dispatch) => {
    const { searchValue: keyword } = asked;
    const load =
      typeof keyword === 'string' && keyword
        ? userTableThunks.loadUserElasticSearch({ searchValue: keyword })
        : userTableThunks.getUsersBy_v2({
            // Without any condition it is everybody who ever had an account.
            ...filtersToQvrFilters({
              filters: Object.keys(asked).length > 0 ? asked : undefined,
              fieldsIgnoredFilter: EXCLUDED_USER_ATTRIBUTES,
              isActive: true,
              keepsDates: true,
            }),
            limit,
            offset,
          });
    const users = await listedUsers.begin(dispatch(load));
    if (users === 'dropped') return;
    const names = users.results.flatMap(({ username, email }) => username || email || []);
    await dispatch(userTableThunks.loadActiveSessions(users, names)).catch(() => {
      // People are there, whether or not anybody knows when they signed in.
      dispatch(userEntityActions.addUserSessionSuccess(users, undefined));
    });
  };
}
