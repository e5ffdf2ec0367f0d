import { useEffect, useEffectEvent } from 'react';
import { SpokenText } from '#/agent/speech/SpokenText';
import { useStoreField } from '#/core/forms/useStoreField';
import { takeStart } from '#/core/utilities/takeStart';
import { FormField } from '#/ui/fields/FormField';
import { TextAreaField } from '#/ui/fields/TextAreaField';
import { BlockFrame } from '../BlockFrame';
import type { BlockProps } from '../createBlock';
import { FixedAnswer } from '../FixedAnswer';
import { useBlockError } from '../useBlockError';
import type { textAreaDefinition } from './inputDefinitions';
import styles from './inputs.module.css';
import { useShortTextNotice } from './useShortTextNotice';

/** Some lines of text. What is typed beyond the limit is cut. */
export function TextAreaBlock({
  id,
  charLimit,
  emptyState,
  inputRequired,
  labelText,
  minCharacters,
  placeholder,
  readOnly,
  rows,
}: BlockProps<typeof textAreaDefinition>) {
  const error = useBlockError();
  const { value, onChange } = useStoreField(id).input;
  const notice = useShortTextNotice(id, minCharacters);
  const fill = useEffectEvent(() => {
    if (!value && emptyState.value && !emptyState.readOnly) onChange(emptyState.value);
  });
  useEffect(() => fill(), []);

  if (!value && readOnly && emptyState.readOnly && emptyState.value) {
    return (
      <BlockFrame>
        <FixedAnswer label={labelText} text={emptyState.value} />
      </BlockFrame>
    );
  }
  const cut = (text: unknown) =>
    typeof text === 'string' && charLimit > 0 ? takeStart(text, charLimit) : text;
  return (
    <BlockFrame>
      <FormField
        name={id}
        component={TextAreaField}
        label={
          labelText && (
            <span className={styles.question}>
              <SpokenText text={labelText} noInternalLinks />
            </span>
          )
        }
        placeholder={placeholder}
        rows={rows}
        required={inputRequired && !readOnly}
        readOnly={readOnly}
        charLimit={charLimit}
        normalize={cut}
        onChange={notice.hear}
        formError={error ?? notice.text}
      />
    </BlockFrame>
  );
}
