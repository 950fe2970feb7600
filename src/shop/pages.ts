/** The pages of this folder to which others lead, or which they show. */
export { AuctionAllServicePanel } from './auction/ui/AuctionAllServicePanel';
export { TurntableShopPanel } from './lottery/turntable/ui/TurntableShopPanel';
export { TurntableTransferPanel } from './lottery/turntable/ui/TurntableTransferPanel';

declare module '../ui/framework/windows' {
  interface PageClasses extends Readonly<typeof import('./pages')> {}
}
