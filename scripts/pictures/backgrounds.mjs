/** Numbers that look thrown, and are the same every time. */
function createDice(seed) {
  // Each call moves the state on, so a throw added or left out in a drawing changes all that come
  // after it.
  let state = seed;
  return (from = 0, to = 1) => {
    // The state stays below 2147483648, so a throw reaches `from` but stays short of `to`, and its
    // floor can serve as an index. Seed 11 first gives 1401261800, or 0.65 of the way: of six
    // colours, floor(3.9) picks number 3. Products too large for an exact double are rounded alike
    // each time, so the row still repeats.
    state = (state * 1103515245 + 12345) % 2147483648;
    return from + ((to - from) * state) / 2147483648;
  };
}

const range = (count) => Array.from({ length: count }, (_, index) => index);
/**
 * One decimal keeps the paths short.
 */
const round = (value) => Math.round(value * 10) / 10;
/**
 * The profile backgrounds are all drawn on this area of 1500 by 500.
 */
const fillWith = (colour) => `<path fill="${colour}" d="M0 0h1500v500H0Z"/>`;

/**
 * Covers the area with 15 by 5 tiles of 100, each a ground with one form in another colour.
 */
function drawGeometric() {
  const colours = ['#1f4e5f', '#2f7f86', '#79b8a9', '#e9dcc3', '#e8a15c', '#d1603d'];
  const dice = createDice(11);
  const pick = () => colours[Math.floor(dice(0, colours.length))];
  const forms = [
    'M0 0h100a100 100 0 0 1-100 100Z',
    'M100 0v100H0A100 100 0 0 1 100 0Z',
    'M0 0a50 50 0 0 0 100 0ZM0 100a50 50 0 0 1 100 0Z',
    'M0 100 100 0v100Z',
    'M50 10a40 40 0 1 1 0 80 40 40 0 0 1 0-80Z',
    'M0 0h50v50H0ZM50 50h50v50H50Z',
  ];
  return range(75)
    .map((index) => {
      const ground = pick();
      let form = pick();
      // A form in the colour of its ground would not be seen, so the dice are thrown until the two
      // differ.
      while (form === ground) form = pick();
      // Tile 17 lies in column 2 of row 1, at 200 100.
      const place = `translate(${(index % 15) * 100} ${Math.floor(index / 15) * 100})`;
      // The ground is 101 wide and high: the extra unit runs under the next tiles and hides the
      // seams between them.
      return `<g transform="${place}"><path fill="${ground}" d="M0 0h101v101H0Z"/><path fill="${form}" d="${forms[Math.floor(dice(0, forms.length))]}"/></g>`;
    })
    .join('');
}

/** A palm leaf that grows upwards from 0 0. */
function drawPalmLeaf(length, colour, vein) {
  // Eight pairs of leaflets sit along the stem, from 0.14 to 0.89 of its length. The sine makes
  // them longest at the fourth pair and shortest at the tip. Upwards is negative in SVG, hence the
  // minus signs.
  const pairs = range(8).map((index) => {
    const from = -length * (0.14 + index * 0.107);
    const reach = length * 0.42 * Math.sin(Math.PI * (0.25 + index * 0.088));
    const tip = from - reach * 0.62;
    // With -1 and 1 for the side, the same outline is drawn to the left and to the right of the
    // stem.
    const half = (side) =>
      `M0 ${round(from)}Q${round(side * reach * 0.55)} ${round(from - reach * 0.6)} ${round(side * reach)} ${round(tip)}Q${round(side * reach * 0.55)} ${round(from + reach * 0.02)} 0 ${round(from + length * 0.07)}Z`;
    return half(-1) + half(1);
  });
  return `<path fill="${colour}" d="${pairs.join('')}"/><path stroke="${vein}" stroke-width="${round(length / 60)}" stroke-linecap="round" d="M0 0V${round(-length)}"/>`;
}

