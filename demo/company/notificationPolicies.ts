/*
 * Keeps a table of notification policies, made from the seeds below, and lets people search it and
 * administrators change the channels of one policy. In the table a policy is flat; on the way out
 * its id and channels move into a nested "policy" object, and a change arrives and is answered in
 * that nested shape.
 */
import { orNotFound, requireGroup } from '../engine/call';
import { Table, toText } from '../engine/records';
import type { World } from '../world';

/**
 * The condition is "ALWAYS" or a comma-separated list of other channels in the seeds; a change may
 * store any text.
 */
type Channel = { readonly type: string; readonly condition: string };

type Policy = {
  readonly id: number;
  readonly feature: string;
  readonly audience: string;
  readonly title: string;
  readonly description: string;
  readonly channels: readonly Channel[];
};

/**
 * These four lists grow step by step, and their order is kept as the order of the channels in a
 * policy.
 */
const PHONE = ['IN_APP'];
const SCREENS = ['IN_APP', 'DESKTOP'];
const USUAL = ['IN_APP', 'DESKTOP', 'EMAIL'];
const URGENT = ['IN_APP', 'DESKTOP', 'EMAIL', 'SMS'];

/**
 * The position of a row gives the policy its id, the first being 1, so a row added in the middle
 * renumbers all that follow. An empty list at the end is a policy that uses no channel yet.
 */
const SEEDS: readonly (readonly [
  feature: string,
  audience: string,
  title: string,
  description: string,
  channels: readonly string[],
])[] = [
  ['Announcement', 'Employee', 'New announcement', 'Something was announced to them', USUAL],
  ['Announcement', 'Employee', 'Announcement recalled', 'It turned out to be wrong', PHONE],
  ['Announcement', 'Manager', 'Survey finished', 'All answers of their survey are in', ['EMAIL']],
  ['Case', 'Employee', 'Case opened', 'We have received their case', USUAL],
  ['Case', 'Employee', 'Case resolved', 'Their case is solved, and they can say how it was', USUAL],
  ['Case', 'Service Team Agent', 'Case assigned', 'A case was handed to them', SCREENS],
  ['Case', 'Service Team Agent', 'Case at risk', 'An answer is due within the hour', URGENT],
  ['Case', 'Service Team Lead', 'Case breached', 'An answer is late', URGENT],
  ['Employee Management', 'Manager', 'New team member', 'Somebody joins their team', USUAL],
  ['Employee Management', 'Manager', 'Profile completed', 'All facts about somebody are in', []],
  ['FAQ Management', 'FAQ Editor', 'FAQ expires', 'An answer has to be looked through', ['EMAIL']],
  ['FAQ Management', 'Service Team Lead', 'FAQ not helpful', 'People vote an answer down', PHONE],
  ['Onboarding', 'Employee', 'Welcome aboard', 'What to do before the first day', ['EMAIL', 'SMS']],
  ['Onboarding', 'Employee', 'First week', 'What to do in the first week', USUAL],
  ['Onboarding', 'Manager', 'Onboarding late', 'Something is missing for a new hire', USUAL],
  ['Shop', 'Employee', 'Order placed', 'We have received their order', ['EMAIL']],
  ['Shop', 'Employee', 'Order ready', 'What they ordered can be picked up at R&D #1', USUAL],
  ['Shop', 'Manager', 'Order to approve', 'Somebody in their team has ordered something', USUAL],
  ['Social', 'Employee', 'New message', 'A colleague has written to them', SCREENS],
  ['Social', 'Employee', 'Mentioned', 'A colleague has named them in a channel', SCREENS],
  ['Tasks', 'Employee', 'Task assigned', 'Something is waiting for them', USUAL],
  ['Tasks', 'Employee', 'Task due', 'A task ends today', PHONE],
  ['Tasks', 'Service Team Lead', 'Tasks pile up', 'A team has more tasks than usual', []],
  ['Workflow', 'Workflow Users', 'Next step', 'A workflow goes on with them', USUAL],
  ['Workflow', 'Workflow Users', 'Workflow ended', 'Everybody has done their part', ['EMAIL']],
];

/** Of which kinds of events people hear, and on which channels. */
export function addNotificationPolicyRoutes({ routes }: World): void {
  // USUAL becomes three channels: IN_APP and DESKTOP with "ALWAYS", and EMAIL with
  // "IN_APP,DESKTOP". E-mail gets that condition even where it is the only channel.
  const policies = new Table<Policy>(
    SEEDS.map(([feature, audience, title, description, channels], index) => ({
      id: index + 1,
      feature,
      audience,
      title,
      description,
      channels: channels.map((type) => ({
        type,
        condition: type === 'EMAIL' ? 'IN_APP,DESKTOP' : 'ALWAYS',
      })),
    })),
  );

  routes.get('notification/v0.1/policy/features', ({ address: { searchParams: query } }) => {
    // The audience may be repeated in the query, and one match is enough. The different filters
    // must all agree.
    const audiences = query.getAll('audience');
    const feature = query.get('feature');
    // Without a pattern this is empty, and every text contains the empty string, so nothing is
    // filtered out.
    const words = query.get('description_pattern')?.toLowerCase() ?? '';
    // Title and description are searched as one text, so "opened we have" finds the first policy
    // on cases. A limit that is missing, zero or no number counts as 20, and of the 25 seeds a
    // plain request therefore gets those up to "Mentioned".
    return policies
      .all()
      .filter(
        (policy) =>
          (audiences.length === 0 || audiences.includes(policy.audience)) &&
          (!feature || policy.feature === feature) &&
          `${policy.title} ${policy.description}`.toLowerCase().includes(words),
      )
      .slice(0, Number(query.get('limit')) || 20)
      .map(({ id, channels, ...rest }) => ({
        ...rest,
        policy: { id, method_order_and_condition: channels },
      }));
  });
  routes.patch('notification/v0.1/policy/:id', (call) => {
    requireGroup(call, 'ADMIN');
    // The id is taken from the record and not from the path, where it is text; an unknown one ends
    // here, before anything changes.
    const { id } = orNotFound(policies.get(call.params.id));
    const { method_order_and_condition: sent } = call.body;
    // The list sent replaces the old one as a whole and in its order. Anything but a list leaves
    // the policy without channels.
    const channels = (Array.isArray(sent) ? sent : []).map((channel: Partial<Channel>) => ({
      type: toText(channel.type),
      condition: toText(channel.condition),
    }));
    policies.change(id, { channels });
    // Answers in the shape of "policy" in the search above, so a caller can put it in place of the
    // old one.
    return { id, method_order_and_condition: channels };
  });
}
