import { useRef } from 'react';
import { useStoreField } from '#/core/forms/useStoreField';
import { formatMessage as formatName } from '#/i18n/formatMessage';
import { toMessageId } from '#/i18n/toMessageId';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { List } from '#/ui/kit/List';
import { ListEntry } from '#/ui/kit/ListEntry';
import { QvrModal, type ModalHandle } from '#/ui/modals/QvrModal';
import { ANNOUNCEMENT_CATEGORIES, type AnnouncementCategory } from '../../announcementTables';
import { DEFAULT_CATEGORY } from '../announcementForm';
import styles from './category.module.css';

/** What the announcement of the form around it is about. A draft can be given another category. */
export function SelectCategoryModal({ isDraft }: { readonly isDraft: boolean }) {
  const { formatMessage } = useIntl();
  const { input } = useStoreField('category');
  const dialog = useRef<ModalHandle>(null);
  const name = typeof input.value === 'string' ? input.value : DEFAULT_CATEGORY;
  const { element: Icon } = (ANNOUNCEMENT_CATEGORIES[name] ??
    ANNOUNCEMENT_CATEGORIES[DEFAULT_CATEGORY])!;
  return (
    <div className={styles.category}>
      <span className={styles.icon}>
        <Icon />
      </span>
      <span>{formatName({ id: toMessageId('category', name) })}</span>
      {isDraft && (
        <QvrModal
          ref={dialog}
          trigger={
            <Button basic size="small">
              {formatMessage({ id: 'label.edit' })}
            </Button>
          }
          header={formatMessage({ id: 'label.select_category' })}
          content={
            <AnnouncementCategorySelectList
              selected={name}
              onSelect={(category) => {
                input.onChange(category.name);
                dialog.current?.close();
              }}
            />
          }
        />
      )}
    </div>
  );
}

interface AnnouncementCategorySelectListProps {
  readonly selected: string;
  readonly onSelect: (category: AnnouncementCategory) => void;
}

function AnnouncementCategorySelectList({
  selected,
  onSelect,
}: AnnouncementCategorySelectListProps) {
  const { formatMessage } = useIntl();
  return (
    <List>
      {Object.values(ANNOUNCEMENT_CATEGORIES).map((category) => (
        <ListEntry
          key={category.id}
          image={
            <span className={styles.icon}>
              <category.element />
            </span>
          }
          header={formatMessage({ id: toMessageId('category', category.name) })}
          active={category.name === selected}
          onClick={() => onSelect(category)}
        />
      ))}
    </List>
  );
}
