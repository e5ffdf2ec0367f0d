import { joinNames } from '#/i18n/joinNames';
import { useIntl } from '#/i18n/useIntl';
import { Message } from '#/ui/kit/Message';

interface ModuleErrorProps {
  readonly moduleName: string;
  readonly moduleOptions: readonly string[];
}

/** Stands in for a field, a cell or an action of a kind that doesn't exist. */
export function ModuleError({ moduleName, moduleOptions }: ModuleErrorProps) {
  const { formatMessage } = useIntl();
  const values = { name: moduleName, options: joinNames(moduleOptions) };
  return (
    <Message kind="error" size="tiny">
      {formatMessage({ id: 'console.lumeno.unknown_module' }, values)}
    </Message>
  );
}
