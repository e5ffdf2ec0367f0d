import { useState } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { withLabel } from '#/i18n/withLabel';
import { Checkbox } from '#/ui/kit/Checkbox';
import { Toggle } from '#/ui/kit/Toggle';
import type { Faq } from '../records';

export interface FaqSwitchProps {
  readonly field: 'active' | 'reviewed';
  readonly faq: Faq;
  readonly disabled: boolean;
  /** Ends when it is known whether that is stored. */
  readonly onToggle: (field: 'active' | 'reviewed', eid: string, isOn: boolean) => Promise<unknown>;
}

/** Whether the agent gives an answer, or somebody has looked it through. A press shows at once. */
export function FaqSwitch({ field, faq, disabled, onToggle }: FaqSwitchProps) {
  const { formatMessage } = useIntl();
  const [wish, setWish] = useState<boolean>();
  const isActive = field === 'active';
  const Control = isActive ? Toggle : Checkbox;
  const label = formatMessage({ id: isActive ? 'label.active' : 'console.faqs.reviewed' });
  return (
    <Control
      aria-label={withLabel(label, faq.name)}
      checked={wish ?? (isActive ? faq.active : faq.is_reviewed) ?? false}
      disabled={disabled || faq.isLoading}
      onChange={({ target }) => {
        setWish(target.checked);
        void onToggle(field, faq.eid, target.checked).finally(() => setWish(undefined));
      }}
    />
  );
}
