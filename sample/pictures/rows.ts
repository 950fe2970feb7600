import { sampleTables } from '../allTables';

/** What the tables tell about whatever a picture stands for. */
export interface Subject {
  table: string;
  icon: string;
  name: string;
  quality?: number;
}

type Row = Record<string, unknown>;

const subjects = new Map<string, Subject[]>();

function collect(table: string, value: unknown, depth: number): void {
  if (!value || typeof value !== 'object' || depth > 3) return;
  const { name, skinname, skinName, des1, quality, pid, icon = pid } = value as Row;
  const title = name ?? skinname ?? skinName ?? des1;
  if (icon === undefined || typeof title !== 'string') {
    for (const inner of Object.values(value)) collect(table, inner, depth + 1);
    return;
  }
  const subject = {
    table,
    icon: String(icon),
    name: title,
    quality: typeof quality === 'number' ? quality : undefined,
  };
  subjects.set(subject.icon, [...(subjects.get(subject.icon) ?? []), subject]);
}

for (const [table, rows] of Object.entries(sampleTables)) collect(table, rows, 0);

/** The first row that shows an icon, in a table of a fitting name if there is one. */
export function subjectOf(icon: string, tables?: RegExp): Subject | undefined {
  const all = subjects.get(icon);
  return all?.find(({ table }) => tables?.test(table)) ?? all?.[0];
}

/** Everything that tables of such a name show. */
export const subjectsOf = (tables: RegExp): Subject[] =>
  [...subjects.values()].flatMap((all) => all.filter(({ table }) => tables.test(table)).slice(0, 1));
