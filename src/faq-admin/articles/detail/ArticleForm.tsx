import { pickBy } from 'es-toolkit/object';
import { useMemo } from 'react';
import type { FormValues } from '#/core/forms/formRecord';
import { useAppDispatch } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { FactList } from '#/lumeno/admin/page/FactList';
import { StoreSaveForm } from '#/lumeno/admin/page/StoreSaveForm';
import { Section } from '#/lumeno/Section';
import { CheckboxField } from '#/ui/fields/CheckboxField';
import { FormField } from '#/ui/fields/FormField';
import { TextAreaField } from '#/ui/fields/TextAreaField';
import { ExternalLink } from '#/ui/text/ExternalLink';
import type { KnowledgeArticle } from '#/agent/records';
import { knowledgeArticleThunks } from '../knowledgeArticleCommands';
import { SuggestionCount } from '../SuggestionCount';
import { writeArticleDate } from '../writeArticleDate';

export const ARTICLE_FORM = 'KnowledgeArticle';

interface ArticleFormProps {
  readonly article: KnowledgeArticle;
  readonly isEditing: boolean;
  readonly onClose: () => void;
}

export function ArticleForm({ article, isEditing, onClose }: ArticleFormProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { active, article_id: id, meta } = article;
  const saved = useMemo(() => ({ active: active === true, meta: meta ?? '' }), [active, meta]);
  const save = async (typed: FormValues) => {
    const values = {
      active: typed['active'] === true,
      meta: typeof typed['meta'] === 'string' ? typed['meta'] : '',
    };
    // A colleague may have changed the other one meanwhile.
    const changed = pickBy(values, (value, name) => value !== saved[name]);
    await dispatch(knowledgeArticleThunks.updateKnowledgeArticle(id, changed));
  };
  return (
    <StoreSaveForm
      form={ARTICLE_FORM}
      subject={id}
      initialValues={saved}
      enableReinitialize="merge"
      onSubmit={save}
      onSaved={onClose}
      onCancel={onClose}
      isEditing={isEditing}
    >
      <Section title={formatMessage({ id: 'label.general' })}>
        <SourceFacts article={article} />
        <CheckboxField
          name="active"
          toggle
          disabled={!isEditing}
          label={formatMessage({ id: 'label.active' })}
        />
        <FormField
          name="meta"
          component={TextAreaField}
          label={formatMessage({ id: 'console.articles.meta' })}
          rows={3}
          growing
          readOnly={!isEditing}
          placeholder={isEditing ? undefined : '-'}
        />
      </Section>
    </StoreSaveForm>
  );
}

/** What nobody changes here. */
function SourceFacts({ article }: { readonly article: KnowledgeArticle }) {
  const { formatMessage } = useIntl();
  const { article_url: address, kb_articles_metrics: metrics, number } = article;
  const total = metrics?.total_suggestions;
  return (
    <FactList
      facts={[
        {
          label: formatMessage({ id: 'label.source' }),
          value: article.origin_name || article.origin,
        },
        { label: formatMessage({ id: 'console.articles.number' }), value: number },
        { label: formatMessage({ id: 'label.category' }), value: article.category },
        {
          label: formatMessage({ id: 'console.articles.language' }),
          value: article.article_language_id,
        },
        {
          label: formatMessage({ id: 'console.articles.last_updated' }),
          value: writeArticleDate(article.sys_date_updated),
        },
        {
          label: formatMessage({ id: 'console.articles.total_suggestions' }),
          value: number ? (
            <SuggestionCount articleNumber={number} total={total ?? 0} />
          ) : (
            total?.toString()
          ),
        },
        {
          label: formatMessage({ id: 'console.articles.address' }),
          value: address && <ExternalLink href={address}>{address}</ExternalLink>,
          isWide: true,
        },
        {
          label: formatMessage({ id: 'label.description' }),
          value: article.article_opening,
          isWide: true,
        },
      ]}
    />
  );
}
