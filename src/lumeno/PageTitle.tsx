import type { ReactNode } from 'react';
import { usePageTitle } from '#/core/routes/pageTitles';
import { Header } from '#/ui/kit/Header';
import { TitleRow } from './TitleRow';

export interface PageTitleProps {
  /** The page's heading, and the window's title. */
  readonly title?: string;
  readonly sub?: string;
  /** Stands before the heading, mostly a button that leads back. */
  readonly pre?: ReactNode;
  /** Stands at the far end, mostly the page's buttons. */
  readonly post?: ReactNode;
}

/** Heads a page: `<PageTitle title="Details" sub="Interactions" pre={<HistoryBackButton />} />`. */
export function PageTitle({ title, sub, pre, post }: PageTitleProps) {
  return (
    <TitleRow pre={pre} post={post}>
      {title && <PageHeading title={title} sub={sub} />}
    </TitleRow>
  );
}

function PageHeading({ title, sub }: { readonly title: string; readonly sub?: string }) {
  usePageTitle(sub ? `${title} - ${sub}` : title);
  return (
    <Header as="h2" sub={sub}>
      {title}
    </Header>
  );
}
