/*
 * Lists the responses that belong to a case, folded to the first until the person asks for all.
 * Each one shows its title, its time and its questions with their answers.
 */
import { useState } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import type { RelatedResponse, Task } from '../records';
import { writeMoment } from '../taskTexts';
import styles from './RelatedResponses.module.css';

type Responses = NonNullable<Task['related_responses']>['responses'];

/** What the virtual agent asked, and heard, before a case was made. */
export function RelatedResponses({ responses }: { readonly responses: Responses }) {
  const { formatMessage } = useIntl();
  const [isOpen, setOpen] = useState(false);
  // Object.entries puts whole-number keys first, in ascending order, and the others as they were
  // added. This decides which response shows while folded: of the keys '10' and '2' it is '2'.
  const all = Object.entries(responses);
  // An empty list stays empty here. The button needs more than one response, since a single one is
  // already shown in full.
  const shown = isOpen ? all : all.slice(0, 1);
  return (
    <section className={styles.responses}>
      <header>
        <strong>{formatMessage({ id: 'label.related_response' })}</strong>{' '}
        {all.length > 1 && (
          <Button text aria-expanded={isOpen} onClick={() => setOpen(!isOpen)}>
            {formatMessage({ id: isOpen ? 'label.show_less' : 'label.show_all' })}
          </Button>
        )}
      </header>
      {shown.map(([key, response]) => (
        <Response key={key} response={response} />
      ))}
    </section>
  );
}

function Response({ response: { created_time: created, parameters, title } }: ResponseProps) {
  const { formatMessage, locale } = useIntl();
  // Sorted by the order that each question carries, in a copy. The numbers shown come from the
  // position afterwards: orders 20 and 10 become questions 2 and 1. Without parameters the list is
  // empty.
  const questions = Object.entries(parameters ?? {}).toSorted(
    ([, left], [, right]) => left.order - right.order,
  );
  return (
    <article>
      <div>{title}</div>
      <div className={styles.soft}>
        {`${formatMessage({ id: 'label.searched_on' })} ${writeMoment(created, locale)}`}
      </div>
      <dl className={styles.questions}>
        {questions.map(([key, { answer, question }], index) => (
          <div key={key}>
            <dt>{formatMessage({ id: 'ui.cases.question' }, { number: index + 1 })}</dt>
            <dd>{question}</dd>
            <dt>{formatMessage({ id: 'ui.cases.employee_answer' })}</dt>
            <dd className={styles.answer}>{answer}</dd>
          </div>
        ))}
      </dl>
    </article>
  );
}

interface ResponseProps {
  readonly response: RelatedResponse;
}
