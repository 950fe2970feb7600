import { skinned } from '../../../../engine/ui/skin';
import { PackPage, packSkin } from './PackPage';
import { THJXItem } from './THJXItem';

const THJXSkin = packSkin('THJXSkin', THJXItem);

/** The single packs of a day, and all of them at once. */
export class THJXPanel extends skinned(PackPage, THJXSkin) {
  override UpdateContent(): void {
    const { activity } = this;
    if (!activity.isOpenActivity()) return;
    const rows = activity.rowsOf();
    this.showPacks(rows.filter((row) => row.package === 0));
    this.bundle.show(
      activity,
      rows.find((row) => row.package === 1),
    );
  }
}
