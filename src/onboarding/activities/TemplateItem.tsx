import type { ComponentProps } from 'react';
import { useIntl } from '#/i18n/useIntl';
import type { ActivityTemplate } from '../records';
import { ActivityItem } from './ActivityItem';
import { dueDateLabel } from './dueDateLabel';

interface TemplateItemProps extends Omit<
  ComponentProps<typeof ActivityItem>,
  'template' | 'isBrief' | 'meta' | 'ribbon'
> {
  readonly template: ActivityTemplate;
}

/** A template as those see it who plan with it: with the time that people have, and whether it is out of use. */
export function TemplateItem({ template, ...rest }: TemplateItemProps) {
  const { formatMessage } = useIntl();
  const isArchived = template.status === 'ARCHIVED';
  return (
    <ActivityItem
      {...rest}
      template={template}
      isBrief
      meta={dueDateLabel(template, formatMessage)}
      ribbon={isArchived ? formatMessage({ id: 'console.activities.archived' }) : undefined}
    />
  );
}
