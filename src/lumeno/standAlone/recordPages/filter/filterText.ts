import {
  FILTER_JOINERS,
  FILTER_OPERATORS,
  type FilterItem,
  type FilterJoiner,
  type FilterOperator,
} from './filterItems';

/** In a condition "__!EQ" is the operator: "name__!EQ=x". Between two it joins them. */
const JOINER = /(__!EQ(?!=)|&OR|&)/;

/** Writes conditions in the filter language of the server's lists, values as they are: "name__IC=ann&ORemail__IC=ann". */
export function writeFilterText(items: readonly FilterItem[]): string {
  return items
    .map((item) => {
      if (item.isCondition) return FILTER_JOINERS[item.type];
      const { parameter, type, value } = item;
      return `${parameter}${type ? `__${FILTER_OPERATORS[type]}` : ''}${value === undefined ? '' : `=${value}`}`;
    })
    .join('');
}

export function parseFilterText(text: string): readonly FilterItem[] {
  return text
    .split(JOINER)
    .filter(Boolean)
    .map((piece): FilterItem => {
      const joiner = findName<FilterJoiner>(FILTER_JOINERS, piece);
      if (joiner) return { isCondition: true, type: joiner };
      const [parameter = '', code, value] = piece.split(/__|=/);
      return { parameter, type: findName<FilterOperator>(FILTER_OPERATORS, code), value };
    });
}

function findName<Name extends string>(table: Readonly<Record<Name, string>>, code?: string) {
  return (Object.keys(table) as Name[]).find((name) => table[name] === code);
}
