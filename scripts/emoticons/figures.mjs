/*
 * Draws animals, things and people as SVG text for a moment t, in the same form as the faces, so
 * that draw.mjs can merge both tables and treat them alike. Many entries build a figure around 0,
 * 0 and let one outer group place and tilt it, which keeps its parts together as it moves. Others
 * compute a single value first, such as the depth of a bow, and derive each moving part from it.
 * Parts are painted in the order in which they are joined, from back to front. The numbers must
 * not occur among the faces, because the figures are merged last.
 */
import { arm, at, blush, brows, dot, during, emoticon, eyes, face, hand, INK, line, mouth, oval, pulse, shape, star, wave } from './parts.mjs';

/**
 * Shared by the pig's skin and the cow's muzzle, so a change here shows in both.
 */
const PINK = '#f8b4c0';
const GREEN = '#2f9e4f';

/** Animals, things and people. */
export const figures = {
  49: emoticon(
    'heo con',
    26,
    20,
    (t) =>
      at(13, 10, shape('M-7.6-3L-9.6-9-3.6-7.6zM7.6-3L9.6-9 3.6-7.6z', '#f08fa2', { rim: '#c95f76' }), { turn: 4 * wave(t) }) +
      face(
        13,
        10.5,
        9,
        eyes.open() +
          oval(0, 2.4 + 0.5 * wave(2 * t), 4.2, 3, '#f08fa2', '#c95f76') +
          oval(-1.5, 2.4 + 0.5 * wave(2 * t), 0.7, 1.1, '#9c3f55') +
          oval(1.5, 2.4 + 0.5 * wave(2 * t), 0.7, 1.1, '#9c3f55'),
        { color: PINK, rim: '#c95f76', turn: 4 * wave(t) },
      ),
  ),
  50: emoticon('bò sữa', 46, 48, (t) =>
    at(
      23,
      25,
      shape('M-11-12Q-17-15-15-20-11-20-7-14zM11-12Q17-15 15-20 11-20 7-14z', '#e9dcc3', { rim: '#a08a62' }) +
        shape('M-11-9Q-20-11-21-5-16-2-11-4zM11-9Q20-11 21-5 16-2 11-4z', '#fff', { rim: '#8a8a8a' }) +
        shape('M-12-10Q0-18 12-10 13 0 9 12H-9Q-13 0-12-10z', '#fff', { rim: '#8a8a8a' }) +
        shape('M3-13.6Q10-13 12-10 12.6-4 10-1 4 0 3-6z', '#5d5350') +
        dot(-5, -4, 1.9, INK) +
        dot(5.6, -4, 1.9, '#fff') +
        dot(5.6, -4, 1.2, INK) +
        at(
          0,
          11,
          oval(0, 0, 11, 7.4, PINK, '#c98a96') +
            oval(-4, -2, 1.2, 1.7, '#9c5f6c') +
            oval(4, -2, 1.2, 1.7, '#9c5f6c') +
            oval(1.4 * wave(t), 3.4, 3, 0.8 + 1.4 * pulse(2 * t), '#8c3a48'),
        ),
      { turn: 4 * wave(t) },
    ),
  ),
  51: emoticon(
    'khỉ con',
    38,
    28,
    (t) =>
      dot(8.6, 15, 4.4, '#8a5a35', '#5f3a1e') +
      dot(8.6, 15, 2.4, '#f0c9a0') +
      dot(27.4, 15, 4.4, '#8a5a35', '#5f3a1e') +
      dot(27.4, 15, 2.4, '#f0c9a0') +
      face(
        18,
        15,
        10.5,
        oval(-3.4, -1.4, 3.8, 4.2, '#f0c9a0') +
          oval(3.4, -1.4, 3.8, 4.2, '#f0c9a0') +
          oval(0, 4.4, 6.4, 4.4, '#f0c9a0') +
          eyes.open() +
          mouth.smile(3),
        { color: '#8a5a35', rim: '#5f3a1e', turn: 4 * wave(t) },
      ) +
      line(`M34 26Q36 12 ${27 + wave(2 * t)} 6`, { color: '#8a5a35', width: 3 }) +
      dot(26 + wave(2 * t), 6, 2.4, '#f0c9a0', '#5f3a1e'),
  ),
  52: emoticon('gà mái', 27, 23, (t) => {
    // Degrees by which the head dips. The frames at 0.5, 0.625 and 0.75 have it down and the
    // others up, with no step in between, which makes the peck sudden.
    const peck = during(t, 0.4, 0.8) ? 38 : 0;
    // The head is drawn around the neck, which sits at 18, 13, so the turn swings it from there
    // while legs and body rest. It comes after the body to cover the joint, and the comb, beak and
    // eye move with it.
    return (
      line('M12 18V22M15 18V22M10.6 22H13M13.6 22H16', { color: '#e07b1a', width: 1.1 }) +
      shape('M3 7Q3 18 12 19T21 11Q14 13 9 10T3 7z', '#fffaf0', { rim: '#b9a88a' }) +
      at(
        18,
        13,
        shape('M-3 1Q-2-9 2-9.4 6-9 5-4.6 4.6 0 3 2z', '#fffaf0', { rim: '#b9a88a' }) +
          shape('M0-9Q0-11.6 1.2-10.6 2-12.4 2.8-10.6 4.4-11 3.6-8.8z', '#e53935') +
          shape('M5.4-7L8.6-6 5.4-4.8z', '#f39b1f') +
          dot(3, -6.8, 0.8, INK) +
          oval(5, -3.8, 0.8, 1.3, '#e53935'),
        { turn: peck },
      )
    );
  }),
  53: emoticon('hoa hồng', 30, 26, (t) =>
    at(
      15,
      25,
      line('M0 0Q1-7 0-13', { color: GREEN, width: 1.6 }) +
        shape('M0-5Q-6-5-7.6-10-2-10.4 0-5zM.4-3Q6-3 7.6-8 2-8.4.4-3z', '#3fb765', { rim: '#23803f', width: 0.6 }) +
        at(
          0,
          -17,
          shape('M-6.6-2Q-7 5 0 6.4 7 5 6.6-2 4.4-1 3.6-3.6 2-6.4 0-4.4-2-6.4-3.6-3.6-4.4-1-6.6-2z', '#e8334e', {
            rim: '#a9182f',
            width: 0.8,
          }) + line('M-3.6-3.4Q-3 2 0 2.4T3.6-3.4M-1.6-1.4Q0 .8 1.6-1.4', { color: '#a9182f', width: 0.9 }),
        ),
      { turn: 10 * wave(t) },
    ),
  ),
  54: emoticon(
    'may mắn',
    20,
    20,
    (t) =>
      line('M10 10Q10.6 16 13.4 19', { color: '#23803f', width: 1.5 }) +
      at(
        10,
        9,
        [45, 135, 225, 315]
          .map((turn) =>
            at(0, 0, shape('M0 0Q-5-3.4-3-6.8-1-8 0-5.8 1-8 3-6.8 5-3.4 0 0z', '#3fb765', { rim: '#23803f', width: 0.7 }), { turn }),
          )
          .join(''),
        { turn: 12 * wave(t) },
      ),
  ),
  55: emoticon('lá cờ Việt Nam', 42, 25, (t) => {
    // One long edge of the cloth, as nine points from x 5 to 40.2. The factor grows from 0.2 at
    // the pole to 1.2 at the free end, so for a wave of 1 the cloth shifts by 0.3 at the one and
    // 1.8 at the other. The index also shifts the wave's time, which makes the ripple travel.
    const edge = (y) =>
      Array.from({ length: 9 }, (_, index) => `${5 + index * 4.4} ${(y + 1.5 * wave(t, -index / 8) * (index / 8 + 0.2)).toFixed(2)}`);
    // The lower edge is reversed because the outline goes out along the top and comes back along
    // the bottom; in the same order, it would cross itself. Both edges shift alike at each x, so
    // the cloth stays 16.4 high. The star uses the wave's time of the middle point, index 4 with
    // -4 / 8 = -0.5, and so rides with the cloth.
    return (
      line('M3.6 2V24', { color: '#9a7a52', width: 1.8 }) +
      shape(`M${edge(3.6).join('L')}L${edge(20).reverse().join('L')}z`, '#da251d', { rim: '#a81710', width: 0.6 }) +
      star(22, 12 + 0.7 * wave(t, -0.5), 5.4, '#ffde17')
    );
  }),
  56: emoticon('bí ngô', 18, 18, (t) => {
    // The light flickers between two colours without a blend, and the one value colours eyes and
    // mouth alike.
    const light = pulse(t) > 0.5 ? '#ffe95c' : '#ffc93c';
    // Eyes and mouth are one shape painted on top of the pumpkin, not holes in it, so they must
    // stay last. The middle oval follows the two side ones and overlaps them, which gives the
    // ribs.
    return (
      line('M9 4Q9 2 11 1.4', { color: '#23803f', width: 1.8 }) +
      oval(5.4, 10.6, 4, 6, '#f08a24', '#b85c0c') +
      oval(12.6, 10.6, 4, 6, '#f08a24', '#b85c0c') +
      oval(9, 10.6, 4.4, 6.4, '#f79a36', '#b85c0c') +
      shape('M4 9L6 6.4 8 9zM10 9L12 6.4 14 9zM3.6 11.4L6 12.4 7.4 11.4 9 12.6 10.6 11.4 12 12.4 14.4 11.4Q13 15 9 15T3.6 11.4z', light)
    );
  }),
  57: emoticon(
    'cà phê',
    32,
    20,
    (t) =>
      [10, 15, 20]
        .map((x, index) => line(`M${x} 8Q${x + 2 * wave(t, index / 3)} 5.4 ${x} 4T${x} 1`, { color: '#a9b4c4', width: 1.2 }))
        .join('') +
      line('M22.6 11.4Q28 10.6 27 14T21.6 15.6', { color: '#22a7e6', width: 1.7 }) +
      shape('M6.6 9.4H23.4Q23.4 17 18.6 17.8H11.4Q6.6 17 6.6 9.4z', '#fff', { rim: '#22a7e6' }) +
      oval(15, 9.8, 7.6, 1.5, '#6b3e1e') +
      oval(15, 18.6, 10, 0.9, '#22a7e6'),
  ),
  59: emoticon('đầu lâu', 28, 28, (t) =>
    at(
      14,
      13,
      shape('M-10-2Q-10-11.6 0-11.6T10-2Q10 3 6.6 4.6V7.6H-6.6V4.6Q-10 3-10-2z', '#f4f2ec', { rim: '#8f8b80' }) +
        oval(-4, -1.4, 2.9, 3.3, '#3b3a38') +
        oval(4, -1.4, 2.9, 3.3, '#3b3a38') +
        dot(-4, -1.4, 1.1 * pulse(t), '#ff5252') +
        dot(4, -1.4, 1.1 * pulse(t), '#ff5252') +
        shape('M0 2.4L-1.3 5H1.3z', '#3b3a38') +
        at(
          0,
          8 + 2.4 * pulse(2 * t),
          shape('M-5.6 0H5.6V2.6Q4 4.4 0 4.4T-5.6 2.6z', '#f4f2ec', { rim: '#8f8b80' }) +
            line('M-2.8.4V2.4M0 .4V2.6M2.8.4V2.4', { color: '#8f8b80', width: 0.8 }),
        ),
    ),
  ),
  60: emoticon('bọ rùa', 29, 25, (t) =>
    at(
      14.5,
      14 - 0.8 * pulse(2 * t),
      line(`M-2.6-7Q-4-11 ${-7 + wave(t)}-11.4M2.6-7Q4-11 ${7 + wave(t)}-11.4`, { width: 1.1 }) +
        dot(-7 + wave(t), -11.4, 1.1, INK) +
        dot(7 + wave(t), -11.4, 1.1, INK) +
        dot(0, -4.6, 4.8, '#4a3a33') +
        oval(0, 2.4, 10.4, 8, '#e53935', '#9c1b19') +
        line('M0-5.4V10.2', { width: 1.1 }) +
        dot(-5.4, 0.4, 1.7, INK) +
        dot(5.4, 0.4, 1.7, INK) +
        dot(-4, 5.6, 1.5, INK) +
        dot(4, 5.6, 1.5, INK) +
        dot(-1.8, -6, 1.2, '#fff') +
        dot(1.8, -6, 1.2, '#fff') +
        dot(-1.6, -6, 0.6, INK) +
        dot(1.6, -6, 0.6, INK),
    ),
  ),
  61: emoticon('người ngoài hành tinh', 68, 25, (t) =>
    at(
      34 + 20 * wave(t),
      13 + 1.6 * wave(2 * t),
      shape('M-6.6 0Q-6.6-9.4 0-9.4T6.6 0z', '#d9f3ff', { rim: '#79aac4' }) +
        oval(0, -3.4, 3.4, 4, '#86d264') +
        oval(-1.4, -3.6, 0.8, 1.4, INK) +
        oval(1.4, -3.6, 0.8, 1.4, INK) +
        oval(0, 1, 12.6, 3.8, '#a7b1c2', '#667084') +
        [-8, -3, 3, 8].map((x, index) => dot(x, 1.8, 1.1, Math.floor(t * 8) % 2 === index % 2 ? '#ffe95c' : '#f2703a')).join(''),
      { turn: 10 * Math.cos(2 * Math.PI * t) },
    ),
  ),
  69: emoticon('nhảy múa', 33, 23, (t) =>
    at(
      16.5,
      0,
      shape('M-3.6 13H3.6L3 18H-3z', '#22a7e6') +
        line(`M-1.6 18L${-2.6 - wave(t)} 22M1.6 18L${2.6 - wave(t)} 22`, { color: '#1679ad', width: 1.8 }) +
        arm(`M-3.4 14.4L-9 ${12 - 6 * wave(t)}`, 1.6) +
        arm(`M3.4 14.4L9 ${12 + 6 * wave(t)}`, 1.6) +
        face(0.8 * wave(t), 7.4, 6.8, eyes.happy() + mouth.laugh(0.9), { turn: 10 * wave(t) }),
      { turn: 5 * wave(t) },
    ),
  ),
  72: emoticon(
    'cô bé',
    21,
    21,
    (t) =>
      at(
        10.5,
        11,
        shape('M-9 3Q-11-10 0-10T9 3L10 7H-10z', '#5b3420') +
          line('M-8.6 2Q-11 5-9.4 8.6M8.6 2Q11 5 9.4 8.6', { color: '#5b3420', width: 2.6 }),
        { turn: 5 * wave(t), size: 0.9 },
      ) +
      face(10.5, 12, 7.4, eyes.open() + blush() + mouth.smile(3), { color: '#ffdfb0', rim: '#d59a5c', turn: 5 * wave(t) }) +
      at(
        10.5,
        12,
        shape('M-7.4-3.6Q-4-5-1-7.8 3-4.4 7.4-3.6 6-9.4 0-9.4T-7.4-3.6z', '#5b3420') + shape('M4-8L1.2-10V-6zM4-8L7-10V-6z', '#f0506e'),
        { turn: 5 * wave(t) },
      ),
  ),
  73: emoticon(
    'cậu bé',
    32,
    36,
    (t) =>
      at(
        16,
        0,
        shape('M-8 36Q-8 25 0 25T8 36z', '#1f9d8a', { rim: '#136f61' }) +
          arm('M-7.6 31L-10 35', 2) +
          arm(`M7.6 30L${11.6 + wave(t)} 22`, 2) +
          hand(12 + wave(t), 20, 'open', { size: 0.75, turn: 22 * wave(t) }),
      ) +
      face(16, 16, 10, eyes.open() + mouth.smile(4), { color: '#ffdfb0', rim: '#d59a5c', turn: 3 * wave(t) }) +
      at(
        16,
        16,
        shape('M-9.2-4.6Q-9.2-12.6 0-12.6T9.2-4.6z', '#e53935', { rim: '#a81710' }) + line('M-9.2-4.6H13', { color: '#a81710', width: 2 }),
        { turn: 3 * wave(t) },
      ),
  ),
  74: emoticon(
    'anh bạn',
    22,
    18,
    (t) =>
      face(11, 10, 7.6, eyes.open(wave(t), 0) + mouth.smirk(), { color: '#ffdfb0', rim: '#d59a5c' }) +
      at(11, 10, shape('M-7.8-1.6L-9.6-5-6.4-5.4-6.6-9-3-7.6-.6-10 1.6-7.6 5.4-9 5.6-5.4 9-4.8 7.8-1.6Q4-5 0-4.6T-7.8-1.6z', '#2f2a28'), {
        turn: 3 * wave(t),
      }),
  ),
  77: emoticon('bái phục', 36, 18, (t) => {
    // The depth of the bow, 0 for upright and 1 for lowest. Body, arm, head and fist all follow
    // it, which keeps them in step.
    const bow = pulse(t);
    // Between bow 0 and 1 the head goes from 14, 7 to 12.4, 11 and tips by 50 degrees. The arm's
    // end goes from 8, 9 to 6, 15.5 and the fist from 7, 9 to 5, 15, so the fist keeps covering
    // the end; change their formulas together.
    return (
      shape(`M17 17Q17 ${10 + 2 * bow} 25 ${10 + bow}T34 17z`, '#22a7e6', { rim: '#1679ad' }) +
      arm(`M18 14L${8 - 2 * bow} ${9 + 6.5 * bow}`, 1.8) +
      face(14 - 1.6 * bow, 7 + 4 * bow, 6.6, eyes.shut() + mouth.smile(2.6), { turn: -50 * bow }) +
      hand(7 - 2 * bow, 9 + 6 * bow, 'fist', { size: 0.7 })
    );
  }),
  79: emoticon(
    'ngôi sao',
    31,
    31,
    (t) =>
      star(15.5, 16.5, 12.5 + 1.2 * pulse(t), '#ffd140', { rim: '#dc9410', turn: 8 * wave(t) }) +
      at(15.5, 17, eyes.happy() + mouth.smile(3) + blush(0.6), { size: 0.72, turn: 8 * wave(t) }) +
      star(27, 5, 3.4 * pulse(t), '#fff3b0', { rim: '#dc9410' }) +
      star(4, 7, 2.8 * pulse(t, 0.5), '#fff3b0', { rim: '#dc9410' }),
  ),
  80: emoticon('hoan hô', 60, 18, (t) =>
    [10, 30, 50]
      .map((x, index) => {
        // The index shifts each person's time by a third of a loop, so the cheer runs along the
        // row instead of all three jumping at once.
        const up = pulse(t, -index / 3);
        // One path holds both arms, the second M lifting the pen between them. The shoulders stay
        // at y 14 while, for up from 0 to 1, the hands rise from 9 to 4 and the head from 11.5 to
        // 9.5. Each person spans 8 points either way, which leaves 4 between neighbours.
        return (
          arm(`M${x - 4} 14L${x - 8} ${9 - 5 * up}M${x + 4} 14L${x + 8} ${9 - 5 * up}`, 1.5) +
          face(x, 11.5 - 2 * up, 6.2, eyes.happy() + mouth.laugh(0.4 + 0.6 * up))
        );
      })
      .join(''),
  ),
  81: emoticon('đập tay', 35, 21, (t) => {
    // How far the hands have drawn back from the clap, shared by both so that they meet in the
    // middle, at 17.5.
    const apart = 4 * pulse(t);
    // Each hand moves by half of apart: at 0 they are at x 15.4 and 19.6, at 4 they are at 13.4
    // and 21.6 and a little lower. The sparks appear just while apart is under 0.8, that is, for a
    // pulse under 0.2, so they mark the moment of the clap.
    return (
      face(7.4, 13, 7, eyes.happy() + mouth.laugh(0.7)) +
      face(27.6, 13, 7, eyes.happy() + mouth.laugh(0.7)) +
      hand(15.4 - apart / 2, 7 + apart / 3, 'open', { size: 0.85, turn: 14 }) +
      hand(19.6 + apart / 2, 7 + apart / 3, 'open', { size: 0.85, turn: -14 }) +
      (apart < 0.8 ? line('M17.5 1.8V.6M13.6 2L13 1M21.4 2L22 1', { color: '#f6b21b', width: 1 }) : '')
    );
  }),
  82: emoticon(
    'sâu nhỏ',
    35,
    21,
    (t) =>
      [31, 26, 21, 16]
        .map((x, index) =>
          dot(x - 2 * pulse(t) * (index / 3), 15 - 3.4 * pulse(t, -index / 4), 4, index % 2 ? '#7cc95a' : '#62b443', '#3c7d27'),
        )
        .join('') +
      line('M6 6L4.4 2M10.6 6L12 2', { width: 1 }) +
      dot(4.4, 2, 1, '#e53935') +
      dot(12, 2, 1, '#e53935') +
      face(8.4, 11.5, 6.8, eyes.open() + mouth.smile(3.4) + blush(0.7), { color: '#8ed66b', rim: '#3c7d27' }),
  ),
  83: emoticon(
    'thì thầm',
    32,
    18,
    (t) =>
      face(7.6, 9.6, 7, eyes.open(1, 0) + mouth.round(0.8 + 1.4 * pulse(3 * t))) +
      hand(14, 9.4, 'fist', { size: 0.7 }) +
      line('M16.4 8L17.8 7.4M16.6 10.6L18 11', { color: '#22a7e6', width: 0.6 + 0.7 * pulse(3 * t) }) +
      face(24.6, 9, 7, eyes.wide(-0.8, 0, 2.3) + mouth.round(1.4)),
  ),
  84: emoticon('buồn bã đạp xe', 62, 31, (t) => {
    // A wheel is drawn around 0, 0 and then placed, so it spins about its hub. The rim has no
    // fill, which lets what lies behind it show. One turn in a loop is 45 degrees a frame.
    const wheel = (x) =>
      at(
        x,
        23,
        `<circle r="6.4" fill="none" stroke="#76828f" stroke-width="1.5"/>${line('M0-5.6V5.6M-5.6 0H5.6', { color: '#8a93a3', width: 0.7 })}`,
        { turn: 360 * t },
      );
    // The bicycle's lines end at 20, 23 and 44, 23, the hubs of the two wheels, so moving a wheel
    // means moving these too. The leg is one line from the hip by the knee to the foot. The foot's
    // y follows the cosine, 26 at t = 0, 24 at 0.25 and 22 at 0.5, and with the sideways wave this
    // makes the pedalling round. The streaks at the right slide 3.5 points by the last frame and
    // end at 61.5, inside the 62.
    return (
      wheel(20) +
      wheel(44) +
      line('M20 23L28 14H40L32 23H20M28 14L32 23M40 14L44 23M38.6 11H42.4L40 14M26 12H30', { color: '#22a7e6', width: 1.7 }) +
      line(`M29 12L${33 + 2 * wave(t)} ${19 - pulse(t)} ${32 + 2.4 * wave(t)} ${24 + 2 * Math.cos(2 * Math.PI * t)}`, {
        color: '#1679ad',
        width: 2.2,
      }) +
      arm('M31 11L40 11', 1.7) +
      face(31, 7 + 0.4 * wave(2 * t), 6.4, brows.worried() + eyes.open(0, 0.6) + mouth.sad()) +
      [50, 54].map((x) => line(`M${x + 4 * t} ${14 + (x - 50)}H${x + 4 + 4 * t}`, { color: '#b8c4d4', width: 1 })).join('')
    );
  }),
  85: emoticon('đối đầu', 60, 24, (t) => {
    // How far each of the two has backed off from the middle, from 0 to 6 as pulse goes from 0 to
    // 1.
    const gap = 6 * pulse(t);
    // Horns and face get the same place and turn, so the horns stay on the head as it leans. They
    // are painted first, and the face covers their roots.
    const devil = (x, turn) =>
      at(x, 13, shape('M-7.2-5Q-9-9-7.6-10.4-6.4-8-3-7.6zM7.2-5Q9-9 7.6-10.4 6.4-8 3-7.6z', '#c6431b'), { size: 0.95, turn }) +
      face(x, 13, 9.2, brows.angry() + eyes.open() + line('M-4 5.4L-2 4-0 5.4 2 4 4 5.4'), { color: '#ff8552', rim: '#c6431b', turn });
    // The pair mirrors itself about x = 30: at 20.8 and 39.2 when gap is 0, at 14.8 and 45.2 when
    // it is 6, with opposite turns. The star shows only while gap is under 1, so it flashes when
    // they clash.
    return devil(20.8 - gap, 12) + devil(39.2 + gap, -12) + (gap < 1 ? star(30, 5, 4, '#ffe95c', { rim: '#dc9410' }) : '');
  }),
  86: emoticon('cổ vũ', 38, 20, (t) => {
    // Positive lifts the left arm and lowers the right by as much; negative does the reverse.
    const up = 5 * wave(t);
    // Two stars on one spot, 36 degrees apart. For five points, which stand 72 degrees apart, that
    // is half a step, so the points of one fill the gaps of the other.
    const pompon = (x, y, color) => star(x, y, 4.4, color, { turn: 90 * t }) + star(x, y, 4.4, color, { turn: 90 * t + 36 });
    // With up at 5 the left arm ends at y 4 with its pompon at 4.5, and the right at 14 with its
    // pompon at 11.5. The factor 0.7 makes the pompons swing less than the arms. They come last
    // and so lie over the hands.
    return (
      arm(`M14 14L7 ${9 - up}M24 14L31 ${9 + up}`, 1.5) +
      face(19, 10, 7.8, eyes.happy() + mouth.laugh(0.9), { turn: 6 * wave(t) }) +
      pompon(6, 8 - up * 0.7, '#f0506e') +
      pompon(32, 8 + up * 0.7, '#3f9bf0')
    );
  }),
};
