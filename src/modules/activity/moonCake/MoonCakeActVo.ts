import { getItemCount } from '#common/items/held.ts';
import { ItemUtils } from '#common/items/ItemUtils.ts';
import { assign } from '#engine/assign.ts';
import { App } from '#framework/App.ts';
import { ActState } from '#framework/ids/ActState.ts';
import type { Reward } from '#framework/net/Messages.ts';
import { ActivityVo } from '../activity/ActivityVo.ts';
import type { CakeGift, MoonCakeActBody } from './messages.ts';

const own = ['pc', 'crc', 'rc', 'gc', 'shop', 'make', 'cot', 'number'] as const;

type Own = Required<Pick<MoonCakeActBody, (typeof own)[number]>>;

/** Cakes and wares are told by their ids as texts, as the server's maps have them. */
export class MoonCakeActVo extends ActivityVo implements Own {
  pc: Own['pc'] = {};
  crc: Own['crc'] = {};
  rc: Own['rc'] = {};
  gc: Own['gc'] = {};
  shop: Own['shop'] = {};
  make: Own['make'] = {};
  cot: Own['cot'] = {};
  number: Own['number'] = {};

  override updateData(body: MoonCakeActBody): void {
    super.updateData(body);
    for (const key of own) assign<MoonCakeActVo>(this, { [key]: body[key] || this[key] });
  }

  /** What the lord has made or bought stays in his bag. */
  override get lastLine(): string {
    return App.tr(7738);
  }

  // ---- making ----

  getMoonIdList = (): string[] => Object.keys(this.make);

  getMoonMakeData = (cake: string): readonly Reward[] => this.make[cake] ?? [];

  getMoonCanMake = (cake: string): boolean =>
    this.getMoonMakeData(cake).every(({ k, v }) => ItemUtils.isItemEnough(k, v));

  isHasCanMakeMoon = (): boolean =>
    this.actState === ActState.running && this.getMoonIdList().some(this.getMoonCanMake);

  // ---- buying ----

  getShopIdList = (): string[] => Object.keys(this.shop);

  getShopCostData(item: string): { readonly costID: number; readonly costNum: number } {
    const { k: costID = 0, v: costNum = 0 } = this.shop[item] ?? {};
    return { costID, costNum };
  }

  // ---- giving and opening ----

  getCanSendMoon = (cake: number | string): number => this.pc[cake] ?? 0;

  isHasCanSendMoon = (): boolean =>
    this.actState === ActState.running && this.getMoonIdList().some((cake) => this.getCanSendMoon(cake) > 0);

  getHasGotMoon = (item: number | string): number => getItemCount(item);

  /** How many cakes of a kind he may still open. */
  getLimitNum = (cake: number | string): number => (this.number[cake] ?? 0) - (this.cot[cake] ?? 0);

  /** `given`: he has given it himself. */
  getMoonCakeDataByUid(uuid: number | undefined, given = false): CakeGift | undefined {
    const gifts = (given ? [this.gc] : [this.crc, this.rc]).flatMap((byCake) => Object.values(byCake).flat());
    return gifts.find((gift) => gift.uuid === uuid);
  }
}
