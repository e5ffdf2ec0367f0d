import { useRef, useState } from 'react';
import type { Command } from '#/core/store/command';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { deskLookupThunks } from '#/service-desk/deskLookupCommands';
import { Field } from '#/ui/kit/Field';
import { SearchDropdown } from '#/ui/kit/SearchDropdown';
import { Toggle } from '#/ui/kit/Toggle';
import { getFaqAccessRight } from '../faqSelectors';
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
  const mayChange = useAppSelector(getFaqAccessRight) === 'WRITE';
  const [isSaving, setSaving] = useState(false);
  const isBusy = useRef(false);
  const save = async (command: Command<Promise<unknown>>) => {
    if (isBusy.current) return;
    isBusy.current = true;
    setSaving(true);
    // The client tells of a failure, and both show what is stored.
    await dispatch(command).catch(() => undefined);
    isBusy.current = false;
    setSaving(false);
  };
  const disabled = !mayChange || isLocked || isSaving;
  const assign = (id: number | null) => void save(tellwynApplicationThunks.updateAssignee(id));
  return (
    <div className={styles.settings} aria-busy={isSaving || undefined}>
      <div>
        <Toggle
          label={formatMessage({ id: 'console.topics.override_response' })}
          checked={topic.override_faq ?? false}
          disabled={disabled || departmentID === undefined}
          onChange={() => void save(toggleOverride(topic.eid, Number(departmentID)))}
        />
        <p className={styles.hint}>{formatMessage({ id: 'console.topics.override_hint' })}</p>
      </div>
      <Field label={formatMessage({ id: 'console.topics.default_assignee' })}>
        <SearchDropdown
          {...people}
          disabled={disabled}
          value={topic.assignee}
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
