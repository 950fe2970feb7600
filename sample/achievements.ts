/** Their names are also those of the tabs. */
export const categoryNames = ['总览', '主公', '武将', '征战', '交游'] as const;
const [, role, generals, battles] = categoryNames;

/** What the achievements of the overview count, in their order: claimed ones of a category, or of all. */
export const totalled: readonly (string | undefined)[] = [undefined, role, generals, battles, undefined];
