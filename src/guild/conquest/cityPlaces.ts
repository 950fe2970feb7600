/** The map of the conquest, in points. What stands on it is this large. */
export const map = { width: 1440, height: 1240 } as const;
export const marker = { width: 190, height: 216 } as const;
/** Where the player's figure stands in a city. */
export const foot = { x: 91, y: 150 } as const;

export interface Place {
  readonly x: number;
  readonly y: number;
}

/** The left upper corners of the cities' markers, in the order of their numbers. */
export const cityPlaces: readonly Place[] = [
  { x: 620, y: 1000 },
  { x: 300, y: 880 },
  { x: 960, y: 890 },
  { x: 50, y: 650 },
  { x: 450, y: 640 },
  { x: 800, y: 640 },
  { x: 1190, y: 680 },
  { x: 180, y: 360 },
  { x: 620, y: 390 },
  { x: 1060, y: 380 },
  { x: 620, y: 110 },
];
