import { capitalize } from 'es-toolkit/string';

/** Who looks after it, or an empty text. Names come as somebody has typed them into another system. */
export function writeAssignee(record: {
  readonly assignee_first_name?: string;
  readonly assignee_last_name?: string;
}): string {
  const { assignee_first_name: first, assignee_last_name: last } = record;
  return first ? `${capitalize(first)} ${capitalize(last ?? '')}`.trim() : '';
}
