import { cloneElement, Fragment, type ReactElement, type ReactNode } from 'react';
import { Icon } from './Icon';

export interface BreadcrumbItem {
  readonly text: string;
  /** The link that leads there: `<Link to={path} />`. The last item needs none. */
  readonly render?: ReactElement<{ children?: ReactNode }>;
}

/** The way to the open page, from the outermost: `<Breadcrumb aria-label="Category" items={[{ text: 'Shop', render: <Link to={shop} /> }, { text: 'Laptops' }]} />`. */
export function Breadcrumb({
  items,
  'aria-label': label,
}: {
  readonly items: readonly BreadcrumbItem[];
  readonly 'aria-label': string;
}) {
  return (
    <nav className="ui breadcrumb" aria-label={label}>
      {items.map((item, index) => (
        <Fragment key={`${index} ${item.text}`}>
          {index > 0 && <Icon name="chevron right" />}
          {item.render ? (
            cloneElement(item.render, { children: item.text })
          ) : (
            <span aria-current={index === items.length - 1 ? 'page' : undefined}>{item.text}</span>
          )}
        </Fragment>
      ))}
    </nav>
  );
}
