import { useMemo, useState } from 'react';
import { usePageTitle } from '#/core/routes/pageTitles';
import { createUuid } from '#/core/utilities/createUuid';
import { useIntl } from '#/i18n/useIntl';
import { SaveForm } from '#/lumeno/admin/page/SaveForm';
import { Section } from '#/lumeno/Section';
import { Table } from '#/lumeno/table/Table';
import { useTextColumns } from '#/lumeno/table/useTextColumns';
import type { MenuEntry } from '#/ui/actions/menuEntry';
import { Button } from '#/ui/kit/Button';
import { ConfirmDialog } from '#/ui/kit/ConfirmDialog';
import { Toggle } from '#/ui/kit/Toggle';
import { LoadFailure } from '#/ui/text/LoadFailure';
import { ColorField } from '../branding/ColorField';
import { isColorValid } from '../branding/brandingValues';
import { useFreshTenant } from '../saving/useFreshTenant';
import { ChatTipModal } from './ChatTipModal';
import type { ChatTipRow } from './chatTipRows';
import styles from './HelpTipsSettings.module.css';
import { useChatTips } from './useChatTips';

const COLUMNS = { content: 'console.tips.content', isActive: 'label.active' } as const;

/** What the agent says of itself beside the feed, one tip at a time: ours, and the company's own. */
export function HelpTipsSettings() {
  const { formatMessage } = useIntl();
  const tips = useChatTips();
  const [edited, setEdited] = useState<ChatTipRow>();
  const [isHelpOpen, setHelpOpen] = useState(true);
  const [doomed, setDoomed] = useState<ChatTipRow>();
  const [isDeleting, setDeleting] = useState(false);
  usePageTitle(formatMessage({ id: 'label.admin_title_global_settings' }));
  useFreshTenant();

  const remove = async (tip: ChatTipRow) => {
    setDeleting(true);
    await tips.deleteTip(tip);
    setDeleting(false);
    setDoomed(undefined);
  };
  const menu = useMemo<readonly MenuEntry<ChatTipRow>[]>(
    () => [
      {
        icon: 'edit',
        text: 'label.edit',
        opensDialog: true,
        isOffered: isOwn,
        run: (row) => async () => setEdited(row),
      },
      {
        icon: 'trash',
        text: 'label.delete',
        isNegative: true,
        opensDialog: true,
        isOffered: isOwn,
        run: (row) => async () => setDoomed(row),
      },
    ],
    [],
  );
  const columns = useTextColumns(COLUMNS);
  const { toggle } = tips;
  const cells = {
    content: ({ content }: ChatTipRow) => <span className={styles.content}>{content}</span>,
    isActive: (row: ChatTipRow) => (
      <Toggle
        aria-label={formatMessage({ id: 'console.tips.show' }, { tip: row.content })}
        checked={row.isActive}
        onChange={({ target }) => toggle(row, target.checked)}
      />
    ),
  };
  return (
    <>
      <SaveForm
        isDirty={tips.isDirty}
        canSave={tips.rows !== undefined && tips.color !== '' && isColorValid(tips.color)}
        isSaving={tips.isSaving}
        onSave={() => void tips.save()}
        onReset={tips.reset}
      >
        <Section>
          <p>{formatMessage({ id: 'console.tips.about' })}</p>
          <ColorField
            required
            label="console.tips.color"
            hint="console.tips.color_hint"
            value={tips.color}
            onChange={tips.setColor}
          />
        </Section>
        <Section
          title={formatMessage({ id: 'console.tips.content' })}
          titleSub={formatMessage({ id: 'console.tips.defaults' })}
          titlePost={
            <Button basic icon="add" onClick={() => setEdited(createTip())}>
              {formatMessage({ id: 'console.tips.add' })}
            </Button>
          }
        >
          {tips.hasFailed && (
            <LoadFailure header={formatMessage({ id: 'ui.load.failed' })} onTry={tips.reload} />
          )}
          {(tips.rows || !tips.hasFailed) && (
            <Table
              aria-label={formatMessage({ id: 'console.tips.content' })}
              data={tips.rows}
              dataDisplay={columns}
              cells={cells}
              menu={menu}
              uniqueIdAttribute="messageKey"
            />
          )}
        </Section>
      </SaveForm>
      {edited && (
        <ChatTipModal
          tip={edited}
          isHelpOpen={isHelpOpen}
          onHelpToggle={setHelpOpen}
          onSave={tips.saveTip}
          onClose={() => setEdited(undefined)}
        />
      )}
      <ConfirmDialog
        open={doomed !== undefined}
        negative
        header={formatMessage({ id: 'console.tips.confirm_delete' })}
        content={formatMessage({ id: 'console.tips.delete_question' })}
        confirmButton={formatMessage({ id: 'console.tips.confirm' })}
        loading={isDeleting}
        onConfirm={() => doomed && void remove(doomed)}
        onCancel={() => setDoomed(undefined)}
      />
    </>
  );
}

/** Its key is that of the record to come: a second try after a lost answer finds it. */
function createTip(): ChatTipRow {
  return { messageKey: createUuid(), content: '', isActive: true };
}

/** Ours can only be switched off. */
function isOwn({ rawData }: ChatTipRow): boolean {
  return rawData !== undefined;
}
