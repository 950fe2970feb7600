import { GG } from '../core/registry/GG';

/** Puts a row that the server sent as text into its table. */
export function installRow(
  tableName: string,
  id: number,
  text: string | undefined,
  check: (row: unknown) => unknown,
): boolean {
  if (!text) return false;
  try {
    (GG.Config.getTable(tableName) as Record<number, unknown>)[id] = check(JSON.parse(text));
    return true;
  } catch (error) {
    console.error(`${tableName} ${id}: ${text}`, error);
    return false;
  }
}
