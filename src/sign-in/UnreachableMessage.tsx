import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { selectIsUnreachable } from '#/tenant/selectIsUnreachable';
import { tenantThunks } from '#/tenant/tenantCommands';
import { Button } from '#/ui/kit/Button';
import { Message } from '#/ui/kit/Message';

/** Says that the company's server doesn't answer, for as long as that is so. */
export function UnreachableMessage() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const isUnreachable = useAppSelector(selectIsUnreachable);
  return (
    isUnreachable && (
      <Message kind="error" header={formatMessage({ id: 'ui.failure.server' })}>
        <p>{formatMessage({ id: 'ui.failure.server_hint' })}</p>
        <Button size="small" onClick={() => void dispatch(tenantThunks.checkTenantDomain())}>
          {formatMessage({ id: 'ui.failure.try_again' })}
        </Button>
      </Message>
    )
  );
}
