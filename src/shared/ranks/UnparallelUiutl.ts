import type { Motion } from '../../engine/ui/Motion';

/** From bottom to top, with their names as pictures. */
const tiers = [
  { name: '英勇青铜', picture: 'ui_wszb_zi_yyqt' },
  { name: '不屈白银', picture: 'ui_wszb_zi_bqbyt' },
  { name: '荣耀黄金', picture: 'ui_wszb_zi_ryhj' },
  { name: '尊贵珀金', picture: 'ui_wszb_zi_zgbj' },
  { name: '璀璨钻石', picture: 'ui_wszb_zi_cczs' },
  { name: '永恒星耀', picture: 'ui_wszb_zi_yhxy' },
  { name: '最强王者', picture: 'ui_wszb_zi_zqwz' },
];
/** Stages of a tier. The last tier's are not told apart. */
const steps = 5;
const lastStage = steps * tiers.length;
const king = tiers.length;

const isStage = (stage: number): boolean => stage >= 0 && stage <= lastStage;

/** What stages of the season's ladder are called. They count from 1 to 35. */
export class UnparallelUiutl {
  /** From 1; anything else than a stage is answered as it is. */
  static GetGradingIndex(stage: number): number {
    return isStage(stage) ? Math.max(1, Math.ceil(stage / steps)) : stage;
  }

  static GetPhaseName(stage: number): string {
    return isStage(stage) ? UnparallelUiutl.GetPhaseName_2(UnparallelUiutl.GetGradingIndex(stage)) : '';
  }

  static GetPhaseName_2(tier: number): string {
    return tiers[tier - 1]?.name ?? '';
  }

  static GetPhaseNameImg(stage: number): string {
    return isStage(stage) ? (tiers[UnparallelUiutl.GetGradingIndex(stage) - 1]?.picture ?? '') : '';
  }

  /** The level within the tier, from 5 up to 1; 0 in the last tier. */
  static GetPhaseLv(stage: number): number {
    if (stage < 1 || stage > lastStage) return 1;
    return UnparallelUiutl.GetGradingIndex(stage) === king ? 0 : steps - ((stage - 1) % steps);
  }

  /** Tier and level. */
  static GetRankIconTwo(stage: number): string {
    const level = UnparallelUiutl.GetPhaseLv(stage);
    return UnparallelUiutl.GetPhaseName(stage) + (level ? ` ${level}段` : '');
  }

  static playAnimation(motion: Motion, isEndless = false): void {
    if (isEndless) motion.loop = true;
    motion.play();
  }
}
