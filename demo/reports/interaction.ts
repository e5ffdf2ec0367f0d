/** One thing that somebody has said to the agent, and what came of it. */
export type Interaction = {
  readonly eid: string;
  readonly interaction_eid: string;
  readonly date: string;
  readonly sys_date_created: string;
  readonly interaction_text: string;
  readonly interaction_text_translation: string;
  readonly channel: string;
  /** Only known where somebody wrote in our own application. */
  readonly os: string;
  readonly client: string;
  /** From where people turned to the agent. */
  readonly source: string;

  readonly user_id: string;
  readonly user_name: string;
  readonly user_department: string;
  readonly user_job_role: string;
  readonly user_language: string;
  readonly iso_country_code: string;
  readonly location_hierarchy: Readonly<Record<string, string>>;

  /** The question that the agent has understood; empty when it has understood none. */
  readonly actual_matched_intent: string;
  readonly actual_matched_intent_eid: string | null;
  readonly actual_matched_application: string;
  readonly actual_matched_application_eid: string | null;
  readonly actual_matched_application_type: '' | 'FAQ' | 'system' | 'chitchat';
  readonly matched_archetype_intent: string;
  readonly intent_reviewed: boolean;
  /** What it was about, where nothing was understood. */
  readonly keywords: string;

  readonly no_response: boolean;
  /** Whether an article was shown. */
  readonly kb_response: boolean | null;
  readonly kb_results: readonly ShownArticle[];
  /** Numbers and titles of these articles, by which lists are asked for them. */
  readonly kb_articles: readonly string[];
  readonly automation_status: AutomationStatus | null;
  readonly helpful_feedback: Feedback;
  /** Whether the answer has spared a call; null when that can't be told. */
  readonly deflected: boolean | null;
  readonly possibly_abandoned: boolean | null;

  readonly case_reference: string;
  readonly task_type: string;
  readonly task_feedback: string;
  readonly support_feedback: string;
  readonly duplicate_tickets: string;
  /** The kind of department. */
  readonly qvr_service_department: string;
  readonly service_department: string;
  readonly qvr_service_team: string;
  /** The conversation in which it was said. */
  readonly conversation_channel: string | null;
};

export interface ShownArticle {
  readonly section_eid: string;
  readonly title: string;
  readonly origin: string;
  readonly url: string;
  readonly kb_number: string;
  readonly order: number;
}

export type AutomationStatus =
  | 'automation'
  | 'automation escalation'
  | 'automation incomplete'
  | 'automation success';

export type Feedback =
  | ''
  | 'helpful'
  | 'more-help'
  | 'needs-content-no-match'
  | 'needs-content-no-response'
  | 'not-helpful';
