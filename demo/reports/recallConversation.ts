/*
 * Turns the interactions of a past conversation back into messages, at the moment when somebody
 * wants to read them. The interactions that carry the conversation's id are gathered first, then
 * the conversation is opened, and each question is recorded with the replies that its own fields
 * call for. Nothing happens for ids with another beginning, for ids without interactions, or when
 * messages are there already.
 */
import { people } from '../people/people';
import type { User } from '../people/users';
import type { World } from '../world';
import type { Interaction } from './interaction';

const AGENT = people.virtualAgent.id;

/** Other conversations don't need the whole year written first. */
const CONVERSATION_EIDS = '00000000-0000-4000-8000-000005';

/** Writes down a conversation of the past year with the agent, once somebody wants to read it. */
export function recallConversation(world: World, id = ''): void {
  const { conversations, interactions, users } = world;
  if (!id.startsWith(CONVERSATION_EIDS)) return;
  const said = interactions.all().filter(({ conversation_channel: channel }) => channel === id);
  // Without the second check, each further reading would record the same messages again.
  if (said.length === 0 || conversations.messagesIn(id).length > 0) return;
  // The person has closed it long ago, and finds it in no list.
  conversations.open({ id, type: 'tellwyn', name: 'Tellwyn', participants: [AGENT] });
  // Interactions come newest first, but a conversation is told from its oldest question on.
  for (const interaction of said.toReversed()) {
    // An interaction's user_id holds a username, while messages name their author by the id of the
    // user. Where nobody has that username, the question is recorded with null as its author.
    const author = users.all().find(({ username }) => username === interaction.user_id);
    const sys_date_created = interaction.date;
    const text = interaction.interaction_text;
    conversations.record(id, { user_id: author?.id ?? null, text, sys_date_created });
    for (const reply of answer(world, interaction, author))
      conversations.record(id, { user_id: AGENT, text: reply, sys_date_created });
  }
}

function answer(
  { faqs }: World,
  interaction: Interaction,
  author: User | undefined,
): readonly string[] {
  const { actual_matched_intent_eid: eid, case_reference: number, kb_results: shown } = interaction;
  const faq = faqs.table.get(eid);
  // The author is handed to readAnswer along with the question, so without a known author there
  // are no lines from the FAQ, even if the question is found.
  const lines = faq && author ? faqs.readAnswer(faq, author).map(({ phrase = '' }) => phrase) : [];
  const articles = shown.map(({ title, url }) => `[${title}](${url})`);
  const isSmallTalk = interaction.actual_matched_application_type === 'chitchat';
  // Each entry is empty where it doesn't apply and is dropped at the end; what is left becomes one
  // message each. An interaction with no_response, no articles and a case number gives two: that
  // there is no answer yet, and the number.
  return [
    lines.filter(Boolean).join('\n\n'),
    articles.length > 0 ? `There is more to read: ${articles.join(', ')}.` : '',
    isSmallTalk ? 'Always nice to talk with you.' : '',
    interaction.no_response && articles.length === 0 ? 'I have no answer to that yet.' : '',
    number ? `A colleague looks after it. Your number is ${number}.` : '',
  ].filter(Boolean);
}
