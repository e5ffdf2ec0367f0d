import { useRef, useState } from 'react';
import type { Command } from '#/core/store/command';
import { useAppDispatch } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { useIntl } from '#/i18n/useIntl';
import { deskLookupThunks } from '#/service-desk/deskLookupCommands';
import { Field } from '#/ui/kit/Field';
import { SearchDropdown } from '#/ui/kit/SearchDropdown';
import { Toggle } from '#/ui/kit/Toggle';
import { useAssigneeSearch } from '../frame/useAssigneeSearch';
import type { TellwynApplication } from '../records';
import { tellwynApplicationThunks } from '../tellwynApplicationCommands';
import styles from './topics.module.css';

interface TopicSettingsProps {
  readonly topic: TellwynApplication;
  readonly departmentID: number | undefined;
  /** Somebody is writing the answer that stands for all. */
  readonly isLocked: boolean;
}

/** Who looks after a topic, and whether one answer stands for all of its questions. Both are saved at once. */
export function TopicSettings({ topic, departmentID, isLocked }: TopicSettingsProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const people = useAssigneeSearch();
  // Shown at once, and until it is known whether it is stored.
  const [wish, setWish] = useState<Partial<TellwynApplication>>();
  const isBusy = useRef(false);
  const save = async (next: Partial<TellwynApplication>, command: Command<Promise<unknown>>) => {
    if (isBusy.current) return;
    isBusy.current = true;
    setWish(next);
    // The client tells of a failure.
    await dispatch(command).catch(passOver);
    isBusy.current = false;
    setWish(undefined);
  };
  const isSaving = wish !== undefined;
  const shown = { ...topic, ...wish };
  const disabled = isLocked || isSaving;
  const assign = (assignee: number | null) =>
    void save({ assignee }, tellwynApplicationThunks.updateAssignee(assignee));
  return (
    <div className={styles.settings} aria-busy={isSaving || undefined}>
      <div>
        <Toggle
          label={formatMessage({ id: 'console.topics.override_response' })}
          checked={shown.override_faq ?? false}
          disabled={disabled || departmentID === undefined}
          onChange={({ target }) =>
            void save(
              { override_faq: target.checked },
              toggleOverride(topic.eid, Number(departmentID)),
            )
          }
        />
        <p className={styles.hint}>{formatMessage({ id: 'console.topics.override_hint' })}</p>
      </div>
      <Field label={formatMessage({ id: 'console.topics.default_assignee' })}>
        <SearchDropdown
          {...people}
          disabled={disabled}
          value={shown.assignee}
          onChange={assign}
          onClear={() => assign(null)}
        />
      </Field>
    </div>
  );
}

function toggleOverride(topicEid: string, departmentID: number): Command<Promise<void>> {
  return async (dispatch, getState) => {
    const department = await dispatch(deskLookupThunks.loadServiceDepartmentById(departmentID));
    // Another topic may have been opened meanwhile.
    if (getState().tellwyn.applications.selectedApplication.eid !== topicEid) return;
    await dispatch(tellwynApplicationThunks.toggleOverride(department.eid));
  };
}
