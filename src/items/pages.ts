/** The pages of this folder to which others lead, or which they show. */
export { ForgeMainPanel } from './forge/ui/ForgeMainPanel';

declare module '../ui/framework/windows' {
  interface PageClasses extends Readonly<typeof import('./pages')> {}
}
