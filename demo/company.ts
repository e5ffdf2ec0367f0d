/*
 * Builds one in-memory back end: a world of records is created, the listed features add their
 * routes to it, and the returned object takes HTTP requests and socket upgrades. An HTTP request
 * is read, noted with the control, delayed or spoiled if trouble was arranged, then looked up
 * among the open routes and after that among those that get a user. Frames from a socket take a
 * shorter way into the same signed-in routes. Handlers answer by returning a value or throwing a
 * Refusal; for a request both become a reply, for a frame neither does.
 */
import type { IncomingMessage, ServerResponse } from 'node:http';
import type { Duplex } from 'node:stream';
import { setTimeout as wait } from 'node:timers/promises';
import { Refusal, Reply, type Call } from './engine/call';
import type { Control } from './engine/control';
import { readData, sendReply } from './engine/http';
import { isRecord, type Fields } from './engine/records';
import { addAgentRoutes } from './chat/agent';
import { addAnnouncementRoutes } from './feed/announcementRoutes';
import { addCardRoutes } from './feed/cards';
import { addCartRoutes } from './shop/carts';
import { addCatalogRoutes } from './shop/catalog';
import { addChannelRoutes } from './chat/channels';
import { addChatRoutes } from './chat/chat';
import { addControlRoutes } from './company/controlRoutes';
import { addContentLibraryRoutes } from './company/contentLibrary';
import { addContentSourceRoutes } from './integrations/contentSources';
import { addMailboxRoutes } from './integrations/mailboxes';
import { addSignInMethodRoutes } from './integrations/signInMethods';
import { addTeamsBotRoutes } from './integrations/teamsBot';
import { addTicketSystemRoutes } from './integrations/ticketSystem';
import { addDeskDepartmentRoutes } from './desk/deskDepartments';
import { addDeskRuleRoutes } from './desk/deskRules';
import { addDeskTeamRoutes } from './desk/deskTeams';
import { addEmailAddressRoutes } from './company/emailAddresses';
import { addEmploymentRoutes } from './people/employment';
import { addEquipmentRoutes } from './shop/equipmentRoutes';
import { addFaqRoutes } from './faqs/faqRoutes';
import { addArticleFigureRoutes } from './faqs/articleFigures';
import { addKnowledgeRoutes } from './faqs/knowledge';
import { addKnowledgeAdministrationRoutes } from './faqs/knowledgeAdministration';
import { addNotificationPolicyRoutes } from './company/notificationPolicies';
import { addPeopleRoutes } from './people/peopleRoutes';
import { addFigureRoutes } from './reports/figureRoutes';
import { addInteractionRoutes } from './reports/interactionRoutes';
import { addListImportRoutes } from './integrations/listImports';
import { addPictureRoutes } from './company/pictures';
import { addPlaceRoutes } from './people/placeRoutes';
import { addProgrammeRoutes } from './onboarding/programmeRoutes';
import { addSearchRoutes } from './people/search';
import { addServiceDeskRoutes } from './desk/serviceDesk';
import { addSettingRoutes } from './company/settings';
import { addSignInRoutes } from './company/signIn';
import { addSiteManagerRoutes } from './people/siteManagers';
import { addStartRoutes } from './company/start';
import { addSurveyRoutes } from './reports/surveyRoutes';
import { addReportRoutes } from './reports/reportRoutes';
import { addTaskRoutes } from './desk/taskRoutes';
import { addTenantRoutes } from './company/tenant';
import { addUserAdministrationRoutes } from './people/userAdministration';
import { addUserGroupRoutes } from './people/userGroups';
import { addWorkflowRoutes } from './workflows/workflowRoutes';
import { fillPage } from './page';
import { createWorld, findUser, type World } from './world';

