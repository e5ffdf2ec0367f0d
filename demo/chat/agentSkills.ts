import { getRefNum, type Task } from '../desk/tasks';
import type { Fields } from '../engine/records';
import type { Message } from './conversations';
import type { User } from '../people/users';

export interface AgentReply extends Partial<Pick<Message, 'type' | 'user_id'>> {
  readonly text: string;
  readonly metadata?: Fields;
}

interface Question {
  readonly user: User;
  readonly text: string;
  readonly newId: () => string;
  /** Begins a guided workflow for the person, and gives its request. */
  readonly beginWorkflow: (id: number) => number;
  /** What was settled last of all that the person has asked the help desk for. */
  readonly findSettled: () => Task | undefined;
}

/** Something that the agent can talk about: how people ask for it, and what it says. */
export interface Skill {
  readonly eid: string;
  readonly name: string;
  readonly words: RegExp;
  readonly answer: (question: Question) => AgentReply;
}

export function toOption(label: string, index: number, more: Fields = {}): Fields {
  return {
    pk: index + 1,
    eid: `option-${index + 1}`,
    label,
    value: label,
    original: label,
    actual_text: label,
    entity: 'Demo.Option',
    type: 'option',
    ...more,
  };
}

const toOptions = (labels: readonly string[]) =>
  labels.map((label, index) => toOption(label, index));

/** What can be wrong with a device: a person looks after it. */
export const DEVICE_TROUBLES = ['It is broken', 'It is slow', 'A part is missing'];

const YES_OR_NO = ['Yes', 'No'].map((label, index) =>
  toOption(label, index, { original: label.toLowerCase(), entity: 'Sys.Confirmation' }),
);

export const CITIES = ['Berlin', 'Lisbon', 'Nairobi', 'Tokyo', 'Toronto', 'Kyoto', 'Porto'];

const survey = (widget: string, question: string, options: readonly Fields[]) => ({
  eid: '',
  widget,
  body: [
    {
      children: [{ children: [{ children: [{}, { text: question }] }, {}, { children: options }] }],
    },
  ],
});

const choices = (action: string, labels: readonly string[]) =>
  labels.map((label, index) => ({
    action,
    eid: `${action}-${index}`,
    label,
    value: label.toLowerCase(),
  }));

/** Nothing that people say. */
const BY_BUTTON = /(?!)/;

