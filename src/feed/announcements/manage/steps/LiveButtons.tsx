import { useState } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { ANNOUNCEMENT_STATUSES, ANNOUNCEMENT_TYPES } from '../../records';
import { AnnouncementConfirmModal } from './AnnouncementConfirmModal';
import { AnnouncementTestSend } from './AnnouncementTestSend';
import type { StepsProps } from './stepsProps';
import { useFormState } from './useFormState';

const { STATUS_ARCHIVED, STATUS_RESOLVED } = ANNOUNCEMENT_STATUSES;

/** For what people have on their feeds now. What was posted to channels can't be changed or taken back there. */
export function LiveButtons({
  steps,
  onCorrect,
  ...live
}: StepsProps & { readonly onCorrect: () => void }) {
  const { formatMessage } = useIntl();
  const { isInvalid, isSlack, isUnknown } = useFormState(live);
  const [isAsking, setAsking] = useState(false);
  const { getLook, save, recall } = steps;
  const isSurvey = live.announcement.type === ANNOUNCEMENT_TYPES.SURVEY.value;
  return (
    <>
      <AnnouncementTestSend {...live} />
      {!isSurvey && !isSlack && (
        <Button basic onClick={onCorrect}>
          {formatMessage({ id: 'label.update' })}
        </Button>
      )}
      {!isSlack && (
        <Button basic id="recall_button" {...getLook('recall')} onClick={() => void recall()}>
          {formatMessage({ id: 'label.recall' })}
        </Button>
      )}
      {isSurvey ? (
        <Button
          basic
          id="archive_button"
          {...getLook(STATUS_ARCHIVED, isUnknown)}
          onClick={() => void save(STATUS_ARCHIVED)}
        >
          {formatMessage({ id: 'label.archive' })}
        </Button>
      ) : (
        <Button
          primary
          id="resolve_button"
          {...getLook(STATUS_RESOLVED, isInvalid || isUnknown)}
          onClick={() => setAsking(true)}
        >
          {formatMessage({ id: 'label.resolve' })}
        </Button>
      )}
      <AnnouncementConfirmModal
        {...live}
        step="resolve"
        open={isAsking}
        onClose={() => setAsking(false)}
        onConfirm={() => void save(STATUS_RESOLVED)}
      />
    </>
  );
}
