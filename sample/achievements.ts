/** Their names are also those of the tabs. */
export const categoryNames = ['总览', '主公', '武将', '征战', '交游'] as const;
const [, role, generals, battles] = categoryNames;

/** What each achievement of the overview counts: claimed achievements of one category, or of all (undefined). */
export const totalled: readonly (string | undefined)[] = [undefined, role, generals, battles, undefined];