function drawBroadLeaf(length, colour, vein) {
  const width = length * 0.34;
  // Three pairs of veins leave the stem at 0.24, 0.44 and 0.64 of its length, each shorter than
  // the one below, to stay within the narrowing leaf.
  const veins = range(3).map((index) => {
    const y = -length * (0.24 + index * 0.2);
    const reach = width * (0.66 - index * 0.13);
    return `M${round(-reach)} ${round(y - reach * 0.7)}L0 ${round(y)}L${round(reach)} ${round(y - reach * 0.7)}`;
  });
  return `<path fill="${colour}" d="M0 0C${-width * 1.2} ${-length * 0.2} ${-width} ${-length * 0.75} 0 ${-length}C${width} ${-length * 0.75} ${width * 1.2} ${-length * 0.2} 0 0Z"/><path fill="none" stroke="${vein}" stroke-width="${round(length / 70)}" stroke-linecap="round" stroke-linejoin="round" d="M0 0V${round(-length * 0.93)}${veins.join('')}"/>`;
}

/**
 * Paints four layers from back to front, each lighter, smaller and with no more leaves than the
 * one behind, so that the dark ones show through the gaps.
 */
function drawJungle() {
  const dice = createDice(5);
  const layers = [
    { colour: '#17463a', vein: '#123b31', count: 16, size: 330 },
    { colour: '#22654d', vein: '#1a5340', count: 14, size: 280 },
    { colour: '#3c8a5f', vein: '#2f7450', count: 12, size: 230 },
    { colour: '#83b86b', vein: '#6ba258', count: 8, size: 170 },
  ];
  const leaves = layers.flatMap(({ colour, vein, count, size }) =>
    range(count).map((index) => {
      // Odd leaves hang from above the upper edge, turned by 180 degrees, and even ones rise from
      // below the lower edge, so no stem ends within the picture.
      const isTop = index % 2 === 1;
      // Each leaf stays in its own share of the width: the first of 16 lands between 9 and 84.
      // Thrown freely, they could leave bare patches.
      const x = ((index + dice(0.1, 0.9)) * 1500) / count;
      const turn = (isTop ? 180 : 0) + dice(-38, 38);
      // Every third leaf is a palm leaf. As the size counts too, the first palm is leaf 0 of the
      // back layer and leaf 2 of the next.
      const leaf = (index + size) % 3 === 0 ? drawPalmLeaf : drawBroadLeaf;
      return `<g transform="translate(${round(x)} ${isTop ? -20 : 520}) rotate(${round(turn)})">${leaf(size * dice(0.85, 1.15), colour, vein)}</g>`;
    }),
  );
  return fillWith('#0f332b') + leaves.join('');
}

function drawWaves() {
  const colours = ['#bfe0df', '#93cbd0', '#63adbb', '#3c8ba0', '#266b84', '#174d66'];
  const waves = colours.map((colour, index) => {
    const width = 250 + index * 36;
    const height = 22 + index * 5;
    // Each wave starts between 0.3 and 1.3 of its width to the left of the picture, so that the
    // crests of the layers don't line up. The two spare crests below make up for this shift.
    const start = -width * (0.3 + ((index * 0.37) % 1));
    const crests = range(Math.ceil(1500 / width) + 2)
      .map(
        () =>
          `c${round(width * 0.3)} 0 ${round(width * 0.34)} ${-height} ${round(width * 0.5)} ${-height}s${round(width * 0.2)} ${height} ${round(width * 0.5)} ${height}`,
      )
      .join('');
    // The levels run from 170 to 480. Each wave is filled down to the lower edge, and the next one
    // covers its lower part.
    return `<path fill="${colour}" d="M${round(start)} ${170 + index * 62}${crests}V500H${round(start)}Z"/>`;
  });
  return `${fillWith('#f7e7cf')}<circle cx="1130" cy="120" r="62" fill="#f3b27a"/>${waves.join('')}`;
}

function drawWeave() {
  const bands = ['#c9694a', '#e2a27a', '#efd9bd', '#d98a5f'];
  const size = 50;
  const parts = [];
  for (let row = -1; row < 11; row += 1) {
    for (let column = -1; column < 31; column += 1) {
      const isAcross = (row + column) % 2 === 0;
      // A band lying across takes its colour from the row and an upright one from the column, so
      // it keeps that colour over its whole length. Math.abs is for row -1, which would give a
      // negative index.
      const colour = bands[Math.abs(isAcross ? row : column + 1) % 4];
      const [x, y] = [column * size, row * size];
      // Each piece reaches 9 into the cells at both its ends, where it seems to pass over or
      // under, and leaves 5 free along its sides, where the ground shows as a gap.
      const [from, to] = isAcross ? [x - 9, y + 5] : [x + 5, y - 9];
      const [width, height] = isAcross ? [size + 18, size - 10] : [size - 10, size + 18];
      parts.push(
        `<rect x="${from}" y="${to}" width="${width}" height="${height}" rx="9" fill="${colour}"/>`,
      );
    }
  }
  return fillWith('#7d3b2c') + parts.join('');
}

