import { Radio } from '#/ui/kit/Radio';
import styles from './TeamRadio.module.css';

interface TeamRadioProps {
  /** The radios that belong together share it. */
  readonly group: string;
  readonly name: string;
  readonly detail: string | undefined;
  readonly isChosen: boolean;
  readonly onChoose: () => void;
}

/** A team to choose from a list. */
export function TeamRadio({ group, name, detail, isChosen, onChoose }: TeamRadioProps) {
  return (
    <Radio
      className={styles.team}
      name={group}
      checked={isChosen}
      onChange={onChoose}
      label={
        <>
          {name} <span className={styles.detail}>{detail}</span>
        </>
      }
    />
  );
}
