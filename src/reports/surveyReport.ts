import type { ReportDefinition } from './reportRecords';

/** Announcements show what came of their surveys, too, and load nothing of the other reports. */
export const SURVEY_REPORT = {
  custom_url: 'surveys_report',
  customSummary: true,
  customUiPath: true,
  header: {
    title: 'console.reports.surveys',
    description: 'console.reports.surveys_hint',
  },
} as const satisfies ReportDefinition;
