/*
 * Draws one of several packs of which the player may buy a single one. canAct() holds that rule,
 * and chooseOrTake() applies it on a click: a pack that waits is taken at once, a purchase has to
 * be confirmed first. describe() picks the state and the button from the same counts.
 */
import { ask } from '../../../../core/registry/dialogs';
import { label } from '../../../../engine/ui/parts';
import { skinned } from '../../../../engine/ui/skin';
import { type RowLook, RowState } from '../../../../shared/activities/ActivityRow';
import { activityRowSkin } from '../../../../shared/activities/activitySkins';
import { UIHelper } from '../../../../ui/widgets/UIHelper';
import type { ActivityType81Data, ChoiceRow } from '../ActivityType81Data';
import { takeOrBuy } from './buying';
import { type CountedEntry, CountedItem } from './CountedPage';

const ActivityType81ItemSkin = activityRowSkin(
  'ActivityType81ItemSkin',
  label('lbName', { look: 'heading', size: 22, x: 18, y: 12, width: 160, wordWrap: false }),
);

type Entry = CountedEntry<ActivityType81Data, ChoiceRow>;

/**
 * With nothing bought, each pack can be acted on. Once pack 3 is bought only pack 3 passes, and
 * after it was taken none does, because its count stays above 0.
 */
const canAct = ({ data, row }: Entry) => data.IsCan(row.type) || !data.IsGetOneReward();

function chooseOrTake(entry: Entry): void {
  const { data, row } = entry;
  if (!data.CheckOpen() || !canAct(entry)) return;
  const act = () => {
    // The player may have bought another pack while the dialog was open.
    if (canAct(entry)) takeOrBuy(data, row);
  };
  if (data.IsCan(row.type)) act();
  else ask({ text: '豪礼礼包4选1，仅可购买1次!', onConfirm: act, canRefuse: true });
}

/** One of the packs; the others can be had no more once one was bought. */
export class ActivityType81Item extends skinned(CountedItem<ChoiceRow, ActivityType81Data>, ActivityType81ItemSkin) {
  protected override childrenCreated(): void {
    super.childrenCreated();
    // Makes room for lbName, which reaches from 18 to 178. The label comes with the base skin, so
    // it is moved once the children exist.
    this.lbText.x = 190;
  }

  protected override dataChanged(): void {
    super.dataChanged();
    if (this.data) UIHelper.setGray(this.btnAct, canAct(this.data));
  }

  protected override describe(entry: Entry): RowLook {
    const { data, row } = entry;
    this.lbName.text = row.name;
    const look = { text: row.slogan, rewards: row.reward, act: () => chooseOrTake(entry) };
    if (data.IsGet(row.type)) return { ...look, state: RowState.Claimed, stamp: 'ui_kfhd_gjyl_ylq', action: '' };
    if (data.IsCan(row.type)) return { ...look, state: RowState.Claimable, action: '领取' };
    // Also the look of the packs that weren't chosen: they keep their price, and chooseOrTake()
    // returns without doing anything on a click.
    return { ...look, state: RowState.Open, action: `${row.recharge}元` };
  }
}
