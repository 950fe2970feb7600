import { slice } from '../../game/Player';

/** Kinds of generals with a magic crystal, and the line-ups and camp traits whose reward was taken. */
export const collected = slice('generalCollection', () => ({
  crystals: [] as number[],
  lineUps: [] as number[],
  traits: [] as number[],
}));
