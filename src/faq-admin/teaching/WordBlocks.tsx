import { useEffect, type ReactNode } from 'react';
import { tellSuccess } from '#/backend/toasts/tellSuccess';
import type { Command } from '#/core/store/command';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { useIntl } from '#/i18n/useIntl';
import { FormField } from '#/ui/fields/FormField';
import { Label } from '#/ui/kit/Label';
import { BlockFrame } from '#/workflow/blocks/BlockFrame';
import type { BlockProps } from '#/workflow/blocks/createBlock';
import { useBlockError } from '#/workflow/blocks/useBlockError';
import { agentFaqThunks } from '../agentFaqCommands';
import { faqLookupThunks } from '../faqLookupCommands';
import { faqTeachThunks } from '../teachCommands';
import { getTeachScratch } from '../teachScratch';
import { PhraseList } from './PhraseList';
import styles from './teaching.module.css';
import type {
  newWordDefinition,
  phrasesDefinition,
  synonymDefinition,
} from './teachingDefinitions';
import { useKeepOnBack } from './useKeepOnBack';
import { useSaveOnNext } from './useSaveOnNext';

/** What else people say when they want to know this. */
export function PhrasesBlock({
  id,
  buttonAddEntryText,
  placeholder,
  readOnly,
}: BlockProps<typeof phrasesDefinition>) {
  useKeepOnBack();
  return (
    <BlockFrame className="blocks-top">
      <PhraseList
        name={id}
        addText={buttonAddEntryText}
        placeholder={placeholder}
        readOnly={readOnly}
        error={useBlockError()}
      />
    </BlockFrame>
  );
}

/** A new keyword for the template, beside those that it has. */
export function NewWordBlock({ id, readOnly }: BlockProps<typeof newWordDefinition>) {
  const { formatMessage } = useIntl();
  const { entityList, isLoadingEntityList } = useAppSelector(({ adminFaqs }) => adminFaqs);
  useKnownWords((template) => agentFaqThunks.searchEntityByArchetype(template), true);
  useKeepOnBack();
  const words = formatMessage({ id: 'console.teach.known_words' });
  return (
    <BlockFrame className="blocks-top">
      <FormField
        name={id}
        label={formatMessage({ id: 'console.teach.new_word' })}
        placeholder={formatMessage({ id: 'console.teach.add_word' })}
        loading={isLoadingEntityList}
        readOnly={readOnly}
        formError={useBlockError()}
      />
      <KnownWords title={words}>{entityList.map(toLabel)}</KnownWords>
    </BlockFrame>
  );
}

/** Other words for the chosen keyword. */
export function SynonymsBlock({
  id,
  dontLoadExistingSynonym,
  multiSynonym,
  readOnly,
}: BlockProps<typeof synonymDefinition>) {
  const { formatMessage } = useIntl();
  const error = useBlockError();
  const { entitySynonymList, isLoadingEntitySynonymList: loading } = useAppSelector(
    ({ adminFaqs }) => adminFaqs,
  );
  useKnownWords(
    (template) => faqLookupThunks.searchEntitySynonymByArchetype(template),
    !dontLoadExistingSynonym,
  );
  useKeepOnBack();
  const placeholder = formatMessage({ id: 'console.teach.add_synonym' });
  const field = { name: id, placeholder, loading, readOnly };
  return (
    <BlockFrame className="blocks-top">
      {multiSynonym ? (
        <PhraseList {...field} error={error} />
      ) : (
        <FormField
          {...field}
          label={formatMessage({ id: 'console.teach.synonym' })}
          formError={error}
        />
      )}
      {!dontLoadExistingSynonym && (
        <KnownWords title={formatMessage({ id: 'console.teach.known_synonyms' })}>
          {entitySynonymList.map(toLabel)}
        </KnownWords>
      )}
    </BlockFrame>
  );
}

/** Adds the new synonyms to the keyword, with the press on Next. */
export function SaveSynonymsBlock() {
  const dispatch = useAppDispatch();
  useSaveOnNext(async () => {
    await dispatch(faqTeachThunks.updateEntityValueInstance());
    dispatch(tellSuccess('console.teach.entity_updated'));
  });
  return <BlockFrame />;
}

function useKnownWords(
  load: (template: string) => Command<Promise<unknown>>,
  isWanted: boolean,
): void {
  const dispatch = useAppDispatch();
  const template = useAppSelector((state) => getTeachScratch(state).selected_template?.template);
  useEffect(() => {
    // The client tells of a failure.
    if (isWanted && template) dispatch(load(template)).catch(passOver);
    // oxlint-disable-next-line react/exhaustive-deps -- the command is written anew at every drawing
  }, [dispatch, isWanted, template]);
}

const toLabel = ({ eid, label }: { readonly eid: string; readonly label: string }) => (
  <Label key={eid}>{label}</Label>
);

interface KnownWordsProps {
  readonly title: string;
  readonly children: readonly ReactNode[];
}

function KnownWords({ title, children }: KnownWordsProps) {
  if (children.length === 0) return null;
  return (
    <section aria-label={title} className={styles.known}>
      <h3>{title}</h3>
      <div>{children}</div>
    </section>
  );
}
