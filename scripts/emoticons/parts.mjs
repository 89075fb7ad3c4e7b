// What the emoticons are made of. A face has its middle at 0,0 and a radius of 10; everything on it is placed by that.
export const INK = '#5a3414';
export const SKIN = '#ffd140';
const RIM = '#dc9410';
const BLUE = '#4db4f0';

// Names in a picture are for all of it.
let clips = 0;

/** What its picture shows at each time from 0 to 1, and its size in points. */
export const emoticon = (name, width, height, draw) => ({ name, width, height, draw });

/** Swings between -1 and 1 once a round. */
export const wave = (time, ahead = 0) => Math.sin(2 * Math.PI * (time + ahead));
/** From 0 to 1 and back once a round. */
export const pulse = (time, ahead = 0) => (1 - Math.cos(2 * Math.PI * (time + ahead))) / 2;
/**
 * The end is left out, so spans that meet don't overlap: at 0.5, `during(time, 0, 0.5)` is false
 * and `during(time, 0.5, 1)` is true. A time of exactly 1 is outside a span that ends at 1.
 */
export const during = (time, from, to) => time >= from && time < to;
/**
 * Two decimals keep the markup short, and turn remainders of sines such as 1.2e-16 into 0.
 */
const round = (value) => Math.round(value * 100) / 100;

/**
 * SVG applies the list from the right: the content is scaled, then turned about its own 0,0, then
 * moved to x, y. `turn` is in degrees, clockwise. `stretch` changes the height alone: size 2 with
 * stretch 0.5 gives scale(2 1).
 */
export const at = (x, y, content, { turn = 0, size = 1, stretch = 1, opacity = 1 } = {}) =>
  `<g transform="translate(${round(x)} ${round(y)}) rotate(${round(turn)}) scale(${round(size)} ${round(size * stretch)})" opacity="${round(opacity)}">${content}</g>`;
export const line = (path, { color = INK, width = 1.5 } = {}) =>
  `<path d="${path}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`;
/**
 * `width` is that of the rim, and has no effect without one.
 */
export const shape = (path, fill, { rim, width = 0.8 } = {}) =>
  `<path d="${path}" fill="${fill}"${rim ? ` stroke="${rim}" stroke-width="${width}" stroke-linejoin="round"` : ''}/>`;
export const oval = (x, y, rx, ry, fill, rim) =>
  `<ellipse cx="${round(x)}" cy="${round(y)}" rx="${round(rx)}" ry="${round(ry)}" fill="${fill}"${rim ? ` stroke="${rim}" stroke-width=".8"` : ''}/>`;
export const dot = (x, y, r, fill, rim) => oval(x, y, r, r, fill, rim);
/**
 * `x` is the middle of the text and `y` its baseline. The text goes into the markup as it is, so
 * it has to be valid there.
 */
export const word = (x, y, text, size, fill, turn = 0) =>
  `<text transform="translate(${round(x)} ${round(y)}) rotate(${turn})" font-family="Roboto" font-size="${round(size)}" text-anchor="middle" fill="${fill}">${text}</text>`;

/** A head with what is on it, at its place in the picture. */
export const face = (x, y, r, features, { color = SKIN, rim = RIM, ...place } = {}) =>
  at(
    x,
    y,
    `${dot(0, 0, 9.5, color, rim)}<ellipse cx="-3.6" cy="-6.2" rx="3" ry="1.5" fill="#fff" opacity=".5" transform="rotate(-28 -3.6 -6.2)"/>${features}`,
    { size: r / 10, ...place },
  );

/**
 * Each returns markup in the units of a face, to be joined into the `features` of `face`. `dx` and
 * `dy` move the look, not the head.
 */
