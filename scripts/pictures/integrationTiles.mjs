/*
 * Makes a tile for each entry of `INITIALS` once, when the module is loaded: a rounded ground with
 * the initials in lines on it. `drawWord` throws for a letter it has no path for, so one unknown
 * initial, such as Q or Y, makes the import fail.
 */
import { drawWord } from './lettering.mjs';

/** What stands on the tile of each outside product, by file name. */
const INITIALS = {
  'azure.png': 'AZ',
  'confluence.png': 'CO',
  'csv.png': 'CSV',
  'email.png': 'EM',
  'icon-1etachyon.svg': 'ET',
  'icon-Gworkspace.svg': 'GW',
  'icon-MSViva.svg': 'VI',
  'icon-UIpath.svg': 'UP',
  'icon-amazonconnect.svg': 'AC',
  'icon-assetpanda.svg': 'AP',
  'icon-azure.svg': 'AZ',
  'icon-bambooHR.svg': 'BH',
  'icon-boomi.svg': 'BO',
  'icon-cherwell.svg': 'CH',
  'icon-clickup.svg': 'CU',
  'icon-confluence.svg': 'CO',
  'icon-flightaware.svg': 'FA',
  'icon-github.svg': 'GH',
  'icon-googlechat.svg': 'GC',
  'icon-ivanti.svg': 'IV',
  'icon-ivantineurons-22.svg': 'IN',
  'icon-jira.svg': 'JI',
  'icon-lumapps.svg': 'LU',
  'icon-mobiltron.svg': 'MI',
  'icon-msActivity.svg': 'AD',
  'icon-msAuthenticator.svg': 'AU',
  'icon-msBitlocker.svg': 'BL',
  'icon-msexchange.svg': 'EX',
  'icon-msoutlook.svg': 'OU',
  'icon-msteams.svg': 'TE',
  'icon-mulesoft.svg': 'MU',
  'icon-office365.svg': 'OF',
  'icon-okta.svg': 'OK',
  'icon-pagerduty.svg': 'PD',
  'icon-peoplesoft.svg': 'PS',
  'icon-ping.svg': 'PI',
  'icon-resolve.io.svg': 'RE',
  'icon-sap.svg': 'SAP',
  'icon-servicenow.svg': 'SN',
  'icon-sharepoint.svg': 'SP',
  'icon-slack.svg': 'SL',
  'icon-sms.svg': 'SMS',
  'icon-successfactor.svg': 'SF',
  'icon-trello.svg': 'TR',
  'icon-twilio.svg': 'TW',
  'icon-weather.svg': 'WC',
  'icon-webexteams.svg': 'WE',
  'icon-workato.svg': 'WO',
  'icon-workday.svg': 'WD',
  'icon-zendesk.svg': 'ZE',
  'okta.png': 'OK',
  'servicenow.png': 'SN',
  'sharepoint.png': 'SP',
  'teams.png': 'TE',
};

const COLOURS = [
  ['#e4e9f2', '#3b4a66'],
  ['#e0ecea', '#2c5550'],
  ['#f0e8dd', '#6a4b26'],
  ['#ece5f0', '#574069'],
  ['#e6ecdd', '#475a2b'],
  ['#f2e4e2', '#703f3a'],
];

/** Nobody's brand: initials on a quiet ground, whose colour only helps to tell neighbours apart. */
export const INTEGRATION_TILES = Object.entries(INITIALS).map(([file, initials]) => {
  // The second letter counts double, so "SP" and "PS" differ: 243 gives pair 3 and 246 pair 0. A
  // third letter has no say, and equal initials share their colours. The 6 must match the length
  // of `COLOURS`.
  const [ground, text] = COLOURS[(initials.charCodeAt(0) + 2 * initials.charCodeAt(1)) % 6];
  // Three letters are drawn smaller to fit the width. Either height stays centred: 30 runs from 33
  // to 63, 22 from 37 to 59.
  const height = initials.length > 2 ? 22 : 30;
  const word = drawWord(initials, { x: 48, y: 48 - height / 2, height, weight: 2.6, centre: true });
  const drawing = `<rect width="96" height="96" rx="20" fill="${ground}"/><g color="${text}">${word}</g>`;
  return { file, drawing };
});
