/*
 * Builds tiles out of options with a title and, where present, a subtitle and a description.
 * RadioChoice does the choosing and the storing.
 */
import type { BlockProps } from '../createBlock';
import type { describedRadioDefinition } from './inputDefinitions';
import styles from './inputs.module.css';
import { RadioChoice } from './RadioChoice';

/** A choice between things that need some words. */
export function DescribedRadioBlock({
  id,
  options,
  inputRequired,
}: BlockProps<typeof describedRadioDefinition>) {
  // The option's name is what gets stored, not its title. Because of storesMarked, an option
  // marked beforehand becomes the answer without a press.
  return (
    <RadioChoice
      id={id}
      required={inputRequired}
      look="tiles"
      storesMarked
      options={options.map(({ name, checked, title, subTitle, description }) => ({
        key: name,
        checked,
        label: (
          <span className={styles.described}>
            <strong>{title}</strong>
            {subTitle && <span>{subTitle}</span>}
            {description && <span>{description}</span>}
          </span>
        ),
      }))}
    />
  );
}
