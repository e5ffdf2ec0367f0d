import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { ANNOUNCEMENT_STATUSES } from '../../records';
import { AnnouncementTestSend } from './AnnouncementTestSend';
import type { StepsProps } from './stepsProps';
import { useFormState } from './useFormState';

const { STATUS_ARCHIVED, STATUS_RESOLVED } = ANNOUNCEMENT_STATUSES;

/** For what is over. */
export function PastButtons({ steps, ...past }: StepsProps) {
  const { formatMessage } = useIntl();
  const { isUnknown } = useFormState(past);
  return (
    <>
      <AnnouncementTestSend {...past} />
      {past.announcement.status === STATUS_RESOLVED && (
        <Button
          primary
          id="archive_button"
          {...steps.getLook(STATUS_ARCHIVED, isUnknown)}
          onClick={() => void steps.save(STATUS_ARCHIVED)}
        >
          {formatMessage({ id: 'label.archive' })}
        </Button>
      )}
    </>
  );
}
