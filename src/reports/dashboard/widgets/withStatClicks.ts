import type { CounterTile } from '../records';
import { isClickableStatWidget } from '../widgetKeys';
import type { ClickHandler } from './widgetBuilders';

/** Lets those tiles lead to their interactions behind which there are some. */
export function withStatClicks(tiles: readonly CounterTile[], handler: ClickHandler) {
  return tiles.map((tile) =>
    isClickableStatWidget(tile.widget) && Number.parseFloat(String(tile.value)) !== 0
      ? { ...tile, onClick: () => handler({ data: { widgetType: tile.widget } }) }
      : tile,
  );
}
