/*
 * Describes the company as a single tenant, with its colours and the switches for menus and
 * features, and lets the application read and change it. createTenants builds the table, and the
 * routes work on the one that the world holds. A change needs the ADMIN group, is merged into a
 * new record, is announced on the sockets and then replaces the old record.
 */
import { orNotFound, requireGroup } from '../engine/call';
import { answerList } from '../engine/list';
import { Table, type Fields } from '../engine/records';
import type { World } from '../world';

export type Tenant = {
  readonly id: number;
  readonly url: string;
  readonly name: string;
  readonly description: string;
  readonly phone_number: string;
  /**
   * A patch merges these key by key, so one colour can be changed alone.
   */
  readonly branding_obj: Fields;
  /**
   * A patch replaces this as a whole: sending only displayMenu drops helpSettings, integrations
   * and the rest.
   */
  readonly ui_config: Fields;
};

/**
 * Builds new objects at each call, so a change to one table does not show in another.
 */
export function createTenants(): Table<Tenant> {
  return new Table([
    {
      id: 1,
      url: '/api/tenants/v0.1/tenant/1/',
      name: 'Aldermoor',
      description: 'Furniture that stays, from people who do.',
      phone_number: '+49 30 5550 1000',
      branding_obj: {
        chatbot_name: 'Tellwyn',
        color_primary: '#1f6f5c',
        header_color: '#173f36',
        help_message_color: '#e6f2ee',
      },
      ui_config: {
        displayMenu: {
          approvalsMainMenu: true,
          casesMainMenu: true,
          customBranding: true,
          disable_ga: true,
          full_edit_profile: true,
          myMessagesLastMsg_onlyFirstName: true,
          my_equipment: true,
          my_requests: true,
          publicEmployeeNumber: true,
          reports: true,
          store: true,
          tickets: true,
        },
        // These speak of single pages, and people read them at home.
        helpSettings: {
          chat: false,
          directory: false,
          email: false,
          profile: false,
          my_equipment: false,
          store: false,
        },
        integrations: { servicenow: true },
        newFeature: {
          activities: true,
          addEmployee: true,
          announcementSurveyBuilder: true,
          approvals: true,
          tellwynImpersonator: true,
          tellwynSearchV2: true,
          customLandingPath: '',
          emailIntegrationCase: true,
          locations: true,
          offlineMessage: true,
          saveInteractionsDashboardAsPdf: true,
          serviceDepartmentCaseManagement: true,
          serviceRequest: true,
          servicenowContentSyncTab: true,
        },
        privacystatementsettings: [
          { label: 'Privacy at Aldermoor', url: 'https://aldermoor.example/privacy' },
        ],
        notifications_config: { sounds_enabled: true },
      },
    },
  ]);
}

export function addTenantRoutes({ open, routes, sockets, tenants }: World): void {
  open.get('tenants/v0.1/tenant', ({ address }) => answerList(tenants.all(), address));
  routes.patch('tenants/v0.1/tenant/:id', (call) => {
    // Comes before the lookup, so whoever is outside the group is refused whether the tenant
    // exists or not.
    requireGroup(call, 'ADMIN');
    const tenant = orNotFound(tenants.get(call.params.id));
    // The branding is taken out of the other fields because it is merged by itself below.
    const { branding_obj: branding, ...fields } = call.body as Partial<Tenant>;
    // Later spreads win. A body of { branding_obj: { color_primary: '#000000' } } changes that
    // colour and keeps chatbot_name; a body without branding spreads undefined there, which
    // changes nothing.
    const changed = {
      ...tenant,
      ...fields,
      branding_obj: { ...tenant.branding_obj, ...branding },
    };
    // Carries the id alone, so a listener has to ask for the tenant to see what is new.
    sockets.push('tenant.update', { id: tenant.id });
    return tenants.put(changed);
  });
}
