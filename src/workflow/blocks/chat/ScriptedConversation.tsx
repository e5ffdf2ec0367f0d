/*
 * Turns messages and people written out in a task into the records that the chat feed draws.
 * People are worked out first, because each message then looks up its author among them by the id
 * it was written with. Both lists are memoised, and the script is rebuilt when the people are.
 */
import { useMemo } from 'react';
import { ConversationFeed } from '#/chat/message/ConversationFeed';
import type { Message } from '#/chat/records';

interface ScriptedMessage {
  readonly text: string;
  readonly type: 'message' | 'system';
  readonly user_id: string;
}

interface ScriptedPerson {
  readonly id: string;
  readonly first_name?: string;
  readonly last_name?: string;
  readonly nickname?: string;
  readonly imageUrl?: string;
  readonly isTellwyn?: boolean;
  /** Works here: the id is that of their record. */
  readonly realUser?: boolean;
}

interface ScriptedConversationProps {
  readonly messages: readonly ScriptedMessage[];
  readonly users: readonly ScriptedPerson[];
}

/** A conversation that nobody has had. */
export function ScriptedConversation({ messages, users }: ScriptedConversationProps) {
  // The place in the list makes the number: the first person gets -1, the second -2. The written
  // id lives on as key, since messages refer to it.
  const people = useMemo(
    () =>
      users.map((person, place) => {
        const { first_name: first, last_name: last, nickname, isTellwyn, imageUrl } = person;
        // Numbers below zero are nobody's, so that nobody who works here gets mixed up in it.
        const id = person.realUser ? Number(person.id) : -place - 1;
        // An empty nickname falls through to the first name. Trimming removes the space left by a
        // missing part, so "Bo" without a last name stays "Bo".
        const name = `${nickname || first || ''} ${last ?? ''}`.trim();
        return { key: person.id, id, name, isTellwyn, imageUrl };
      }),
    [users],
  );
  const script = useMemo(
    () =>
      messages.map(({ text, type, user_id: author }, place): Message => {
        // An author who isn't among the users leaves user_id null. If two users share an id, the
        // first one is taken.
        const user = people.find(({ key }) => key === author);
        return {
          id: `${place + 1}`,
          channel: '',
          user_id: user?.id ?? null,
          type,
          text,
          sys_date_created: '',
        };
      }),
    [messages, people],
  );
  return <ConversationFeed messages={script} users={people} isExpandable={false} />;
}
