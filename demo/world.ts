import { Refusal } from './engine/call';
import { Clock } from './engine/clock';
import { Control } from './engine/control';
import { Files } from './engine/files';
import { Jobs } from './engine/jobs';
import { toText, type Fields, type Table } from './engine/records';
import { Routes } from './engine/routes';
import { Sessions } from './engine/sessions';
import { Sockets } from './engine/sockets';
import { Desk } from './desk/Desk';
import { fillDesk } from './desk/fillDesk';
import { openRooms } from './desk/openRooms';
import { Faqs } from './faqs/Faqs';
import { Agent } from './chat/agent';
import { createAnnouncements, type Announcement } from './feed/announcementHistory';
import { Delivery } from './feed/announcements';
import { createCards } from './feed/cardHistory';
import type { Card } from './feed/cards';
import { recordHistory } from './chat/chatHistory';
import { Conversations } from './chat/conversations';
import { createArticles, type Article } from './faqs/knowledge';
import { createTenantImages, type TenantImage } from './company/pictures';
import { createOwnTexts, createSettings, type OwnText, type Setting } from './company/settings';
import { Surveys } from './feed/surveys';
import { Tasks } from './desk/tasks';
import { createTenants, type Tenant } from './company/tenant';
import { Interactions } from './reports/Interactions';
import { createProgramme } from './onboarding/createProgramme';
import type { Programme } from './onboarding/Programme';
import { createUserGroups, type UserGroup } from './people/userGroups';
import { createUsers, type User } from './people/users';
import { WorkflowRuns } from './workflows/workflowRuns';
import { beginWorkflows } from './workflows/workflowRoutes';
import { Orders } from './shop/orders';
import { Shop } from './shop/shop';
import { createDepartments, createLocations, type TreeNode } from './people/places';

/** Everything that the company knows and can do. Each company has its own. */
export interface World {
  readonly clock: Clock;
  readonly control: Control;
  readonly files: Files;
  readonly jobs: Jobs;
  readonly sessions: Sessions;
  /** Of those who have chosen one; all others have the one that everybody knows. */
  readonly passwords: Map<number, string>;
  readonly sockets: Sockets;
  /** Endpoints that answer anybody. */
  readonly open: Routes<undefined>;
  /** Endpoints for people who are signed in. */
  readonly routes: Routes<User>;
  readonly conversations: Conversations;
  readonly agent: Agent;
  /** What the agent has been taught. */
  readonly faqs: Faqs;
  readonly cards: Table<Card>;
  readonly announcements: Table<Announcement>;
  readonly delivery: Delivery;
  readonly surveys: Surveys;
  /** What people have said to the agent, for reports. */
  readonly interactions: Interactions;
  /** What people do in their first weeks and in their last. */
  readonly onboarding: Programme;
  /** Its departments, teams and categories. */
  readonly desk: Desk;
  /** What the service desk works on: cases, approvals, requests. */
  readonly tasks: Tasks;
  readonly users: Table<User>;
  readonly userGroups: Table<UserGroup>;
  readonly locations: Table<TreeNode>;
  readonly departments: Table<TreeNode>;
  readonly tenants: Table<Tenant>;
  readonly tenantImages: Table<TenantImage>;
  readonly articles: Table<Article>;
  readonly settings: Table<Setting>;
  readonly ownTexts: Table<OwnText>;
  readonly workflowRuns: WorkflowRuns;
  readonly shop: Shop;
  readonly orders: Orders;
}

type ReceiveFrame = (frame: Fields, userId: number, origin: string) => Promise<void>;

export function createWorld(receive: ReceiveFrame): World {
  const clock = new Clock();
  const sessions = new Sessions();
  const locations = createLocations();
  const departments = createDepartments();
  const users = createUsers(clock, { departments, locations });
  const sockets = new Sockets({
    authenticate: ({ api_key: token, as_user: eid }) => {
      try {
        return findUser({ sessions, users }, toText(token), toText(eid)).id;
      } catch {
        return undefined;
      }
    },
    receive,
  });
  const conversations = new Conversations(clock, sockets);
  recordHistory(conversations, clock);
  const cards = createCards(clock, conversations);
  const desk = new Desk();
  const tasks = new Tasks({ cards, clock, conversations, desk, locations, sockets, users });
  fillDesk({ clock, conversations, tasks });
  openRooms({ cards, conversations, tasks });
  const shop = new Shop(clock, { departments, locations });
  const workflowRuns = new WorkflowRuns({ clock, cards, sockets, users });
  beginWorkflows({ workflowRuns });
  const articles = createArticles(clock);
  const faqs = new Faqs({ clock, departments, desk, locations });
  return {
    clock,
    control: new Control(sockets),
    files: new Files(clock),
    jobs: new Jobs(),
    sessions,
    passwords: new Map(),
    sockets,
    open: new Routes(),
    routes: new Routes(),
    conversations,
    agent: new Agent({ articles, clock, conversations, faqs, sockets, tasks, workflowRuns }),
    faqs,
    cards,
    announcements: createAnnouncements(clock, { departments, locations }),
    delivery: new Delivery({ cards, clock, sockets }),
    surveys: new Surveys(clock),
    interactions: new Interactions({ articles, clock, desk, faqs, locations, users }),
    desk,
    tasks,
    users,
    userGroups: createUserGroups(clock),
    locations,
    departments,
    tenants: createTenants(),
    tenantImages: createTenantImages(),
    articles,
    settings: createSettings(),
    ownTexts: createOwnTexts(),
    workflowRuns,
    shop,
    orders: new Orders({ cards, clock, conversations, shop, sockets, tasks }),
    onboarding: createProgramme({ cards, clock, sockets, users }, { departments, locations }),
  };
}

/** Whom a token stands for, or whom that person acts for. Refuses unknown tokens and strangers. */
export function findUser(
  { sessions, users }: Pick<World, 'sessions' | 'users'>,
  token: string,
  actsForEid?: string,
): User {
  const user = users.get(sessions.findUserId(token));
  if (!user) throw new Refusal(401, 'Please sign in again.');
  if (!actsForEid || actsForEid === user.eid) return user;
  const other = users.all().find(({ eid }) => eid === actsForEid);
  // Whoever looks after the virtual agent tries it out as others.
  const mayBeAnybody = user.is_admin || user.groups.includes('AGENT');
  if (other && (mayBeAnybody || user.delegate_of.includes(other.id))) return other;
  throw new Refusal(403, 'You may not act for this person.');
}
