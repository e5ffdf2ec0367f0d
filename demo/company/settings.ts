/*
 * Answers for the company's configuration, its own texts, role groups, tenant files, jobs and the
 * registration of devices. Settings and texts come from tables that the two create functions fill
 * and that are reached here through the world. Every write to a setting passes through
 * readSetting, which gives it the form the table expects. Several routes at the end only
 * acknowledge what was sent and store nothing.
 */
import { orNotFound, Refusal, Reply, requireGroup } from '../engine/call';
import { answerList } from '../engine/list';
import { isRecord, Table, toText, type Fields } from '../engine/records';
import { addResource } from '../engine/resource';
import { everybody } from '../people/people';
import { requireAdministrator } from '../reports/findInteractions';
import { KNOWLEDGE_VIEWS } from '../faqs/articleViews';
import { INTERACTION_VIEWS } from '../reports/views';
import { listWorkflowTexts } from '../workflows/workflowTexts';
import type { World } from '../world';

export type Setting = {
  /**
   * The same text as the key, so a setting can be fetched by its key directly.
   */
  readonly id: string;
  readonly key: string;
  readonly value: string | number | boolean | Fields;
};

/** A text of the company's own, in place of one of the application's. */
export type OwnText = {
  readonly id: number;
  readonly application: string;
  readonly key: string;
  readonly language: string;
  readonly text: string;
};

/**
 * The type of a value is part of it: one switch here is the boolean true and another the text
 * "true", and both are handed out just so.
 */
const SETTINGS: Readonly<Record<string, Setting['value']>> = {
  'attachments.allowed_extensions': 'jpg,jpeg,gif,png,svg,webp,txt,doc,docx,xls,xlsx,ppt,pptx,pdf',
  'dashboard.first_deployment_time': '2021-03-01T08:00:00.000000Z',
  'dashboard.ui_config': INTERACTION_VIEWS,
  'kb_dashboard.ui_config': KNOWLEDGE_VIEWS,
  deflected_cost_savings_coefficient: 17.5,
  // The one for e-mail is made with its first use.
  'notification.sms.disable': false,
  'notification.test_email_address_enabled': false,
  'notification.test_email_address_val': '',
  'report9.show_conversation_column': true,
  'tellwyn.subprod.url': '',
  'var.enable_approval_reject_reason': true,
  'var.enable_onboarding_conversation_type': 'true',
  'var.quarvel_rebrand_name': '',
  'vtn.enable_scheduled_sync': true,
};

export function createSettings(): Table<Setting> {
  return new Table(Object.entries(SETTINGS).map(([key, value]) => ({ id: key, key, value })));
}

/**
 * The text of the second entry is itself JSON, so whoever reads it has to parse it. The workflow
 * texts are given 3, the first number not taken by the two entries before them.
 */
export function createOwnTexts(): Table<OwnText> {
  return new Table([
    {
      id: 1,
      application: 'label',
      key: 'label.custom.mentor',
      language: 'en',
      text: 'Workshop buddy',
    },
    {
      id: 2,
      application: 'help_messages_home',
      key: 'workshop',
      language: 'en',
      text: JSON.stringify({
        isActive: true,
        texts: [{ id: 1, text: 'The workshop is open to everybody on Thursdays.' }],
      }),
    },
    ...listWorkflowTexts(3),
  ]);
}

/** Role groups that a company knows, as far as somebody here has them, and a few more. */
const GROUPS: readonly string[] = [
  ...new Set([
    ...everybody.flatMap(({ groups }) => groups),
    'FAQ_ADMIN',
    'FAQ_EDITOR',
    'TELLWYN_ADMIN',
    'ONBOARD_SCHEDULER',
  ]),
].toSorted();

