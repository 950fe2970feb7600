import { GG } from '../core/registry/GG';
import './tables';

/** Rights of the offices in a guild. */
export const GangConst = {
  /** May accept new members. */
  GetAuditingRight: (office: number): boolean => Boolean(GG.Config.GuildConfig.examine[office]),
};
