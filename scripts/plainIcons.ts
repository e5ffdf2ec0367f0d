import { basename } from 'node:path';
import type { Plugin } from 'vite';

/**
 * An icon with a file of its own comes as a module for Node, which hands out each of its fields twice. The built page
 * takes only what `Icon` draws: the first screen has dozens of them.
 */
export function plainIcons(): Plugin {
  return {
    name: 'plain-icons',
    apply: 'build',
    transform: {
      filter: { id: /-svg-icons\/fa\w+\.js$/ },
      handler(code, id) {
        const fields = code.match(/^var (width|height|svgPathData) = .*;$/gm) ?? [];
        if (fields.length !== 3) this.error('This icon is written in a way that is new here.');
        const icon = '{ icon: [width, height, [], "", svgPathData] }';
        return {
          code: `${fields.join('\n')}\nexport const ${basename(id, '.js')} = ${icon};`,
          map: null,
        };
      },
    },
  };
}
