import type { ComponentProps, ElementType } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { Button as KitButton } from '#/ui/kit/Button';
import { classNames } from '#/ui/kit/classNames';
import { Menu } from '#/ui/kit/Menu';
import { Button } from '../Button';
import styles from './ActionStack.module.css';

export interface StackedAction {
  readonly label: string;
  readonly onClick?: () => void;
  /** Runs in place of `onClick`. */
  readonly handler?: () => void;
}

export interface ActionStackProps extends ComponentProps<'div'> {
  readonly as?: ElementType;
  readonly actions?: readonly StackedAction[];
  /** How many actions are buttons; the others stand in a menu. A negative number counts from the end. */
  readonly dropdownIndex?: number;
}

/** A page's actions: `<ActionStack actions={[{ label: 'New group', onClick: create }, { label: 'Import', onClick: open }]} />`. */
export function ActionStack({
  as: Element = 'div',
  actions = [],
  dropdownIndex = 1,
  className,
  ...rest
}: ActionStackProps) {
  const { formatMessage } = useIntl();
  const inMenu = actions.slice(dropdownIndex);
  return (
    <Element data-component="ActionStack" {...rest} className={classNames(styles.stack, className)}>
      {actions.slice(0, dropdownIndex).map((action) => (
        <Button key={action.label} content={action.label} onClick={() => run(action)} />
      ))}
      {inMenu.length > 0 && (
        <Menu
          trigger={
            <KitButton
              basic
              icon="ellipsis vertical"
              aria-label={formatMessage({ id: 'label.actions' })}
            />
          }
          placement="bottom end"
          items={inMenu.map((action) => ({ text: action.label, onSelect: () => run(action) }))}
        />
      )}
    </Element>
  );
}

function run({ handler, onClick }: StackedAction): void {
  (handler ?? onClick)?.();
}
