import { useState } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { Checkbox } from '#/ui/kit/Checkbox';
import { Menu } from '#/ui/kit/Menu';
import type { DashboardView, ViewWidgetEntry } from '../savedViews';
import {
  hideTile,
  hideWidget,
  isLastTile,
  showTile,
  showWidget,
  splitColumns,
  swapWidgets,
} from './arrangeWidgets';
import { nameWidget } from './viewWidgetLabels';
import styles from './WidgetArrangement.module.css';

interface WidgetArrangementProps {
  readonly view: DashboardView;
  readonly onChange: (view: DashboardView) => void;
}

/** What each of the two columns of a dashboard shows, and what is left out. */
export function WidgetArrangement({ view, onChange }: WidgetArrangementProps) {
  const intl = useIntl();
  const { formatMessage } = intl;
  const columns = splitColumns(view);
  const [first, second] = columns;
  const [moved, setMoved] = useState<string>();
  const reached = [first, second].find((column) => column.some(({ widget }) => widget === moved));

  const drawMenu = (entry: ViewWidgetEntry, column: DashboardView) => {
    const place = column.indexOf(entry);
    const isFirst = column === first;
    const swap = (text: string, other: ViewWidgetEntry | undefined) =>
      other
        ? [
            {
              text,
              onSelect: () => {
                setMoved(entry.widget);
                onChange(swapWidgets(view, entry, other));
              },
            },
          ]
        : [];
    const name = nameWidget(entry.widget, intl);
    return (
      <Menu
        placement="bottom end"
        trigger={
          <Button
            transparent
            size="small"
            icon="edit outline"
            // oxlint-disable-next-line jsx-a11y/no-autofocus -- it had the focus before it came into the other column
            autoFocus={entry.widget === moved}
            aria-label={formatMessage({ id: 'console.interactions.arrange' }, { name })}
          />
        }
        items={[
          ...swap(formatMessage({ id: 'console.interactions.move_up' }), column[place - 1]),
          ...swap(formatMessage({ id: 'console.interactions.move_down' }), column[place + 1]),
          ...swap(
            formatMessage({ id: 'console.interactions.move_to' }, { column: isFirst ? 2 : 1 }),
            isFirst ? second[0] : first.at(-1),
          ),
          {
            text: formatMessage({ id: 'console.interactions.remove' }),
            disabled: column.length === 1,
            onSelect: () => onChange(hideWidget(view, entry)),
          },
        ]}
      />
    );
  };

  const drawTile = (group: ViewWidgetEntry, tile: ViewWidgetEntry) => (
    <li key={tile.widget} className={styles.tile}>
      <Checkbox
        label={nameWidget(tile.widget, intl)}
        checked={tile.active}
        disabled={isLastTile(view, group, tile)}
        onChange={() => onChange((tile.active ? hideTile : showTile)(view, group, tile))}
      />
    </li>
  );

  const titles = [
    formatMessage({ id: 'console.interactions.display_column' }, { column: 1 }),
    formatMessage({ id: 'console.interactions.display_column' }, { column: 2 }),
    formatMessage({ id: 'console.interactions.not_displayed' }),
  ];
  return (
    <div className={styles.columns}>
      {columns.map((column, place) => (
        <section key={titles[place]}>
          <h3>{titles[place]}</h3>
          <ul>
            {column.map((entry) => {
              const name = nameWidget(entry.widget, intl);
              return (
                <li key={entry.widget}>
                  <div className={entry.children ? styles.group : styles.row}>
                    <span>{name}</span>
                    {entry.active ? (
                      drawMenu(entry, column)
                    ) : (
                      <Button
                        transparent
                        size="small"
                        icon="add"
                        aria-label={formatMessage(
                          { id: 'console.interactions.show_widget' },
                          { name },
                        )}
                        onClick={() => onChange(showWidget(view, entry))}
                      />
                    )}
                  </div>
                  {entry.children && <ul>{entry.children.map((tile) => drawTile(entry, tile))}</ul>}
                </li>
              );
            })}
          </ul>
        </section>
      ))}
      <output className="only-heard">
        {reached &&
          formatMessage(
            { id: 'console.workflow.moved' },
            {
              place: reached.findIndex(({ widget }) => widget === moved) + 1,
              count: reached.length,
            },
          )}
      </output>
    </div>
  );
}
