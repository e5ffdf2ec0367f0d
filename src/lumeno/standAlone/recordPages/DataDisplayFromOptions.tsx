import { cloneElement, useMemo, type ReactElement } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { SuspenseFallback } from '#/ui/boundary/SuspenseFallback';
import { LoadFailure } from '#/ui/text/LoadFailure';
import { useAPIGet } from '../authentication/useAPIGet';
import { readFieldList, type EndpointDescription } from './readFieldList';

interface DataDisplayFromOptionsProps {
  /** The address of a list. */
  readonly endpointUrl: string;
  readonly children: ReactElement<Readonly<Record<string, unknown>>>;
  /** Everything else goes to the page inside. */
  readonly [extra: string]: unknown;
}

/**
 * Gives a page the fields that the server describes:
 * `<DataDisplayFromOptions endpointUrl={url}><SectionList endpointUrl={url} /></DataDisplayFromOptions>`.
 */
export function DataDisplayFromOptions({
  endpointUrl,
  children,
  ...rest
}: DataDisplayFromOptionsProps) {
  const { formatMessage } = useIntl();
  const { data, isError, refetch } = useAPIGet<EndpointDescription | null>({
    method: 'OPTIONS',
    url: endpointUrl,
  });
  const dataDisplay = useMemo(() => readFieldList(data?.data), [data]);
  if (data) return cloneElement(children, { ...rest, dataDisplay });
  if (!isError) return <SuspenseFallback />;
  return (
    <LoadFailure header={formatMessage({ id: 'ui.load.failed' })} onTry={() => void refetch()} />
  );
}
