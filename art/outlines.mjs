/** Outlines as degrees of longitude and latitude, coarse enough to stay clean at the size of a stamp. */
export const cameroon = [
  [9.65, 2.28],
  [9.8, 3.07],
  [9.4, 3.73],
  [8.95, 3.9],
  [8.74, 4.35],
  [8.49, 4.5],
  [8.5, 4.77],
  [8.76, 5.48],
  [9.23, 6.44],
  [9.52, 6.45],
  [10.12, 7.04],
  [10.5, 7.06],
  [11.06, 6.64],
  [11.75, 6.98],
  [11.84, 7.4],
  [12.06, 7.8],
  [12.22, 8.31],
  [12.75, 8.72],
  [12.96, 9.42],
  [13.17, 9.64],
  [13.31, 10.16],
  [13.57, 10.8],
  [14.42, 11.57],
  [14.47, 11.9],
  [14.58, 12.09],
  [14.18, 12.48],
  [14.21, 12.8],
  [14.5, 12.86],
  [14.89, 12.22],
  [14.96, 11.56],
  [14.92, 10.89],
  [15.47, 9.98],
  [14.91, 9.99],
  [14.63, 9.92],
  [14.17, 10.02],
  [13.95, 9.55],
  [14.54, 8.97],
  [14.98, 8.8],
  [15.12, 8.38],
  [15.44, 7.69],
  [15.28, 7.42],
  [14.78, 6.41],
  [14.54, 6.23],
  [14.46, 5.45],
  [14.56, 5.03],
  [14.48, 4.73],
  [14.95, 4.21],
  [15.04, 3.85],
  [15.41, 3.34],
  [15.86, 3.01],
  [15.91, 2.56],
  [16.01, 2.27],
  [15.94, 1.73],
  [15.15, 1.96],
  [14.34, 2.23],
  [13.08, 2.27],
  [11.75, 2.33],
  [11.28, 2.26],
];

/**
 * Points are longitude and latitude like those of the outlines, so a function made by `fit` for
 * the country places its towns as well.
 */
export const cities = {
  douala: [9.7, 4.05],
  yaounde: [11.52, 3.87],
  bafoussam: [10.42, 5.48],
  bertoua: [13.68, 4.58],
  ngaoundere: [13.58, 7.32],
  garoua: [13.39, 9.3],
  maroua: [14.32, 10.59],
  ebolowa: [11.15, 2.9],
};

/**
 * Both names of a pair must be keys of `cities`, since the drawing looks up a point for each end.
 */
export const roads = [
  ['douala', 'yaounde'],
  ['douala', 'bafoussam'],
  ['bafoussam', 'yaounde'],
  ['yaounde', 'bertoua'],
  ['yaounde', 'ebolowa'],
  ['bertoua', 'ngaoundere'],
  ['bafoussam', 'ngaoundere'],
  ['ngaoundere', 'garoua'],
  ['garoua', 'maroua'],
];

export const africa = [
  [-5.9, 35.8],
  [-2, 35.1],
  [1, 36.6],
  [5, 36.8],
  [9.8, 37.3],
  [11, 37],
  [10.2, 34.3],
  [11.2, 33.2],
  [15.2, 32.3],
  [19, 30.3],
  [20.1, 32.2],
  [21.8, 32.9],
  [25, 31.6],
  [29, 30.9],
  [32.3, 31.2],
  [32.6, 29.9],
  [35.5, 24],
  [37.2, 21],
  [37.5, 18.6],
  [39.3, 15.8],
  [43.2, 12.5],
  [43.3, 11.5],
  [44.8, 10.5],
  [51.2, 11.9],
  [51.1, 10.5],
  [49, 6.5],
  [46, 2.9],
  [42.5, -0.5],
  [40.2, -2.6],
  [38.8, -6.2],
  [39.5, -8.5],
  [40.5, -10.8],
  [40.7, -15],
  [37, -17.8],
  [34.8, -20],
  [35.5, -24],
  [32.8, -26],
  [32.5, -28.5],
  [30, -31.2],
  [27, -33.6],
  [22, -34.1],
  [20, -34.8],
  [18.4, -34.1],
  [17.5, -31],
  [15, -26.8],
  [14.4, -22.8],
  [11.8, -18],
  [13.6, -12.5],
  [13.2, -8.8],
  [12.2, -6],
  [9.2, -2],
  [9.6, 1],
  [9.8, 3],
  [8.8, 4.4],
  [6, 4.3],
  [4.3, 6.3],
  [1.2, 6.1],
  [-2, 4.8],
  [-4.5, 5.2],
  [-7.5, 4.4],
  [-11.5, 6.9],
  [-13.3, 9],
  [-15, 11],
  [-16.8, 13],
  [-17.5, 14.7],
  [-16.3, 17],
  [-16.2, 20],
  [-17, 21],
  [-16, 23.7],
  [-14, 26.2],
  [-12.5, 28],
  [-9.8, 29.8],
  [-9.6, 31.8],
  [-6.9, 34],
];

/**
 * A ring of its own, because `contains` follows one closed outline. The island lies within
 * Africa's span of degrees, so a `fit` made for the continent keeps it inside the same box.
 */
export const madagascar = [
  [49.3, -12],
  [50.4, -15.7],
  [47.2, -24.9],
  [45, -25.5],
  [43.5, -22.5],
  [44.4, -20],
  [44.3, -16.3],
  [47, -15.2],
];

/** Places an outline as large as it fits into a box; returns the function that places any point with it. */
export function fit(outline, { x = 0, y = 0, width, height }) {
  const lons = outline.map(([lon]) => lon);
  const lats = outline.map(([, lat]) => lat);
  const west = Math.min(...lons);
  const north = Math.max(...lats);
  const wide = Math.max(...lons) - west;
  const high = north - Math.min(...lats);
  // The smaller scale serves both directions, which keeps the proportions. Africa spans 68.7 by
  // 72.1 degrees: a box of 86 by 93 allows 1.252 and 1.290, so the width decides.
  const scale = Math.min(width / wide, height / high);
  // What the tighter side leaves over is split evenly. In that example the height has about 2.7 to
  // spare, so the outline starts 1.4 below the top of the box.
  const left = x + (width - wide * scale) / 2;
  const top = y + (height - high * scale) / 2;
  // Latitude grows upwards but y grows downwards, hence the distance from the northern end.
  return ([lon, lat]) => [left + (lon - west) * scale, top + (north - lat) * scale];
}

/**
 * Counts the edges that a ray to the right of the point crosses: an odd number means inside. Point
 * and outline must share one system, both in degrees or both placed.
 */
export function contains(outline, [x, y]) {
  let inside = false;
  // `j` trails `i` and starts at the last point, so the closing edge counts without repeating the
  // first point.
  for (let i = 0, j = outline.length - 1; i < outline.length; j = i++) {
    const [xi, yi] = outline[i];
    const [xj, yj] = outline[j];
    // The first test admits only edges with one end above the point and one not. A level edge
    // fails it, so the division never meets a zero.
    if (yi > y !== yj > y && x < ((xj - xi) * (y - yi)) / (yj - yi) + xi) inside = !inside;
  }
  return inside;
}
