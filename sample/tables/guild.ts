import type { Sample } from '../types';

export const GuildConfig: Sample<'GuildConfig'> = { autoexpopen: ['20:00:00', '20:30:00'], examine: [0, 1, 1, 0, 0] };
