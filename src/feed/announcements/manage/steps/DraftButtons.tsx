import { useState } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { ANNOUNCEMENT_STATUSES, NEW_ANNOUNCEMENT } from '../../records';
import styles from '../manage.module.css';
import { AnnouncementConfirmModal } from './AnnouncementConfirmModal';
import { AnnouncementTestSend } from './AnnouncementTestSend';
import { MissingParts } from './MissingParts';
import type { StepsProps } from './stepsProps';
import { useFormState } from './useFormState';

const { STATUS_DRAFT, STATUS_PUBLISHED } = ANNOUNCEMENT_STATUSES;

/** Keeps a draft, tries it out, sends it or throws it away. */
export function DraftButtons({ steps, ...draft }: StepsProps) {
  const { formatMessage } = useIntl();
  const { errors, isDirty, isInvalid, hasPeople, isAddressed, isUnknown } = useFormState(draft);
  const [isAsking, setAsking] = useState(false);
  const { getLook, save, remove } = steps;
  return (
    <>
      <MissingParts errors={errors} isAddressed={isAddressed || isUnknown} />
      <Button
        basic
        id="save_button"
        {...getLook(STATUS_DRAFT, !isDirty || isInvalid || isUnknown)}
        onClick={() => void save(STATUS_DRAFT)}
      >
        {formatMessage({ id: 'label.save_draft' })}
      </Button>
      <AnnouncementTestSend {...draft} />
      <Button
        primary
        id="publish_button"
        {...getLook(STATUS_PUBLISHED, isInvalid || isUnknown || !isAddressed)}
        onClick={() => (hasPeople ? setAsking(true) : void save(STATUS_PUBLISHED))}
      >
        {formatMessage({ id: 'label.publish' })}
      </Button>
      {draft.id !== NEW_ANNOUNCEMENT && (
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
      <AnnouncementConfirmModal
        {...draft}
        step="publish"
        open={isAsking}
        onClose={() => setAsking(false)}
        onConfirm={() => void save(STATUS_PUBLISHED)}
      />
    </>
  );
}
