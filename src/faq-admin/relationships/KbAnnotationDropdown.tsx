import { useIntl } from '#/i18n/useIntl';
import { Dropdown } from '#/ui/kit/Dropdown';
import { KB_RELATIONSHIP_TYPES } from '../kbRelationships';

interface KbAnnotationDropdownProps {
  /** Empty for neither. */
  readonly annotation: string;
  readonly onChange: (annotation: string) => void;
  /** Names what it is about, for screen readers. */
  readonly 'aria-label': string;
}

/** Whether an article is promoted for a question, or excluded from it. */
export function KbAnnotationDropdown({ annotation, ...rest }: KbAnnotationDropdownProps) {
  const { formatMessage } = useIntl();
  return (
    <Dropdown
      {...rest}
      placeholder={formatMessage({ id: 'label.none' })}
      options={[
        {
          value: KB_RELATIONSHIP_TYPES.EXCLUDED,
          text: formatMessage({ id: 'console.relationships.exclude' }),
        },
        {
          value: KB_RELATIONSHIP_TYPES.PROMOTED,
          text: formatMessage({ id: 'console.relationships.promote' }),
        },
      ]}
      value={annotation || undefined}
    />
  );
}
