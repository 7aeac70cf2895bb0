/**
 * A path of a vector animation: its corners, and the control points of its curves relative to them.
 */
type Bezier = { v: number[][]; i: number[][]; o: number[][]; c: boolean };

/**
 * Rounds to hundredths. `close` compares corners after this rounding, so an arc that ends at
 * 9.9999999 still meets a start at 10.
 */
const short = (value: number) => Math.round(value * 100) / 100;

const numbers: Record<string, number> = { M: 2, L: 2, H: 1, V: 1, C: 6, S: 4, Q: 4, A: 7, Z: 0 };

/** Splits `M0 0L5-3.5Z` into commands with as many numbers as each takes. */
function readCommands(d: string): [command: string, values: number[]][] {
  // The text is cut at capital letters only, because a small e can belong to a number such as
  // 1e-5.
  return [...d.matchAll(/([A-Z])([^A-Z]*)/g)].flatMap(([, command = '', written = '']) => {
    const values = (written.match(/-?(\d+\.?\d*|\.\d+)(e-?\d+)?/g) ?? []).map(Number);
    const size = numbers[command] ?? 0;
    if (size === 0) return [[command, []] as [string, number[]]];
    // `L1 2 3 4` gives two lines. `Array.from` cuts off a fractional length, so numbers left after
    // the last full set are dropped.
    return Array.from({ length: values.length / size }, (_, turn) => {
      const repeated = command === 'M' && turn > 0 ? 'L' : command;
      return [repeated, values.slice(turn * size, (turn + 1) * size)] as [string, number[]];
    });
  });
}

type Curve = [x1: number, y1: number, x2: number, y2: number, x: number, y: number];

/** Converts an elliptic arc without rotation to curves of at most a quarter turn. */
function arcCurves(fromX: number, fromY: number, values: number[]): Curve[] {
  const [rx = 0, ry = 0, , large = 0, sweep = 0, x = 0, y = 0] = values;
  const [dx, dy] = [(fromX - x) / 2 / rx, (fromY - y) / 2 / ry];
  // The half chord is measured in radii here. Above 1 the radii are too short to span it, and
  // `grow` lengthens both until they just reach.
  const half = dx * dx + dy * dy;
  const grow = Math.max(1, Math.sqrt(half));
  const reach = Math.sqrt(Math.max(0, 1 / Math.min(1, half) - 1)) * (large === sweep ? -1 : 1);
  const [a, b] = [rx * grow, ry * grow];
  // For `A18 18 0 0 1 18 -31` from (-18, -31), `half` is 1 and `reach` 0, so the centre is (0,
  // -31), halfway between the ends.
  const [cx, cy] = [(fromX + x) / 2 + reach * dy * rx, (fromY + y) / 2 - reach * dx * ry];
  const start = Math.atan2((fromY - cy) / b, (fromX - cx) / a);
  let turn = Math.atan2((y - cy) / b, (x - cx) / a) - start;
  // The sweep flag asks for growing angles, which is clockwise on the screen because y points
  // down.
  if (sweep && turn <= 0) turn += 2 * Math.PI;
  if (!sweep && turn >= 0) turn -= 2 * Math.PI;

  // The tiny subtraction keeps a rounding error from adding a curve: a half circle gives 2, not 3.
  const count = Math.ceil(Math.abs(turn) / (Math.PI / 2) - 1e-6);
  const step = turn / count;
  // About 0.552 of the radius for a quarter turn. It is negative for a negative turn, so the
  // handles follow the arc in both directions.
  const handle = (4 / 3) * Math.tan(step / 4);
  return Array.from({ length: count }, (_, index) => {
    const [from, to] = [start + index * step, start + (index + 1) * step];
    return [
      cx + a * (Math.cos(from) - handle * Math.sin(from)),
      cy + b * (Math.sin(from) + handle * Math.cos(from)),
      cx + a * (Math.cos(to) + handle * Math.sin(to)),
      cy + b * (Math.sin(to) - handle * Math.cos(to)),
      cx + a * Math.cos(to),
      cy + b * Math.sin(to),
    ];
  });
}

/** Converts the `d` of an SVG path to paths. All its commands must be absolute. */
export function pathPoints(d: string): Bezier[] {
  const paths: Bezier[] = [];
  let path: Bezier = { v: [], i: [], o: [], c: false };
  let [x, y] = [0, 0];
  let second: [number, number] | undefined;

  const curveTo = ([x1, y1, x2, y2, toX, toY]: Curve) => {
    path.o[path.o.length - 1] = [short(x1 - x), short(y1 - y)];
    path.v.push([short(toX), short(toY)]);
    path.i.push([short(x2 - toX), short(y2 - toY)]);
    path.o.push([0, 0]);
    // Comes last, because the handles above are relative to the old point. It stays unrounded, so
    // that errors do not add up.
    [x, y] = [toX, toY];
  };
  const lineTo = (toX: number, toY: number) => curveTo([x, y, toX, toY, toX, toY]);
  const close = () => {
    const [first, last] = [path.v[0], path.v.at(-1)];
    // If a path returns to its start, close it there instead of adding another corner.
    if (first && last && path.v.length > 1 && first[0] === last[0] && first[1] === last[1]) {
      // The last corner repeats the first, so it goes, and the first corner takes over its
      // incoming handle.
      path.v.pop();
      path.o.pop();
      path.i[0] = path.i.pop() ?? [0, 0];
    }
    path.c = true;
    [x = 0, y = 0] = first ?? [];
  };

  for (const [command, values] of readCommands(d)) {
    const [a = 0, b = 0, c = 0, e = 0, f = 0, g = 0] = values;
    const before = second;
    // Only C and S set this again, so an S after another command starts without a mirrored handle.
    second = undefined;
    if (command === 'M') {
      path = { v: [[short(a), short(b)]], i: [[0, 0]], o: [[0, 0]], c: false };
      paths.push(path);
      [x, y] = [a, b];
    } else if (command === 'L') lineTo(a, b);
    else if (command === 'H') lineTo(a, y);
    else if (command === 'V') lineTo(x, a);
    else if (command === 'C') {
      curveTo([a, b, c, e, f, g]);
      second = [c, e];
    } else if (command === 'S') {
      const [sx, sy] = before ?? [x, y];
      curveTo([2 * x - sx, 2 * y - sy, a, b, c, e]);
      second = [a, b];
    } else if (command === 'Q') {
      // From (0, 0), `Q3 6 6 0` becomes a curve with the control points (2, 4) and (4, 4).
      const third = 2 / 3;
      curveTo([
        x + (a - x) * third,
        y + (b - y) * third,
        c + (a - c) * third,
        e + (b - e) * third,
        c,
        e,
      ]);
    } else if (command === 'A') arcCurves(x, y, values).forEach(curveTo);
    else if (command === 'Z') close();
  }
  return paths;
}