function drawBlocks() {
  const dice = createDice(23);
  // The first and fourth families are the same, which gives this one two chances in five.
  const families = [
    ['#dfe6f2', '#9db1d3', '#6f88b3'],
    ['#d3def0', '#8aa2cb', '#5c77a8'],
    ['#cfe5e4', '#89b9bb', '#5a9195'],
    ['#dfe6f2', '#9db1d3', '#6f88b3'],
    ['#f6dcc2', '#e0a677', '#bd7a4c'],
  ];
  const [across, down] = [50, 29];
  const cubes = [];
  for (let row = -1; row < 7; row += 1) {
    for (let column = -1; column < 16; column += 1) {
      const [top, left, right] = families[Math.floor(dice(0, families.length))];
      // Every other row is shifted by half a cube, and rows are 87 apart, so that the lower edges
      // of one row meet the tops of the next without a gap.
      const x = column * 2 * across + (row % 2 === 0 ? 0 : across);
      const y = row * 3 * down;
      cubes.push(
        `<g transform="translate(${x} ${y})"><path fill="${top}" d="M0 0l50-29 50 29-50 29Z"/><path fill="${left}" d="M0 0l50 29v58L0 58Z"/><path fill="${right}" d="M100 0 50 29v58l50-29Z"/></g>`,
      );
    }
  }
  return fillWith('#9aa6d6') + cubes.join('');
}

function drawBokeh() {
  const dice = createDice(42);
  const colours = ['#ffb454', '#ff7a59', '#ffe0a3', '#6ea8ff', '#d96fb0'];
  const lights = range(64).map((index) => {
    // Squaring the throw favours small lights: half of the throws give a radius of 30.5 or less,
    // out of 14 to 80.
    const radius = round(14 + 66 * dice() ** 2);
    const opacity = [0.16, 0.28, 0.5][index % 3];
    // The sum of two throws gathers the lights around the middle height of 250; few come near the
    // ends, at -38 and 538.
    return `<circle cx="${round(dice(0, 1500))}" cy="${round(250 + 240 * (dice(-1, 1) + dice(-1, 1)) * 0.6)}" r="${radius}" fill="${colours[index % colours.length]}" fill-opacity="${opacity}"/>`;
  });
  return fillWith('#262a4d') + lights.join('');
}

/** The pictures that people may put behind their profile, in the order in which they are offered. */
export const PROFILE_BACKGROUNDS = {
  geometric: drawGeometric,
  jungle: drawJungle,
  waves: drawWaves,
  weave: drawWeave,
  blocks: drawBlocks,
  bokeh: drawBokeh,
};

/**
 * Light and shade that lie over any colour, on 1600 by 1000: what stands behind the sign-in forms.
 * @param {string} bubblePath
 */
export function drawBackdrop(bubblePath) {
  // A flip of -1 mirrors the bubble at its own x. The scale applies before the shift, so x and y
  // are in units of the picture.
  const bubble = (x, y, scale, opacity, flip = 1) =>
    `<path fill-opacity="${opacity}" transform="translate(${x} ${y}) scale(${scale * flip} ${scale})" d="${bubblePath}"/>`;
  // The last two waves stand outside the white group and take the fill around them, black where
  // none is set: they darken what the others lighten.
  return (
    '<g fill="#fff">' +
    bubble(1010, -190, 7.4, 0.07) +
    bubble(330, 90, 3.6, 0.06, -1) +
    bubble(1290, 470, 1.9, 0.09) +
    bubble(300, 470, 1.3, 0.1) +
    '<path fill-opacity=".07" d="M0 760c260-120 520-110 800-20s540 70 800-60v340H0Z"/>' +
    '</g>' +
    '<path fill-opacity=".1" d="M0 860c300-90 560-60 820-10s520 40 780-70v240H0Z"/>' +
    '<path fill-opacity=".12" d="M0 930c280-50 540-50 820-10s540 20 780-40v140H0Z"/>'
  );
}
