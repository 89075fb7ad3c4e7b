/** Median and 95th percentile of repeated runs, in milliseconds. */
export interface Timing {
  name: string;
  median: number;
  p95: number;
  /** What the median should stay below. */
  aim?: number;
}

export async function time(
  name: string,
  run: (round: number) => unknown,
  { rounds = 200, aim }: { rounds?: number; aim?: number } = {},
): Promise<Timing> {
  const times: number[] = [];
  for (let round = -Math.ceil(rounds / 10); round < rounds; round++) {
    const start = performance.now();
    await run(round);
    // The first rounds only warm up.
    if (round >= 0) times.push(performance.now() - start);
  }
  return { name, ...spread(times), aim };
}

export function spread(times: number[]) {
  const sorted = [...times].sort((a, b) => a - b);
  const at = (part: number) => sorted[Math.min(sorted.length - 1, Math.floor(sorted.length * part))] ?? NaN;
  return { median: at(0.5), p95: at(0.95) };
}

/** A missed aim doesn't end the benchmark, but its command fails. */
export function print(title: string, timings: Timing[]) {
  if (timings.some(({ median, aim = Infinity }) => median > aim)) process.exitCode = 1;
  console.log(`\n${title}`);
  console.table(
    Object.fromEntries(
      timings.map(({ name, median, p95, aim }) => [
        name,
        { 'median ms': Number(median.toFixed(2)), 'p95 ms': Number(p95.toFixed(2)), ...(aim && { 'aim ms': aim, met: median <= aim }) },
      ]),
    ),
  );
}
