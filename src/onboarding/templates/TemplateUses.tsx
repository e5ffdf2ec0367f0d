import { uniqBy } from 'es-toolkit/array';
import { appRoutes } from '#/core/routes/appRoutes';
import { Link } from '#/core/routes/Link';
import { useIntl } from '#/i18n/useIntl';
import { Section } from '#/lumeno/Section';
import { List } from '#/ui/kit/List';
import { ListEntry } from '#/ui/kit/ListEntry';
import type { ActivityTemplate } from '../records';
import type { TemplateDesk } from './templateDesk';

interface TemplateUsesProps extends Pick<TemplateDesk, 'area'> {
  readonly template: ActivityTemplate;
}

/** The schedules in which a template stands. */
export function TemplateUses({ area, template }: TemplateUsesProps) {
  const { formatMessage } = useIntl();
  const uses = uniqBy(template.schedule_with_interval ?? [], ({ id }) => id);
  return (
    <Section
      title={formatMessage({ id: 'console.activities.schedules' }, { count: uses.length })}
      titleAs="h3"
    >
      {uses.length === 0 ? (
        <p>{formatMessage({ id: 'console.activities.unused' })}</p>
      ) : (
        <List divided selection>
          {uses.map((use) => (
            <ListEntry
              key={use.id}
              header={use.schedule_name}
              description={use.schedule_description}
              render={
                <Link
                  to={appRoutes.genPath(`admin.adminActivities.${area}.schedule`, {
                    scheduleID: String(use.schedule_id),
                  })}
                />
              }
            />
          ))}
        </List>
      )}
    </Section>
  );
}
