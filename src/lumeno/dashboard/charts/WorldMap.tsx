/*
 * Colours the countries of a world map by their values. Shapes and names come from a JSON file,
 * prepared once for the module, and entries find their country by id. ChartDrawing hands over the
 * space, whose width sets the scale of the projection.
 */
import { Choropleth, type ChoroplethProps } from '@nivo/geo';
import { memo } from 'react';
import type { ChartSettings } from '../records';
import WORLD_COUNTRIES from '../worldCountries.json';
import { ChartDrawing } from './ChartDrawing';
import { CHART_DEFAULTS, CHART_THEME } from './chartSettings';

export interface CountryEntry {
  /** Three letters: "FRA". */
  readonly id: string;
  readonly value: number;
}

type Settings = Omit<Partial<ChoroplethProps>, 'data' | 'onClick'>;

export interface WorldMapProps extends ChartSettings<readonly CountryEntry[]>, Settings {}

/** How many pixels a radian is wide; the whole world is 2π of them. */
const SCALE = 88;

const { features } = WORLD_COUNTRIES;
/**
 * Names for the list of entries; a code that the map doesn't have is listed as the code itself.
 */
const names = new Map(features.map(({ id, properties }) => [id, properties.name]));

export const WorldMap = memo(function WorldMap({
  title,
  data,
  onClick,
  ...settings
}: WorldMapProps) {
  // The top of the colour scale: values of 5 and 40 give the domain [0, 40].
  const highest = Math.max(...data.map(({ value }) => value));
  // At a width of 400 a radian gets 400 / 2π, about 64 pixels, so that the world just fits; from
  // about 553 on it stays at 88.
  return (
    <ChartDrawing
      title={title}
      onClick={onClick}
      entries={data.map((entry) => ({
        label: names.get(entry.id) ?? entry.id,
        value: entry.value,
        element: { id: entry.id, data: entry },
      }))}
    >
      {(space) => (
        <Choropleth
          colors={CHART_DEFAULTS.colors}
          theme={CHART_THEME}
          features={features}
          label="properties.name"
          // Without any height the bands would have none either, and nothing would fall into the first.
          domain={[0, highest || 1]}
          projectionScale={Math.min(SCALE, space.width / (2 * Math.PI))}
          projectionTranslation={[0.5, 0.65]}
          unknownColor="rgba(0,0,0,.05)"
          borderWidth={0}
          enableGraticule
          graticuleLineColor="rgba(0,0,0,.125)"
          {...settings}
          {...space}
          data={[...data]}
        />
      )}
    </ChartDrawing>
  );
});
