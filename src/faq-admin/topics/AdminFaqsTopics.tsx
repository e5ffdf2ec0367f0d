import { useState } from 'react';
import { appRoutes } from '#/core/routes/appRoutes';
import { Redirect } from '#/core/routes/Redirect';
import type { RouteViewProps } from '#/core/routes/routeView';
import { readChoices, readPaging, writeChoices } from '../list/faqListAddress';
import { TopicList } from './TopicList';
import { TopicView } from './TopicView';

/** All topics, or the one that the address names. */
export function AdminFaqsTopics({
  params: { page = '1', departmentID = '0', applicationEID = '0' },
  location: { search },
}: RouteViewProps<'admin.faqsV2.topics'>) {
  const genPath = (topic: string, from: number | string = page) =>
    appRoutes.genPath('admin.faqsV2.topics', {
      page: from,
      // Without it the topic would stand in its place.
      departmentID,
      applicationEID: topic,
    });
  const isList = applicationEID === '0';
  // Whoever comes from elsewhere begins with the first topics.
  const isTurned = isList && readPaging(readChoices(search, 'app')).page > 1;
  const [hasBegun, setBegun] = useState(!isTurned);
  if (!hasBegun && !isTurned) setBegun(true);
  if (!hasBegun) return <Redirect to={genPath('0') + writeChoices(search, 'app', { page: 1 })} />;
  if (isList) return <TopicList search={search} genPath={genPath} />;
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
