import type { EntityId } from '#/core/entities/entityRecords';

/** What an address of the shop holds. */
export interface ShopParams {
  readonly categoryID?: EntityId;
  readonly subcategoryID?: EntityId;
  readonly catalogID?: EntityId;
}

/** A shelf of the shop, and one below it; none at its entrance. */
export interface ShopPlace {
  readonly categoryID?: number;
  readonly subcategoryID?: number;
}

/** "0" stands for no shelf. A thing right on a top shelf has no other above it: "/shop/0/801/811". */
export function readShopPlace({ categoryID, subcategoryID }: ShopParams = {}): ShopPlace {
  const [top, below] = [categoryID, subcategoryID].map(Number).filter(Boolean);
  return { categoryID: top, subcategoryID: below };
}
