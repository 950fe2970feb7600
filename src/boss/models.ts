/** What this folder adds to the registry, by these names. */
export { BossModel } from './BossModel';
export { CrossPublicBossModel } from './CrossPublicBossModel';
export { DailyModel } from './daily/DailyModel';
export { AnswerController } from './quiz/AnswerController';
export { AnswerManage } from './quiz/AnswerManage';
export { bwqcModel } from './sparring/bwqcModel';
export { VipBossModel } from './VipBossModel';
export { BoPvPModel } from './world/BoPvPModel';

declare module '../core/registry/GG' {
  interface ModelClasses extends Readonly<typeof import('./models')> {}
}
