/* oxlint-disable jsx-a11y/prefer-tag-over-role -- the native list can't be searched, nor show two lines */
import { useEffect, useRef } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { classNames } from '#/ui/kit/classNames';
import type { MessageOption } from '../records';
import styles from './OptionList.module.css';

interface OptionListProps {
  readonly id: string;
  readonly options: readonly MessageOption[];
  /** Place of the marked one. */
  readonly active: number;
  readonly onChoose: (option: MessageOption) => void;
}

/** What the agent offers, above the field that searches it. The field keeps the focus. */
export function OptionList({ id, options, active, onChoose }: OptionListProps) {
  const { formatMessage } = useIntl();
  const list = useRef<HTMLDivElement>(null);
  useEffect(() => {
    list.current?.children[active]?.scrollIntoView?.({ block: 'nearest' });
  }, [active]);
  if (options.length === 0) {
    return (
      <output className={classNames(styles.list, styles.nothing)}>
        {formatMessage({ id: 'ui.chat.no_options' })}
      </output>
    );
  }
  return (
    <div
      ref={list}
      id={id}
      role="listbox"
      aria-label={formatMessage({ id: 'label.choose_an_option' })}
      className={styles.list}
    >
      {options.map((option, place) => (
        // oxlint-disable-next-line jsx-a11y/click-events-have-key-events -- the field has the keys
        <div
          key={option.pk ?? option.eid}
          id={`${id}-${place}`}
          role="option"
          tabIndex={-1}
          aria-selected={place === active}
          className={styles.option}
          onMouseDown={(event) => event.preventDefault()}
          onClick={() => onChoose(option)}
        >
          {option.label}
          {option.sub_label && <small className={styles.more}>{option.sub_label}</small>}
        </div>
      ))}
    </div>
  );
}
