import { createContext, use } from 'react';
import type { ServiceTeam } from '../../records';

export const OpenTeamContext = createContext<ServiceTeam | undefined>(undefined);

/** For the tabs of a team: its record, as the server gave it for this address. */
export function useOpenTeam(): ServiceTeam {
  const team = use(OpenTeamContext);
  if (!team) throw new Error('This has to stand on the page of a team.');
  return team;
}
