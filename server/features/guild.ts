import { slice } from '../game/Player';

/** Newcomers are taken into a guild that is open to everybody. */
export const guildOf = slice('guild', () => ({ id: 1, name: '桃园' }));
