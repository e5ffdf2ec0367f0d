import { Link } from '#/core/routes/Link';
import type { LoadState } from '#/core/store/loadState';
import { useIntl } from '#/i18n/useIntl';
import { LoadFrame } from '#/lumeno/admin/page/LoadFrame';
import { Button } from '#/ui/kit/Button';
import { Header } from '#/ui/kit/Header';
import { List } from '#/ui/kit/List';
import { TemplateItem } from '../activities/TemplateItem';
import type { ActivityTemplate } from '../records';
import { NextTemplates } from '../templates/NextTemplates';
import styles from './schedules.module.css';

interface ScheduleTemplatePickerProps {
  readonly templates: readonly ActivityTemplate[];
  readonly state: LoadState;
  readonly onRetry: () => void;
  /** Further templates: the address of the next page, which is loaded when the end is in sight. */
  readonly next?: string | null;
  readonly onNext?: () => Promise<unknown>;
  /** Asks when people get it. */
  readonly onAdd: (template: ActivityTemplate) => void;
  /** Nothing can be added yet. */
  readonly disabled?: boolean;
  /** The page of a template. */
  readonly genPath: (template: ActivityTemplate) => string;
}

/** What a schedule can be made of: stands beside it. */
export function ScheduleTemplatePicker({
  templates,
  state,
  onRetry,
  next,
  onNext,
  onAdd,
  disabled,
  genPath,
}: ScheduleTemplatePickerProps) {
  const { formatMessage } = useIntl();
  const title = formatMessage({ id: 'console.common.templates' });
  return (
    <section className={styles.picker} aria-label={title}>
      <Header as="h3">{title}</Header>
      <div className={styles.templates}>
        <LoadFrame
          state={state}
          onRetry={onRetry}
          isEmpty={templates.length === 0}
          empty={formatMessage({ id: 'console.schedules.no_templates' })}
        >
          <List aria-label={title}>
            {templates.map((template) => (
              <TemplateItem
                key={template.id}
                template={template}
                headerAction={
                  <Button
                    primary
                    circular
                    size="small"
                    icon="add"
                    disabled={disabled}
                    aria-label={formatMessage(
                      { id: 'console.schedules.add_template' },
                      { name: template.title },
                    )}
                    onClick={() => onAdd(template)}
                  />
                }
                action={
                  <Button basic size="small" render={<Link to={genPath(template)} />}>
                    {formatMessage({ id: 'label.view' })}
                  </Button>
                }
              />
            ))}
          </List>
          {next && onNext && <NextTemplates key={next} onLoad={onNext} />}
        </LoadFrame>
      </div>
    </section>
  );
}
