/*
 * Provides the building blocks for picture records: functions that return SVG fragments, and
 * functions that wrap such fragments and add a path and a size. Whatever needs the agent is made
 * by createAgentMakers, which closes over the component and its paths, so these are passed in
 * once. Both logos share one layout and differ in mark, word and width.
 */
import { createElement } from 'react';
import { renderToStaticMarkup } from 'react-dom/server';
import { drawBackdrop } from './backgrounds.mjs';
import { drawWord } from './lettering.mjs';

export const INK = '#2b3446';
export const ACCENT = '#2f5bd7';
const COMPANY_MARK =
  '<path fill="currentColor" d="M10 80 40 18a9 9 0 0 1 16 0l30 62H66L48 42 30 80Z"/>';

/** A file: its path, what part of the grid it shows, its drawing (several for a moving picture), its size in pixels. */
export function makePicture(path, area, drawing, [width, height] = area) {
  // The area may carry a left and a top as third and fourth number; the pixel size takes just the
  // first two. Flattening lets one drawing and a list of frames go the same way.
  return { path, width, height, frames: [drawing].flat().map((frame) => wrap(area, frame)) };
}

/**
 * The ground comes before the content, because SVG paints later elements on top. It starts at 0 0,
 * so it does not cover a margin made with a negative left or top.
 */
export const fill = (colour, [width, height], content = '') =>
  `<path fill="${colour}" d="M0 0h${width}v${height}H0Z"/>${content}`;

export function drawIcon({ line, tint }, ink = INK, accent = ACCENT) {
  return `<path fill="${accent}" fill-opacity=".3" fill-rule="evenodd" d="${tint}"/><path fill="none" stroke="${ink}" stroke-width="5" stroke-linecap="round" stroke-linejoin="round" d="${line}"/>`;
}

export const makeIcon = (path, drawing) => makePicture(path, [96, 96], drawIcon(drawing));

/** What shows the virtual agent, drawn by the component that the screens use. */
export function createAgentMakers({ AgentFigure, agentPaths }) {
  const drawAgent = (properties) => renderToStaticMarkup(createElement(AgentFigure, properties));
  const mark = `<path fill="currentColor" fill-rule="evenodd" d="${agentPaths.AGENT_ICON_PATH}"/>`;

  const makeTile = (path, width, height) => {
    const scale = (height * 0.72) / 96;
    // The agent's point (48, 47) lands on the middle of the tile. At 180 × 180 the scale is 1.35
    // and the shift 25.2 across and 26.55 down.
    const place = `translate(${width / 2 - 48 * scale} ${height / 2 - 47 * scale}) scale(${scale})`;
    const agent = `<g transform="${place}">${drawAgent({})}</g>`;
    return makePicture(path, [width, height], fill('#e3eafb', [width, height], agent));
  };
  const drawProductLogo = (colour, drawnMark = mark) => drawLogo(colour, drawnMark, 'quarvel');
  return {
    drawAgent,
    drawProductLogo,
    makeTile,
    // Leaving out drawnMark passes undefined on, which makes the default mark of drawProductLogo
    // apply.
    makeProductLogo: (path, colour, drawnMark) =>
      makePicture(path, [396, 96], drawProductLogo(colour, drawnMark)),
    backdrop: drawBackdrop(agentPaths.AGENT_BODY),
  };
}

/** The logo of a company that has none yet. */
export const makeCompanyLogo = (path, colour) =>
  makePicture(path, [318, 96], drawLogo(colour, COMPANY_MARK, 'acme'));

function drawLogo(colour, mark, name) {
  const word = drawWord(name, { x: 112, y: 14, height: 50, weight: 2.5, gap: 4 });
  // The group's color is what currentColor in the marks resolves to.
  return `<g color="${colour}">${mark}${word}</g>`;
}

function wrap([width, height, left = 0, top = 0], content) {
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="${left} ${top} ${width} ${height}">${content}</svg>`;
}
