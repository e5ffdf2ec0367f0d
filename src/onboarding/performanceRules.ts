import type { EntityId } from '#/core/entities/entityRecords';
import { entityRules } from '#/core/entities/entityRules';
import type { ActivityProgress } from './records';

type Performances = readonly ActivityProgress[];

/** Here a "record" is the whole list of one person's activities, kept under the person's id. */
export const performanceRules = entityRules<Performances>({
  LOAD_ONBOARD_PERFORMANCE_DETAIL_SUCCESS: (
    { ids, entities },
    { performances, userID }: { readonly performances: Performances; readonly userID: EntityId },
  ) => {
    const id = Number(userID);
    return {
      ids: entities[id] ? ids : [...ids, id],
      entities: { ...entities, [id]: performances },
    };
  },
});
