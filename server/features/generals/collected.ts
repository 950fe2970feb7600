import { slice } from '../../game/Player';

/** Kinds with a magic crystal, and whose rewards were taken: line-ups, and traits of camps. */
export const collected = slice('generalCollection', () => ({
  crystals: [] as number[],
  lineUps: [] as number[],
  traits: [] as number[],
}));
