import type { ComponentProps, ReactNode } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { classNames } from './classNames';
import { Icon } from './Icon';
import type { IconName } from './icons';

export type Tone = 'primary' | 'positive' | 'negative' | 'warning';

export interface LabelProps extends ComponentProps<'span'> {
  readonly tone?: Tone;
  /** Only an edge, no ground. */
  readonly basic?: boolean;
  readonly circular?: boolean;
  /** A count at the upper corner of the element around it, which has to be positioned. */
  readonly floating?: boolean;
  /** A strip laid around the right edge of a card. */
  readonly ribbon?: boolean;
  /** Where the thing is that it speaks of. */
  readonly pointing?: 'above' | 'below' | 'left' | 'right';
  readonly icon?: IconName;
  readonly size?: 'small' | 'large';
  /** Shows a button that takes the label away. */
  readonly onRemove?: () => void;
  readonly children?: ReactNode;
}

/** A word or a count that marks something: `<Label tone="positive">Active</Label>`. */
export function Label({
  tone,
  basic,
  circular,
  floating,
  ribbon,
  pointing,
  icon,
  size,
  onRemove,
  className,
  children,
  ...rest
}: LabelProps) {
  const intl = useIntl();
  return (
    <span
      {...rest}
      className={classNames(
        'ui',
        size,
        basic && 'basic',
        circular && 'circular',
        floating && 'floating-count',
        ribbon && 'ribbon',
        pointing && `pointing ${pointing}`,
        tone,
        'label',
        className,
      )}
    >
      {icon && <Icon name={icon} />}
      {children}
      {onRemove && (
        <button
          type="button"
          aria-label={intl.formatMessage(
            { id: 'ui.common.remove' },
            { name: typeof children === 'string' ? children : '' },
          )}
          onClick={onRemove}
        >
          <Icon name="close" />
        </button>
      )}
    </span>
  );
}