export const eyes = {
  open: (dx = 0, dy = 0) => oval(-3.5 + dx, -2 + dy, 1.35, 1.9, INK) + oval(3.5 + dx, -2 + dy, 1.35, 1.9, INK),
  happy: () => line('M-5.6-1.2Q-3.6-4.6-1.6-1.2M1.6-1.2Q3.6-4.6 5.6-1.2'),
  shut: () => line('M-5.6-2.4Q-3.6-.2-1.6-2.4M1.6-2.4Q3.6-.2 5.6-2.4'),
  tight: () => line('M-5.6-4L-2-2.2-5.6-.6M5.6-4L2-2.2 5.6-.6'),
  flat: () => line('M-5.4-2H-1.8M1.8-2H5.4'),
  /** Large ones whose pupils can look anywhere. */
  wide: (dx = 0, dy = 0, r = 2.9) =>
    dot(-3.4, -2.4, r, '#fff', INK) +
    dot(3.4, -2.4, r, '#fff', INK) +
    dot(-3.4 + dx, -2.4 + dy, 1.3, INK) +
    dot(3.4 + dx, -2.4 + dy, 1.3, INK),
  wink: () => oval(-3.5, -2, 1.35, 1.9, INK) + line('M1.8-1.8Q3.6-3.6 5.6-1.8'),
};

export const mouth = {
  // A curve of this kind goes half way to its control point: depth 4 puts that at 6.6, and the
  // lowest point of the smile at 4.6.
  smile: (depth = 4) => line(`M-4.6 2.6Q0 ${2.6 + depth} 4.6 2.6`),
  sad: (depth = 3.4) => line(`M-4.2 5.6Q0 ${5.6 - depth} 4.2 5.6`),
  flat: (dx = 0) => line(`M${-3.4 + dx} 4H${3.4 + dx}`),
  smirk: () => line('M-3.4 4Q1.5 5.6 4.4 2.2'),
  crooked: () => line('M-4 5Q-2 2.6 0 4.2T4 3.2'),
  wavy: () => line('M-4.6 4.6q1.15-2 2.3 0t2.3 0 2.3 0 2.3 0', { width: 1.3 }),
  round: (r = 2) => oval(0, 4.6, r * 0.85, r, '#7a2420'),
  kiss: () => line('M-.6 2.4Q2.6 2.6.4 4.2 2.6 5.8-.6 6', { width: 1.4 }),
  /** Wide open; `open` goes from 0 to 1. */
  laugh(open = 1) {
    // Counted up at each call, because a clip path is looked up by id in the whole picture, and
    // two mouths can be open to different degrees.
    const id = `mouth${(clips += 1)}`;
    // From 2 when closed to 11 when wide open. As a control point it isn't reached: the lip ends
    // at about 1.8 and 8.55. The teeth go down to 2.9 and are drawn last, so a closed mouth shows
    // nothing but teeth.
    const chin = round(2 + 9 * open);
    return `<clipPath id="${id}"><path d="M-5.8 1.2H5.8C5.8 ${chin}-5.8 ${chin}-5.8 1.2z"/></clipPath>
      <g clip-path="url(#${id})"><path d="M-7 0H7V11H-7z" fill="#7a2420"/>${oval(0, chin * 0.78, 3.4, 2.4, '#f2667a')}<path d="M-7 0H7V2.9H-7z" fill="#fff"/></g>`;
  },
  // The smile comes last, to cover the upper edge of the tongue. `dx` swings the tip more than the
  // sides.
  tongue: (dx = 0, length = 4) =>
    shape(`M-1.8 3.8Q${round(-2 + dx)} ${4 + length} ${round(dx * 1.4)} ${4.4 + length}T1.9 3.8z`, '#f2667a', {
      rim: '#b93950',
      width: 0.6,
    }) + mouth.smile(2.4),
};

export const brows = {
  angry: () => line('M-6.2-6.6L-2-4.6M6.2-6.6L2-4.6'),
  worried: () => line('M-6.2-5L-2.4-6.8M6.2-5L2.4-6.8', { width: 1.2 }),
  // The left brow stays where it is. The inner end of the right one goes from -5.6 at 0 to -7.2 at
  // 1.
  raised: (up = 1) =>
    line(`M-5.8-5.6H-2M2 ${round(-5.6 - 1.6 * up)}Q4 ${round(-7.4 - 1.6 * up)} 6 ${round(-5.4 - 1.6 * up)}`, { width: 1.3 }),
};

export const blush = (strength = 1) =>
  `<g opacity="${round(strength)}">${oval(-6, 1.6, 2.1, 1.4, '#ff8a70')}${oval(6, 1.6, 2.1, 1.4, '#ff8a70')}</g>`;

