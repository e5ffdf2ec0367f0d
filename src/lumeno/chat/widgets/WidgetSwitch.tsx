/*
 * Finds the widget for the name in a message's metadata; `isKnownWidget` and `WidgetSwitch` use
 * the same map, so what one accepts the other draws.
 */
import type { ChatKitMessage } from '../records';
import { SupportFeedback } from './SupportFeedback';
import { TicketResolved } from './TicketResolved';

/**
 * The elements are made once, but each place that draws one keeps its own state.
 */
const WIDGETS = new Map(
  Object.entries({
    'Support Feedback': <SupportFeedback />,
    'Ticket Resolved Survey': <TicketResolved />,
  }),
);

type WithWidget = Pick<ChatKitMessage, 'metadata'>;

export const isKnownWidget = ({ metadata }: WithWidget): boolean =>
  WIDGETS.has(metadata?.widget?.widget ?? '');

/** Draws the widget that a message names. */
export function WidgetSwitch({ metadata }: WithWidget) {
  return WIDGETS.get(metadata?.widget?.widget ?? '');
}
