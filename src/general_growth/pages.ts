/** The pages of this folder to which others lead, or which they show. */

export { BagGeneralGemPanel } from './gem/ui/BagGeneralGemPanel';
export { GeneralGemPanel } from './gem/ui/GeneralGemPanel';
export { JiangXingDropPanel } from './star/ui/JiangXingDropPanel';
export { JxPanel } from './star/ui/JxPanel';

declare module '../ui/framework/windows' {
  interface PageClasses extends Readonly<typeof import('./pages')> {}
}
