import { useState } from 'react';
import { askToConfirm } from '#/backend/shells/askToConfirm';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { interactionThunks } from '../../dashboard/interactionCommands';
import type { Interaction } from '../../dashboard/records';

/** Lets administrators correct whether an interaction has spared a call. Nothing else of it can be changed. */
export function useDeflectedEditing(interaction: Interaction | undefined) {
  const dispatch = useAppDispatch();
  const isSaving = useAppSelector(({ dashboard }) => dashboard.isUpdatingInteractions);
  const [isEditing, setEditing] = useState(false);
  /** What somebody has ticked and nobody has saved. */
  const [ticked, setTicked] = useState<boolean>();
  const isDirty = ticked !== undefined && ticked !== interaction?.deflected;

  const save = async () => {
    if (!interaction) return;
    const changes = { sys_custom_fields: { customer_deflected: ticked } };
    // The client tells of a failure. What was ticked stays, for the next try.
    const saved = await dispatch(
      interactionThunks.updateInteraction(changes, interaction.eid),
    ).catch(passOver);
    if (saved) setTicked(undefined);
    setEditing(false);
  };
  const cancel = async () => {
    if (isDirty && !(await askToConfirm({ text: 'console.lumeno.abandon_changes' }))) return;
    setTicked(undefined);
    setEditing(false);
  };
  return {
    isDeflected: ticked ?? Boolean(interaction?.deflected),
    isDirty,
    isEditing,
    isSaving,
    edit: () => setEditing(true),
    tick: setTicked,
    save,
    cancel,
  };
}

export type DeflectedEditing = ReturnType<typeof useDeflectedEditing>;
