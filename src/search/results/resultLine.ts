import type { ListItemProps } from '#/ui/lists/ListItem';

/** A line of results. Without `to` there is no page to open yet, and it only tells. */
export interface ResultLineProps<Result> extends Pick<
  ListItemProps,
  'to' | 'active' | 'activeEmpty' | 'onClick'
> {
  readonly result: Result;
  readonly userInput: string;
}
