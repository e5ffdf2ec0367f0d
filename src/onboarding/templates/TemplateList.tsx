import { useEffect, useRef } from 'react';
import { Link } from '#/core/routes/Link';
import { useLoad } from '#/core/store/useLoad';
import { useIntl } from '#/i18n/useIntl';
import { LoadFrame } from '#/lumeno/admin/page/LoadFrame';
import { Button } from '#/ui/kit/Button';
import { List } from '#/ui/kit/List';
import { TemplateItem } from '../activities/TemplateItem';
import type { ActivityTemplate } from '../records';
import { NextTemplates } from './NextTemplates';
import styles from './templates.module.css';

export interface TemplateListProps {
  readonly templates: readonly ActivityTemplate[];
  /** The address of the next page. */
  readonly next: string | null;
  /** Loads the first page. Keep it in a `useCallback`. */
  readonly loadFirst: () => Promise<unknown>;
  readonly loadMoreTemplates: () => Promise<unknown>;
  /** Of the template that is open beside the list. */
  readonly openID: number;
  readonly genPath: (templateID: number | 'new') => string;
}

/** Every activity that can be planned, with the way to write another. */
export function TemplateList({
  templates,
  next,
  loadFirst,
  loadMoreTemplates,
  openID,
  genPath,
}: TemplateListProps) {
  const { formatMessage } = useIntl();
  const { state, reload } = useLoad(loadFirst);
  const isEmpty = templates.length === 0;
  const cards = useRef<HTMLDivElement>(null);
  const last = useRef(openID);
  useEffect(() => {
    // The one that is open, or from which somebody comes back.
    const link = cards.current?.querySelector<HTMLElement>(`a[href$="/${openID || last.current}"]`);
    link?.closest('li')?.scrollIntoView?.({ block: 'nearest' });
    const isBack = !openID && last.current;
    if (isBack && document.activeElement === document.body) link?.focus({ preventScroll: true });
    last.current = openID;
  }, [isEmpty, openID]);
  return (
    <>
      <Button primary icon="add" render={<Link to={genPath('new')} />}>
        {formatMessage({ id: 'console.activities.create_template' })}
      </Button>
      <div ref={cards} className={styles.cards}>
        <LoadFrame
          state={state === 'failed' && !isEmpty ? 'outdated' : state}
          onRetry={reload}
          isEmpty={isEmpty}
          empty={formatMessage({ id: 'console.activities.no_templates' })}
        >
          <List
            className={styles.grid}
            aria-label={formatMessage({ id: 'console.activities.templates' })}
          >
            {templates.map((template) => (
              <TemplateItem
                key={template.id}
                template={template}
                to={genPath(template.id)}
                active={template.id === openID}
              />
            ))}
          </List>
          {next && state === 'ready' && <NextTemplates key={next} onLoad={loadMoreTemplates} />}
        </LoadFrame>
      </div>
    </>
  );
}
