import type { ComponentProps } from 'react';
import { classNames } from './classNames';

/** Buttons joined into one row, of which mostly one is `active`: `<Buttons aria-label="View">...</Buttons>`. */
export function Buttons({ className, ...rest }: ComponentProps<'div'>) {
  return (
    // oxlint-disable-next-line jsx-a11y/prefer-tag-over-role -- a fieldset is for fields
    <div role="group" {...rest} className={classNames('ui buttons', className)} />
  );
}
