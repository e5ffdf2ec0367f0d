/**
 * The whole application state. Each slice adds its own entry beside its reducer:
 * `declare module '#/core/store/rootState' { interface RootState { cart: CartState } }`.
 */
// oxlint-disable-next-line typescript/no-empty-object-type
export interface RootState {}
