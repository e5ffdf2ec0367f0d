import { useState } from 'react';
import type { KeywordGroup } from './records';

interface Opened {
  readonly phrase?: string;
  readonly group?: KeywordGroup;
}

/**
 * The group whose place among all the address names. Other groups may come while somebody reads its phrases, in another
 * order or without it: the person goes on with the same.
 */
export function useOpenedGroup(
  groups: readonly KeywordGroup[] | undefined,
  phrase?: string,
): KeywordGroup | undefined {
  const [last, setOpened] = useState<Opened>({});
  let opened = last;
  const isOther = last.phrase !== phrase;
  if (isOther || !last.group) {
    const group = phrase ? groups?.[Number(phrase)] : undefined;
    opened = { phrase, group };
    if (isOther || group) setOpened(opened);
  }
  const { group } = opened;
  return groups?.find(({ keywords }) => keywords === group?.keywords && group) ?? group;
}
