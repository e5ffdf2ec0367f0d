import { useCallback, useMemo, useRef } from 'react';
import { useAppDispatch } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { Header } from '#/ui/kit/Header';
import { DragList } from '../blocks/DragList';
import { NavHeaderForm } from '../blocks/NavHeaderForm';
import type { EditedBlock, EditedTask } from '../records';
import { workflowEditorActions } from '../workflowEditorActions';
import { AddBlockModal } from './AddBlockModal';
import { AttributesPanel } from './AttributesPanel';
import { BlockCard } from './BlockCard';
import { listAttributeOptions } from './listAttributeOptions';
import styles from './task.module.css';
import { useFocusNewBlock } from './useFocusNewBlock';

/** What people see of a task, and the data that it works with. */
export function BlockTab({ task }: { readonly task: EditedTask }) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { id, attributes, frontend_blob: blob } = task;
  const options = useMemo(() => listAttributeOptions(attributes), [attributes]);
  const addOption = useCallback(
    (block: EditedBlock['id'], name: string, item: unknown) =>
      void dispatch(workflowEditorActions.addOptionToBlockAttribute(block, name, item)),
    [dispatch],
  );
  const removeOption = useCallback(
    (block: EditedBlock['id'], name: string, place: number) =>
      void dispatch(workflowEditorActions.removeOptionFromBlockAttribute(block, name, place)),
    [dispatch],
  );
  const columns = useRef<HTMLDivElement>(null);
  useFocusNewBlock(columns, blob?.blocks?.length ?? 0);
  return (
    <div className={styles.blockTab}>
      <section>
        <Header as="h3" dividing>
          {formatMessage({ id: 'console.workflow.nav_header' })}
        </Header>
        <NavHeaderForm nav={blob?.nav} taskId={id} />
      </section>
      <section>
        <div className={styles.sectionHead}>
          <Header as="h3">{formatMessage({ id: 'console.workflow.blocks' })}</Header>
          <AddBlockModal taskId={id} />
        </div>
        {blob?.blocks && (
          <div ref={columns} className={styles.columns}>
            <DragList
              onOrderChange={(order) => dispatch(workflowEditorActions.rearrangeBlocks(order, id))}
            >
              {blob.blocks.map((block, index) => (
                <BlockCard
                  key={block.id}
                  taskId={id}
                  block={block}
                  index={index}
                  attributesSelectable={options}
                  addOptionCallback={addOption}
                  removeOptionCallback={removeOption}
                />
              ))}
            </DragList>
            <AttributesPanel attributes={attributes} />
          </div>
        )}
      </section>
    </div>
  );
}
