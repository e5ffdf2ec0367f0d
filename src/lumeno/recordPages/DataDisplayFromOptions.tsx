import { cloneElement, useMemo, type ReactElement } from 'react';
import { SuspenseFallback } from '#/ui/boundary/SuspenseFallback';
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
  const { data } = useAPIGet<EndpointDescription | null>({ method: 'OPTIONS', url: endpointUrl });
  const dataDisplay = useMemo(() => readFieldList(data?.data), [data]);
  return data ? cloneElement(children, { ...rest, dataDisplay }) : <SuspenseFallback />;
}
