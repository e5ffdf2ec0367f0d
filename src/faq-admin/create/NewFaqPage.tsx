/*
 * Leads from a typed name to a new question, by one of two ways. Without a topic the name is first
 * searched for: submitting puts it into the address, the address sets the term, and the term
 * starts the loading of candidates, from which a question can be created. Within a topic the topic
 * is loaded first, and submitting the name creates the question directly. Both ways share
 * `NameForm` for the input and `useFaqCreation` for the creation. Without a department there is
 * only an error message.
 */
import { useCallback, useState } from 'react';
import { appRoutes } from '#/core/routes/appRoutes';
import type { RouteViewProps } from '#/core/routes/routeView';
import { useInterruptedText } from '#/core/forms/useInterruptedText';
import { useAppDispatch } from '#/core/store/hooks';
import { useLoad } from '#/core/store/useLoad';
import { useIntl } from '#/i18n/useIntl';
import { withLabel } from '#/i18n/withLabel';
import { ConsolePage } from '#/lumeno/admin/page/ConsolePage';
import { LoadFrame } from '#/lumeno/admin/page/LoadFrame';
import { Button } from '#/ui/kit/Button';
import { Field } from '#/ui/kit/Field';
import { Form } from '#/ui/kit/Form';
import { Input } from '#/ui/kit/Input';
import { Message } from '#/ui/kit/Message';
import { faqLookupThunks } from '../faqLookupCommands';
import { tellwynApplicationThunks } from '../tellwynApplicationCommands';
import { FaqCandidates } from './FaqCandidates';
import styles from './NewFaqPage.module.css';
import { useFaqCreation } from './useFaqCreation';

type NewFaqProps = RouteViewProps<'admin.faqsV2.new'>;

/** Creates a question, once it is clear that nothing answers it yet. In a topic it is created at once. */
export function NewFaqPage(props: NewFaqProps) {
  const { formatMessage } = useIntl();
  // In these paths "0" means that a part isn't set, so a missing topic and "0" are treated alike.
  const { departmentID, applicationEID = '0' } = props.params;
  // Two components instead of one with branches, because each way calls hooks of its own.
  const Body = applicationEID === '0' ? SearchedFaq : TopicFaq;
  return (
    <ConsolePage
      title={formatMessage({ id: 'console.new_faq.title' })}
      sub={formatMessage({ id: 'label.admin_faqs_v2' })}
      backTo={appRoutes.genPath('admin.faqsV2.list', { page: 1 })}
    >
      {departmentID && departmentID !== '0' ? (
        <Body {...props} />
      ) : (
        <Message kind="error" header={formatMessage({ id: 'console.new_faq.no_department' })} />
      )}
    </ConsolePage>
  );
}

/** The address keeps what was searched for. */
function SearchedFaq({ params, history, location }: NewFaqProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { departmentID = '', categoryID = '0', intentSearch = '0' } = params;
  const place = { departmentID, categoryID, applicationEID: '0' };
  // The term is what was searched for, while `name` is what stands in the input. They differ as
  // soon as somebody types on, and creation from the candidates uses the term, since the
  // candidates belong to it.
  const term = intentSearch === '0' ? '' : intentSearch;
  const [name, setName] = useState(term);
  const { isCreating, create } = useFaqCreation(place);
  // The callback changes with the term, so that each new term has a load of its own.
  const { state, answer, reload } = useLoad(
    useCallback(async () => {
      // Nothing has been searched for yet, so no request is made.
      if (!term) return undefined;
      // Whoever has looked at one of them comes back to the same list.
      const last = dispatch((_, getState) => getState().adminFaqs.topCandidateFaqsMatches);
      // The store keeps the last matches with their name. They are reused only if that name is
      // exactly the current term.
      if (last.name === term) return { found: last, term };
      const load = faqLookupThunks.loadTopCandidateFaqsMatches({ input_text: term });
      const found = await dispatch(load);
      // The result is paired with its term so that the render can tell which search it belongs to.
      // "dropped" has no candidates to pair and is passed on as it is.
      return found === 'dropped' ? found : { found, term };
    }, [dispatch, term]),
  );

  const search = (text: string) => {
    const path = appRoutes.genPath('admin.faqsV2.new', { ...place, intentSearch: text || '0' });
    // Replacing the entry keeps single searches out of the browser history, so going back leaves
    // the page. The query string is carried over because `genPath` gets only the path parameters.
    history.replace(path + location.search);
  };
  // After a change from "vpn" to "printer" the answer at hand may still be that for "vpn". It must
  // not be shown, or a question named "printer" would be offered beside the wrong matches.
  const isCurrent = answer?.term === term;
  return (
    <>
      <NameForm
        name={name}
        onChange={setName}
        isBusy={isCreating}
        isSearching={Boolean(term) && state === 'loading'}
        done={term}
        label={formatMessage({ id: 'console.new_faq.search' })}
        onSubmit={search}
      />
      {term && (
        <LoadFrame state={state} onRetry={reload} isEmpty={!isCurrent}>
          {isCurrent && (
            <FaqCandidates
              candidates={answer.found}
              place={{ ...place, intentSearch: name.trim() || '0' }}
              isCreating={isCreating}
              onCreate={(match) => void create(term, match)}
            />
          )}
        </LoadFrame>
      )}
    </>
  );
}

