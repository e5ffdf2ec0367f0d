import {
  cloneElement,
  type HTMLAttributes,
  type ReactElement,
  type Ref,
  type SyntheticEvent,
} from 'react';
import { joinRefs } from './joinRefs';

/** A button or link that passes on its properties and `ref` to its element, as all of the kit do. */
export type TriggerElement = ReactElement<HTMLAttributes<HTMLElement> & { ref?: Ref<HTMLElement> }>;

interface TriggerProps extends HTMLAttributes<HTMLElement> {
  readonly element: TriggerElement;
  readonly anchor?: Ref<HTMLElement>;
}

type Handler = (event: SyntheticEvent<HTMLElement>) => void;

/** Draws the element with more properties. Its own handlers run first, and may prevent the added ones. */
export function Trigger({ element, anchor, ...added }: TriggerProps) {
  const own = element.props;
  const merged: Record<string, unknown> = { ...added };
  for (const [name, handler] of Object.entries(added)) {
    const ownHandler: unknown = own[name as keyof typeof own];
    if (typeof handler === 'function' && typeof ownHandler === 'function') {
      merged[name] = runInTurn(ownHandler as Handler, handler as Handler);
    }
  }
  return cloneElement(element, { ...merged, ref: joinRefs(anchor, own.ref) });
}

function runInTurn(first: Handler, second: Handler): Handler {
  return (event) => {
    first(event);
    if (!event.defaultPrevented) second(event);
  };
}
