/*
 * Lists the options as count and label under a heading, in the order given. The ids are React's
 * keys, so they must differ within one list.
 */
import { BlockFrame } from '../BlockFrame';
import type { BlockProps } from '../createBlock';
import type { skillsDefinition } from './presentationDefinitions';

export function SkillsBlock({ options }: BlockProps<typeof skillsDefinition>) {
  return (
    <BlockFrame>
      <h3>Skills page</h3>
      <ul>
        {options.map(({ id, count, label }) => (
          <li key={id}>
            {count} {label}
          </li>
        ))}
      </ul>
    </BlockFrame>
  );
}
