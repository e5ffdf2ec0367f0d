import { BodyClassName } from '#/ui/theme/BodyClassName';
import { AgentSpeech } from './AgentSpeech';

/** Stands beside a list while nothing in it is chosen: the virtual agent says what can be done here. */
export function AgentWelcome({ texts }: { readonly texts: readonly string[] }) {
  return (
    <BodyClassName className="main-padding">
      <AgentSpeech isAlone mood="happy" bubbles={texts} />
    </BodyClassName>
  );
}
