/**
 * What a command or a page rejects with when it has told of a failure in words of its own. Forms and dialogs then stay open
 * and say nothing more; what the server refuses still stands under its field:
 *
 *     await dispatch(groupThunks.save(group)).catch((error: unknown) => {
 *       dispatch(tellFailure('console.groups.not_saved', error));
 *       throw new ToldFailure(error);
 *     });
 */
export class ToldFailure extends Error {
  constructor(cause: unknown) {
    super('People have heard of this failure already.', { cause });
  }
}
