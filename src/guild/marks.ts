const bits = 32;

/** Whether the mark holds the bit of an id. Bit 0 belongs to id 1; ids above 32 have none. */
export const isMarked = (mark: number, id: number): boolean => id >= 1 && id <= bits && ((mark >>> (id - 1)) & 1) === 1;
