import { useIntl } from '#/i18n/useIntl';
import { Accordion } from '#/ui/kit/Accordion';
import { describeAudienceConditions } from '../../audience/describeAudienceConditions';
import { AudienceField, useEditedAudience } from '../AudienceField';
import styles from './answers.module.css';

/** The form keeps here whom the answer is for that somebody is writing. */
export const AUDIENCE_FIELD = 'editLocDeptRole';

/** Whom an answer is for. It folds away, since most answers are for everybody. */
export function AudienceSection({ onDirty }: { readonly onDirty?: () => void }) {
  const { formatMessage } = useIntl();
  const audience = useEditedAudience(AUDIENCE_FIELD);
  return (
    <section className={styles.section}>
      <h3 className={styles.label}>{formatMessage({ id: 'label.answer_applies_to' })}</h3>
      <Accordion title={describeAudienceConditions(audience).locationDepartment}>
        <AudienceField
          name={AUDIENCE_FIELD}
          pickLocation
          pickDept
          pickRole
          pickComputer
          pickMobile
          disableRemoteAndNewHires
          onChange={onDirty}
        />
      </Accordion>
    </section>
  );
}