const HEART = 'M0 4.6C-6.4.6-5.2-4.4-2.4-4.4-1-4.4-.2-3.4 0-2.6.2-3.4 1-4.4 2.4-4.4 5.2-4.4 6.4.6 0 4.6z';
export const heart = (x, y, size, options) => at(x, y, shape(HEART, '#ee3b55', { rim: '#b91f3a', width: 0.7 }), { size, ...options });
/** Its halves fall apart as `open` goes from 0 to 1. */
export const brokenHeart = (x, y, size, open) => {
  // `side` is -1 for the left half and 1 for the right. Both clip along the same jagged crack and
  // then out to that side, so they fit together without a gap when closed.
  const half = (side) =>
    `<clipPath id="half${side}"><path d="M0-6L1.4-2.6-1.2-.6 1 1.6 0 6H${side * 9}V-6z"/></clipPath><g clip-path="url(#half${side})">${shape(HEART, '#ee3b55', { rim: '#b91f3a', width: 0.7 })}</g>`;
  // Fully open, each half has moved 1.6 outward and 0.6 down, and leans outward by 16 degrees.
  return at(x, y, [-1, 1].map((side) => at(side * open * 1.6, open * 0.6, half(side), { turn: side * open * 16 })).join(''), { size });
};
export const drop = (x, y, size = 1, opacity = 1) =>
  at(x, y, shape('M0-2.6Q2 0 2 1.2A2 2 0 0 1-2 1.2Q-2 0 0-2.6z', BLUE), { size, opacity });
export const puff = (x, y, size, opacity = 1) =>
  at(x, y, dot(-1.4, 0.4, 1.4, '#b8c4d4') + dot(1.2, 0.5, 1.5, '#b8c4d4') + dot(0, -0.6, 1.7, '#b8c4d4'), { size, opacity });

/**
 * Draws everything in the rim's color first, then again 1.1 narrower on top, which leaves 0.55 of
 * rim on either side. The paths are joined beforehand so that no rim shows where they cross.
 */
const rimmed = (paths, width, color = SKIN, rim = RIM) => {
  const all = paths.join('');
  return line(all, { color: rim, width: width + 1.1 }) + line(all, { color, width });
};
export const arm = (path, width = 2.2) => rimmed([path], width);
/** Hands are about 7 high, with their middle at the palm. */
const HANDS = {
  open: ['M-2.1 0L-3-3.4', 'M-.7-.4L-.9-4.6', 'M.8-.4L1.3-4.4', 'M2 .2L3.2-2.8', 'M-1.8 1.4L-4.2.2'],
  point: ['M-.6 0V-5'],
  peace: ['M-.8 0L-2-5', 'M.8 0L2.2-4.8'],
  thumb: ['M-1 0L-.6-4.2'],
  ell: ['M-.8 0V-5.2', 'M0 1L4.6 1'],
  fist: [],
};
export function hand(x, y, kind = 'open', options = {}) {
  // A kind that isn't in the list throws when it is spread below. A fist has no fingers and is
  // just the palm.
  const fingers = HANDS[kind];
  const palm = 'M-1 .9H1.1';
  // The rim of the thick palm would cut across the roots of the fingers, so fingers and palm are
  // drawn once more without one, as the last layer.
  return at(
    x,
    y,
    rimmed([...fingers, palm], 1.7) + rimmed([palm], 3.4) + line([...fingers, palm].join(''), { color: SKIN, width: 1.7 }),
    options,
  );
}
export const note = (x, y, opacity) =>
  at(x, y, oval(-1, 2, 1.3, 1, '#22a7e6') + line('M.1 1.8V-2.6L2.4-1.8', { color: '#22a7e6', width: 0.9 }), { opacity });
export const star = (x, y, r, fill, options) => {
  // Ten corners, 36 degrees apart, clockwise from the top, in turn at the full radius and at 0.45
  // of it. With r 10 the first two are 0 -10 and 2.65 -3.64.
  const points = Array.from({ length: 10 }, (_, index) => {
    const [far, angle] = [index % 2 ? 0.45 : 1, (index * Math.PI) / 5];
    return `${round(Math.sin(angle) * far * r)} ${round(-Math.cos(angle) * far * r)}`;
  });
  // `options` serves both: the rim is for the shape, the rest for `at`, which ignores the rim. A
  // `size` in it multiplies `r`.
  return at(x, y, shape(`M${points.join('L')}z`, fill, options?.rim ? { rim: options.rim } : undefined), options);
};
