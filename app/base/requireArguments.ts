/** Fails at once when something is missing that a request can't do without: `{ parentId, body }`. */
export function requireArguments(creator: string, values: Record<string, unknown>) {
  const missing = Object.keys(values).find((name) => !values[name]);
  if (missing) throw new Error(`${creator}::${missing} bắt buộc truyền.`);
}

/** Server ids are numbers, written as text. */
export const isNumeric = (value: unknown) => value !== undefined && value !== null && !Number.isNaN(Number(value));
