import { useCallback, useMemo, useState } from 'react';
import { useInterruptedForm } from '#/core/forms/useInterruptedForm';
import { useAppDispatch } from '#/core/store/hooks';
import { useLoad } from '#/core/store/useLoad';
import { useIntl } from '#/i18n/useIntl';
import { withLabel } from '#/i18n/withLabel';
import { LeaveQuestion } from '#/lumeno/admin/LeaveQuestion';
import { LoadFrame } from '#/lumeno/admin/page/LoadFrame';
import { Section } from '#/lumeno/Section';
import { Table } from '#/lumeno/table/Table';
import { useTextColumns } from '#/lumeno/table/useTextColumns';
import { Button } from '#/ui/kit/Button';
import { NumberInput } from '#/ui/kit/NumberInput';
import { kbRelationshipThunks } from '../kbRelationshipCommands';
import {
  getNextOrder,
  KB_RELATIONSHIP_TYPES,
  sortKbRelationships,
  type KbRelationshipItem,
} from '../kbRelationships';
import { AssociateArticlesDialog } from './AssociateArticlesDialog';
import { FaqResponsesLink } from './FaqResponsesLink';
import { KbArticleLink } from './KbArticleLink';
import { KbRelationshipTools } from './KbRelationshipTools';
import styles from './KbRelationshipTools.module.css';

const { EXCLUDED, PROMOTED } = KB_RELATIONSHIP_TYPES;

const NOTHING: Readonly<Record<string, KbRelationshipItem>> = {};

const COLUMNS = {
  number: 'console.common.number',
  title: 'label.title',
  order: 'console.common.order',
  annotation: 'console.relationships.annotation',
} as const;

/** The articles that the agent may offer for a question, and in which order. Another question needs a `key` of its own. */
export function FaqKbRelationships({ faqEid }: { readonly faqEid: string }) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const [isAdding, setAdding] = useState(false);
  const load = useCallback(
    () => dispatch(kbRelationshipThunks.loadKbRelationships(faqEid)),
    [dispatch, faqEid],
  );
  const { state, answer: stored = [], setAnswer, reload } = useLoad(load);
  /** What nobody has saved yet, by article. */
  const [changes, setChanges] = useState(NOTHING);
  useInterruptedForm({
    form: 'FaqArticles',
    subject: faqEid,
    initialValues: NOTHING,
    values: changes,
    setValues: setChanges,
  });
  const items = useMemo(
    () => stored.map((item) => changes[item.eid_kb] ?? item),
    [stored, changes],
  );

  const cells = useMemo(() => {
    const change = (item: KbRelationshipItem) =>
      setChanges((old) => ({ ...old, [item.eid_kb]: { ...item, isDirty: true } }));
    const forget = (eid: string) =>
      setChanges((old) => Object.fromEntries(Object.entries(old).filter(([key]) => key !== eid)));
    return {
      number: ({ id, isFAQ, number }: KbRelationshipItem) =>
        isFAQ ? number : <KbArticleLink id={id} text={number} />,
      title: ({ id, isFAQ, title }: KbRelationshipItem) =>
        isFAQ ? <FaqResponsesLink id={id} title={title} /> : title,
      order: (item: KbRelationshipItem) => (
        <OrderInput
          label={withLabel(formatMessage({ id: 'console.common.order' }), item.title)}
          order={item.order}
          onChange={(order) =>
            change({ ...item, order, annotation: order === 0 ? EXCLUDED : PROMOTED })
          }
        />
      ),
      annotation: (item: KbRelationshipItem) => (
        <KbRelationshipTools
          title={item.title}
          annotation={item.annotation}
          canSave={item.isDirty}
          onChange={(annotation) =>
            change({
              ...item,
              annotation,
              order: annotation === EXCLUDED ? 0 : getNextOrder(items),
            })
          }
          onSave={async () => {
            await dispatch(kbRelationshipThunks.saveKbRelationship(faqEid, item));
            setAnswer((old = []) =>
              sortKbRelationships(
                old.map((one) => (one.eid_kb === item.eid_kb ? { ...item, isDirty: false } : one)),
              ),
            );
            forget(item.eid_kb);
          }}
          onDelete={async () => {
            await dispatch(kbRelationshipThunks.deleteKbRelationship(faqEid, item.eid_kb));
            setAnswer((old = []) => old.filter(({ id }) => id !== item.id));
            forget(item.eid_kb);
          }}
        />
      ),
    };
  }, [dispatch, faqEid, formatMessage, items, setAnswer]);
  const columns = useTextColumns(COLUMNS);
  const title = formatMessage({ id: 'console.relationships.articles' });
  return (
    <Section
      title={title}
      titlePost={
        <Button basic icon="add" disabled={state === 'failed'} onClick={() => setAdding(true)}>
          {formatMessage({ id: 'console.relationships.associate' })}
        </Button>
      }
    >
      <LoadFrame
        state={state}
        onRetry={reload}
        isEmpty={items.length === 0}
        empty={
          <>
            <strong>{formatMessage({ id: 'console.articles.no_relationships' })}</strong>
            {formatMessage({ id: 'console.relationships.none_hint' })}
          </>
        }
      >
        <Table
          aria-label={title}
          data={items}
          dataDisplay={columns}
          cells={cells}
          uniqueIdAttribute="eid_kb"
        />
      </LoadFrame>
      <LeaveQuestion isDirty={Object.keys(changes).length > 0} />
      {isAdding && (
        <AssociateArticlesDialog
          faqEid={faqEid}
          related={stored}
          onClose={() => setAdding(false)}
          onAdded={() => {
            setAdding(false);
            reload();
          }}
        />
      )}
    </Section>
  );
}

interface OrderInputProps {
  readonly label: string;
  readonly order: number | undefined;
  readonly onChange: (order: number) => void;
}

/** An emptied field counts as 0, but stays empty for the number that is typed next. */
function OrderInput({ label, order, onChange }: OrderInputProps) {
  const [typed, setTyped] = useState<string>();
  return (
    <NumberInput
      className={styles.order}
      min={0}
      step={1}
      aria-label={label}
      value={typed ?? order}
      onChange={({ target: { value } }) => {
        setTyped(value);
        onChange(Math.max(0, Math.trunc(Number(value))));
      }}
      onBlur={() => setTyped(undefined)}
    />
  );
}
