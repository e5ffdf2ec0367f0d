import { useIntl } from '#/i18n/useIntl';
import { withLabel } from '#/i18n/withLabel';
import { Loader } from '#/ui/kit/Loader';
import { getIdFromAddress } from '../getIdFromAddress';
import { LOCATION_TREE } from '../hierarchy/hierarchyTrees';
import { translateTypeName } from '../hierarchy/translateTypeName';
import { useHierarchyPath } from '../hierarchy/useHierarchyPath';
import { describeLocation } from './describeLocation';
import type { ProfileRecord } from './records';

interface UserLocationDetailsProps {
  readonly user: Pick<ProfileRecord, 'location' | 'remote_worker'>;
  /** Another place than the person's own. */
  readonly idLocation?: number;
  readonly hideRemoteWorker?: boolean;
}

/** Where somebody works: the city, then the building and the floor. */
export function UserLocationDetails({
  user,
  idLocation = getIdFromAddress(user.location),
  hideRemoteWorker = false,
}: UserLocationDetailsProps) {
  const intl = useIntl();
  const { path, isLoading } = useHierarchyPath(LOCATION_TREE, idLocation);
  if (!user.location) return null;
  if (isLoading) return <Loader inline size="small" />;
  if (path.length === 0) return intl.formatMessage({ id: 'label.not_available' });

  const { address, parts } = describeLocation(path);
  return (
    <>
      {address.map((line) => (
        <div key={line}>{line}</div>
      ))}
      {parts.map(({ name, type }) => {
        const label = translateTypeName(intl, type);
        return (
          <div key={type}>
            {label && <b>{withLabel(label)}</b>}
            {name}
          </div>
        );
      })}
      {user.remote_worker && !hideRemoteWorker && (
        <div>({intl.formatMessage({ id: 'label.remote_worker' })})</div>
      )}
    </>
  );
}
