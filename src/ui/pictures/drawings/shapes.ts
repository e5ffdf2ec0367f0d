/**
 * One picture of the line family, on a grid of 96 with a margin of 8: its lines, 5 wide with round ends and corners, and
 * the area below them that takes the company's colour.
 */
export interface LineDrawing {
  readonly line: string;
  readonly tint: string;
}

export function circle(x: number, y: number, radius: number): string {
  const half = `a${radius} ${radius} 0 0 1 `;
  return `M${x - radius} ${y}${half}${2 * radius} 0${half}${-2 * radius} 0Z`;
}

/** A dot as thick as two lines. */
export function dot(x: number, y: number): string {
  return `${circle(x, y, 2)}M${x} ${y}h.01`;
}

export function box(x: number, y: number, width: number, height: number, corner = 7): string {
  const turn = (dx: number, dy: number) => `a${corner} ${corner} 0 0 1 ${dx} ${dy}`;
  const [across, down] = [width - 2 * corner, height - 2 * corner];
  return (
    `M${x + corner} ${y}h${across}${turn(corner, corner)}v${down}${turn(-corner, corner)}` +
    `h${-across}${turn(-corner, -corner)}v${-down}${turn(corner, -corner)}Z`
  );
}

export function star(x: number, y: number, radius: number): string {
  const corners = Array.from({ length: 10 }, (_, index) => {
    const reach = index % 2 === 0 ? radius : radius * 0.48;
    const angle = (index * Math.PI) / 5;
    const place = (from: number, offset: number) => Math.round((from + reach * offset) * 10) / 10;
    return `${place(x, Math.sin(angle))} ${place(y, -Math.cos(angle))}`;
  });
  return `M${corners.join('L')}Z`;
}
