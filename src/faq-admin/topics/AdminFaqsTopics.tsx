import { useState } from 'react';
import { appRoutes } from '#/core/routes/appRoutes';
import { Redirect } from '#/core/routes/Redirect';
import type { RouteViewProps } from '#/core/routes/routeView';
import { useListAddress } from '#/lumeno/admin/page/useListAddress';
import { TopicList } from './TopicList';
import { TopicView } from './TopicView';

/** All topics, or the one that the address names. */
export function AdminFaqsTopics({
  params: { page = '1', departmentID = '0', applicationEID = '0' },
  location,
}: RouteViewProps<'admin.faqsV2.topics'>) {
  const genPath = (topic: string, from: number | string = page) =>
    appRoutes.genPath('admin.faqsV2.topics', {
      page: from,
      // Without it the topic would stand in its place.
      departmentID,
      applicationEID: topic,
    });
  const isList = applicationEID === '0';
  const address = useListAddress(location, {
    perPage: 10,
    afterResize: 'same page',
    family: 'app',
    steps: 'push',
    genPath: () => genPath('0'),
  });
  // Whoever comes from elsewhere begins with the first topics.
  const isTurned = isList && address.page > 1;
  const [hasBegun, setBegun] = useState(!isTurned);
  if (!hasBegun && !isTurned) setBegun(true);
  if (!hasBegun) return <Redirect to={address.genPath({})} />;
  const { search } = location;
  if (isList) {
    return (
      <TopicList address={address} genTopicPath={(eid) => genPath(eid, address.page) + search} />
    );
  }
  return (
    <TopicView
      key={applicationEID}
      applicationEID={applicationEID}
      departmentID={Number(departmentID)}
      search={search}
      genPath={genPath}
    />
  );
}
