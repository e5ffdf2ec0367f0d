/*
 * Shows the parts of a group as removable chips, first the people picked by hand, then the
 * filters. People are stored as expressions, so their ids are read out and their names fetched in
 * one request, while filters are parsed and put into words without one. Each chip remembers the
 * part it came from, and removing it hands onChange new parts without that one. Without onChange
 * the chips can't be removed.
 */
import { startCase } from 'es-toolkit/string';
import { formatLocalizedDate } from '#/core/dates/formatLocalizedDate';
import { joinNames } from '#/i18n/joinNames';
import type { MessageId } from '#/i18n/messageIds';
import { useIntl, type ViewIntl } from '#/i18n/useIntl';
import { withLabel } from '#/i18n/withLabel';
import { createKeys } from '#/lumeno/createKeys';
import { Label } from '#/ui/kit/Label';
import { USER_GROUP_ATTRIBUTES } from '../groupAttributes';
import { readFilter, readUserId, type FilterTerm } from '../groupExpression';
import type { GroupMember, GroupParts } from '../records';
import { useGroupMembers } from '../useGroupMembers';
import styles from './groupEditor.module.css';

interface FilterChipsProps {
  readonly parts: GroupParts;
  readonly onChange?: (parts: GroupParts) => void;
}

/** The people who were picked by hand, and the filters. What can't be read in words stands there as it was written. */
export function FilterChips({ parts, onChange }: FilterChipsProps) {
  const intl = useIntl();
  const { users, filters } = parts;
  // The picked people are asked for together, so the limit has to match their number. It is at
  // least 1 even when nobody is picked.
  const { members, state } = useGroupMembers({
    filter: users.join(' OR '),
    forceFilter: true,
    limit: Math.max(users.length, 1),
  });
  const chips = [
    ...users.flatMap((part) => {
      const id = readUserId(part) ?? '';
      // readUserId gives text, so the member's id is turned into text before comparing.
      const member = members.find((one) => String(one.id) === id);
      // Somebody who has left isn't shown, but nobody disappears because an answer is missing.
      if (!member && state !== 'failed') return [];
      // After a failed request the bare id stands in for the name.
      const text = member ? nameMember(member) : id;
      return {
        part,
        text: [{ label: intl.formatMessage({ id: 'console.users.one' }), text }],
        remove: () => onChange?.({ filters, users: users.filter((other) => other !== part) }),
      };
    }),
    ...filters.flatMap((part) =>
      describeFilter(intl, part).map((text) => ({
        part,
        text,
        // One filter can give several chips, one for each alternative, and they share this part.
        // Removing any of them removes the whole filter. With "A OR B", taking away the chip for A
        // takes B too.
        remove: () => onChange?.({ users, filters: filters.filter((other) => other !== part) }),
      })),
    ),
  ];
  // This also holds while the picked people are still loading and there are no filters.
  if (chips.length === 0) return null;
  // Chips of one filter have the same part, so the part alone wouldn't do as a key.
  const keys = createKeys(chips.map(({ part }) => part));
  return (
    <ul className={styles.chips}>
      {chips.map(({ text, remove }, index) => (
        <li key={keys[index]}>
          <Label onRemove={onChange && remove}>{joinTexts(text)}</Label>
        </li>
      ))}
    </ul>
  );
}

interface ChipText {
  readonly label?: string;
  readonly text: string;
}

/** One text, so that the button beside it can be named after it. */
function joinTexts(texts: readonly ChipText[]): string {
  return joinNames(texts.map(({ label, text }) => (label ? withLabel(label, text) : text)));
}

function nameMember({ first_name: first, last_name: last, email }: GroupMember): string {
  return [first, last, email && `(${email})`].filter(Boolean).join(' ');
}

/** What others filter by. */
const OTHER_FIELDS: Readonly<Partial<Record<string, MessageId>>> = {
  first_name: 'label.first_name',
  last_name: 'label.last_name',
  location__city: 'label.city',
  start_date: 'ui.people.start_date',
};

/** A chip for each alternative. */
function describeFilter(intl: ViewIntl, filter: string): readonly (readonly ChipText[])[] {
  const alternatives = readFilter(filter);
  // An expression that can't be parsed becomes a single chip with its own text and no label.
  if (!alternatives) return [[{ text: filter }]];
  return alternatives.map((terms) => terms.map((term) => describeTerm(intl, term)));
}

function describeTerm({ formatMessage, locale }: ViewIntl, { field, operator, value }: FilterTerm) {
  // The group attributes come first, then the fields listed above. A field in neither is named
  // after itself, so "job_title" would read "Job Title".
  const known =
    USER_GROUP_ATTRIBUTES.find((attribute) => attribute.field === field)?.label ??
    OTHER_FIELDS[field];
  const label = known ? formatMessage({ id: known }) : startCase(field);
  // A value that can't be formatted as a date is kept as it is. Only the two comparisons below use
  // the result.
  const date = formatLocalizedDate(value, false, locale) ?? value;
  if (operator === '>=') {
    return { label, text: formatMessage({ id: 'console.groups.after' }, { date }) };
  }
  if (operator === '<=') {
    return { label, text: formatMessage({ id: 'console.groups.before' }, { date }) };
  }
  return {
    label,
    text: operator === 'ISNULL' ? formatMessage({ id: 'console.groups.never' }) : value,
  };
}
