import type { ReactNode } from 'react';
import { Header, type HeaderProps } from '#/ui/kit/Header';
import { TitleRow } from './TitleRow';

export interface TitleProps extends Omit<HeaderProps, 'title' | 'sub' | 'children'> {
  /** Without it no heading is drawn. */
  readonly title?: string;
  readonly titleAs?: HeaderProps['as'];
  readonly titleSub?: string;
  readonly titlePre?: ReactNode;
  /** Stands at the far end. */
  readonly titlePost?: ReactNode;
}

/** A heading with room for buttons around it: `<Title title="Members" titleSub="12 people" titlePost={<Button ... />} />`. */
export function Title({
  title,
  titleAs = 'h3',
  titleSub,
  titlePre,
  titlePost,
  ...rest
}: TitleProps) {
  return (
    <TitleRow pre={titlePre} post={titlePost}>
      {title && (
        <Header as={titleAs} sub={titleSub} {...rest}>
          {title}
        </Header>
      )}
    </TitleRow>
  );
}
