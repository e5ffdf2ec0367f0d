import type { Channel } from '#/chat/records';
import type { UnknownRecord } from '#/core/entities/entityRecords';

/** The agent's channel, as both ways of starting a conversation answer it. */
export interface SupportChannel extends Channel {
  readonly conversation_id: string;
}

/** What a conversation with the agent is to begin with. An empty record begins a plain one. */
export interface SupportChannelStartRecord {
  /** Eid of an intent, or its well-known name. */
  readonly intent?: string;
  /** The case that it is about. */
  readonly task_eid?: string;
  /** Each from a kind of object to a record's id. */
  readonly parameters?: readonly Readonly<Record<string, number | string>>[];
}

/** Names one article, by the key of the place that holds it. */
export interface KbArticleRef {
  readonly sys_id?: string;
  readonly number?: string;
  /** An answer from the company's own knowledge base. */
  readonly responseEid?: string;
  readonly confluenceId?: string;
  readonly zendeskId?: string;
  readonly sharepointId?: string;
  readonly ivantiId?: string;
}

export type KbSource = 'snow' | 'qvr' | 'confluence' | 'zendesk' | 'sharepoint' | 'invati';

/** What a loader found; the article's own text is either HTML or plain. */
export interface LoadedKbArticle {
  readonly source: KbSource;
  readonly title?: string;
  readonly htmlBody?: string;
  readonly plainText?: string;
  /** Of an article whose file is yet to be fetched. */
  readonly tellwynKbArticleId?: string;
}

/** Opens the proxy in front of the company's ServiceNow. */
export interface ProxyKey {
  readonly key: string;
  readonly user_id: number | null;
}

/** Something that people ask the agent for. */
export interface Intent {
  readonly eid: string;
  readonly name: string;
  readonly is_archetype?: boolean;
  readonly active?: boolean;
  readonly application?: UnknownRecord | null;
}

/** An article or question that the agent finds by its text. */
export interface KbSupportRecord {
  readonly eid: string;
  readonly article_id?: string | null;
  readonly faq_eid?: string | null;
  readonly number?: string | null;
  readonly opening?: string | null;
}

/** An article of one of the company's sources, as the agent knows it. */
export interface KnowledgeArticle {
  /** What it is called at its source; here it is found by this. */
  readonly article_id: string;
  readonly number?: string | null;
  readonly created?: string | null;
  readonly short_description?: string | null;
  readonly origin?: string | null;
  /** How the source is shown. */
  readonly origin_name?: string | null;
  readonly category?: string | null;
  readonly article_language_id?: string | null;
  readonly article_url?: string | null;
  readonly article_opening?: string | null;
  /** Whatever the company notes about it. */
  readonly meta?: string | null;
  readonly active?: boolean | null;
  readonly kb_articles_metrics?: {
    /** How often the agent has suggested it. */
    readonly total_suggestions?: number | null;
  } | null;
  readonly sys_date_updated?: string | null;
}
