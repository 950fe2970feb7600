/** The windows of this folder, known by these names to everybody. */
export { SceneEffect } from './numbers/SceneEffect';
export { ChangeLinerWin } from './ui/ChangeLinerWin';

declare module '../ui/framework/windows' {
  interface WindowClasses extends Readonly<typeof import('./windows')> {}
}
