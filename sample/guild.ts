/** What guilds use, for the tables, the items and the server. */
export const guildItems = { timber: 201011, iron: 201012, banner: 201013 } as const;

export const highestLevel = 10;
/** For each level of the guild, its members can learn so many levels of each skill. */
export const skillsPerLevel = 5;

/** The gathering on the guild's map. */
export const gathering = 1002;

/** What the gathering finds, by row of `GuildGitemConfig`. */
export const materials = ['灵草', '赤铜', '寒玉', '龙鳞'] as const;

/** What members do for the guild's activity, by row of `GuildTaskConfig`. */
export const activity = { offering: 1, donation: 2, chief: 3, gathering: 4, bonfire: 5, robbing: 6 } as const;

/** When guilds rob each other's grain. */
export const robbingTime = ['12:00:00', '13:00:00'] as const;