export function addSettingRoutes({
  control,
  files,
  jobs,
  ownTexts,
  routes,
  settings,
}: World): void {
  routes.get('config/v0.1/configuration', ({ address }) => answerList(settings.all(), address));
  routes.post('config/v0.1/configuration', (call) => {
    requireGroup(call, 'ADMIN');
    const key = toText(call.body.key);
    // This tests for the record and not its value, so a setting that holds false or an empty text
    // still counts as taken.
    if (settings.get(key)) throw new Refusal(400, 'This key is taken.', 'key');
    return new Reply(201, settings.put(readSetting(key, call.body.value)));
  });
  routes.get('config/v0.1/configuration/:id', ({ params }) => orNotFound(settings.get(params.id)));
  for (const method of ['put', 'patch'] as const) {
    routes[method]('config/v0.1/configuration/:id', (call) => {
      // Both methods replace the value, and a key that does not exist yet is created instead of
      // answered with 404. The ending checked below fits both dashboards, "dashboard.ui_config"
      // and "kb_dashboard.ui_config".
      const { id = '' } = call.params;
      // Whoever reads a dashboard may save a view of it.
      if (id.endsWith('dashboard.ui_config')) requireAdministrator(call);
      else requireGroup(call, 'ADMIN');
      return settings.put(readSetting(id, call.body.value));
    });
  }

  addResource(routes, 'common/v0.1/localization', ownTexts, {
    editors: ['ADMIN'],
    create: ({ body }, id) => ({
      id,
      application: toText(body.application),
      key: toText(body.key),
      language: toText(body.language),
      text: toText(body.text),
    }),
  });

  // A group's id is its place in the sorted list, so a new name shifts the ids of those after it.
  routes.get('rbac/v0.1/group', ({ address }) =>
    answerList(
      GROUPS.map((name, index) => ({ id: index + 1, name })),
      address,
    ),
  );
  routes.post('tenant_files/v0.1', async (call) => {
    requireGroup(call, 'ADMIN');
    const { file } = call.files;
    if (!file) throw new Refusal(400, 'No file came with this.', 'file');
    return new Reply(201, await files.store(file));
  });

  routes.post('common/v0.1/validate_url_redirect', ({ address, body }) => {
    // The constructor throws on text that is no address, so canParse is asked first and such text
    // is refused like a foreign host.
    const target = URL.canParse(toText(body.url)) ? new URL(toText(body.url)) : undefined;
    if (target?.protocol.startsWith('http') && target.hostname === address.hostname) return {};
    throw new Refusal(400, 'This address is not one of ours.', 'url');
  });
  routes.get('common/v0.1/job_status/:id', ({ params }) => jobs.ask(Number(params.id)));
  // The cancel address answers to both methods in the same way.
  for (const method of ['get', 'post'] as const) {
    routes[method]('common/v0.1/job_status/:id/cancel', ({ params }) => {
      jobs.cancel(Number(params.id));
      return { msg: 'The job was cancelled.' };
    });
  }
  routes.post('notification/v0.1/support_email', () => ({}));
  routes.post('notification/v0.1/send_sms', ({ body, user }) => {
    // No message leaves the program; its text is told to the control instead.
    control.tell(`Text message to ${user.full_name}: ${toText(body.message_content)}`);
    return {};
  });
  routes.post('notification/v0.1/desktop_registration', ({ body }) => new Reply(201, body));
  routes.delete('notification/v0.1/desktop_registration/:id', () => new Reply(204));
  // Both services behave alike: registering echoes the body with 201, and removing succeeds for
  // any id.
  for (const service of ['apns', 'gcm']) {
    routes.post(`qvruser/v0.1/device/${service}`, ({ body }) => new Reply(201, body));
    routes.delete(`qvruser/v0.1/device/${service}/:id`, () => new Reply(204));
  }
}

function readSetting(key: string, value: unknown): Setting {
  // Booleans, numbers and records keep their type, so 17.5 stays a number; everything else is
  // stored as text.
  const isKept = typeof value === 'boolean' || typeof value === 'number' || isRecord(value);
  return { id: key, key, value: isKept ? value : toText(value) };
}
