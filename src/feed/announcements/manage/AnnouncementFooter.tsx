/*
 * Draws the row of buttons under an announcement, picked by its status, type and audience and by
 * the state of its form in the store. Values, errors and dirtiness are read under a form name made
 * from the id, so the footer sees the same input as the fields without getting it as props.
 * Saving, recalling, deleting and correcting go to useAnnouncementSteps; resolving, and publishing
 * to people, first pass through a question held in local state. While a published text is being
 * corrected, a shorter row with cancel and send takes the place of the others. In both shapes a
 * guard asks before unsaved input is left behind.
 */
import { useState } from 'react';
import { formActions } from '#/core/forms/formActions';
import {
  getFormErrors,
  getFormValues,
  hasErrors,
  isFormPristine,
} from '#/core/forms/formSelectors';
import { useLeaveGuard } from '#/core/routes/useLeaveGuard';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { ConfirmDialog } from '#/ui/kit/ConfirmDialog';
import { ConfirmModal } from '#/ui/modals/ConfirmModal';
import { genAnnouncementFormName, type AnnouncementFormValues } from '../announcementForm';
import { countRecipients, hasToldGroups } from '../announcementSelectors';
import {
  ANNOUNCEMENT_AUDIENCE_TYPES,
  ANNOUNCEMENT_STATUSES,
  ANNOUNCEMENT_TYPES,
  NEW_ANNOUNCEMENT,
  type Announcement,
  type AnnouncementStatus,
} from '../records';
import { AnnouncementTestSend } from './AnnouncementTestSend';
import { askAboutRecipients } from './askAboutRecipients';
import styles from './manage.module.css';
import { MissingParts } from './MissingParts';
import { useAnnouncementSteps } from './useAnnouncementSteps';

const { STATUS_ARCHIVED, STATUS_DRAFT, STATUS_PUBLISHED, STATUS_RESOLVED, STATUS_UPDATED } =
  ANNOUNCEMENT_STATUSES;

interface AnnouncementFooterProps {
  /**
   * Either NEW_ANNOUNCEMENT or the id of a stored announcement; the form name is made from it as
   * well.
   */
  readonly id: string;
  /**
   * Partial, because a new one may lack fields such as the status.
   */
  readonly announcement: Partial<Announcement>;
  readonly isDraft: boolean;
  /** A value of `ANNOUNCEMENT_AUDIENCE_TYPES`; null while it is still to be chosen. */
  readonly audience: string | null;
  /** The text of what people see already is open for changes. */
  readonly isCorrecting: boolean;
  /**
   * Asks the parent to open the text for changes; nothing is sent by it.
   */
  readonly onCorrect: () => void;
  /**
   * Called after a cancel as well as after an accepted update, so it means that correcting has
   * ended, not that anything has changed.
   */
  readonly onCorrected: () => void;
}

