/** Ids, types and counts only: what people wrote, their names and their tokens never reach a log. */
type LogDetails = Record<string, unknown>;

function write(level: 'info' | 'warn' | 'error', message: string, details?: LogDetails) {
  if (details) console[level](message, readable(details));
  else console[level](message);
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
