/*
 * Draws the faces as SVG text, each from a moment t that draw.mjs steps from 0 to 0.875. An entry
 * gives a name, a width and height in points, and a function that joins the pieces made by the
 * helpers; it keeps no state between calls. Pieces later in the string are painted over earlier
 * ones, so the order of the sums matters. Features handed to a face are placed around its centre,
 * with y growing downwards. A motion has to be back at its start when t would reach 1, or the loop
 * shows a jump.
 */
import {
  arm,
  at,
  blush,
  brokenHeart,
  brows,
  dot,
  drop,
  during,
  emoticon,
  eyes,
  face,
  hand,
  heart,
  INK,
  line,
  mouth,
  note,
  oval,
  pulse,
  puff,
  shape,
  wave,
  word,
} from './parts.mjs';

/** By number. */
export const faces = {
  1: emoticon('mỉm cười', 20, 20, (t) =>
    face(10, 10, 9.5, (during(t, 0.8, 0.9) ? eyes.shut() : eyes.open()) + mouth.smile(4), { turn: 5 * wave(t) }),
  ),
  2: emoticon('buồn', 20, 20, (t) =>
    face(10, 10, 9.5, brows.worried() + eyes.open(wave(t) * 0.8, 0.8) + mouth.sad(), { turn: 5 * wave(t) }),
  ),
  3: emoticon('nháy mắt', 20, 20, (t) =>
    face(10, 10, 9.5, (during(t, 0.4, 0.8) ? eyes.wink() : eyes.open()) + mouth.smile(), { turn: during(t, 0.4, 0.8) ? 8 : 0 }),
  ),
  4: emoticon('cười tươi', 22, 20, (t) => face(11, 10, 9.3, eyes.open() + mouth.laugh(0.7 + 0.3 * pulse(t)), { turn: 4 * wave(t) })),
  5: emoticon('chớp mắt', 18, 18, (t) => {
    // Two blinks in a loop. The eyes and the lashes both hang on this one value, so they cannot
    // disagree. The frames at 0.375 and 0.875 fall inside a spell, those at 0.125 and 0.625
    // outside.
    const shut = during(t, 0.25, 0.5) || during(t, 0.75, 1);
    // Each M and L pair is one lash. In this compact notation a second point starts a new number,
    // so L-7.4.4 goes to x -7.4, y 0.4. Shut lashes run down, open ones up.
    const lashes = shut ? 'M-6.4-1L-7.4.4M-3.6-.4V1M6.4-1L7.4.4M3.6-.4V1' : 'M-5-4L-6.4-5.6M-3.4-4.4V-6.2M5-4L6.4-5.6M3.4-4.4V-6.2';
    return face(9, 9, 8.6, (shut ? eyes.shut() : eyes.open()) + line(lashes, { width: 1 }) + blush() + mouth.smile(3));
  }),
  6: emoticon('ôm một cái', 41, 25, (t) => {
    const reach = 5 * pulse(t);
    // Draws one arm and its hand, with sign -1 for the left and 1 for the right, mirrored about x
    // = 20.5, the middle of the 41 points. On the right, reach 0 puts the hand at x 32 with a turn
    // of -12, and reach 5 at x 37 with a turn of 8. The arm ends at the same x as the hand, so the
    // two formulas must change together.
    const side = (sign) =>
      arm(`M${20.5 + sign * 7} 18Q${20.5 + sign * (12 + reach)} 20 ${20.5 + sign * (11.5 + reach)} 13`, 2.6) +
      hand(20.5 + sign * (11.5 + reach), 11, 'open', { size: 0.85, turn: sign * (reach * 4 - 12) });
    return face(20.5, 12, 10, eyes.happy() + mouth.laugh(0.9) + blush()) + side(-1) + side(1);
  }),
  7: emoticon(
    'bối rối',
    25,
    25,
    (t) =>
      face(11.5, 14, 10, brows.raised(1) + eyes.open(wave(t), 0) + mouth.crooked(), { turn: 7 * wave(t) }) +
      word(21.5, 10 - 2 * pulse(t), '?', 10, '#22a7e6', 12),
  ),
  8: emoticon('say đắm', 20, 20, (t) =>
    face(10, 10, 9.5, heart(-3.8, -2, 0.62 + 0.2 * pulse(t)) + heart(3.8, -2, 0.62 + 0.2 * pulse(t)) + mouth.laugh(0.65)),
  ),
  9: emoticon('thẹn thùng', 20, 20, (t) =>
    face(10, 10, 9.5, eyes.open(-1, 0.8) + blush(0.4 + 0.6 * pulse(t)) + mouth.smile(2.4), { turn: -9 * pulse(t) }),
  ),
  10: emoticon('lè lưỡi', 19, 19, (t) => face(9.5, 9.5, 9, eyes.open() + mouth.tongue(1.4 * wave(t)), { turn: 5 * wave(t) })),
  11: emoticon(
    'hôn',
    19,
    19,
    (t) =>
      face(9.5, 10, 8.8, eyes.wink() + blush() + mouth.kiss()) +
      heart(14 + wave(t), 12 - 9 * t, 0.4 + 0.3 * t, { opacity: t > 0.85 ? 0.4 : 1 }),
  ),
  12: emoticon(
    'tan nát cõi lòng',
    36,
    20,
    (t) =>
      face(10, 10, 9.5, brows.worried() + eyes.shut() + mouth.sad() + drop(-4, 1 + 5 * t, 0.8), { turn: 3 * wave(t) }) +
      brokenHeart(27.5, 10.5, 1.45, pulse(t)),
  ),
  13: emoticon('ngạc nhiên', 20, 20, (t) =>
    face(10, 10 - pulse(t) * 0.5, 9.4, eyes.wide(0, 0, 2.3 + 0.8 * pulse(t)) + mouth.round(1.2 + 1.8 * pulse(t))),
  ),
  14: emoticon(
    'giận dữ',
    35,
    18,
    (t) =>
      face(17.5 + 0.5 * wave(4 * t), 9, 8.8, brows.angry() + eyes.tight() + line('M-4 5.4H4'), { color: '#ff8552', rim: '#c6431b' }) +
      puff(6 - 3 * t, 7, 0.7 + 0.5 * t, 1 - t * 0.8) +
      puff(29 + 3 * t, 7, 0.7 + 0.5 * t, 1 - t * 0.8),
  ),
  15: emoticon('tự đắc', 20, 20, (t) =>
    face(10, 10, 9.5, brows.raised(pulse(t)) + eyes.flat() + dot(-2.8, -1.2, 1, INK) + dot(4.4, -1.2, 1, INK) + mouth.smirk(), {
      turn: 5 * wave(t),
    }),
  ),
  16: emoticon('ngầu', 20, 20, (t) => {
    // How far the glasses slip down. Of the eight frames, those at 0.5 and 0.625 show them
    // lowered, with no step in between.
    const down = during(t, 0.4, 0.7) ? 2.6 : 0;
    // T carries on the curve with its control point mirrored: after Q6.4 1.6 4 1.6 that point lies
    // at 1.6, 1.6, which rounds the lens evenly. The second lens mirrors the first.
    const glasses = shape('M-7.8-3.6H7.8L7 .4Q6.4 1.6 4 1.6T.9-1.6H-.9Q-1.6 1.6-4 1.6T-7 .4z', '#20242c');
    // The open eyes are drawn in each frame, under the glasses, so that lowering these can uncover
    // them. The white glints share a group with the lenses and move with them.
    return face(
      10,
      10,
      9.5,
      eyes.open() + at(0, down, glasses + line('M-5.8-1.6L-4.6-2.8M2.4-1.6L3.6-2.8', { color: '#fff', width: 0.8 })) + mouth.smirk(),
    );
  }),
  17: emoticon('lo lắng', 20, 20, (t) =>
    face(10 + 0.5 * wave(2 * t), 10, 9.4, brows.worried() + eyes.open() + mouth.wavy() + drop(7.4, -5 + 3 * t, 0.8)),
  ),
  18: emoticon(
    'phù, may quá',
    28,
    23,
    (t) =>
      face(12, 13, 9.6, eyes.shut() + mouth.round(1.6)) +
      arm(`M20 21Q24 16 ${13 + 8 * pulse(t)} 8`) +
      hand(13 + 8 * pulse(t), 7, 'fist', { turn: -80 }) +
      drop(23 + 2 * t, 5 + 5 * t, 0.9, 1 - t * 0.7) +
      drop(25, 2 + 4 * t, 0.6, 1 - t * 0.6),
  ),
  19: emoticon(
    'quỷ nhỏ',
    19,
    19,
    (t) =>
      at(9.5, 10.5, shape('M-7.2-5Q-9-9-7.6-10.4-6.4-8-3-7.6zM7.2-5Q9-9 7.6-10.4 6.4-8 3-7.6z', '#8e3bb0', { rim: '#6a2587' }), {
        size: 0.84,
        turn: 5 * wave(t),
      }) + face(9.5, 10.5, 8.3, brows.angry() + eyes.open() + mouth.smile(4.6), { color: '#c377e0', rim: '#8e3bb0', turn: 5 * wave(t) }),
  ),
  20: emoticon('khóc nức nở', 40, 18, (t) => {
    const tears = [0, 0.33, 0.66].map((ahead) => {
      // The remainder keeps each tear's own time below 1: at t = 0.5 the last has 1.16, which
      // becomes 0.16, a new tear just setting out.
      const part = (t + ahead) % 1;
      // The sine lifts the tear and the square pulls it down, as in a throw. The height is 7 at
      // the start, 4 halfway (7 - 5 + 2) and 15 at the end, lower on the picture than where it
      // began.
      const [far, high] = [part * 11, 7 - 5 * Math.sin(part * Math.PI) + 8 * part * part];
      // The sides mirror each other about x = 20. At the end of its way a tear nears x 1 or 39,
      // still inside the 40 points.
      return drop(12 - far, high, 0.9) + drop(28 + far, high, 0.9);
    });
    return face(20, 9, 8.7, brows.worried() + eyes.tight() + mouth.laugh(0.5 + 0.3 * pulse(t))) + tears.join('');
  }),
  21: emoticon('cười to', 20, 20, (t) => face(10, 10 + 0.7 * wave(2 * t), 9.1, eyes.happy() + mouth.laugh(1), { turn: 4 * wave(t) })),
  22: emoticon('cạn lời', 18, 18, (t) => face(9, 9, 8.6, (during(t, 0.7, 0.8) ? eyes.flat() : eyes.open()) + mouth.flat())),
  23: emoticon('nhướng mày', 20, 20, (t) => face(10, 10, 9.5, brows.raised(during(t, 0.3, 0.8) ? 1.4 : 0) + eyes.open() + mouth.flat(0.6))),
  24: emoticon('cười lăn lộn', 32, 20, (t) =>
    face(16 + 5.5 * wave(t), 10, 9.2, eyes.tight() + mouth.laugh(1) + drop(-7.6, 0, 0.7) + drop(7.6, 0, 0.7), { turn: 75 * wave(t) }),
  ),
  25: emoticon('thiên thần', 24, 24, (t) => {
    // The left wing, placed at 5, 15. Its finished text is used twice below, so both wings flap
    // from one value.
    const wing = at(5, 15, shape('M0 3Q-6 4-7-2-4-1-3.6-3-1-3 0-1z', '#fff', { rim: '#9fb4d8' }), { turn: -14 * wave(t), size: 0.72 });
    // The right wing is the left one mirrored: the scale and then the shift by 24 turn x into 24 -
    // x, so 5 becomes 19. The 24 has to match the picture's width. Wings come first, to lie behind
    // the face. The halo is made of two half arcs, since an SVG arc that ends where it starts
    // draws nothing.
    return (
      wing +
      `<g transform="translate(24) scale(-1 1)">${wing}</g>` +
      face(12, 14.4, 8.6, eyes.happy() + blush(0.6) + mouth.smile(3)) +
      line(`M7.5 ${3.4 + 0.7 * wave(t)}a4.5 1.5 0 1 0 9 0a4.5 1.5 0 1 0-9 0`, { color: '#f6b21b', width: 1.3 })
    );
  }),
  26: emoticon('mọt sách', 29, 20, (t) =>
    face(
      14.5,
      10,
      9.4,
      dot(-4, -2, 3.6, '#e8f4ff', '#333') +
        dot(4, -2, 3.6, '#e8f4ff', '#333') +
        dot(-4 + wave(t), -2, 1.2, INK) +
        dot(4 + wave(t), -2, 1.2, INK) +
        line('M-.6-2.4H.6M-7.6-2.6L-9-3.6M7.6-2.6L9-3.6', { color: '#333', width: 1 }) +
        mouth.smile(3.6) +
        shape('M-2 4.2H2V7H.1V4.4H-.1V7H-2z', '#fff', { rim: '#999', width: 0.5 }),
    ),
  ),
  27: emoticon(
    'thôi, đủ rồi',
    26,
    18,
    (t) =>
      face(8.8, 9, 8.5, eyes.flat() + mouth.flat(-1), { turn: -8 }) + hand(19 + pulse(t), 11, 'open', { size: 1.35 + 0.15 * pulse(t) }),
  ),
  28: emoticon(
    'buồn ngủ',
    38,
    23,
    (t) =>
      face(11, 13, 9.4, eyes.shut() + mouth.round(1 + 0.8 * pulse(t)), { turn: 8 + 4 * wave(t) }) +
      [0, 0.33, 0.66]
        .map((ahead) => {
          const part = (t + ahead) % 1;
          // The letter drifts up and to the right while it grows: halfway, at 0.5, it is at 27, 10
          // with size 8.5. Past 0.85 it fades to 0.4, which softens the jump back to 21, 15.
          return at(21 + 12 * part, 15 - 10 * part, word(0, 0, 'z', 6 + 5 * part, '#22a7e6'), { opacity: part > 0.85 ? 0.4 : 1 });
        })
        .join(''),
  ),
  29: emoticon('trái tim tan vỡ', 26, 22, (t) => brokenHeart(13, 11.5, 1.9, pulse(t))),
  30: emoticon(
    'thua rồi',
    34,
    26,
    (t) =>
      face(15, 15, 10, eyes.open(1, -0.5) + mouth.smirk(), { turn: 4 * wave(t) }) +
      arm('M27 24Q30 16 22 10', 2.4) +
      hand(20, 8 + 0.6 * wave(t), 'ell', { size: 1.1, turn: -6 }),
  ),
  31: emoticon('đảo mắt', 20, 20, (t) =>
    face(10, 10, 9.5, eyes.wide(1.5 * Math.cos(2 * Math.PI * t), -1.5 * Math.sin(2 * Math.PI * t)) + mouth.flat()),
  ),
  32: emoticon(
    'suỵt, bí mật',
    20,
    20,
    (t) =>
      face(10, 10, 9.5, eyes.open(1.4 * wave(t), 0) + brows.raised(0.4) + mouth.round(1.2)) +
      hand(10, 17 + 0.5 * wave(2 * t), 'point', { size: 0.9 }),
  ),
  33: emoticon(
    'không thèm nói',
    24,
    24,
    (t) =>
      face(12 - pulse(t), 12, 10, eyes.shut() + brows.angry() + line('M-5.6 5Q-4 3.6-1 4.8'), { turn: -14 * pulse(t) }) +
      puff(3 - t, 20 - 2 * t, 0.8, 1 - t),
  ),
  34: emoticon('chú hề', 35, 18, (t) => {
    // One side of the wig. The test on x pushes the middle dot outwards: 8.6 gives 6 and 26.4
    // gives 29, so the sides mirror each other about 17.5, half the width.
    const curls = (x) => dot(x, 5, 3, '#f2703a') + dot(x + (x < 17 ? -2.6 : 2.6), 9, 3, '#f2703a') + dot(x, 12.4, 2.8, '#f2703a');
    // The wig goes under the face and bobs without turning. Within the face the white patch must
    // come before the mouth and the nose, which lie on it.
    return (
      at(0, 0.5 * wave(t), curls(8.6) + curls(26.4)) +
      face(17.5, 9, 8.6, eyes.open() + oval(0, 4.4, 6, 3.2, '#fff') + mouth.smile(3.4) + dot(0, 0.8, 2.3, '#e53935') + blush(), {
        turn: 6 * wave(t),
      })
    );
  }),
  35: emoticon('ngố', 20, 20, (t) =>
    face(
      10,
      10,
      9.5,
      dot(-3.4, -2.4, 2.9, '#fff', INK) +
        dot(3.4, -2.4, 2.9, '#fff', INK) +
        dot(-2.2, -2.4 + wave(t), 1.3, INK) +
        dot(2.2, -2.4 - wave(t), 1.3, INK) +
        mouth.tongue(wave(t), 3),
      { turn: 8 * wave(t) },
    ),
  ),
  36: emoticon('tiệc tùng', 35, 35, (t) => {
    // Each scrap has an x, the highest place it reaches and a colour. Its position in the list
    // sets how far it has fallen at the start and its first tilt.
    const confetti = [
      [4, 4, '#e53935'],
      [30, 6, '#22a7e6'],
      [24, 2, '#1f9d55'],
      [32, 16, '#f6b21b'],
      [3, 15, '#8e3bb0'],
      [9, 1, '#4db4f0'],
    ];
    const out = 4 + 8 * pulse(t);
    // A scrap falls 14 points in a loop and wraps, while it makes one full turn, so the end meets
    // the start; the one with index 5 begins at 15 % 14 = 1 point down. The hat is painted before
    // the face, which covers its lower edge. The tip of the red blower is worked out twice, for
    // the line and for its dot: 22, 27 when out is 4 and 30, 25 when it is 12.
    return (
      confetti
        .map(([x, y, color], index) =>
          at(x, y + ((t * 14 + index * 3) % 14), shape('M-1-1.4H1V1.4H-1z', color), { turn: 360 * t + index * 40 }),
        )
        .join('') +
      at(
        15,
        22,
        shape('M-6-8.4L0-21 6-8.4Q0-10.6-6-8.4z', '#22a7e6', { rim: '#1679ad' }) +
          dot(0, -20.6, 1.8, '#f6b21b') +
          line('M-4-11.6L3-14.6', { color: '#fff', width: 1.2 }),
        { turn: -8, size: 0.95 },
      ) +
      face(15, 23, 10, eyes.happy() + blush(0.7) + mouth.round(1)) +
      line(`M16 28L${18 + out} ${28 - out * 0.25}`, { color: '#e53935', width: 2.6 }) +
      dot(18 + out, 28 - out * 0.25, 1.6, '#f6b21b')
    );
  }),
  37: emoticon('ngáp', 18, 18, (t) => face(9, 9, 8.6, (pulse(t) > 0.3 ? eyes.tight() : eyes.flat()) + mouth.round(0.9 + 3 * pulse(t)))),
  38: emoticon(
    'thèm chảy nước miếng',
    18,
    25,
    (t) => face(9, 9.5, 8.6, eyes.happy() + mouth.laugh(0.6)) + drop(12.4, 14 + 7 * t, 1 + 0.3 * t),
  ),
  39: emoticon(
    'suy nghĩ',
    25,
    23,
    (t) =>
      face(12, 11, 9.8, brows.raised(0.6) + eyes.open(1 + wave(t) * 0.6, -1.2) + mouth.flat(1)) +
      hand(15, 19.5 - 0.6 * pulse(2 * t), 'point', { size: 0.95, turn: -38 }),
  ),
  40: emoticon(
    'ôi, quên mất',
    23,
    20,
    (t) =>
      face(10.5, 11, 8.8, eyes.tight() + mouth.wavy(), { turn: during(t, 0.4, 0.6) ? -6 : 0 }) +
      hand(12 + 5 * (1 - pulse(t)), 6 - 2 * (1 - pulse(t)), 'open', { size: 1, turn: -55 }),
  ),
  41: emoticon('vỗ tay', 20, 20, (t) => {
    // Each hand's distance from the middle, 1.2 to 4.2 for a pulse from 0 to 1. Doubling t gives
    // two claps in a loop, with four frames for each.
    const apart = 1.2 + 3 * pulse(2 * t);
    return (
      face(10, 9.5, 9, eyes.happy() + mouth.smile(4)) +
      hand(10 - apart, 15.6, 'open', { size: 0.85, turn: 22 }) +
      hand(10 + apart, 15.6, 'open', { size: 0.85, turn: -22 })
    );
  }),
  42: emoticon(
    'cắn móng tay',
    23,
    28,
    (t) =>
      face(11.5 + 0.4 * wave(4 * t), 11.5, 10, brows.worried() + eyes.wide(0, 0.6, 2.5) + line('M-3 4.4H3')) +
      hand(7.5, 20 + 0.6 * wave(4 * t), 'fist', { turn: 12 }) +
      hand(15.5, 20 - 0.6 * wave(4 * t), 'fist', { turn: -12 }),
  ),
  43: emoticon('hoa mắt', 20, 20, (t) => {
    const swirl = 'M0 0Q1-1 1.6.2T-.6 2-2.4-.6 .6-2.8 3 .4';
    // The spiral starts at 0, 0 and is set on the centre of its white, so it spins in place; both
    // positions must stay equal. A full turn in a loop is 45 degrees a frame.
    return face(
      10,
      10,
      9.5,
      dot(-3.8, -1.6, 3.4, '#fff', INK) +
        dot(3.8, -1.6, 3.4, '#fff', INK) +
        at(-3.8, -1.6, line(swirl, { width: 0.9 }), { turn: 360 * t, size: 0.9 }) +
        at(3.8, -1.6, line(swirl, { width: 0.9 }), { turn: 360 * t, size: 0.9 }) +
        mouth.wavy(),
    );
  }),
  44: emoticon(
    'nói dối',
    32,
    24,
    (t) =>
      face(11, 13, 9.8, eyes.open(1, 0) + brows.raised(0.6) + line('M-3 6Q0 7.4 3 5.6')) +
      shape(`M13 10.6L${17 + 12 * pulse(t)} 11.4A1.4 1.4 0 0 1 ${17 + 12 * pulse(t)} 14.2L13 15z`, '#f7b733', { rim: '#c47d10' }),
  ),
  45: emoticon(
    'đang chờ',
    29,
    22,
    (t) =>
      face(11.5, 10.5, 9.6, eyes.flat() + dot(-3.2, -1.2, 1.1, INK) + dot(4, -1.2, 1.1, INK) + mouth.flat(1)) +
      shape('M1 19.6H28V21.6H1z', '#b07a48') +
      [0, 1, 2, 3]
        .map(
          (finger) =>
            line(`M${25 - finger * 2} 16L${23.6 - finger * 2} ${18.6 - 2.4 * pulse(2 * t, finger / 5)}`, { color: '#dc9410', width: 2.2 }) +
            line(`M${25 - finger * 2} 16L${23.6 - finger * 2} ${18.6 - 2.4 * pulse(2 * t, finger / 5)}`, { color: '#ffd140', width: 1.3 }),
        )
        .join(''),
  ),
  46: emoticon(
    'thở dài',
    20,
    20,
    (t) =>
      face(9.5, 9, 8.6, brows.worried() + eyes.shut() + mouth.round(1), { stretch: 1 - 0.05 * pulse(t) }) +
      puff(12 + 4 * t, 15.4 + t, 0.5 + 0.6 * t, 1 - 0.8 * t),
  ),
  47: emoticon(
    'lêu lêu',
    28,
    28,
    (t) =>
      face(14, 14, 9.8, brows.angry() + eyes.happy() + mouth.tongue(1.6 * wave(2 * t), 5)) +
      hand(3.6, 11, 'open', { turn: -30 + 18 * wave(t) }) +
      hand(24.4, 11, 'open', { turn: 30 - 18 * wave(t) }),
  ),
  48: emoticon(
    'cao bồi',
    27,
    26,
    (t) =>
      face(13.5, 16, 9.4, eyes.wink() + mouth.smirk()) +
      at(
        13.5,
        9 - 1.4 * pulse(t),
        shape('M-12.6.6Q-8 3 0 3T12.6.6Q8 1.2 6 0L5-6.4Q2-8 0-6.6-2-8-5-6.4L-6 0Q-8 1.2-12.6.6z', '#a8693a', { rim: '#6f4020' }) +
          line('M-5.6-1.2Q0 .6 5.6-1.2', { color: '#5a3414', width: 1.3 }),
        { turn: -4 * pulse(t) },
      ),
  ),
  58: emoticon('có ý tưởng', 22, 26, (t) => {
    // Dark in the frames at 0, 0.125 and 0.25, lit from 0.375 to the end.
    const isLit = during(t, 0.3, 1);
    // Nothing but the bulb and its rays depends on t, so the drawing has just two states. Frames
    // that come out alike are joined in draw.mjs: three dark ones last 450 and five lit ones 750.
    return (
      face(11, 17, 8.6, eyes.open(0, -0.8) + mouth.smile(4)) +
      (isLit ? line('M4.6 4H3M17.4 4H19M5.6.8L4.8.2M16.4.8L17.2.2', { color: '#f6b21b', width: 1 }) : '') +
      at(
        11,
        4,
        shape('M-1.6 3.4V2Q-3.4.4-3.2-1.2A3.2 3.2 0 0 1 3.2-1.2Q3.4.4 1.6 2V3.4z', isLit ? '#ffe95c' : '#d7dde6', {
          rim: isLit ? '#dc9410' : '#98a3b3',
        }),
      )
    );
  }),
  62: emoticon('bực mình', 20, 20, (t) =>
    face(
      10,
      10,
      9.5,
      brows.angry() +
        eyes.flat() +
        mouth.flat() +
        line('M4.6-8.4L5.4-6.4 7.4-6.8M8.4-5.2L6.6-4.4 7.2-2.6', { color: '#d32f2f', width: 0.9 + 0.6 * pulse(t) }),
      { color: '#ffb347' },
    ),
  ),
  63: emoticon(
    'cầu xin',
    18,
    30,
    (t) =>
      face(9, 10 + pulse(t), 8.6, brows.worried() + eyes.wide(0, -1, 2.4) + mouth.sad(2)) +
      at(9, 24 + pulse(t), hand(-1.2, 0, 'open', { turn: 16, size: 0.95 }) + hand(1.2, 0, 'open', { turn: -16, size: 0.95 })),
  ),
  64: emoticon('mê tiền', 18, 18, (t) => {
    const size = 6.5 + 2.5 * pulse(t);
    return face(9, 9, 8.6, word(-3.7, 0.8, '$', size, '#137a3f') + word(3.7, 0.8, '$', size, '#137a3f') + mouth.laugh(0.65));
  }),
  65: emoticon('huýt sáo', 27, 20, (t) => face(10, 10, 9.4, eyes.open(1.4, -1) + mouth.round(1.2), { turn: 4 * wave(t) }) + notes(t)),
  66: emoticon('tả tơi', 18, 18, (t) =>
    face(
      9,
      9,
      8.6,
      dot(-3.6, -2, 2.8, '#8d6bb0') +
        eyes.flat() +
        mouth.wavy() +
        at(4.6, -6.4, shape('M-3-1.1H3V1.1H-3z', '#f7e3cf', { rim: '#c9a37e', width: 0.5 }), { turn: 30 }),
      { turn: 5 * wave(t) },
    ),
  ),
  67: emoticon(
    'xin hòa',
    26,
    23,
    (t) => face(10.5, 11.5, 9.6, eyes.wink() + mouth.smile(4)) + hand(21, 14.5, 'peace', { size: 1.15, turn: 12 * wave(t) }),
  ),
  68: emoticon(
    'không được đâu',
    25,
    25,
    (t) => face(11, 12.5, 10, brows.angry() + eyes.open() + mouth.sad(2)) + hand(20.5, 17.5, 'point', { size: 1.1, turn: 26 * wave(t) }),
  ),
  70: emoticon(
    'nhào vô',
    32,
    20,
    (t) =>
      face(16, 10, 9.2, brows.angry() + eyes.open() + mouth.smirk()) +
      hand(4, 13 - 2 * pulse(t), 'fist', { turn: 20, size: 1.1 }) +
      hand(28, 11 + 2 * pulse(t), 'fist', { turn: -20, size: 1.1 }),
  ),
  71: emoticon(
    'cười khúc khích',
    24,
    25,
    (t) =>
      face(12, 11 + 0.6 * wave(2 * t), 9.8, eyes.happy() + blush() + mouth.smile(3)) +
      hand(13, 18 + 0.6 * wave(2 * t), 'open', { size: 1, turn: -50 }),
  ),
  75: emoticon(
    'phát cáu',
    35,
    29,
    (t) =>
      face(17.5 + 0.6 * wave(4 * t), 17, 10, brows.angry() + eyes.tight() + line('M-4.6 5.6L-2.8 3.8-1 5.6.8 3.8 2.6 5.6 4.4 3.8'), {
        color: '#ff7b52',
        rim: '#c6431b',
      }) +
      [8, 17.5, 27]
        .map((x, index) => {
          // The index sets each puff a third of a loop apart. At t = 0.5 the third has 0.5 +
          // 0.667, which wraps to 0.167.
          const part = (t + index / 3) % 1;
          return puff(x, 8 - 5 * part, 0.7 + 0.6 * part, 1 - 0.8 * part);
        })
        .join(''),
  ),
  76: emoticon(
    'nói luôn miệng',
    26,
    24,
    (t) =>
      face(11, 12, 9.8, eyes.open() + mouth.laugh(0.2 + 0.8 * pulse(3 * t))) +
      line('M22 9L24.4 7.6M22.6 12.5H25.4M22 16L24.4 17.4', { color: '#22a7e6', width: 0.7 + 0.8 * pulse(3 * t) }),
  ),
  78: emoticon(
    'thôi đi mà',
    20,
    20,
    (t) => face(9, 10, 8.8, eyes.happy() + mouth.smirk() + blush(0.5)) + hand(16.4, 14, 'open', { size: 0.85, turn: 30 * wave(t) }),
  ),
  87: emoticon(
    'thôi chết',
    29,
    20,
    (t) =>
      face(14.5, 10.4 + pulse(t), 8.4, eyes.wide(0, 0, 2.4) + mouth.round(1.4 + pulse(t))) +
      hand(6.2, 6 + pulse(t), 'open', { turn: 50, size: 0.95 }) +
      hand(22.8, 6 + pulse(t), 'open', { turn: -50, size: 0.95 }),
  ),
  88: emoticon(
    'chỉ tay cười',
    36,
    20,
    (t) =>
      face(25, 10, 9.4, eyes.happy() + mouth.laugh(0.8), { turn: 4 * wave(t) }) +
      hand(6 + 1.6 * pulse(2 * t), 11, 'point', { size: 1.2, turn: 90 }),
  ),
};

/**
 * Draws two notes, half a loop apart, so one is midway when the other sets out. Being a function
 * declaration, it can stand below the table that uses it.
 */
function notes(t) {
  return [0, 0.5]
    .map((ahead) => {
      const part = (t + ahead) % 1;
      // A note goes from 18, 11 towards 25, 5 and is at 21.5, 8 halfway. The parts fall on
      // eighths, so just one frame in eight, at 0.875, is past 0.85 and gets 0.4 before the note
      // starts again.
      return note(18 + 7 * part, 11 - 6 * part, part > 0.85 ? 0.4 : 1);
    })
    .join('');
}
