import { mapValues, omit } from 'es-toolkit/object';
import { useRef, useState } from 'react';
import { tellFailure } from '#/backend/toasts/tellFailure';
import { useInterruptedForm } from '#/core/forms/useInterruptedForm';
import type { Command } from '#/core/store/command';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import type { SnowMapChoice } from '../records';
import { snowThunks } from '../snowCommands';

export type Choice = Partial<SnowMapChoice>;

/** A row that shows something else than what is stored, or than what the store knows yet. */
interface ChangedRow {
  readonly choice: Choice;
  readonly isUnsaved: boolean;
}

type ChangedRows = Readonly<Record<string, ChangedRow>>;

const NOTHING: ChangedRows = {};

/** What people choose for each of our categories, and what becomes of it. Rows that are saved don't touch the others. */
export function useMapping() {
  const dispatch = useAppDispatch();
  const maps = useAppSelector(({ integration }) => integration.snWorkflowMap);
  const [rows, setRows] = useState(NOTHING);
  /** The second save of a row has to know the record that the first one has made. */
  const saves = useRef(new Map<number, Promise<boolean>>());
  useInterruptedForm({
    form: 'SnowMapping',
    initialValues: NOTHING,
    values: rows,
    // Whether the last save has worked, nobody knows any more.
    setValues: (changed) => setRows(mapValues(changed, (row) => ({ ...row, isUnsaved: true }))),
  });

  const getRow = (id: number): ChangedRow => {
    const { default_product, snow_category_id } =
      maps.find((map) => map.catalog_category === id) ?? ({} as Choice);
    return rows[id] ?? { choice: { default_product, snow_category_id }, isUnsaved: false };
  };

  /** The row counts as saved at once. When that is refused, it goes back to `before`, or to what is stored. */
  const send = async (id: number, choice: Choice, before?: ChangedRow) => {
    const sent = { choice, isUnsaved: false };
    setRows((old) => ({ ...old, [id]: sent }));
    const earlier = saves.current.get(id) ?? Promise.resolve(true);
    const save = earlier.then(() => dispatch(saveMapping(id, choice)));
    saves.current.set(id, save);
    const isSaved = await save;
    setRows((old) => {
      // Somebody has chosen anew meanwhile.
      if (old[id] !== sent) return old;
      return isSaved || !before ? omit(old, [String(id)]) : { ...old, [id]: before };
    });
  };
  return {
    isDirty: Object.values(rows).some(({ isUnsaved }) => isUnsaved),
    getRow,
    choose: (id: number, choice: Choice) =>
      setRows((old) => ({
        ...old,
        [id]: { choice: { ...getRow(id).choice, ...choice }, isUnsaved: true },
      })),
    save: (id: number) => void send(id, getRow(id).choice, getRow(id)),
    remove: (id: number) => void send(id, {}),
  };
}

/** Gives whether it has worked; people have heard why it hasn't. */
function saveMapping(id: number, choice: Choice): Command<Promise<boolean>> {
  return async (dispatch, getState) => {
    try {
      if (getState().integration.isLoadingWorkflowMap) {
        await dispatch(snowThunks.loadServicenowWorkflowMaps());
      }
      await dispatch(snowThunks.saveServicenowWorkflowMap(id, choice));
      return true;
    } catch (error) {
      dispatch(tellFailure('console.snow.not_saved', error));
      // It may be there all the same, or gone. If this fails, too, the next save finds out first.
      await dispatch(snowThunks.loadServicenowWorkflowMaps()).catch(passOver);
      return false;
    }
  };
}
