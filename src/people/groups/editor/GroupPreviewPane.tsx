import { useIntl } from '#/i18n/useIntl';
import { joinExpression } from '../groupExpression';
import type { GroupParts } from '../records';
import { FilterChips } from './FilterChips';
import styles from './groupEditor.module.css';
import { MemberTable } from './MemberTable';

interface GroupPreviewPaneProps {
  readonly parts: GroupParts;
  /** Without it the parts are only shown. */
  readonly onChange?: (parts: GroupParts) => void;
}

/** What a group is made of, and whom that means. */
export function GroupPreviewPane({ parts, onChange }: GroupPreviewPaneProps) {
  const { formatMessage } = useIntl();
  return (
    <div className={styles.pane}>
      <FilterChips parts={parts} onChange={onChange} />
      <h3>{formatMessage({ id: 'console.groups.preview' })}</h3>
      <MemberTable filter={joinExpression(parts)} forceFilter />
    </div>
  );
}
