const LINE_WIDTH = 6;
const STEP = 1;

/** Turns drawings into areas for a font: lists of corners on the grid of 96, which runs down. */
export async function createOutliner(browser) {
  const page = await browser.newPage();
  /** Walks along each part of a path. */
  const follow = (path) =>
    page.evaluate(
      ([whole, step]) =>
        whole.split(/(?=M)/).map((part) => {
          const element = document.createElementNS('http://www.w3.org/2000/svg', 'path');
          element.setAttribute('d', part);
          const length = element.getTotalLength();
          const count = Math.max(1, Math.ceil(length / step));
          return Array.from({ length: count + 1 }, (_, index) => {
            const { x, y } = element.getPointAtLength((length * index) / count);
            return [x, y];
          });
        }),
      [path, STEP],
    );
  return async ({ line, area }) => {
    const parts = await follow(line ?? area);
    if (line) return parts.flatMap((part) => splitAtCorners(simplify(part)).map(widen));
    const areas = parts.map((part) => simplify(part).slice(0, -1));
    // Those inside an odd number of others are holes, and run the other way round.
    return areas.map((one) => {
      const depth = areas.filter((other) => other !== one && isInside(one[0], other)).length;
      return turn(one, depth % 2 === 0);
    });
  };
}

/** Leaves out what lies on a line between its neighbours. */
function simplify(points, tolerance = 0.08) {
  const [first, last] = [points[0], points.at(-1)];
  let farthest = 0;
  let reach = 0;
  for (let index = 1; index < points.length - 1; index += 1) {
    const distance = measure(points[index], first, last);
    if (distance > reach) [farthest, reach] = [index, distance];
  }
  if (reach <= tolerance) return [first, last];
  const before = simplify(points.slice(0, farthest + 1), tolerance);
  return [...before.slice(0, -1), ...simplify(points.slice(farthest), tolerance)];
}

function measure([x, y], [fromX, fromY], [toX, toY]) {
  const [dx, dy] = [toX - fromX, toY - fromY];
  const length = Math.hypot(dx, dy);
  if (length < 0.001) return Math.hypot(x - fromX, y - fromY);
  return Math.abs(dx * (y - fromY) - dy * (x - fromX)) / length;
}

/** A line bends gently between its corners, so that its two sides never cross. */
function splitAtCorners(points) {
  const pieces = [[points[0]]];
  points.slice(1).forEach((point, index) => {
    pieces.at(-1).push(point);
    const next = points[index + 2];
    if (next && bend(points[index], point, next) > 0.6) pieces.push([point]);
  });
  return pieces;
}

const direction = ([x, y], [toX, toY]) => Math.atan2(toY - y, toX - x);

function bend(from, corner, to) {
  const angle = direction(corner, to) - direction(from, corner);
  return Math.abs(Math.atan2(Math.sin(angle), Math.cos(angle)));
}

/** The area of a line with round ends. */
function widen(points) {
  const radius = LINE_WIDTH / 2;
  const angles = points.slice(1).map((point, index) => direction(points[index], point));
  const side = (sign) =>
    points.map(([x, y], index) => {
      const [before, after] = [angles[index - 1] ?? angles[index], angles[index] ?? angles.at(-1)];
      const half = Math.atan2(Math.sin(after - before), Math.cos(after - before)) / 2;
      const angle = before + half + (sign * Math.PI) / 2;
      const reach = radius / Math.cos(half);
      return [x + reach * Math.cos(angle), y + reach * Math.sin(angle)];
    });
  const end = ([x, y], angle) =>
    [-60, -30, 0, 30, 60].map((degrees) => {
      const way = angle + (degrees * Math.PI) / 180;
      return [x + radius * Math.cos(way), y + radius * Math.sin(way)];
    });
  const outline = [
    ...side(-1),
    ...end(points.at(-1), angles.at(-1)),
    ...side(1).toReversed(),
    ...end(points[0], angles[0] + Math.PI),
  ];
  return turn(outline, true);
}

/** Runs round the area in the direction that fills it, or in the other one. */
function turn(points, isFilled) {
  const area = points.reduce((sum, [x, y], index) => {
    const [nextX, nextY] = points[(index + 1) % points.length];
    return sum + x * nextY - nextX * y;
  }, 0);
  return area > 0 === isFilled ? points : points.toReversed();
}

function isInside([x, y], area) {
  const crossings = area.filter(([fromX, fromY], index) => {
    const [toX, toY] = area[(index + 1) % area.length];
    return fromY > y !== toY > y && x < ((toX - fromX) * (y - fromY)) / (toY - fromY) + fromX;
  });
  return crossings.length % 2 === 1;
}