/** The demo company's back end: answers requests below "/api" and the socket at "/ws", from memory. */
export interface DemoCompany {
  /** For journeys: what was asked, and bad days. */
  readonly control: Control;
  /** The company's records, for journeys that arrange or check them. */
  readonly world: World;
  /**
   * Fits a Node server as its request listener. It returns at once, while the answer is still
   * being worked out.
   */
  readonly handle: (request: IncomingMessage, response: ServerResponse) => void;
  /**
   * Takes the three arguments of a Node server's "upgrade" event and hands them to the world's
   * sockets unchanged.
   */
  readonly handleUpgrade: (request: IncomingMessage, stream: Duplex, head: Buffer) => void;
  /** Completes the application's page as the company's own. */
  readonly fillPage: (html: string, origin: string) => string;
}

/**
 * All of these share one world, so what one feature changes the others see. A feature that is not
 * listed has no routes, and its requests end in the 404 of callRoute.
 */
const FEATURES: readonly ((world: World) => void)[] = [
  addSignInRoutes,
  addStartRoutes,
  addTenantRoutes,
  addPictureRoutes,
  addSettingRoutes,
  addNotificationPolicyRoutes,
  addEmailAddressRoutes,
  addContentLibraryRoutes,
  addContentSourceRoutes,
  addMailboxRoutes,
  addSignInMethodRoutes,
  addTeamsBotRoutes,
  addTicketSystemRoutes,
  addPeopleRoutes,
  addEmploymentRoutes,
  addListImportRoutes,
  addUserAdministrationRoutes,
  addUserGroupRoutes,
  addPlaceRoutes,
  addSiteManagerRoutes,
  addSearchRoutes,
  addChatRoutes,
  addChannelRoutes,
  addAgentRoutes,
  addFaqRoutes,
  addKnowledgeRoutes,
  addKnowledgeAdministrationRoutes,
  addArticleFigureRoutes,
  addCardRoutes,
  addAnnouncementRoutes,
  addSurveyRoutes,
  addFigureRoutes,
  addInteractionRoutes,
  addReportRoutes,
  addProgrammeRoutes,
  addServiceDeskRoutes,
  addDeskDepartmentRoutes,
  addDeskTeamRoutes,
  addDeskRuleRoutes,
  addTaskRoutes,
  addWorkflowRoutes,
  addCatalogRoutes,
  addCartRoutes,
  addEquipmentRoutes,
  addControlRoutes,
];

export function createDemoCompany(): DemoCompany {
  // The callback names world before the constant has its value. This works as long as createWorld
  // only keeps the callback for later frames; calling it during creation would throw a
  // ReferenceError.
  const world: World = createWorld((frame, userId, origin) =>
    receiveFrame(world, frame, userId, origin),
  );
  for (const addRoutes of FEATURES) addRoutes(world);
  return {
    control: world.control,
    world,
    // The server does not wait for the promise, so handle has to turn errors into replies itself
    // instead of passing them on.
    handle: (request, response) => void handle(world, request, response),
    handleUpgrade: (request, stream, head) => world.sockets.accept(request, stream, head),
    fillPage: (html, origin) => fillPage(html, world, origin),
  };
}

async function handle(world: World, request: IncomingMessage, response: ServerResponse) {
  const origin = `http://${request.headers.host}`;
  try {
    // Both the answer and its sending are awaited inside the try, so that a rejected promise from
    // either ends up in the catch below.
    const answer = await answerRequest(world, request, origin);
    // Destroying the response closes the connection without a status, which a browser sees as a
    // network failure and not as an error reply.
    if (answer === CUT) response.destroy();
    else await sendReply(request, response, answer, origin);
  } catch (error) {
    // A Refusal is an ordinary outcome with a reply of its own. Anything else is an unexpected
    // error: it is logged with its request and answered with a general 500.
    if (!(error instanceof Refusal)) console.error(request.method, request.url, error);
    const reply =
      error instanceof Refusal
        ? error.reply
        : new Refusal(500, 'The demo company made a mistake.').reply;
    await sendReply(request, response, reply, origin);
  }
}

/**
 * A symbol is equal only to itself, so no handler's result can be mistaken for this sign.
 */
const CUT = Symbol('cut');

/**
 * The order matters: the request is noted before any trouble strikes, so that even a cut or failed
 * one can be found in the control, and trouble comes before the routes, so that a spoiled request
 * changes no records.
 */
