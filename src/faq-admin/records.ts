import type { UnknownRecord } from '#/core/entities/entityRecords';

/** Something that people say when they want to know this. */
export interface FaqTrigger {
  readonly eid?: string;
  readonly phrase: string;
  /** Came with the platform's own library. */
  readonly is_protected?: boolean;
}

export interface FaqAnswerLine {
  /** New lines have none. */
  readonly eid?: string | null;
  /** Empty beside a file. */
  readonly phrase?: string;
  readonly url?: string | null;
  readonly attachment_eid?: string;
  /** Lower ones are read first. */
  readonly order?: number;
  readonly active?: boolean;
  readonly is_protected?: boolean;
}

/** What the agent says to some people. */
export interface FaqAnswer {
  /** The one that is being written has none. */
  readonly eid?: string;
  readonly active?: boolean;
  readonly is_protected?: boolean;
  /** Whom it is for, in the server's words; empty for everybody. */
  readonly condition?: string | null;
  /** For those whom no other answer is for. */
  readonly else_condition?: boolean;
  readonly start_date?: string | null;
  readonly end_date?: string | null;
  readonly order?: number;
  readonly lines?: readonly FaqAnswerLine[];
}

/** Where questions and cases about it go. */
export interface FaqAttribute {
  readonly eid?: string;
  readonly name: string;
  readonly value?: string | null;
}

export interface FaqAcknowledgment {
  readonly eid?: string;
  readonly phrase: string;
  readonly active?: boolean;
  readonly is_protected?: boolean;
}

/** More words by which a question is found among the knowledge articles. */
export interface FaqAdditionalText {
  readonly eid?: string;
  readonly additional_text?: string;
  readonly match_validation?: boolean;
}

/** Which template and keyword a question answers to. */
export interface ArchetypeCondition {
  /** Eid of the template. */
  readonly archetype?: string;
  /** Eid of the keyword. */
  readonly entity_value?: string;
  /** Of the match itself, once it is saved. */
  readonly eid?: string;
}

/** A question that the virtual agent knows, with its answers. */
export interface Faq {
  readonly eid: string;
  readonly name?: string;
  readonly description?: string;
  readonly active?: boolean;
  readonly is_reviewed?: boolean;
  /** Came with the platform's own library. */
  readonly is_protected?: boolean;
  /** Found among the knowledge articles, and not by its phrases. */
  readonly is_kb?: boolean;
  readonly assignee?: number | null;
  readonly assignee_first_name?: string;
  readonly assignee_last_name?: string;
  readonly work_status?: string | null;
  /** Its topic. */
  readonly application_eid?: string;
  readonly application_name?: string;
  readonly triggers?: readonly FaqTrigger[];
  readonly triggers_total?: number;
  readonly answers?: readonly FaqAnswer[];
  readonly attributes?: readonly FaqAttribute[];
  readonly acknowledgments?: readonly FaqAcknowledgment[];
  readonly additional_text?: readonly FaqAdditionalText[];
  readonly archetype_condition?: ArchetypeCondition | null;
  readonly answer_expiry_info?: {
    readonly earliest_answer_expiry?: string | null;
    readonly total_expired_active_answers?: number;
  } | null;
  readonly triggered_total?: number;
  readonly triggered_misspell_total?: number;
  readonly helpful?: number;
  readonly not_helpful?: number;
  readonly percent_not_helpful?: number;
  /** A part of 1. */
  readonly deflected?: number;
  readonly cases_created?: number;
  readonly case_feedback?: number;
  readonly last_used?: string;
  readonly sys_date_created?: string;
  readonly sys_created_by?: string;
  readonly sys_date_updated?: string;
  readonly sys_updated_by?: string;
  /** Which of its phrases a search has found. */
  readonly matched_trigger?: string;
  /** Only here: something is being done with it. */
  readonly isLoading?: boolean;
}

/** A topic: questions that belong together. */
export interface TellwynApplication {
  readonly eid: string;
  readonly name: string;
  readonly active?: boolean;
  /** One question answers for all of them. */
  readonly override_faq?: boolean;
  /** Eid of that question. It stays when the override ends. */
  readonly override_intent_id?: string | null;
  readonly assignee?: number | null;
  readonly assignee_first_name?: string;
  readonly assignee_last_name?: string;
}

/** A category of keywords, or what a search has found of one. */
export interface AgentEntity {
  readonly eid: string;
  readonly name: string;
  readonly description?: string | null;
  /** Of a search: the category itself was found. */
  readonly type?: string | null;
  /** Of a search: the keywords that were found, and their eids. */
  readonly words?: readonly string[] | null;
  readonly entity_value_eids?: readonly string[] | null;
  /** What a search finds has none. */
  readonly sys_date_created?: string;
}

/** A keyword. */
export interface EntityValue {
  readonly eid: string;
  readonly label: string;
  readonly is_protected?: boolean;
}

export interface EntityValueSynonym {
  readonly eid: string;
  readonly label: string;
}

/** A way to ask, with a place for a keyword: "Reset my <app>". */
export interface MatchingTemplate {
  readonly eid: string;
  readonly name?: string;
  readonly description?: string | null;
  /** Where it was found for the name of a new question. */
  readonly example_phrases?: readonly string[];
  readonly archetype_condition?: ArchetypeCondition;
}

export interface ExamplePhrase {
  readonly eid: string;
  readonly phrase: string;
  readonly active?: boolean;
}

interface NamedPart {
  readonly eid: string;
  readonly name: string;
}

/** What a question is matched by, with names. */
export interface ArchetypeConditionElement {
  /** Missing while there is no match. */
  readonly intent_id?: string | null;
  readonly archetype_condition_eid?: string;
  readonly archetype?: NamedPart | null;
  readonly entity?: NamedPart | null;
  readonly entity_value?: NamedPart | null;
}

/** What may already answer a new question. */
export interface FaqCandidates {
  readonly faqs?: { readonly count?: number; readonly results?: readonly Faq[] };
  readonly templates?: { readonly count?: number; readonly results?: readonly MatchingTemplate[] };
}

/** The address of a list of questions, as its page hands it on. */
export interface FaqListRequest {
  readonly applicationEID?: string | null;
  /** "0" stands for all. */
  readonly categoryID?: string | null;
  readonly departmentID?: number | string | null;
  readonly isTopic?: boolean;
  readonly query?: UnknownRecord;
}

/** How the newest load of a list stands, and what it was asked for. */
export interface FaqListLoad {
  readonly request: FaqListRequest;
  readonly state: 'loading' | 'failed' | 'ready';
}

/** The state that work on a question can have. */
export const FAQ_WORK_STATUSES = ['TODO', 'IN PROGRESS', 'COMPLETED'] as const;

export const FAQ_NAVIGATION_SECTIONS = { LIST: 'list', TOPICS: 'topics' } as const;

/** WRITE lets somebody create and change questions. */
export const FAQ_ACCESS_RIGHTS = { NONE: 'NONE', READ: 'READ', WRITE: 'WRITE' } as const;
export type FaqAccessRight = keyof typeof FAQ_ACCESS_RIGHTS;
