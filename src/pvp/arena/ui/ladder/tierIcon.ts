import { GG } from '../../../../core/registry/GG';
import { UnparallelUiutl } from '../../../../shared/ranks/UnparallelUiutl';

/** The badge of a tier, from 1. */
export const iconOfTier = (tier: number): string => GG.Config.OverlordBaseConfig?.[`ICON${tier}`] ?? '';

/** That of a stage's tier. */
export const tierIcon = (stage: number): string => iconOfTier(UnparallelUiutl.GetGradingIndex(stage));
