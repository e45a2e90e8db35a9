/** The one line weight of the family, in points at the size at which a picture is shown. */
const LINE = 1.5;

const n = (value) => Number(value.toFixed(2));

export function path(points, closed = false) {
  return `M${points.map(([x, y]) => `${n(x)} ${n(y)}`).join('L')}${closed ? 'Z' : ''}`;
}

export function line(d, color, { opacity = 1, width = LINE, cap = 'round' } = {}) {
  return `<path d="${d}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="${cap}" stroke-linejoin="${cap === 'round' ? 'round' : 'miter'}" opacity="${n(opacity)}"/>`;
}

export function fill(d, color, opacity = 1) {
  return `<path d="${d}" fill="${color}" fill-rule="evenodd" opacity="${n(opacity)}"/>`;
}

export function lozenge(x, y, halfWidth, halfHeight = halfWidth) {
  return path(
    [
      [x, y - halfHeight],
      [x + halfWidth, y],
      [x, y + halfHeight],
      [x - halfWidth, y],
    ],
    true,
  );
}

export function dot(x, y, radius, color) {
  return `<circle cx="${n(x)}" cy="${n(y)}" r="${n(radius)}" fill="${color}"/>`;
}

/** The Ndop eye: a lozenge in a lozenge. */
export function eye(x, y, size, color, heart = color) {
  return line(lozenge(x, y, size), color, { cap: 'butt' }) + fill(lozenge(x, y, size * 0.42), heart);
}

/** A straight thread between two knots that leaves room around each. */
export function thread([x1, y1], [x2, y2], color, room) {
  const length = Math.hypot(x2 - x1, y2 - y1);
  const [dx, dy] = [(x2 - x1) / length, (y2 - y1) / length];
  const [from, to] = room;
  if (length < from + to + 2) return '';
  return line(
    path([
      [x1 + dx * from, y1 + dy * from],
      [x2 - dx * to, y2 - dy * to],
    ]),
    color,
  );
}

/** A curve given by its height at each place. */
export function curve(from, to, heightAt, step = 2) {
  const points = [];
  for (let x = from; x < to; x += step) points.push([x, heightAt(x)]);
  points.push([to, heightAt(to)]);
  return path(points);
}

export function zigzag(from, to, y, height, period) {
  const points = [];
  for (let x = from, up = false; x <= to + 0.01; x += period / 2, up = !up)
    points.push([x, up ? y - height / 2 : y + height / 2]);
  return path(points);
}

let gradients = 0;
/** A paint that runs from side to side through `[place, colour, opacity]` stops. */
export function fade(stops, { width }) {
  const id = `fade${gradients++}`;
  const marks = stops.map(
    ([at, color, opacity = 1]) => `<stop offset="${at}" stop-color="${color}" stop-opacity="${opacity}"/>`,
  );
  return {
    url: `url(#${id})`,
    defs: `<linearGradient id="${id}" gradientUnits="userSpaceOnUse" x1="0" y1="0" x2="${width}" y2="0">${marks.join('')}</linearGradient>`,
  };
}