/** What can be done with the announcement above, always in sight. */
export function AnnouncementFooter(props: AnnouncementFooterProps) {
  const { id, announcement, isDraft, audience, isCorrecting, onCorrect, onCorrected } = props;
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const form = genAnnouncementFormName(id);
  const values = useAppSelector((state) =>
    getFormValues(state, form),
  ) as Partial<AnnouncementFormValues>;
  const errors = useAppSelector((state) => getFormErrors(state, form));
  // Saving a draft and sending an update need a dirty form. Publishing does not, since a draft
  // that was saved before and left unchanged can still go out.
  const isDirty = useAppSelector((state) => !isFormPristine(state, form));
  // Not kept per id. Here it drives only the two buttons of the correcting row; most of the others
  // get their look from getLook.
  const isSending = useAppSelector((state) => state.announcement.isUpdating);
  const { isDone, getLook, save, recall, remove, correct } = useAnnouncementSteps(id, announcement);
  // The question that is open, undefined for none. It also decides which status a confirmation
  // saves, so it stays set until the modal is answered.
  const [asked, setAsked] = useState<'publish' | 'resolve'>();
  // Armed only while the form is dirty and the steps don't report themselves done; after that,
  // input that still differs from the stored values holds nobody back.
  const guard = useLeaveGuard(isDirty && !isDone);

  const isNew = id === NEW_ANNOUNCEMENT;
  const isSurvey = announcement.type === ANNOUNCEMENT_TYPES.SURVEY.value;
  const isSlack = audience === ANNOUNCEMENT_AUDIENCE_TYPES.SLACK.value;
  // An announcement that has no status yet counts as a draft, so its save button sends
  // STATUS_DRAFT.
  const { status = STATUS_DRAFT } = announcement;
  const isLive = status === STATUS_PUBLISHED || status === STATUS_UPDATED;
  const isOver = status === STATUS_RESOLVED;
  // Errors hold back saving, publishing, resolving and sending an update. Recalling, deleting and
  // archiving don't look at them.
  const isInvalid = hasErrors(errors);
  // Without its groups a save would take them away.
  const isUnknown = !isNew && !hasToldGroups(announcement);
  // Slack needs at least one channel, any other audience at least one recipient. With no channels
  // chosen Boolean(0) gives false; with audience null the result is false whatever the groups
  // hold, so publishing waits for the choice.
  const isAddressed = isSlack
    ? Boolean(values.slack_channels?.length)
    : audience !== null && countRecipients(values.groups) > 0;

  // This early return has to stay below the hooks: React needs them called in the same order on
  // each render, whether correcting or not.
  if (isCorrecting) {
    // The form is reset before the mode is closed, so that the dropped text doesn't stay behind in
    // the store as unsaved input.
    const cancel = () => {
      dispatch(formActions.reset(form));
      onCorrected();
    };
    // Correcting ends only if correct resolves to something truthy; otherwise the fields stay open
    // with what was typed.
    const send = async () => {
      if (await correct(values as AnnouncementFormValues)) onCorrected();
    };
    return (
      <div className={styles.footer}>
        <Button basic disabled={isSending} onClick={cancel}>
          {formatMessage({ id: 'label.cancel' })}
        </Button>
        <Button
          primary
          loading={isSending}
          disabled={!isDirty || isInvalid}
          onClick={() => void send()}
        >
          {formatMessage({ id: 'ui.announcements.send_update' })}
        </Button>
        <LeaveQuestion guard={guard} />
      </div>
    );
  }
  // Undefined while nothing is asked, which leaves the modal without content. The groups come from
  // the form, so recipients changed but not yet saved are counted in the question.
  const question = asked && askAboutRecipients(asked, values.groups, announcement);
  return (
    <div className={styles.footer}>
      {isDraft && <MissingParts errors={errors} isAddressed={isAddressed || isUnknown} />}
      {!isLive && !isOver && (
        <Button
          basic
          id="save_button"
          {...getLook(status as AnnouncementStatus, !isDirty || isInvalid || isUnknown)}
          onClick={() => void save(status as AnnouncementStatus)}
        >
          {formatMessage({ id: 'label.save_draft' })}
        </Button>
      )}
      <AnnouncementTestSend
        id={id}
        disabled={isNew || hasErrors(errors.subject) || (isSlack && !isAddressed)}
        isSlack={Boolean(values.slack_channels?.length)}
        isUnsaved={isDirty}
      />
      {isLive && !isSurvey && !isSlack && (
        <Button basic onClick={onCorrect}>
          {formatMessage({ id: 'label.update' })}
        </Button>
      )}
      {isDraft && (
        <Button
          primary
          id="publish_button"
          {...getLook(STATUS_PUBLISHED, isInvalid || isUnknown || !isAddressed)}
          onClick={() => (isSlack ? void save(STATUS_PUBLISHED) : setAsked('publish'))}
        >
          {formatMessage({ id: 'label.publish' })}
        </Button>
      )}
      {isLive && !isSlack && (
        <Button basic id="recall_button" {...getLook('recall')} onClick={() => void recall()}>
          {formatMessage({ id: 'label.recall' })}
        </Button>
      )}
      {(isOver || (isLive && isSurvey)) && (
        <Button
          primary={isOver}
          basic={!isOver}
          id="archive_button"
          {...getLook(STATUS_ARCHIVED, isUnknown)}
          onClick={() => void save(STATUS_ARCHIVED)}
        >
          {formatMessage({ id: 'label.archive' })}
        </Button>
      )}
      {isLive && !isSurvey && (
        <Button
          primary
          id="resolve_button"
          {...getLook(STATUS_RESOLVED, isInvalid || isUnknown)}
          onClick={() => setAsked('resolve')}
        >
          {formatMessage({ id: 'label.resolve' })}
        </Button>
      )}
      {isDraft && !isNew && (
        <Button
          basic
          negative
          id="delete_button"
          className={styles.last}
          {...getLook('delete')}
          onClick={() => void remove()}
        >
          {formatMessage({ id: 'label.delete' })}
        </Button>
      )}
      <ConfirmModal
        open={asked !== undefined}
        header={formatMessage({ id: asked === 'resolve' ? 'label.resolve' : 'label.publish' })}
        content={
          question && (
            <span className={styles.lines}>
              {formatMessage({ id: question.id }, question.values)}
            </span>
          )
        }
        onCancel={() => setAsked(undefined)}
        onConfirm={() => {
          // Closing first is fine for the next line: asked is a constant of this render, so it
          // still holds the old choice after the setter has run.
          setAsked(undefined);
          void save(asked === 'resolve' ? STATUS_RESOLVED : STATUS_PUBLISHED);
        }}
      />
      <LeaveQuestion guard={guard} />
    </div>
  );
}

/**
 * Both shapes of the footer render this, so the guard can ask while correcting too. The guard owns
 * the open state; cancelling calls its stay, confirming its leave.
 */
function LeaveQuestion({ guard }: { readonly guard: ReturnType<typeof useLeaveGuard> }) {
  const { formatMessage } = useIntl();
  return (
    <ConfirmDialog
      negative
      open={guard.isAsking}
      header={formatMessage({ id: 'message.unsaved_changes_title' })}
      content={formatMessage({ id: 'message.unsaved_changes_dialog' })}
      confirmButton={formatMessage({ id: 'ui.profile.leave' })}
      onCancel={guard.stay}
      onConfirm={guard.leave}
    />
  );
}
