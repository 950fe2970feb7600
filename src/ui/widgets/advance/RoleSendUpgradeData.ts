import { rowsOf } from '../../../config/tables';
import { askToPay } from '../../../core/checks/askToPay';
import { Checker } from '../../../core/checks/Checker';
import { MoneyConst } from '../../../core/money/MoneyConst';
import { buyGoods } from '../../../core/registry/dialogs';
import { GG } from '../../../core/registry/GG';
import { TimerManager } from '../../../core/timer/TimerManager';
import { SentSteps } from './SentSteps';

export interface UpgradeCost {
  id: number;
  count: number;
}

/** Whether the player has the material, or pays ingots for what is missing. */
export enum SendKind {
  HasEnough = 0,
  BuysMissing = 2,
}

const period = 200;

/**
 * Paces repeated requests: each waits for a tick, for the answer to the one before, and until the page has shown what
 * came of that. The page may be shown again for other reasons, too.
 */
export class RoleAutoSendData {
  mIsAuto = false;
  private _hasTicked = false;
  private _isShown = false;
  private readonly _sent = new SentSteps(
    () => this.mIsAuto,
    () => this.Stop(),
  );

  constructor(
    private readonly _send: () => void,
    private readonly _stateChanged: (isOn: boolean) => void,
    private readonly _period = period,
  ) {}

  Start(): void {
    if (this.mIsAuto) return;
    this.mIsAuto = this._hasTicked = this._isShown = true;
    TimerManager.ins().doTimer(this._period, 0, this._tick, this);
    this._stateChanged(true);
  }

  Stop(): void {
    if (!this.mIsAuto) return;
    this.mIsAuto = false;
    TimerManager.ins().removeAll(this);
    this._stateChanged(false);
  }

  /** The page shows what came of the last request. */
  Continue(): void {
    this._isShown = true;
    this._sendIfReady();
  }

  private _tick(): void {
    this._hasTicked = true;
    this._sendIfReady();
  }

  private _sendIfReady(): void {
    if (!this.mIsAuto || !this._hasTicked || !this._isShown || this._sent.count) return;
    this._hasTicked = this._isShown = false;
    this._send();
    if (this.mIsAuto) this._sent.add();
  }
}

const missingOf = ({ id, count }: UpgradeCost): number => count - GG.UserBag.GetCount(id);

/**
 * Drives the upgrade buttons of a page: one step, or step after step until the player stops it or cannot pay. The last
 * entry of the cost is an item; a first one beside it is a currency.
 */
export class RoleSendUpgradeData {
  private readonly _pace = new RoleAutoSendData(
    () => {
      if (!this.SendUp()) this._pace.Stop();
    },
    (isOn) => {
      if (!isOn) this._mayBuy = false;
      this._stateChanged?.(isOn);
    },
  );
  /** The player agreed to pay ingots for as long as this run lasts. */
  private _mayBuy = false;
  /** The last question; `Stop` takes it back, for example when the page closes. */
  private _question: object | undefined;

  constructor(
    private readonly _stateChanged?: (isOn: boolean) => void,
    private readonly _send?: (kind: SendKind) => void,
    private readonly _getCost?: () => readonly UpgradeCost[] | null | undefined,
    private readonly _buysMissing?: () => boolean,
  ) {}

  get mIsAuto(): boolean {
    return this._pace.mIsAuto;
  }

  Toggle(): void {
    if (this.mIsAuto) this._pace.Stop();
    else this._pace.Start();
  }

  Stop(): void {
    this._question = undefined;
    this._pace.Stop();
  }

  Continue(): void {
    this._pace.Continue();
  }

  SendOnce(): void {
    this.SendUp(true);
  }

  /** Answers whether a request went out. */
  SendUp(isOnce = false): boolean {
    const costs = this._getCost?.() ?? [];
    const material = costs.at(-1);
    const [money] = costs;
    if (!material?.id) return false;
    if (costs.length === 2 && !Checker.Money(money!.id, money!.count)) return false;
    const missing = missingOf(material);
    if (missing <= 0) return this._sendAs(SendKind.HasEnough);
    if (this._buysMissing?.()) return this._buy(material, isOnce);
    buyGoods(material.id, missing);
    return false;
  }

  private _buy(material: UpgradeCost, isOnce: boolean): boolean {
    const goods = rowsOf(GG.Config.YuanBaoStore).find(({ id }) => id === material.id);
    if (!goods) {
      console.warn('not store type => ', material.id);
      return false;
    }
    const price = () => goods.currency.count * missingOf(material);
    const pay = () => Checker.Money(MoneyConst.yuanbao, price()) && this._sendAs(SendKind.BuysMissing);
    if (this._mayBuy && !isOnce) return pay();
    const goOn = () => {
      this._mayBuy = true;
      this._pace.Start();
    };
    const question = (this._question = {});
    askToPay({
      price,
      text: (ingots) => `道具不足，是否花费${ingots}元宝购买？`,
      onConfirm: () => {
        if (this._question === question) (isOnce ? pay : goOn)();
      },
    });
    return false;
  }

  private _sendAs(kind: SendKind): true {
    this._send?.(kind);
    return true;
  }
}
