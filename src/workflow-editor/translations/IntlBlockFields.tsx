import { isPlain } from '#/core/forms/areValuesEqual';
import type { FieldPath } from '#/core/forms/fieldPath';
import { useIntl } from '#/i18n/useIntl';
import { Header } from '#/ui/kit/Header';
import { Segment } from '#/ui/kit/Segment';
import type { EditedBlock } from '../records';
import styles from './IntlAppPage.module.css';
import { IntlKeyLaunchButton } from './IntlKeyLaunchButton';

interface IntlBlockFieldsProps {
  readonly block: EditedBlock;
  readonly path: FieldPath;
}

/** What nobody reads. */
const SKIPPED: readonly string[] = [
  'id',
  'map',
  'template',
  'type',
  'inputValue',
  'inputType',
  'realUser',
  'isTellwyn',
  'user_id',
];

/** The texts of one block, also those in its lists and records. */
export function IntlBlockFields({ block, path }: IntlBlockFieldsProps) {
  const { formatMessage } = useIntl();
  const { type, template } = block;
  return (
    <Segment>
      <Header
        as="h2"
        size="small"
        sub={formatMessage({ id: 'console.intl.template' }, { template: template ?? '' })}
      >
        {formatMessage({ id: 'console.intl.type' }, { type })}
      </Header>
      {Object.entries(block).map(([name, value]) => (
        <BlockEntry key={name} name={name} value={value} path={[...path, name]} />
      ))}
    </Segment>
  );
}

interface EntryProps {
  readonly name: string;
  readonly value: unknown;
  readonly path: FieldPath;
}

function BlockEntry({ name, value, path }: EntryProps) {
  if (typeof value !== 'string' && typeof value !== 'object') return <Unsupported path={path} />;
  if (value === null) return <Unsupported path={path} />;
  if (SKIPPED.includes(name)) return null;
  if (typeof value === 'string') {
    return <IntlKeyLaunchButton name={name} value={value} path={path} />;
  }
  return (
    <div className={styles.list}>
      <Header as="h3" size="small">
        {name}
      </Header>
      {Array.isArray(value) ? (
        value.map((item: unknown, place) => (
          // oxlint-disable-next-line react/no-array-index-key -- the place is all that they have
          <div key={place} className={styles.item}>
            <Header as="h4" size="small">{`[${place}]`}</Header>
            <Members record={item} path={[...path, place]} />
          </div>
        ))
      ) : (
        <Members record={value} path={path} />
      )}
    </div>
  );
}

/** What isn't a text is shown, but can't be translated: a key in its place would change what the block does. */
function Members({
  record,
  path,
}: Omit<EntryProps, 'name' | 'value'> & { readonly record: unknown }) {
  if (!isPlain(record)) return null;
  return Object.entries(record).map(
    ([name, value]) =>
      !SKIPPED.includes(name) && (
        <IntlKeyLaunchButton key={name} name={name} value={value} path={[...path, name]} />
      ),
  );
}

function Unsupported({ path }: { readonly path: FieldPath }) {
  const { formatMessage } = useIntl();
  return (
    <p className={styles.unsupported}>
      {formatMessage({ id: 'console.intl.not_supported' }, { path: path.join(',') })}
    </p>
  );
}
