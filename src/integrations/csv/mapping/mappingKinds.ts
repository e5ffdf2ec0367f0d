import { appRoutes } from '#/core/routes/appRoutes';
import type { RouteKey } from '#/core/routes/routeTable';
import type { MessageId } from '#/i18n/messageIds';

/** What a list whose columns are mapped by hand can be about. */
export type MappingKind = 'people' | 'asset';

interface MappingStep {
  readonly route: RouteKey;
  readonly title: MessageId;
  /** What is done there. */
  readonly hint: MessageId;
}

const AREA = 'admin.integrations.csv.mapping';

const FILE = { title: 'console.common.file', hint: 'console.csv.step_file_hint' } as const;
const FIELDS = { title: 'console.csv.step_fields', hint: 'console.csv.step_fields_hint' } as const;
const PREVIEW = {
  title: 'console.common.preview',
  hint: 'console.csv.step_preview_hint',
} as const;

export const MAPPING_STEPS: Readonly<Record<MappingKind, readonly MappingStep[]>> = {
  people: [
    { route: `${AREA}.people`, ...FILE },
    {
      route: `${AREA}.people.hierarchyDepartment`,
      title: 'console.csv.step_departments',
      hint: 'console.csv.step_departments_hint',
    },
    {
      route: `${AREA}.people.hiearchyLocation`,
      title: 'ui.audience.locations',
      hint: 'console.csv.step_locations_hint',
    },
    { route: `${AREA}.people.mapFields`, ...FIELDS },
    { route: `${AREA}.people.mapPreview`, ...PREVIEW },
  ],
  asset: [
    { route: `${AREA}.asset`, ...FILE },
    { route: `${AREA}.asset.mapFields`, ...FIELDS },
    { route: `${AREA}.asset.mapPreview`, ...PREVIEW },
  ],
};

export function genStepPath(kind: MappingKind, place: number): string {
  return appRoutes.genPath(MAPPING_STEPS[kind][place]?.route ?? `${AREA}.${kind}`);
}

/** The step at an address, counted from 0. */
export function findStep(kind: MappingKind, pathname: string): number {
  const path = pathname.replace(/\/$/, '');
  return Math.max(
    0,
    MAPPING_STEPS[kind].findIndex((_step, place) => genStepPath(kind, place) === path),
  );
}
