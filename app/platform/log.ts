/** Ids, types and counts only: what people wrote, their names and their tokens never reach a log. */
export type LogDetails = Record<string, unknown>;

export interface LogLine {
  time: number;
  level: 'info' | 'warn' | 'error';
  message: string;
  details?: LogDetails;
}

const KEPT = 300;
const lines: LogLine[] = [];
const followers = new Set<() => void>();

function write(level: LogLine['level'], message: string, details?: LogDetails) {
  const line: LogLine = { time: Date.now(), level, message, ...(details && { details: readable(details) }) };
  lines.push(line);
  if (lines.length > KEPT) lines.shift();
  if (line.details) console[level](message, line.details);
  else console[level](message);
  followers.forEach((follower) => follower());
}

/** An error is named by its kind and message; its other members may hold a whole request. */
function readable(details: LogDetails): LogDetails {
  return Object.fromEntries(Object.entries(details).map(([name, value]) =>
    [name, value instanceof Error ? `${value.name}: ${value.message}` : value]));
}

export const log = {
  info: (message: string, details?: LogDetails) => write('info', message, details),
  warn: (message: string, details?: LogDetails) => write('warn', message, details),
  error: (message: string, details?: LogDetails) => write('error', message, details),
};

/** The latest lines, oldest first, for a log on the screen. */
export const recentLog = (): readonly LogLine[] => [...lines];

export function onLog(follower: () => void) {
  followers.add(follower);
  return () => void followers.delete(follower);
}
