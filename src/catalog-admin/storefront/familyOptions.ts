import type { ProductFamily } from '#/catalog/records';

type Member = ProductFamily['products'][number];

/** What the variants of a product differ in, in one order for all of them: some lack a value. */
export function listFamilyOptions({ options = {}, products }: ProductFamily) {
  const names = new Map(Object.entries(options).map(([id, name]) => [Number(id), name]));
  for (const { option, option_id: id = 0 } of products.flatMap((one) => one.pf_options ?? [])) {
    if (!names.has(id)) names.set(id, option);
  }
  return [...names]
    .map(([id, name]) => ({ id, name }))
    .toSorted((left, right) => left.id - right.id);
}

export function getOptionValue({ pf_options: values = [] }: Member, optionId: number) {
  return values.find(({ option_id: id = 0 }) => id === optionId)?.value;
}
