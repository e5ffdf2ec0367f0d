import type { FrontendBlob, WorkflowBlock, WorkflowNav } from '#/workflow/records';
import type { Fields } from '../engine/records';
import type { User } from '../people/users';
import type { World } from '../world';

/** What people have entered so far, by the names of the attributes. */
export type Answers = Readonly<Fields>;

/** One run of a workflow, as its tasks see it. */
export interface Run {
  readonly id: number;
  readonly owner: number;
  /** Whose turn it is. */
  readonly assigned_to: number;
  /** Whom it is about. */
  readonly requested_for: number | null;
  readonly answers: Answers;
  /** What the client has kept. */
  readonly frontend_scratch: Readonly<Fields>;
  readonly backend_scratch: Readonly<Fields>;
}

/** One step that a person sees. */
export interface Task {
  readonly id: number;
  readonly name: string;
  /**
   * Its data: labels by name. A block reaches the first with `map: attribute(1)`. The same name in a later task holds
   * the same answer.
   */
  readonly attributes?: Readonly<Record<string, string>>;
  readonly blocks: readonly WorkflowBlock[];
  readonly nav?: WorkflowNav;
  /** Laid over blocks and frame, place by place, for people with that language. */
  readonly intl?: FrontendBlob['intl'];
  /** Texts for blocks that say `[[key]]`, by language. English has to be there. */
  readonly texts?: Readonly<Record<string, Readonly<Record<string, string>>>>;
  /** What is wrong with the answers, by attribute name; the message appears at its field. */
  readonly check?: (answers: Answers, run: Run) => Readonly<Record<string, string>> | undefined;
  /** Fills answers in before somebody sees the task for the first time. */
  readonly prepare?: (run: Run, world: World) => Answers;
  /** What the company does when the task is done. */
  readonly work?: (run: Run, world: World) => void;
  /** The task that follows, by id. Without it, or with nothing, it is the next one of the list. */
  readonly next?: (answers: Answers, run: Run) => number | undefined;
  /** Whose turn it is, if not that of the person before. */
  readonly assign?: (run: Run) => number;
}

/** A workflow as the company's own people have put it together. */
export interface Workflow {
  readonly id: number;
  readonly eid: string;
  readonly name: string;
  /** What its card in the feed says. */
  readonly summary: string;
  /** Whom the card names, once that is known. */
  readonly findPerson?: (run: Run, users: World['users']) => string | undefined;
  readonly tasks: readonly Task[];
  /** Another workflow goes on after the last task. */
  readonly leadsTo?: number;
  /** The page that an invitation opens, before anybody is signed in. `first_name` is known. */
  readonly welcome?: Task & {
    /** What is wrong with the first answer, if it isn't the invited person's. */
    readonly recognise: (answers: Answers, invited: User) => string | undefined;
  };
  /** The page for everybody else who has the address: a sign-in. It is the first task of a run that they begin. */
  readonly signIn?: Task;
}

/** The path to an attribute, counted from 1. */
export function attribute(number: number): string {
  return `attributes['${number}'].attribute_value`;
}

interface FrameTexts {
  readonly title?: string;
  readonly next?: string;
  readonly back?: string;
  readonly skip?: string;
}

/** The frame around a task. Without a word there is no such button. */
export function frame({
  title = '',
  next = 'Next',
  back = '',
  skip = '',
}: FrameTexts): WorkflowNav {
  return {
    background: { hide: true, id: 'bg', type: 'background' },
    quarvelLogo: false,
    progress: true,
    footer: { hide: false, next, skip },
    toolbar: { hide: false, prev: back, next: '', title },
  };
}

/** The virtual agent says something; an icon stands after the first bubble. */
export function say(id: number, ...texts: readonly string[]): WorkflowBlock {
  return {
    id,
    template: 'tellwyn01',
    type: 'tellwyn',
    messages: texts.map((text) => ({ text })),
  };
}

export function text(id: number, words: string): WorkflowBlock {
  return { id, template: 'text_1', type: 'text', text: words };
}

/** A line to fill in, kept in the attribute with that number. */
export function field(
  id: number,
  labelText: string,
  number: number,
  more: Readonly<Fields> = {},
): WorkflowBlock {
  return {
    id,
    template: 'field_1',
    type: 'field',
    inputType: 'text',
    labelText,
    inputValue: { map: attribute(number), value: '' },
    ...more,
  };
}
