/** The item that becomes the general, and the fragments of which it is made. */
export const cardOf = (general: number): number => 230_000 + general;
export const fragmentOf = (general: number): number => 240_000 + general;
