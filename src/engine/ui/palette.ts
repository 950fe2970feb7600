/** The colours of the game: dark wood and lacquer, with gold for what matters. */
export const palette = {
  ink: 0x1b1410,
  lacquer: 0x2b1d17,
  gold: 0xd8a84a,
  vermilion: 0xb5372a,
  jade: 0x4f8f6b,
  /** Ordinary text. */
  light: 0xe8dfd5,
  /** What names or heads other text. */
  heading: 0xf5d061,
  muted: 0xa8977d,
  white: 0xffffff,
} as const;

/** The sizes of text. */
export const textSizes = { title: 30, heading: 26, body: 22, note: 20 } as const;
