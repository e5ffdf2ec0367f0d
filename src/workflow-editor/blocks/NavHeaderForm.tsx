/*
 * Edits the nav record of a task in a store form of its own. Background, toolbar and footer each
 * have a switch that writes into this form, and the component reads the switches back from the
 * store to decide which fields to draw. So a click on a switch goes through the form's state and
 * returns as a render that adds or removes that part's fields.
 */
import { getFormValue } from '#/core/forms/formSelectors';
import { useAppSelector } from '#/core/store/hooks';
import type { RootState } from '#/core/store/rootState';
import type { MessageId } from '#/i18n/messageIds';
import { useIntl } from '#/i18n/useIntl';
import { CheckboxField } from '#/ui/fields/CheckboxField';
import { DropdownField } from '#/ui/fields/DropdownField';
import { ErrorForm } from '#/ui/fields/ErrorForm';
import { FormField } from '#/ui/fields/FormField';
import type { WorkflowNav } from '#/workflow/records';
import { BLOCK_TYPE_KEYS, BlockTypes } from '../blockTypes';
import styles from './blocks.module.css';

interface NavHeaderFormProps {
  /** What the form begins with. */
  readonly nav: WorkflowNav | undefined;
  /**
   * Names the form in the store and keys it, so each task has its own values and errors.
   */
  readonly taskId: number;
}

/**
 * Worked out once, when the module loads, so the dropdown gets the same array at every render.
 * Without the block type or its templates the list is empty.
 */
const TEMPLATES = (BlockTypes.get(BLOCK_TYPE_KEYS.BLOCK_BACKGROUND)?.templates ?? []).map(
  (template) => ({ value: template, text: template }),
);

/** What stands around the blocks of a task: its ground, the bar above and the buttons below. */
export function NavHeaderForm({ nav, taskId }: NavHeaderFormProps) {
  const { formatMessage } = useIntl();
  // The selectors below and the ErrorForm must use the same name, or the switches would have no
  // effect on what is drawn. For task 7 it is "TaskEditor.nav.7".
  const form = `TaskEditor.nav.${taskId}`;
  // A part without a stored hide counts as shown: undefined and false both give true here, and a
  // truthy hide gives false.
  const isShown = (part: 'background' | 'footer' | 'toolbar') => (state: RootState) =>
    !getFormValue(state, form, `${part}.hide`);
  const hasBackground = useAppSelector(isShown('background'));
  const hasToolbar = useAppSelector(isShown('toolbar'));
  const hasFooter = useAppSelector(isShown('footer'));
  // Stands after the hooks, since React needs the same hooks in the same order at each render. A
  // nav that is missing or has no members draws nothing.
  if (!nav || Object.keys(nav).length === 0) return null;

  // The name is a path into the nav: what is typed under "toolbar.title" becomes the title of its
  // toolbar record.
  const drawText = (name: string, label: MessageId, hint: MessageId, type?: 'number') => (
    <FormField
      name={name}
      type={type}
      label={formatMessage({ id: label })}
      placeholder={formatMessage({ id: hint })}
    />
  );
  /** The task keeps what is hidden, and the switch says what is shown. */
  const drawSwitch = (part: string, label: MessageId) => (
    <CheckboxField
      name={`${part}.hide`}
      label={formatMessage({ id: label })}
      toggle
      inversed
      normalize={(isOn) => !isOn}
    />
  );
  // With the key, another task mounts a new form instead of taking over the old one's state. The
  // copy of the nav is shallow: its parts are still the task's own objects and must not be changed
  // in place.
  return (
    <ErrorForm key={taskId} form={form} subject={taskId} initialValues={{ ...nav }}>
      <div className={styles.fields}>
        <CheckboxField
          name="quarvelLogo"
          label={formatMessage({ id: 'console.workflow.logo' })}
          toggle
        />
        <CheckboxField
          name="progress"
          label={formatMessage({ id: 'console.workflow.progress' })}
          toggle
        />
      </div>
      <div className={styles.part}>
        {drawSwitch('background', 'console.workflow.show_background')}
        {hasBackground && (
          <div className={styles.fields}>
            <FormField
              name="background.template"
              component={DropdownField}
              label={formatMessage({ id: 'console.common.template' })}
              placeholder={formatMessage({ id: 'console.workflow.choose_template' })}
              options={TEMPLATES}
            />
            {drawText('background.image', 'console.common.image', 'console.workflow.image_url')}
            <CheckboxField
              name="background.scrim"
              label={formatMessage({ id: 'console.workflow.scrim' })}
              alignLabel
            />
            {drawText(
              'background.scrimColor',
              'console.workflow.scrim_color',
              'console.workflow.color',
            )}
            {drawText(
              'background.scrimOpacity',
              'console.workflow.scrim_opacity',
              'console.workflow.opacity',
              'number',
            )}
          </div>
        )}
      </div>
      <div className={styles.part}>
        {drawSwitch('toolbar', 'console.workflow.show_toolbar')}
        {hasToolbar && (
          <div className={styles.fields}>
            {drawText('toolbar.title', 'console.common.title', 'console.workflow.page_title')}
            {drawText('toolbar.next', 'console.common.next', 'console.workflow.button_content')}
            {drawText('toolbar.prev', 'console.workflow.prev', 'console.workflow.button_content')}
          </div>
        )}
      </div>
      <div className={styles.part}>
        {drawSwitch('footer', 'console.workflow.show_footer')}
        {hasFooter && (
          <div className={styles.fields}>
            {drawText('footer.skip', 'console.workflow.skip', 'console.workflow.button_content')}
            {drawText('footer.next', 'console.common.next', 'console.workflow.button_content')}
          </div>
        )}
      </div>
    </ErrorForm>
  );
}
