import type { FieldPath } from '#/core/forms/fieldPath';
import { useIntl } from '#/i18n/useIntl';
import { Header } from '#/ui/kit/Header';
import { Segment } from '#/ui/kit/Segment';
import { IntlKeyLaunchButton } from './IntlKeyLaunchButton';

interface IntlNavBlockFieldsProps {
  readonly type: string;
  readonly fields: object;
  readonly path: FieldPath;
}

/** The texts of one part of the frame around the blocks. */
export function IntlNavBlockFields({ type, fields, path }: IntlNavBlockFieldsProps) {
  const { formatMessage } = useIntl();
  return (
    <Segment>
      <Header as="h2" size="small">
        {formatMessage({ id: 'console.intl.nav' }, { type })}
      </Header>
      {Object.entries(fields).map(
        ([name, value]) =>
          name !== 'hide' &&
          typeof value === 'string' && (
            <IntlKeyLaunchButton key={name} name={name} value={value} path={[...path, name]} />
          ),
      )}
    </Segment>
  );
}
