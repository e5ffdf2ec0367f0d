import type { RouteKey } from '#/core/routes/routeTable';
import { INTEGRATION_LOGOS } from '#/ui/pictures/integrationLogos';

interface Product {
  readonly logo: keyof typeof INTEGRATION_LOGOS;
  /** Where it is set up; the others are set up by the platform's people. */
  readonly route?: RouteKey;
}

const PRODUCTS = {
  '1E Tachyon': { logo: 'ETACHYON' },
  'Amazon Connect': { logo: 'AMAZONCONNECT' },
  'Asset Panda': { logo: 'ASSETPANDA' },
  Azure: { logo: 'AZURE', route: 'admin.integrations.azure' },
  BambooHR: { logo: 'BAMBOOHR' },
  Boomi: { logo: 'BOOMI' },
  CSV: { logo: 'CSV', route: 'admin.integrations.csv' },
  Cherwell: { logo: 'CHERWELL' },
  ClickUp: { logo: 'CLICKUP' },
  Confluence: { logo: 'CONFLUENCE', route: 'admin.integrations.confluence' },
  Email: { logo: 'EMAIL', route: 'admin.integrations.email' },
  Exchange: { logo: 'EXCHANGE' },
  FlightAware: { logo: 'FLIGHTAWARE' },
  GitHub: { logo: 'GITHUB' },
  'Google Chat': { logo: 'GOOGLECHAT' },
  'Google Workspace': { logo: 'GOOGLEWORKPLACE' },
  Ivanti: { logo: 'IVANTI' },
  'Ivanti Neureons': { logo: 'IVANTINEURONS' },
  'Jira Service Desk': { logo: 'JIRA' },
  LumApps: { logo: 'LUMPAPPS' },
  'Microsoft Active Directory': { logo: 'MSACTIVEDIRECTORY' },
  'Microsoft Authenticator': { logo: 'MSAUTHENTICATOR' },
  'Microsoft Bitlocker': { logo: 'MSBITLOCKER' },
  'Microsoft Viva': { logo: 'MSVIVA' },
  Mobileiron: { logo: 'MOBILEIRON' },
  Mulesoft: { logo: 'MULESOFT' },
  'Office 365': { logo: 'OFFICE365' },
  Okta: { logo: 'OKTA', route: 'admin.integrations.okta' },
  Outlook: { logo: 'OUTLOOK' },
  PagerDuty: { logo: 'PAGERDUTY' },
  PeopleSoft: { logo: 'PEOPLESOFT' },
  'Ping Identity': { logo: 'PINGIDENTITY' },
  'Resolve Systems': { logo: 'RESOLVESYSTEMS' },
  SAP: { logo: 'SAP' },
  SMS: { logo: 'SMS' },
  ServiceNow: { logo: 'SERVICENOW', route: 'admin.integrations.service_now' },
  SharePoint: { logo: 'SHAREPOINT', route: 'admin.integrations.sharepoint' },
  Slack: { logo: 'SLACK' },
  SuccessFactors: { logo: 'SUCCESSFACTORS' },
  Teams: { logo: 'TEAMS', route: 'admin.integrations.teams' },
  Trello: { logo: 'TRELLO' },
  Twilio: { logo: 'TWILIO' },
  UIPath: { logo: 'UIPATH' },
  'Weather Channel': { logo: 'WEATHERCHANNEL' },
  Webex: { logo: 'WEBEX' },
  Workato: { logo: 'WORKATO' },
  Workday: { logo: 'WORKDAY' },
  Zendesk: { logo: 'ZENDESK' },
} as const satisfies Readonly<Record<string, Product>>;

type ProductName = keyof typeof PRODUCTS;

/** In the order in which they are offered. */
export const INTEGRATION_CATEGORIES = {
  APPLICATIONS: 'console.hub.applications',
  ASSET_MANAGEMENT: 'console.hub.asset_management',
  AUTOMATION_PLATFORMS: 'console.hub.automation_platforms',
  COLLABORATION_TOOLS: 'console.hub.collaboration_tools',
  DEVICE_MANAGEMENT: 'console.hub.device_management',
  HR_APPLICATIONS: 'console.hub.hr_applications',
  IDENTITY_MANAGEMENT: 'console.hub.identity_management',
  IT_SERVICE_MANAGEMENT: 'console.hub.it_service_management',
  KNOWLEDGE_MANAGEMENT: 'console.hub.knowledge_management',
  PRODUCTIVITY_SUITES: 'console.hub.productivity_suites',
  OTHERS: 'console.hub.others',
} as const;

export type IntegrationCategory = keyof typeof INTEGRATION_CATEGORIES;

/** Some products belong to several categories. */
const SHELVES: readonly (readonly [IntegrationCategory, readonly ProductName[]])[] = [
  ['ASSET_MANAGEMENT', ['ServiceNow', 'Ivanti', 'Cherwell', 'Asset Panda']],
  [
    'KNOWLEDGE_MANAGEMENT',
    ['Ivanti', 'ServiceNow', 'SharePoint', 'Confluence', 'LumApps', 'Cherwell'],
  ],
  ['IT_SERVICE_MANAGEMENT', ['ServiceNow', 'Ivanti', 'Jira Service Desk', 'Zendesk', 'Cherwell']],
  [
    'AUTOMATION_PLATFORMS',
    ['ServiceNow', 'Ivanti', 'UIPath', 'Workato', 'Mulesoft', '1E Tachyon', 'Boomi'],
  ],
  ['IDENTITY_MANAGEMENT', ['Okta', 'Azure', 'Microsoft Active Directory', 'Ping Identity']],
  [
    'COLLABORATION_TOOLS',
    ['Okta', 'Azure', 'Email', 'Google Chat', 'Slack', 'Microsoft Viva', 'SMS', 'Teams'],
  ],
  ['OTHERS', ['CSV', 'Email']],
  ['COLLABORATION_TOOLS', ['Webex']],
  ['OTHERS', ['SMS']],
  [
    'DEVICE_MANAGEMENT',
    [
      'Microsoft Authenticator',
      'Ivanti Neureons',
      'Mobileiron',
      'Microsoft Bitlocker',
      'Resolve Systems',
    ],
  ],
  ['PRODUCTIVITY_SUITES', ['Google Workspace', 'Office 365']],
  ['HR_APPLICATIONS', ['Workday', 'SuccessFactors', 'PeopleSoft', 'BambooHR']],
  [
    'APPLICATIONS',
    [
      'PagerDuty',
      'GitHub',
      'Twilio',
      'SAP',
      'ClickUp',
      'Outlook',
      'Weather Channel',
      'Trello',
      'Exchange',
      'FlightAware',
      'Amazon Connect',
    ],
  ],
];

export interface IntegrationCatalogEntry extends Omit<Product, 'logo'> {
  readonly name: string;
  /** The address of its logo. */
  readonly image: string;
  readonly category: IntegrationCategory;
}

/** The outside products that the platform works with. */
export const INTEGRATION_CATALOG: readonly IntegrationCatalogEntry[] = SHELVES.flatMap(
  ([category, names]) =>
    names.map((name) => {
      const { logo, ...product }: Product = PRODUCTS[name];
      return { ...product, name, image: INTEGRATION_LOGOS[logo], category };
    }),
);