/** In the order in which they are tried. */
export const SKILLS: readonly Skill[] = [
  skill('slow', 'A slow laptop, step by step', /it is slow|it gets hot|does not start/i, () => ({
    text: 'Three things help most of the time: [How to wake a tired laptop](snow.KB 0a1b).\n\nDid that help?',
    metadata: { user_input: { confirm: YES_OR_NO } },
  })),
  skill(
    'laptop',
    'My laptop is slow',
    /^(?!.*\b(order|buy|need|want)\b).*(laptop|computer|slow|notebook)/i,
    () => ({
      text: 'I am sorry to hear that. What is it doing?',
      metadata: {
        user_input: {
          select: toOptions(['It is slow', 'It gets hot', 'It does not start']),
        },
      },
    }),
  ),
  skill(
    'holiday',
    'Ask for a holiday',
    /^(?!.*\b(how|left|public|when is)\b).*(holiday|vacation|day off|urlaub)/i,
    () => ({
      text: 'Lovely. Which day would you like to be away?',
      metadata: { bot_metadata: { input_type: 'date' } },
    }),
  ),
  skill(
    'lisbon',
    'A month in the workshop',
    /(month|bench|work) (in|at) the workshop|^\W*workshop\W*$/i,
    ({ beginWorkflow }) => ({
      text: 'There is a bench for you in Lisbon. Three questions, and it is yours.',
      metadata: {
        widget: {
          body: [
            {
              widget: 'WorkflowRequest',
              label: 'Plan my month',
              workflow_request_id: beginWorkflow(31),
              display_bottom: true,
            },
          ],
        },
      },
    }),
  ),
  skill('talk', 'Prepare the yearly talk', /yearly talk/i, ({ beginWorkflow }) => ({
    text: '',
    metadata: {
      widget: {
        body: [{ widget: 'WorkflowRequest', workflow_request_id: beginWorkflow(32) }],
      },
    },
  })),
  skill(
    'forgotten',
    'I have forgotten my password',
    /forg[eo]t.*password/i,
    ({ beginWorkflow }) => ({
      text: 'That happens. A code first, then a new one.',
      metadata: {
        widget: {
          body: [
            {
              widget: 'WorkflowRequest',
              workflow_request_id: beginWorkflow(72),
              display_bottom: true,
            },
          ],
        },
      },
    }),
  ),
  skill('wrong', 'An answer was wrong', /wrong answer|not true/i, ({ beginWorkflow }) => ({
    text: 'Oh. Tell me more.',
    metadata: {
      widget: {
        body: [
          {
            widget: 'WorkflowRequest',
            label: 'Report it',
            workflow_request_id: beginWorkflow(75),
            display_bottom: true,
          },
        ],
      },
    },
  })),
  skill('password', 'Reset a password', /password|passwort|locked out|account is locked/i, () => ({
    text: 'You can choose a new one yourself: [Passwords, old and new](snow.KB 0c2d). It takes a minute.',
  })),
  skill(
    'hello',
    'Say hello',
    /^\W*(hello|hi|hey|hallo|good (morning|afternoon|evening))( there| tellwyn)?\W*$/i,
    ({ user }) => ({
      text: 'Hello {{requester}}! What can I do for you? Many ask for [Passwords, old and new](snow.KB 0c2d) after a weekend.',
      metadata: {
        param_values: {
          requester: { entity: 'users.QvrUser', label: user.nickname, pk: user.id },
        },
      },
    }),
  ),
  skill('about', 'Ask what it can do', /who are you|what can you do|how are you/i, () => ({
    text: 'I am Tellwyn, and always awake. I know my way around **computers**, **days off**, **pay** and the house. What I cannot do, a colleague does: say **ticket**.',
  })),
  skill('people', 'Find somebody', /who is my manager|number of|address of/i, () => ({
    text: 'Everybody stands under **Contacts**, with number, address and manager.',
  })),
  skill('requests', 'How far a request is', /my( help)? requests?\b/i, () => ({
    text: 'Its card at **Home** says how far it is. The conversation about it is under **Messages**.',
  })),
  skill(
    'reopen',
    'Reopen what was settled',
    /^\W*reopen\W*$|\b(is|came) back\b/i,
    ({ findSettled }) => {
      const settled = findSettled();
      if (!settled) return { text: 'Nothing of yours was settled lately. What is wrong?' };
      return {
        text: `Oh. Is it **${getRefNum(settled)}: ${settled.title}**? We thought that this was settled.`,
        metadata: { user_input: { reopen: settled.id } },
      };
    },
  ),
  skill('few', 'Offer a few options', /^\W*few\W*$/i, () => ({
    text: 'Which one would you like?',
    metadata: { user_input: { select: toOptions(['Oak', 'Ash', 'Walnut']) } },
  })),
  skill('many', 'Offer many options', /^\W*many\W*$/i, () => ({
    text: 'We have quite a few. Which one?',
    metadata: {
      user_input: {
        select: toOptions(['Oak', 'Ash', 'Walnut', 'Beech', 'Birch', 'Cherry', 'Elm', 'Maple']),
      },
    },
  })),
  skill('confirm', 'Ask yes or no', /^\W*confirm\W*$/i, () => ({
    text: 'Are you sure?',
    metadata: { user_input: { confirm: YES_OR_NO } },
  })),
  skill('pick', 'Offer options to pick', /^\W*pick\W*$/i, () => ({
    text: 'Where do you want to sit?',
    metadata: { default_options: toOptions(['Ground floor', 'Studio floor', 'Top floor']) },
  })),
  skill('search', 'Search among options', /^\W*search\W*$|travel/i, () => ({
    text: 'Where to?',
    metadata: {
      default_options: toOptions(CITIES),
      api_meta: {
        url: '/api/demo/search/',
        url_type: 'POST',
        user_input: 'url_parameters.term',
        url_parameters: { term: '' },
      },
    },
  })),
  skill('date', 'Ask for a date', /^\W*date\W*$/i, () => ({
    text: 'On which day?',
    metadata: { bot_metadata: { input_type: 'date' } },
  })),
  skill('time', 'Ask for a time', /^\W*time\W*$/i, () => ({
    text: 'At what time?',
    metadata: { bot_metadata: { input_type: 'time' } },
  })),
  skill('list', 'Offer a list', /^\W*list\W*$|free meeting room/i, () => ({
    text: 'These rooms are free this afternoon.',
    metadata: {
      user_input: {
        select_special: ['Bench', 'Stool', 'Settle'].map((label, index) => ({
          index,
          label,
          description: `Room for ${(index + 2) * 2} people`,
          value: label.toLowerCase(),
        })),
        trigger_label: 'Choose a room',
        none_label: 'None of these',
      },
    },
  })),
  skill('api', 'Offer a button that does something', /^\W*api\W*$|order a chair/i, () => ({
    text: 'I can order the Fen chair for your home office.',
    metadata: {
      user_input: {
        api_action_button: {
          label: 'Order it',
          url: '/api/demo/orders/',
          url_type: 'post',
          request_body: { product: 'Fen chair' },
          clicked: false,
        },
      },
    },
  })),
  skill('survey', 'Ask whether a request is settled', /^\W*survey\W*$/i, ({ newId }) => ({
    text: '',
    metadata: {
      widget: {
        ...survey(
          'Ticket Resolved Survey',
          'Is your request settled?',
          choices('resolved', ['Yes', 'No', 'Please reopen it']),
        ),
        eid: newId(),
      },
    },
  })),
  skill('rate', 'Ask how it was', /^\W*rate\W*$|feedback/i, ({ newId }) => ({
    text: '',
    metadata: {
      widget: {
        ...survey(
          'Support Feedback',
          'How was I today?',
          choices('rating', ['Bad', 'Fine', 'Good']),
        ),
        eid: newId(),
      },
    },
  })),
  skill('file', 'Send a file', /^\W*file\W*$|floor plan|where is everything/i, () => ({
    type: 'attachment',
    text: '',
    metadata: {
      url: '/api/demo/knowledge/floor-plan.pdf',
      size: 812,
      type: 'pdf',
      attachment_eid: 'floor-plan',
    },
  })),
  skill('picture', 'Send a picture', /^\W*(picture|view)\W*$/i, () => ({
    type: 'attachment',
    text: '',
    metadata: {
      url: '/api/demo/knowledge/view.svg',
      size: 901,
      type: 'svg',
      width: 640,
      height: 400,
      attachment_eid: 'view',
    },
  })),
  skill('bye', 'Say goodbye', /\bbye\b|thank|tschüss/i, () => ({
    text: 'You are welcome. Come back any time.',
    metadata: { user_input: { dismiss: { label: 'Close' } } },
  })),
  skill('no', 'Hear a no', /^\s*no\b/i, () => ({
    text: 'Then say **ticket**, and a colleague will have a look.',
  })),
  skill('yes', 'Hear a yes', /^\s*yes\b/i, () => ({ text: 'Good! Anything else?' })),

  // Begun by a button beside the thing that they are about; its name comes as the text.
  skill('Asset.Report-Issue', 'Something is wrong with a device', BY_BUTTON, ({ text }) => ({
    text: `I am sorry to hear that. What is wrong with your **${text || 'device'}**?`,
    metadata: {
      user_input: { select: toOptions(DEVICE_TROUBLES) },
    },
  })),
  skill('Asset.Report-Stolen', 'A device was lost or stolen', BY_BUTTON, ({ text }) => ({
    text: `Oh no. I have locked your **${text || 'device'}** for everybody. Do you know where it was last?`,
    metadata: { user_input: { select: toOptions(['At work', 'On the way', 'At home']) } },
  })),
  skill('Asset.Retire-Device', 'Give a device back', BY_BUTTON, ({ text }) => ({
    text: `Thank you for giving your **${text || 'device'}** back. When may IT come by?`,
    metadata: { bot_metadata: { input_type: 'date' } },
  })),
  skill('party', 'Come to the party', BY_BUTTON, () => ({
    text: 'Wonderful, I have put you on the list. What will you bring?',
    metadata: { user_input: { select: toOptions(['A salad', 'A cake', 'Something to sit on']) } },
  })),
  skill('order-workstation', 'Order a workstation', BY_BUTTON, () => ({
    text: 'Gladly. What should it do all night?',
    metadata: { user_input: { select: toOptions(['Render pictures', 'Turn models', 'Both']) } },
  })),
  skill('order-data-recovery', 'Rescue data', BY_BUTTON, () => ({
    text: 'Please leave the disk alone now. Where were the files?',
    metadata: {
      user_input: { select: toOptions(['On my laptop', 'On a pocket drive', 'I do not know']) },
    },
  })),
  skill('order-letter', 'Ask for a letter of employment', BY_BUTTON, () => ({
    text: 'Who is the letter for?',
    metadata: { user_input: { select: toOptions(['A landlord', 'A bank', 'An embassy']) } },
  })),
];

/** Hands the conversation to a person: the agent opens a help request for these. */
export const HELP_WORDS = /\b(ticket|human|person|support)\b/i;

function skill(eid: string, name: string, words: RegExp, answer: Skill['answer']): Skill {
  return { eid, name, words, answer };
}
