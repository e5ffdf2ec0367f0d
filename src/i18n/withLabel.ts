import { formatMessage } from './formatMessage';

/**
 * "Status: Open", with the colon as the reader's language writes it. For a value in an element of its own leave it out:
 * "Status: ".
 */
export function withLabel(label: string, value: string | number = ''): string {
  return formatMessage({ id: 'ui.labelled', values: { label, value } });
}
