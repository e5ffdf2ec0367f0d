/*
 * Turns short rows into answers of the virtual agent, each with a proposal for the case. A row
 * names its team by id and its category by name; the department is found through the team. All of
 * it is worked out once, at load.
 */
import { CATEGORIES } from './kinds';
import { TEAMS } from './teams';

/** Answers of the virtual agent that may settle a case, and what it then proposes to make of the case. */
export const ANSWERS = (
  [
    [
      'laptop',
      'My laptop is slow',
      'Three things that wake a tired laptop, screen and battery',
      701,
      'Laptops',
      'incident',
    ],
    [
      'password',
      'Reset a password',
      'A new password for a locked account or mailbox',
      701,
      'Accounts',
      'case',
    ],
    [
      'list',
      'Find a free meeting room',
      'Rooms that are free this afternoon, with a camera or without',
      704,
      'Furniture',
      'case',
    ],
    ['holiday', 'Ask for a holiday', 'Days off, carried over or new ones', 703, 'Holidays', 'case'],
    [
      'file',
      'Where is everything?',
      'The floor plan, with printers, phones and keys',
      704,
      'Doors and keys',
      'case',
    ],
    [
      'api',
      'Order a chair',
      'The Fen chair for an office at home',
      706,
      'Deliveries',
      'qvr_service_request',
    ],
  ] as const
).map(([eid, name, description, teamId, category, type]) => {
  const team = TEAMS.find(({ id }) => id === teamId);
  // An unknown team leaves the id and name of the department undefined instead of stopping the
  // load.
  const { id, display_name: departmentName } = team?.service_department ?? {};
  // The category must be spelled as in CATEGORIES: "Deliveries" finds its eid, while a name
  // without a match gives undefined and no error.
  return {
    eid,
    name,
    description,
    proposal: {
      proposed_task_type: 'action_item',
      proposed_parent_task_type: type,
      proposed_service_department: { id, name: departmentName },
      proposed_service_team: { id: teamId },
      proposed_service_category: { eid: CATEGORIES.find((one) => one.name === category)?.eid },
    },
  };
});
