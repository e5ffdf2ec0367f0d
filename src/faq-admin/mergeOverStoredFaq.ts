import type { Faq, FaqAnswer, FaqAnswerLine, FaqAttribute, FaqTrigger } from './records';

/** A question as a form or workflow has put it together. */
export interface BuiltFaq {
  readonly name?: string;
  readonly description?: string | null;
  readonly application_name?: string;
  readonly triggers?: readonly FaqTrigger[];
  readonly attributes?: readonly FaqAttribute[];
  readonly answers?: readonly FaqAnswer[];
  /** For a question that a template makes. */
  readonly archetype?: string;
  readonly entity_value?: string;
  readonly entity?: object;
}

/**
 * What to send of a question that is stored already: the fields that it has, with the eids of what they replace.
 * Everything else stays as the server has it by then. It never renames a question.
 */
export function mergeOverStoredFaq(built: BuiltFaq, stored: Faq): object {
  const { application_name: _topic, name: _name, ...fields } = built;
  const { answers, attributes, triggers, ...others } = fields;
  return {
    ...Object.fromEntries(Object.entries(others).filter(([field]) => field in stored)),
    ...(triggers && {
      triggers: triggers.map((trigger, index) => ({ ...stored.triggers?.[index], ...trigger })),
    }),
    ...(attributes && { attributes: mergeAttributes(attributes, stored.attributes ?? []) }),
    ...(answers && { answers: answers.map(writeAnswer) }),
  };
}

/** By which plain attribute one of the platform's own is replaced. */
const REPLACED_BY: Readonly<Record<string, string>> = {
  'qvr.service_department': 'service_department',
  'qvr.service_department_type': 'service_department',
  'qvr.service_team_type': 'service_team',
  'qvr.task_category_type': 'category',
};

/** Those that nobody has chosen anew keep leading questions to where they belong. */
export function mergeAttributes(
  chosen: readonly FaqAttribute[],
  stored: readonly FaqAttribute[],
): readonly FaqAttribute[] {
  const sent = chosen.filter(({ value }) => value);
  const isSent = (wanted: string | undefined) => sent.some(({ name }) => name === wanted);
  const isChosen = (wanted: string) =>
    chosen.some(({ name, value }) => name === wanted && typeof value === 'string');
  return [
    ...sent.map((attribute) => {
      const known = stored.find(({ name }) => name === attribute.name);
      return {
        ...(known?.eid && { eid: known.eid }),
        name: attribute.name,
        value: attribute.value,
      };
    }),
    ...stored.filter(({ name }) => !isChosen(name) && !isSent(REPLACED_BY[name])),
  ];
}

function writeAnswer({ eid, lines, ...answer }: FaqAnswer): FaqAnswer {
  return {
    ...(eid && { eid }),
    ...answer,
    ...(lines && { lines: lines.map(writeLine) }),
  };
}

/** The file of a stored line stays with it. */
function writeLine({ eid, phrase, url, ...line }: FaqAnswerLine): FaqAnswerLine {
  if (eid) return { eid, ...line, ...(!url && { phrase }) };
  // A text with an address in it may stand in both fields.
  const isText = !url || (url === phrase && /\s/.test(url));
  return isText ? { ...line, phrase } : { ...line, phrase, url };
}
