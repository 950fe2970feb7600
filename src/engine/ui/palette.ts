/** The colours of the game: lacquer and parchment, with gold for what matters. */
export const palette = {
  ink: 0x1b1410,
  lacquer: 0x2b1d17,
  parchment: 0xefe0bf,
  parchmentDark: 0xd9c296,
  gold: 0xd8a84a,
  vermilion: 0xb5372a,
  jade: 0x4f8f6b,
  /** Text on lacquer and on pictures. */
  light: 0xf6ead0,
  /** Text on parchment. */
  dark: 0x3a271b,
  muted: 0x8a7355,
  white: 0xffffff,
} as const;

/** The sizes of text. */
export const type = { huge: 40, title: 30, heading: 26, body: 22, note: 18, tiny: 16 } as const;

/** Room between things. */
export const space = { small: 6, medium: 12, large: 20, edge: 28 } as const;
