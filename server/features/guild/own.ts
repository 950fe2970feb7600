import { slice } from '../../game/Player';

/** The guild of a role; newcomers have none. */
export const guildOf = slice('guild', () => ({ id: 0, name: '' }));
