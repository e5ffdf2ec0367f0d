import { useId, useState, type KeyboardEvent, type ReactNode } from 'react';
import { classNames } from './classNames';

export interface TabItem {
  readonly key: string;
  readonly title: ReactNode;
  readonly content?: ReactNode;
  readonly disabled?: boolean;
}

export interface TabsProps {
  readonly items: readonly TabItem[];
  /** The key of the open tab. Without it the tabs keep it themselves, beginning with the first. */
  readonly active?: string;
  readonly onChange?: (key: string) => void;
  /** Closed views stay as they were left, with all that was typed in them. */
  readonly keepsPanels?: boolean;
  readonly className?: string;
  readonly 'aria-label'?: string;
}

/**
 * Several views in one place, one of them drawn. Arrow keys, Home and End move along the tabs.
 *
 * `<Tabs aria-label="Case" items={[{ key: 'info', title: 'Info', content: <Info /> }, ...]} />`
 */
export function Tabs({
  items,
  active,
  onChange,
  keepsPanels = false,
  className,
  'aria-label': label,
}: TabsProps) {
  const id = useId();
  const [chosen, setChosen] = useState(items[0]?.key);
  const open = items.find((item) => item.key === (active ?? chosen)) ?? items[0];
  const choose = (key: string) => {
    setChosen(key);
    if (key !== open?.key) onChange?.(key);
  };
  return (
    <div className={classNames('ui tabs', className)}>
      <div className="titles" role="tablist" aria-label={label}>
        {items.map((item) => (
          <button
            key={item.key}
            id={`${id}-${item.key}`}
            type="button"
            role="tab"
            aria-selected={item === open}
            aria-controls={item === open ? `${id}-${item.key}-panel` : undefined}
            tabIndex={item === open ? 0 : -1}
            disabled={item.disabled}
            onClick={() => choose(item.key)}
            onKeyDown={moveAlong}
          >
            {item.title}
          </button>
        ))}
      </div>
      {items.map(
        (item) =>
          item.content != null &&
          (keepsPanels || item === open) && (
            <div
              // A view keeps nothing of the one before it, not even the place it was scrolled to.
              key={item.key}
              id={`${id}-${item.key}-panel`}
              role="tabpanel"
              aria-labelledby={`${id}-${item.key}`}
              hidden={item !== open}
            >
              {item.content}
            </div>
          ),
      )}
    </div>
  );
}

function moveAlong(event: KeyboardEvent<HTMLElement>) {
  const tabs = [
    ...(event.currentTarget.parentElement?.querySelectorAll<HTMLElement>(
      '[role="tab"]:not(:disabled)',
    ) ?? []),
  ];
  const index = tabs.indexOf(event.currentTarget);
  const next: Readonly<Record<string, HTMLElement | undefined>> = {
    ArrowRight: tabs[(index + 1) % tabs.length],
    ArrowLeft: tabs.at(index - 1),
    Home: tabs[0],
    End: tabs.at(-1),
  };
  const target = next[event.key];
  if (!target) return;
  event.preventDefault();
  target.focus();
  target.click();
}
