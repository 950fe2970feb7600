/** Each gear has three sets of ten cards. */
export const drawSets = [1, 2, 3] as const;
