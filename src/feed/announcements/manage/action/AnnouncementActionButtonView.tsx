/*
 * Lists what a button says and, by its type, the address it opens or the intent it leads to. The
 * intent is looked up in the store by its eid; if it isn't there, an effect loads it and the name
 * appears once the store has it.
 */
import { useEffect } from 'react';
import { intentThunks } from '#/faq-admin/intentCommands';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { useIntl } from '#/i18n/useIntl';
import { FactList } from '#/lumeno/admin/page/FactList';
import { ANNOUNCEMENT_BUTTON_TYPES, type AnnouncementActionButton } from '../../records';
import { showAnswerText } from '../../showAnswerText';

/** What a button of a published announcement says and does. */
export function AnnouncementActionButtonView({
  action,
}: {
  readonly action: AnnouncementActionButton;
}) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { type, button_text: text, action_url: url } = action;
  // Undefined for other types even if the action carries an intent_eid, so nothing is loaded for
  // them and no intent is listed.
  const eid = type === ANNOUNCEMENT_BUTTON_TYPES.INTENT ? action.intent_eid : undefined;
  const intent = useAppSelector(({ tellwyn }) =>
    tellwyn.intents.list.find((known) => known.eid === eid),
  );
  const isMissing = Boolean(eid) && !intent;
  // Depends on isMissing rather than on the intent, so a failed load isn't repeated by later
  // renders. The rejection goes to passOver, and the list is still shown.
  useEffect(() => {
    if (eid && isMissing) dispatch(intentThunks.loadIntentByEid(eid)).catch(passOver);
  }, [dispatch, eid, isMissing]);

  const facts = [
    { label: formatMessage({ id: 'label.action_button' }), value: text && showAnswerText(text) },
  ];
  if (type === ANNOUNCEMENT_BUTTON_TYPES.URL) {
    facts.push({ label: formatMessage({ id: 'label.external_url' }), value: url });
  }
  if (eid) {
    // Until the intent has arrived its label stands without a name.
    facts.push({ label: formatMessage({ id: 'label.target_intent' }), value: intent?.name });
  }
  return <FactList facts={facts} />;
}