function TopicFaq({ params }: NewFaqProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { departmentID = '', categoryID = '0', applicationEID = '' } = params;
  const [name, setName] = useInterruptedText({ form: 'NewFaq' });
  const { isCreating, create } = useFaqCreation({ departmentID, categoryID, applicationEID });
  // The topic gives the hint above the name and is passed on by name to `create`, so the form
  // waits for it.
  const {
    state,
    answer: topic,
    reload,
  } = useLoad(
    useCallback(
      () => dispatch(tellwynApplicationThunks.loadTellwynAppByEid(applicationEID)),
      [dispatch, applicationEID],
    ),
  );
  // The children are evaluated before the frame decides whether to show them. That is why `topic`
  // is checked again inside, although `isEmpty` covers a missing one.
  return (
    <LoadFrame state={state} onRetry={reload} isEmpty={!topic}>
      <NameForm
        name={name}
        onChange={setName}
        isBusy={isCreating}
        hint={topic && withLabel(formatMessage({ id: 'console.topics.one' }), topic.name)}
        label={formatMessage({ id: 'console.new_faq.create' })}
        onSubmit={(text) => void create(text, undefined, topic?.name)}
      />
    </LoadFrame>
  );
}

interface NameFormProps {
  readonly name: string;
  readonly onChange: (name: string) => void;
  readonly isBusy: boolean;
  readonly isSearching?: boolean;
  /** What was asked for last: nobody has to ask for it again. */
  readonly done?: string;
  readonly hint?: string;
  /** What the button says. */
  readonly label: string;
  readonly onSubmit: (name: string) => void;
}

function NameForm(props: NameFormProps) {
  const { name, onChange, isBusy, isSearching = false, done, hint, label, onSubmit } = props;
  const { formatMessage } = useIntl();
  // Holds back the error for an empty name until the input has been left or the form submitted.
  const [isTouched, setTouched] = useState(false);
  const text = name.trim();
  return (
    <Form
      className={styles.form}
      onSubmit={() => {
        // Set before the check below, so that submitting an empty form shows the error instead of
        // doing nothing.
        setTouched(true);
        // Repeats what the button checks, and adds the empty name. The button stays enabled for an
        // untouched, empty input so that pressing it brings up the error, but is disabled for
        // blanks alone or for the text last searched. In a topic `done` is undefined and holds
        // nothing back.
        if (text && text !== done && !isBusy) onSubmit(text);
      }}
    >
      <Field
        required
        label={formatMessage({ id: 'console.faqs.name' })}
        hint={hint}
        error={isTouched && !text && formatMessage({ id: 'ui.form.required' })}
      >
        <Input
          // oxlint-disable-next-line jsx-a11y/no-autofocus -- the page is there to type this
          autoFocus
          value={name}
          disabled={isBusy}
          loading={isSearching}
          onChange={(event) => onChange(event.target.value)}
          onBlur={() => setTouched(true)}
        />
      </Field>
      <Button
        type="submit"
        primary
        loading={isBusy}
        disabled={name !== '' && (!text || text === done)}
      >
        {label}
      </Button>
    </Form>
  );
}