async function answerRequest(world: World, request: IncomingMessage, origin: string) {
  const { control } = world;
  // Node types method and url as optional, because the same class also describes responses to a
  // client; the defaults satisfy that.
  const method = request.method ?? 'GET';
  const address = new URL(request.url ?? '/', origin);
  const path = readPath(address);
  const { body, files } = await readData(request, origin);
  // Of a repeated query name only the last value is noted: "?audience=a&audience=b" becomes
  // {audience: "b"}. Handlers read the address itself and still see both.
  control.note({ method, path, query: Object.fromEntries(address.searchParams), body });

  // Trouble is applied in steps: first the delay, then whatever "until" waits for, then a cut,
  // which wins over a status. With a delay of 3000 and status 500 the caller gets the 500 after
  // three seconds; with the delay alone the request goes on to its route.
  const trouble = control.takeTrouble(method, path);
  if (trouble?.delay) await wait(trouble.delay);
  await trouble?.until;
  if (trouble?.isCut) return CUT;
  if (trouble?.status) return new Reply(trouble.status, trouble.body);

  // "Token abc" gives "abc". A missing header or another scheme gives an empty string, so token is
  // a string in either case.
  const token = /^Token (.+)$/.exec(request.headers.authorization ?? '')?.[1] ?? '';
  const call = { method, address, body, files, token };
  // Open routes are looked up first and skip findUser, so they answer whatever token came, and a
  // path registered in both places is served as open.
  const openRoute = world.open.find(method, path);
  if (openRoute) return openRoute.handler({ ...call, params: openRoute.params, user: undefined });
  // A header of this kind may be typed as a list of strings, hence the toString.
  const user = findUser(world, token, request.headers['x-as-user']?.toString());
  return callRoute(world, path, { ...call, user });
}

/**
 * Taken from what findUser returns, so the two cannot drift apart. The params are left out because
 * they are known only once a route has matched.
 */
type SignedInCall = Omit<Call<ReturnType<typeof findUser>>, 'params'>;

/**
 * Shared by requests and frames. A handler may return a promise, which is passed on as it is; the
 * callers have to await it to catch a late Refusal.
 */
function callRoute({ control, routes }: World, path: string, call: SignedInCall) {
  const route = routes.find(call.method, path);
  if (route) return route.handler({ ...call, params: route.params });
  // Method and path together make the entry, such as "GET shop/v0.1/thing", so the same path asked
  // with another method is listed separately.
  const unknown = `${call.method} ${path}`;
  control.unknown.add(unknown);
  console.warn('The demo company knows nothing of', unknown);
  throw new Refusal(404, 'Not found.');
}

/** A frame is a request without an answer: what it causes comes back as pushes. */
async function receiveFrame(world: World, frame: Fields, userId: number, origin: string) {
  // Recorded before anything can drop the frame, so the control also shows those that had no
  // effect.
  world.control.frames.push(frame);
  const address = new URL(String(frame.request), origin);
  const path = readPath(address);
  const user = world.users.get(userId);
  // Trouble for frames is looked up under "FRAME", although the route is found as a POST below.
  // The two names must not be mixed up when arranging trouble.
  const trouble = world.control.takeTrouble('FRAME', path);
  if (trouble?.delay) await wait(trouble.delay);
  await trouble?.until;
  // Checked only after the waiting. A status has no reply to travel in, so for a frame it means
  // the same as a cut: the frame is dropped.
  if (!user || trouble?.status || trouble?.isCut) return;
  // Handlers read fields of the body without checking it first, so anything that is not a record
  // becomes an empty one.
  const body = isRecord(frame.body) ? frame.body : {};
  try {
    await callRoute(world, path, { method: 'POST', address, body, files: {}, token: '', user });
  } catch (error) {
    // There is nobody to tell: a refused frame simply has no effect.
    if (!(error instanceof Refusal)) console.error('FRAME', path, error);
  }
}

/**
 * Routes are registered without the prefix and the closing slash: "/api/cards/v0.1/card/" becomes
 * "cards/v0.1/card". A path outside "/api/" keeps its leading slash.
 */
function readPath({ pathname }: URL): string {
  return pathname.replace(/^\/api\//, '').replace(/\/$/, '');
}
