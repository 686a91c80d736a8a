import { getItemCount } from '#common/items/held.ts';
import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { Notice } from '#framework/Notice.ts';
import { giftFriendItem } from '../festivals/GiftFriendItem.ts';
import { GiveWindow } from '../festivals/GiveWindow.ts';
import { NationalDayActConst } from './NationalDayActConst.ts';

const festival = () => modelOf(ControllerConst.NationalDayAct);

class NationalDayActFriendItem extends giftFriendItem(festival, NationalDayActConst.selectFriend) {}

/** Gives placards to a friend. */
export class NationalDayActBoxView extends GiveWindow {
  protected readonly friendRow = NationalDayActFriendItem;
  protected readonly countText = 20674;

  protected isOn = (): boolean => !!festival()?.isRunning;
  protected most = (): number => Math.min(festival()?.actData?.getSendTimes() ?? 0, getItemCount(this.item));
  protected give(friend: number, count: number): void {
    const { PLACARD_GIVE_PLATES_REQ } = NationalDayActConst;
    App.ControllerManager.applyFunc(ControllerConst.NationalDayAct, PLACARD_GIVE_PLATES_REQ, friend, this.item, count);
  }

  override open(placard: number): void {
    super.open();
    if (this.isOn()) this.showGift(placard);
    else this.endWith(20457);
  }

  override updateByModel(_model: BaseModel, notice?: Notice, friend?: unknown): void {
    if (notice !== NationalDayActConst.selectFriend) return;
    if (this.isOn()) this.choose(friend as number);
    else this.endWith(20457);
  }
}
