import { memo, type ComponentProps } from 'react';
import { useAppDispatch } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { Header } from '#/ui/kit/Header';
import { Segment } from '#/ui/kit/Segment';
import { BlockAttributeForm } from '../blocks/BlockAttributeForm';
import { DragGrip } from '../blocks/DragGrip';
import { BlockTypes } from '../blockTypes';
import { EditorModal } from '../EditorModal';
import type { EditedBlock } from '../records';
import { taskThunks } from '../taskCommands';
import styles from './task.module.css';

interface BlockCardProps extends Omit<
  ComponentProps<typeof BlockAttributeForm>,
  'type' | 'blockData'
> {
  readonly taskId: number;
  readonly block: EditedBlock;
  readonly index: number;
}

/** One block of a task, with its form, its grip, and the way to delete it. */
export const BlockCard = memo(function BlockCard({
  taskId,
  block,
  index,
  ...callbacks
}: BlockCardProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const label = BlockTypes.get(block.type)?.label;
  const name = `${index + 1}. ${label ?? block.type}`;
  return (
    <Segment className={styles.block}>
      <DragGrip name={name} />
      <div className={styles.blockForm}>
        {/* Of a kind that only newer editors know. */}
        {label === undefined && (
          <Header as="h4" size="small">
            {formatMessage({ id: 'console.workflow.block' }, { label: block.type })}
          </Header>
        )}
        <BlockAttributeForm type={block.type} blockData={block} {...callbacks} />
      </div>
      <EditorModal
        trigger={
          <Button
            transparent
            icon="close"
            aria-label={formatMessage({ id: 'console.common.delete_name' }, { name })}
          />
        }
        headerContent={formatMessage({ id: 'console.workflow.delete_block' })}
        acceptContent={formatMessage({ id: 'label.delete' })}
        onAccept={(close) => {
          dispatch(taskThunks.removeBlock(taskId, index));
          close();
        }}
      >
        <p>{formatMessage({ id: 'console.workflow.delete_block_text' })}</p>
      </EditorModal>
    </Segment>
  );
});
