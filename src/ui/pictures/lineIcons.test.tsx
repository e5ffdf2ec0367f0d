/*
 * Checks that the icon names listed by hand agree with the drawings, which load separately, and
 * that icons render with the right class, colour and paths.
 */
import { render, waitFor } from '@testing-library/react';
import { expect, it } from 'vitest';
import { ACTIVITY_DRAWINGS } from './drawings/activityDrawings';
import { ANNOUNCEMENT_DRAWINGS } from './drawings/announcementDrawings';
import { CARD_DRAWINGS } from './drawings/cardDrawings';
import { LINE_ICONS } from './lineIcons';

it('draws every icon of a group as soon as the group has loaded', async () => {
  const { AnnouncementIcons, CardIcons, OnboardActivityIcons } = LINE_ICONS;
  // Arrays are compared in order, so a new name has to stand at the same place in the list and in
  // the drawings.
  expect(Object.keys(AnnouncementIcons)).toEqual(Object.keys(ANNOUNCEMENT_DRAWINGS));
  expect(Object.keys(CardIcons)).toEqual(Object.keys(CARD_DRAWINGS));
  expect(Object.keys(OnboardActivityIcons)).toEqual(Object.keys(ACTIVITY_DRAWINGS));

  const { container } = render(
    <>
      <AnnouncementIcons.Alert />
      <CardIcons.Survey className="x y" color="#123" />
      <CardIcons.Todo className="" />
    </>,
  );
  const icons = [...container.querySelectorAll('svg')];
  expect(icons.map((icon) => icon.getAttribute('class'))).toEqual([
    'primary icon',
    'primary icon x y',
    'primary icon',
  ]);
  const fills = icons.map((icon) => icon.firstElementChild?.getAttribute('fill'));
  expect(fills).toEqual(['#F00', '#123', '#F00']);
  // The drawings arrive through a dynamic import, hence the wait. Six paths are two for each of
  // the three icons.
  await waitFor(() => expect(container.querySelectorAll('path[d]')).toHaveLength(6));
});
