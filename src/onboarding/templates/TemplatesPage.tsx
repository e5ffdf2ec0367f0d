import { appRoutes } from '#/core/routes/appRoutes';
import { Link } from '#/core/routes/Link';
import { useHistory } from '#/core/routes/routerContext';
import { useIntl } from '#/i18n/useIntl';
import { Boundaries } from '#/ui/boundary/Boundaries';
import { Button } from '#/ui/kit/Button';
import { classNames } from '#/ui/kit/classNames';
import type { ActivityTemplate } from '../records';
import type { TemplateDesk } from './templateDesk';
import { TemplateEditor } from './TemplateEditor';
import { TemplateForm } from './TemplateForm';
import { TemplateList, type TemplateListProps } from './TemplateList';
import styles from './templates.module.css';

interface TemplatesPageProps extends Omit<TemplateListProps, 'openID' | 'genPath'> {
  readonly desk: TemplateDesk;
  /** What the address names: an id, "new", or nothing. */
  readonly templateID: string | undefined;
  /** Where the list isn't told by the commands: puts a template into it. */
  readonly keepTemplate?: (template: ActivityTemplate, isNew: boolean) => void;
}

/** The templates, and beside them the one that is open. On a phone it takes their place. */
export function TemplatesPage({ desk, templateID, keepTemplate, ...list }: TemplatesPageProps) {
  const { formatMessage } = useIntl();
  const history = useHistory();
  const genPath = (id?: number | 'new') =>
    appRoutes.genPath(`admin.adminActivities.${desk.area}.templates`, {
      templateID: id === undefined ? id : String(id),
    });
  const here = history.location.pathname;
  const openCreated = (template: ActivityTemplate) => {
    keepTemplate?.(template, true);
    // Whoever has gone elsewhere meanwhile isn't called back.
    if (history.location.pathname !== here) return;
    // Back leads from a copy to its original, but from a new one not to an empty form.
    history[templateID === 'new' ? 'replace' : 'push'](genPath(template.id));
  };
  const openID = Number(templateID);
  return (
    <div className={classNames(styles.page, templateID && styles.open)}>
      <div className={styles.list}>
        <TemplateList {...list} openID={openID} genPath={genPath} />
      </div>
      {templateID && (
        <section
          key={templateID}
          ref={showTop}
          className={styles.editor}
          aria-label={formatMessage({ id: 'console.activities.template' })}
        >
          <Button
            basic
            icon="chevron left"
            className={styles.back}
            render={<Link to={genPath()} />}
          >
            {formatMessage({ id: 'label.back' })}
          </Button>
          <Boundaries>
            {templateID === 'new' ? (
              <TemplateForm desk={desk} save={desk.create} onSaved={openCreated} />
            ) : (
              <TemplateEditor
                desk={desk}
                templateID={openID}
                listed={list.templates.find(({ id }) => id === openID)}
                onChanged={(template) => keepTemplate?.(template, false)}
                onCreated={openCreated}
              />
            )}
          </Boundaries>
        </section>
      )}
    </div>
  );
}

/** On a phone it stands where a long list was, of which perhaps the end was in sight. */
function showTop(editor: HTMLElement | null): void {
  const page = editor?.closest('main');
  if (page && editor && editor.getBoundingClientRect().top < 0) page.scrollTop = 0;
}
