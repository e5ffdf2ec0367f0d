import { ScriptedConversation } from '#/workflow/blocks/chat/ScriptedConversation';

const AGENT = [
  { id: '0', first_name: 'tellwyn', last_name: 'tellwyn', nickname: 'tellwyn', isTellwyn: true },
];

/** Advice of the virtual agent. */
export function TellwynSays({ text }: { readonly text: string }) {
  return (
    <ScriptedConversation users={AGENT} messages={[{ text, type: 'message', user_id: '0' }]} />
  );
}
