import type { MessageId } from '#/i18n/messageIds';
import type { ViewIntl } from '#/i18n/useIntl';

/** A choice of a drop-down. */
export interface ReportOption {
  readonly key: string;
  readonly text: string;
  readonly value: string;
}

/** One that is always there. Views read it in their language from `translateOptions`. */
export interface FixedOption extends ReportOption {
  readonly text: MessageId;
}

/** `translateOptions(DEFLECTED_OPTIONS, intl)` */
export function translateOptions(
  options: readonly FixedOption[],
  intl: ViewIntl,
): readonly ReportOption[] {
  return options.map((option) => ({ ...option, text: intl.formatMessage({ id: option.text }) }));
}
