/*
 * Builds tables of categories, keywords and templates from the seeds and uses them to recognise
 * what somebody says. A condition joins one template with one keyword by their eids: `find` makes
 * it from readable names, `describe` turns it back into names, and `isMatched` tests a sentence
 * against it. The constructor numbers records by the size of their table, so the order of the
 * seeds decides their eids.
 */
import type { ArchetypeCondition, ArchetypeConditionElement } from '#/faq-admin/records';
import { toEid } from '../desk/teams';
import { Table } from '../engine/records';
import { KEYWORDS } from './keywordSeeds';
import { coverage, readWords } from './wording';

export type Synonym = { readonly id: string; readonly eid: string; readonly label: string };

/**
 * `category` holds the eid of a category, not its name.
 */
export type Keyword = Synonym & {
  readonly category: string;
  /** Came with the platform's library. */
  readonly is_protected: boolean;
  readonly synonyms: readonly Synonym[];
};

export type Category = {
  readonly id: string;
  readonly eid: string;
  readonly name: string;
  readonly description: string;
  readonly type: string;
  readonly active: boolean;
  readonly hide_in_faq: boolean;
  readonly matching_recognition: boolean;
  readonly sys_date_created: string;
};

export type Template = {
  readonly id: string;
  readonly eid: string;
  readonly category: string;
  readonly name: string;
  readonly description: string;
  readonly examples: readonly string[];
};

/** Keywords of a few categories, other words for them, and the templates that they fit into. */
export class Keywords {
  readonly categories = new Table<Category>();
  readonly words = new Table<Keyword>();
  readonly templates = new Table<Template>();

  constructor() {
    for (const [name, { about, templates, words }] of Object.entries(KEYWORDS)) {
      const category = toEid(7001 + this.categories.size);
      this.categories.put({
        id: category,
        eid: category,
        name,
        description: about,
        type: 'choice',
        active: true,
        hide_in_faq: false,
        matching_recognition: true,
        sys_date_created: '2023-02-01T08:00:00.000000Z',
      });
      for (const [label, others] of Object.entries(words)) {
        const eid = toEid(7101 + this.words.size);
        // A keyword has ten numbers for its synonyms, since the size grows when the keyword itself
        // is stored below. The second synonym of the third keyword gets 71021; an eleventh synonym
        // would run into the next keyword's numbers.
        const synonyms = others.split(' | ').map((synonym, index) => {
          const own = toEid(71_000 + this.words.size * 10 + index);
          return { id: own, eid: own, label: synonym };
        });
        this.words.put({
          id: eid,
          eid,
          label,
          category,
          is_protected: label === 'Mouse',
          synonyms,
        });
      }
      for (const [description, examples] of Object.entries(templates)) {
        const eid = toEid(7301 + this.templates.size);
        // The name is the description without its placeholder: "Report a crash of <program>"
        // becomes "Report a crash of".
        this.templates.put({
          id: eid,
          eid,
          category,
          name: description.replace(/ ?<.*>/, ''),
          description,
          examples: examples.split(' | '),
        });
      }
    }
  }

  /**
   * Both names have to be written exactly as in the seeds, the template's with its placeholder.
   */
  find(description: string, label: string): ArchetypeCondition {
    const template = this.templates.all().find((one) => one.description === description);
    const word = this.words.all().find((one) => one.label === label);
    return { eid: `match-${word?.eid}`, archetype: template?.eid, entity_value: word?.eid };
  }

  /** What a question is matched by, with names. */
  describe(match: ArchetypeCondition | null | undefined): readonly ArchetypeConditionElement[] {
    const template = this.templates.get(match?.archetype);
    const word = this.words.get(match?.entity_value);
    const category = this.categories.get(word?.category);
    // Empty for no condition, and also when the template, the keyword or its category can't be
    // found.
    if (!template || !word || !category) return [];
    return [
      {
        intent_id: template.eid,
        archetype_condition_eid: match?.eid,
        archetype: { eid: template.eid, name: template.description },
        entity: { eid: category.eid, name: category.name },
        entity_value: { eid: word.eid, name: word.label },
      },
    ];
  }

  /** Whether somebody has put the keyword, or another word for it, into one of the template's phrases. */
  isMatched(match: ArchetypeCondition | null | undefined, text: string): boolean {
    const template = this.templates.get(match?.archetype);
    const word = this.words.get(match?.entity_value);
    if (!template || !word) return false;
    const said = readWords(text);
    // Each label is put into each example in place of the first placeholder, and one phrase that
    // is covered completely is enough. The replacement is a function so that a "$" in a label
    // stays plain text.
    return [word, ...word.synonyms].some(({ label }) =>
      template.examples.some(
        (example) => coverage(readWords(example.replace(/<.*?>/, () => label)), said) === 1,
      ),
    );
  }
}
