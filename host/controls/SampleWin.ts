/*
 * Builds a window of standard controls from declared skins and connects them. A skin lists the
 * parts and their layout, and the class made from it reaches the named parts as fields. Once the
 * children exist, the data and the listeners are attached; open then fills the list and the
 * pictures from one array of soldiers. After that the controls feed each other: the slider sets
 * the bar, a tapped row sets the title, and a button gathers the form into a report.
 */
import { Touch } from '../../src/engine/input/touch';
import { ArrayCollection } from '../../src/engine/ui/ArrayCollection';
import { button } from '../../src/engine/ui/Button';
import { checkBox, toggleSwitch } from '../../src/engine/ui/CheckBox';
import { Component } from '../../src/engine/ui/Component';
import { type ListItemEvent, UIEvent } from '../../src/engine/ui/events';
import { column, group, row } from '../../src/engine/ui/Group';
import { ItemRenderer } from '../../src/engine/ui/ItemRenderer';
import { gridList, list } from '../../src/engine/ui/List';
import { progressBar } from '../../src/engine/ui/ProgressBar';
import { image, label } from '../../src/engine/ui/parts';
import { scroller } from '../../src/engine/ui/Scroller';
import { slider } from '../../src/engine/ui/Slider';
import { skin, skinned } from '../../src/engine/ui/skin';
import { tabBar } from '../../src/engine/ui/TabBar';
import { textInput } from '../../src/engine/ui/TextInput';
import { pictures } from '../../src/engine/ui/theme';
import { viewStack } from '../../src/engine/ui/ViewStack';

export interface Soldier {
  name: string;
  power: number;
  icon: string;
}

/**
 * The names given to the parts are the fields that SoldierRow uses, so both must be renamed
 * together. The selected state replaces the background's source and nothing else.
 */
const SoldierSkin = skin(
  'SoldierSkin',
  { height: 100 },
  image('background', { source: pictures.row, left: 0, right: 0, top: 0, bottom: 0 }),
  image('imgHead', { left: 16, verticalCenter: 0, width: 76, height: 76 }),
  label('lbName', { look: 'heading', left: 108, top: 16 }),
  label('lbPower', { look: 'note', left: 108, top: 54 }),
  button('btnCall', { label: '招募', skinName: 'BlueButtonSkin', right: 16, verticalCenter: 0 }),
).withStates({ selected: { background: { source: pictures.rowChosen } } });

class SoldierRow extends skinned(ItemRenderer<Soldier>, SoldierSkin) {
  /**
   * Sets every part that depends on the item, so nothing of an earlier item stays behind when the
   * row gets another one.
   */
  protected override dataChanged(): void {
    this.imgHead.source = this.data.icon;
    this.lbName.text = this.data.name;
    this.lbPower.text = `战力 ${this.data.power}`;
  }
}

const PictureSkin = skin('PictureSkin', {}, image('picture', { width: 96, height: 96 }));

class PictureCell extends skinned(ItemRenderer<string>, PictureSkin) {
  protected override dataChanged(): void {
    this.picture.source = this.data;
  }
}

/**
 * The stack is held by its edges: 144 from the top and 28 from the bottom leave 928 of the 1100 px
 * for a page. Its three children are the pages, each with a name of its own, and their order is
 * the order of the tabs. The slider and the bar have the same maximum of 20, so a value can pass
 * from one to the other unscaled.
 */
const SampleSkin = skin(
  'SampleSkin',
  { width: 680, height: 1100, horizontalCenter: 0, verticalCenter: 0 },
  image({ source: 'ui_sample_di', left: 0, right: 0, top: 64, bottom: 0 }),
  image({ source: 'ui_sample_title', horizontalCenter: 0, top: 0, width: 360, height: 64 }),
  label('lbTitle', { text: '招贤馆', look: 'title', horizontalCenter: 0, top: 12 }),
  button('btnClose', { skinName: 'CloseButtonSkin', right: -8, top: 40 }),
  tabBar('tabs', { left: 30, top: 84 }),
  viewStack(
    'pages',
    { left: 24, right: 24, top: 144, bottom: 28 },
    scroller(
      'scroller',
      { name: '武将', percentWidth: 100, percentHeight: 100 },
      list('soldiers', { itemRenderer: SoldierRow, gap: 6 }),
    ),
    column(
      { name: '军令', percentWidth: 100, gap: 16, padding: 20, align: 'stretch' },
      label({ look: 'heading', text: '部曲' }),
      textInput('inName', { prompt: '请输入名字', maxChars: 6 }),
      row({ gap: 12, align: 'center' }, checkBox('cbAuto', { label: '自动挑战' }), toggleSwitch('swSound')),
      label({ look: 'heading', text: '粮草' }),
      slider('slFood', { maximum: 20, step: 1 }),
      progressBar('barFood', { maximum: 20 }),
      row(
        { gap: 12, justify: 'center' },
        button('btnGo', { label: '出征' }),
        button('btnStay', { label: '驻守', skinName: 'GreenButtonSkin' }),
        button('btnLeave', { label: '解散', skinName: 'RedButtonSkin', enabled: false }),
      ),
      label('lbReport', { look: 'note', textAlign: 'center' }),
    ),
    group(
      { name: '图鉴', percentWidth: 100, percentHeight: 100 },
      gridList('icons', { itemRenderer: PictureCell, gap: 10, padding: 20, left: 0, right: 0 }),
    ),
  ),
);

/** Shows all standard controls at work. */
export class SampleWin extends skinned(Component, SampleSkin) {
  /**
   * One collection serves the window for its whole life; open changes its contents, so the list is
   * connected just once.
   */
  private readonly _soldiers = new ArrayCollection<Soldier>();

  /**
   * The parts are used only after the call to super. The tab bar gets the stack itself as its
   * data, which ties the tabs to the pages.
   */
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.tabs.dataProvider = this.pages;
    this.soldiers.dataProvider = this._soldiers;
    // The last argument is the receiver for the listener; without it the method would lose its
    // window. The arrow functions below need none.
    this.btnClose.addEventListener(Touch.TAP, this.removeFromParent, this);
    this.btnGo.addEventListener(Touch.TAP, this._report, this);
    // Goes one way, from slider to bar, and only on a change, so the bar keeps its own starting
    // value until the slider is first moved.
    this.slFood.addEventListener(UIEvent.CHANGE, () => (this.barFood.value = this.slFood.value));
    this.soldiers.addEventListener(UIEvent.ITEM_TAP, (event: ListItemEvent<Soldier>) => {
      this.lbTitle.text = event.item.name;
    });
  }

  /**
   * Replaces the contents of the list and of the picture page, so it can be called again with
   * other soldiers. The pictures are a plain array of at most the first 20 icons: 500 soldiers
   * give 500 rows but 20 pictures. With fewer than 20, slice takes what there is.
   */
  open(soldiers: Soldier[]): void {
    this._soldiers.replaceAll(soldiers);
    this.icons.dataProvider = soldiers.slice(0, 20).map((soldier) => soldier.icon);
  }

  /**
   * Reads the controls at the moment of the tap, so later changes do not alter a report already
   * shown. An empty name is replaced by 无名: with the box unticked and the slider at 5 the text is
   * 无名亲自出征，携粮 5 车.
   */
  private _report(): void {
    const auto = this.cbAuto.selected ? '自动' : '亲自';
    this.lbReport.text = `${this.inName.text || '无名'}${auto}出征，携粮 ${this.slFood.value} 车`;
  }
}
