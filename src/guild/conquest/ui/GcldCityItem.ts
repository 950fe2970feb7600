/*
 * Draws one inner city of the city whose window is open. The list hands over just a number; the
 * holder is looked up in GcldModel with it at each change of data, so the row keeps no state of
 * its own. Either the holder's group or the label for a free place is shown.
 */
import { RoleShowType } from '../../../battle/constants/things';
import { GG } from '../../../core/registry/GG';
import { group } from '../../../engine/ui/Group';
import { progressBar } from '../../../engine/ui/ProgressBar';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import type { Sproto } from '../../../net/schema';
import { generalShowPanel } from '../../../shared/general/GeneralShowPanel';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { whole } from '../../../ui/framework/skinParts';
import { Color } from '../../../ui/widgets/Color';

const line = { left: 150, right: 10, wordWrap: false } as const;

/**
 * `lbFree` and `gpOccupant` lie over each other, and `dataChanged` shows one of them. The children
 * take no touches, so a tap counts for the whole row.
 */
const GcldCityItemSkin = skin(
  'GcldCityItemSkin',
  { width: 344, height: 232, touchChildren: false },
  image({ source: 'ui_gcld_yard', ...whole }),
  image('imgCity', { width: 150, height: 130, x: 4, y: 62 }),
  label('lbNumber', { look: 'number', x: 16, y: 12, wordWrap: false }),
  label('lbFree', { text: '无人占领', look: 'heading', size: 22, ...line, y: 102, textAlign: 'center' }),
  group(
    'gpOccupant',
    { ...whole, touchEnabled: false, touchChildren: false },
    generalShowPanel('figure', { x: 80, y: 184, scaleX: 0.52, scaleY: 0.52 }),
    image('imgSelf', { source: 'ui_gcld_self', width: 62, height: 32, right: 12, y: 10 }),
    label('lbServer', { look: 'number', ...line, y: 50 }),
    label('lbName', { look: 'heading', size: 22, ...line, y: 76, maxWidth: 184 }),
    label('lbGuild', { look: 'number', ...line, y: 110 }),
    label('lbPower', { ...line, y: 138, textColor: Color.YellowWishColor }),
    progressBar('bar', { left: 150, right: 16, y: 180, height: 26 }),
  ),
);

/** An inner city, given by its number, and who holds it. */
export class GcldCityItem extends skinned(ItemRenderer<number>, GcldCityItemSkin) {
  protected override dataChanged(): void {
    // Read from the model at each drawing, whereas GcldCityPanel keeps the city it was created
    // with. Both must be the same while the list is on show, or the rows would tell of another
    // city.
    const { cityId } = GG.GcldModel;
    const occupant = GG.GcldModel.GetinnerCityInfo(cityId, this.data)?.data;
    this.imgCity.source = GG.Config.PlunderCityConfig?.[cityId]?.icon1 ?? '';
    this.lbNumber.text = `内城${this.data}`;
    this.gpOccupant.visible = occupant !== undefined;
    this.lbFree.visible = !occupant;
    if (occupant) this._show(occupant);
  }

  private _show(occupant: Sproto['plunderCity_occupant']): void {
    // The server may leave fields out, so each one that is shown has a default.
    const { id, server = 0, name = '', power = 0, forces = 0, sex = 0, shows = [], guildName } = occupant;
    const isSelf = id === GG.actorModel.actorID;
    this.imgSelf.visible = isSelf;
    this.lbGuild.visible = !isSelf;
    // `||` and not `??`, so that an empty name also reads as no guild.
    this.lbGuild.text = `联盟：${guildName || '无'}`;
    this.lbServer.text = `S${server}`;
    this.lbName.text = name;
    // The player's own power comes from his actor, since the city's entry changes only when a
    // message about cities arrives.
    this.lbPower.text = `战 ${isSelf ? GG.actorModel.power : power}`;
    this.bar.maximum = GG.Config.PlunderBaseConfig.bingliLimt;
    this.bar.value = forces;
    // `shows` is indexed by the kind of look. A kind beyond its end gives undefined: fashion then
    // becomes 0, while weapon and ride are passed on as undefined.
    const look = [RoleShowType.Fashion, RoleShowType.God, RoleShowType.Ride].map((kind) => shows[kind]);
    const [fashion = 0, weapon, ride] = look;
    this.figure.SetUpdateAvatarId2(sex, fashion, weapon, 0, ride);
  }
}
