/*
 * Lets administrators page through the interactions, correct whether one of them has spared a
 * call, and fetch them as a CSV file. The table and the file pass the same address to
 * findInteractions, so the file follows the filters of the table but isn't cut into pages. The
 * file is written within a job: the caller gets the job's id at once, and the file comes with the
 * job's result.
 */
import { Reply } from '../engine/call';
import { answerPage } from '../engine/list';
import { isRecord, toText } from '../engine/records';
import type { World } from '../world';
import { findInteractions, requireAdministrator } from './findInteractions';
import type { Interaction } from './interaction';
import { writeCsv } from './writeCsv';

const ROOT = 'tellwyn/v0.1/report9_data';

/** The interactions behind the figures: a table of them, one of them changed, and all of them in a file. */
export function addInteractionRoutes({ files, interactions, jobs, routes }: World): void {
  routes.get(ROOT, (call) => {
    requireAdministrator(call);
    return answerPage(findInteractions(interactions.all(), call.address), call.address);
  });
  routes.patch(`${ROOT}/:id`, (call) => {
    requireAdministrator(call);
    const changes = call.body.sys_custom_fields;
    const deflected = isRecord(changes) ? changes.customer_deflected : undefined;
    // Only deflected can be changed here. True, false and null are taken over, null meaning that
    // it can't be told; anything else, such as "yes" or a missing field, becomes an empty change.
    return interactions.change(
      call.params.id,
      typeof deflected === 'boolean' || deflected === null ? { deflected } : {},
    );
  });

  routes.get(`${ROOT}/csv`, (call) => {
    requireAdministrator(call);
    const { address } = call;
    // The caller chooses the columns and their order: "date,,country" gives date and country.
    // Splitting an empty text yields one empty name, which the filter drops as well.
    const columns = (address.searchParams.get('header') ?? '').split(',').filter(Boolean);
    const id = jobs.startOwn(() => {
      const rows = findInteractions(interactions.all(), address).map((row) =>
        columns.map((column) => readColumn(row, column)),
      );
      const file = files.write(writeCsv([columns, ...rows]), 'interactions.csv', 'text/csv');
      return { result_details: null, sys_custom_fields: { file } };
    });
    return new Reply(201, { id });
  });
}

/** Columns have names of their own where a record keeps their values elsewhere. */
function readColumn(row: Interaction, column: string): string {
  if (column === 'country') return row.iso_country_code;
  if (column === 'state') return row.location_hierarchy.state ?? '';
  // The name comes from the address and may be no field at all, so the value is read as unknown
  // and turned into text below.
  const value: unknown = Reflect.get(row, column);
  return typeof value === 'boolean' ? String(value) : toText(value);
}
