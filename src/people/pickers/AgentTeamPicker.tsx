/*
 * Shows an agent with a radio button for each team in each of their departments, and tells the
 * caller the id of the one picked. It keeps no choice itself: teamID comes from outside, and null
 * leaves the buttons unchecked. hasSeveralTeams lets a caller find out beforehand whether the
 * question needs asking.
 */
import { useEffect, useId, useRef } from 'react';
import type { User } from '#/core/users/records';
import { joinNames } from '#/i18n/joinNames';
import { useIntl } from '#/i18n/useIntl';
import { withLabel } from '#/i18n/withLabel';
import { Button } from '#/ui/kit/Button';
import { Fields } from '#/ui/kit/Fields';
import { List } from '#/ui/kit/List';
import { Radio } from '#/ui/kit/Radio';
import { ListItem } from '#/ui/lists/ListItem';
import { SmallPicture } from '../directory/SmallPicture';
import { UserName } from '../names/UserName';
import styles from './pickers.module.css';

interface AgentTeamPickerProps {
  readonly agent: User;
  readonly teamID: number | null;
  readonly onChoose: (teamID: number) => void;
  readonly onBack: () => void;
}

/** In which of their teams an agent takes something over. */
export function AgentTeamPicker({ agent, teamID, onChoose, onBack }: AgentTeamPickerProps) {
  const { formatMessage } = useIntl();
  // One name for the buttons of all departments makes them a single group; useId keeps it apart
  // from that of another picker on the page.
  const name = useId();
  // The box serves to find the first input in it, which is the first radio button. An agent
  // without teams has none, and the focus isn't moved.
  const box = useRef<HTMLDivElement>(null);
  // The button that led here is no longer of use.
  useEffect(() => box.current?.querySelector('input')?.focus(), []);
  return (
    <div ref={box}>
      <Button transparent size="small" icon="chevron left" className={styles.back} onClick={onBack}>
        {formatMessage({ id: 'label.back' })}
      </Button>
      <List>
        <ListItem
          image={<SmallPicture user={agent} />}
          name={<UserName user={agent} />}
          content={agent.department}
          description={formatAgentTeams(agent)}
        />
      </List>
      <Fields label={formatMessage({ id: 'message.agent_belongs_to_multiple_departments' })}>
        {(agent.service_departments ?? []).flatMap(
          ({ department_display_name: department, service_teams: teams = [] }) =>
            teams.map(({ id, team_name: team }) => (
              <Radio
                key={id}
                name={name}
                checked={id === teamID}
                onChange={() => onChoose(id)}
                label={
                  <>
                    {team} <span className={styles.department}>{department}</span>
                  </>
                }
              />
            )),
        )}
      </Fields>
    </div>
  );
}

/** "IT: Help Desk, Network, HR: Payroll" */
function formatAgentTeams({ service_departments: departments = [] }: User): string {
  // Teams are joined within their department first, then the departments with each other; a
  // department without a team list counts as having an empty one.
  return joinNames(
    departments.map(({ department_display_name: name, service_teams: teams = [] }) =>
      withLabel(name, joinNames(teams.map((team) => team.team_name))),
    ),
  );
}

/** Only then is it a question in which team somebody works. */
export function hasSeveralTeams({ service_departments: departments = [] }: User): boolean {
  // Two departments suffice, whatever their teams; a single one needs two teams or more. No
  // departments at all give false.
  return departments.length > 1 || (departments[0]?.service_teams?.length ?? 0) > 1;
}
