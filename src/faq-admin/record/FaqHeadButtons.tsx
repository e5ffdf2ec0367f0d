import { useState } from 'react';
import { appRoutes } from '#/core/routes/appRoutes';
import type { Command } from '#/core/store/command';
import { useAppDispatch } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { Checkbox } from '#/ui/kit/Checkbox';
import { Toggle } from '#/ui/kit/Toggle';
import { ExternalLink } from '#/ui/text/ExternalLink';
import { faqChangeThunks } from '../faqChangeCommands';
import type { Faq } from '../records';
import styles from './FaqHeadButtons.module.css';
import { FaqNameDialog } from './FaqNameDialog';

interface FaqHeadButtonsProps {
  readonly faq: Faq;
  /** Somebody is writing an answer. */
  readonly isLocked: boolean;
}

/** What can be done about a question as a whole. */
export function FaqHeadButtons({ faq, isLocked }: FaqHeadButtonsProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const [isNaming, setNaming] = useState(false);
  const { eid, active = false, is_reviewed: isReviewed = false, is_protected: isProtected } = faq;
  const disabled = isLocked || faq.isLoading;
  const run = (command: Command<Promise<unknown>>) => {
    // The client tells of a failure, and the switch shows what is stored.
    dispatch(command).catch(passOver);
  };
  return (
    <>
      <div className={styles.switches}>
        <Toggle
          label={formatMessage({ id: 'label.active' })}
          checked={active}
          disabled={disabled}
          onChange={({ target }) => run(faqChangeThunks.toggleFAQ(eid, target.checked))}
        />
        <Checkbox
          label={formatMessage({ id: 'console.faqs.reviewed' })}
          checked={isReviewed}
          disabled={disabled}
          onChange={({ target }) => run(faqChangeThunks.toggleReviewFAQ(eid, target.checked))}
        />
      </div>
      {!isProtected && (
        <>
          <Button basic icon="chat" render={<ExternalLink href={genChatPath(faq.name)} />}>
            {formatMessage({ id: 'console.faqs.preview' })}
          </Button>
          <Button
            basic
            icon="edit"
            aria-label={formatMessage({ id: 'console.faqs.edit_title' })}
            title={formatMessage({ id: 'console.faqs.edit_title' })}
            disabled={disabled}
            onClick={() => setNaming(true)}
          />
        </>
      )}
      {isNaming && <FaqNameDialog faq={faq} onClose={() => setNaming(false)} />}
    </>
  );
}

/** Asks the agent as an employee would. These two characters would end the question there. */
function genChatPath(name = ''): string {
  const phrase = encodeURI(name.replaceAll(/[&#]/g, ' '));
  return `${appRoutes.genPath('portalTellwyn')}?phrase=${phrase}&submit=y`;
}
