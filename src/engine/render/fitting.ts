export interface Fitting {
  /** Size of the stage in its own units. */
  width: number;
  height: number;
  /** Page pixels a unit. */
  scale: number;
}

/** Finds the size of the stage for the room that the page gives it. */
export function fitStage(mode: string, room: { width: number; height: number }, design: [number, number]): Fitting {
  const [width, height] = design;
  const byWidth = room.width / width;
  const byHeight = room.height / height;
  if (mode === 'fixedWidth' && byWidth <= byHeight) {
    return { width, height: Math.round(room.height / byWidth), scale: byWidth };
  }
  if (mode === 'fixedHeight') return { width: Math.round(room.width / byHeight), height, scale: byHeight };
  return { width, height, scale: Math.min(byWidth, byHeight) };
}
