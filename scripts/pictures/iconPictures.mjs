import { createAgentMakers, INK, makeIcon, makePicture } from './pictureMakers.mjs';

const FOLDER = 'public/images/qvr-icons';

/** In the order of their characters, from U+E000. */
const GLYPHS =
  'tellwyn birthday calendar camera cart cell clock contacts envelope feedback-0 feedback-1 feedback-2 feedback-3 happy-face home location message more nudge send sad-face'.split(
    ' ',
  );

/** The plain pictures, each a file, and most of them a character of the icon font. */
export function listIconPictures(drawings) {
  const { drawAgent } = createAgentMakers(drawings);
  const agent = drawings.agentPaths.AGENT_ICON_PATH;
  const mark = `<path fill="${INK}" fill-rule="evenodd" d="${agent}"/>`;
  const glyphs = GLYPHS.map((name) =>
    name === 'tellwyn' ? { area: agent } : { line: drawings.icons[name].line },
  );
  return [
    { path: `${FOLDER}/qvr-icons.woff`, glyphs },
    makePicture(`${FOLDER}/tellwyn.svg`, [96, 96], mark),
    makePicture(`${FOLDER}/tellwyn_new.svg`, [96, 96], drawAgent({})),
    makePicture(`${FOLDER}/tellwyn_old.svg`, [96, 96], mark),
    ...Object.entries(drawings.icons).map(([name, drawing]) =>
      makeIcon(`${FOLDER}/${name}.svg`, drawing),
    ),
  ];
}
