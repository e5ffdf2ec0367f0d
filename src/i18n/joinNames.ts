import { formatMessage } from './formatMessage';

/** "Oak, Steel", with the comma of the reader's language. Postal addresses keep their own. */
export function joinNames(names: readonly string[]): string {
  return names.join(formatMessage({ id: 'ui.comma' }));
}
