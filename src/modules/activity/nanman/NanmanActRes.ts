import { assign } from '#engine/assign.ts';
import { App } from '#framework/App.ts';
import { HuntVo } from '../hunts/HuntVo.ts';
import type { NanmanBody } from './messages.ts';
import { NanmanConfig, type NanmanGood } from './NanmanConfig.ts';

export class NanmanActRes extends HuntVo {
  protected readonly tables = NanmanConfig;
  override readonly keepsGoals = true;
  override killCount: number | undefined = 0;
  /** The lord's place and that of his alliance. */
  r = 0;
  lr = 0;
  /** Whether the rewards for them were claimed: 0 or 1. */
  pt: number | undefined;
  lt: number | undefined;
  shop: readonly NanmanGood[] = [];
  /** How often each good was bought. */
  buy: Readonly<Record<number, number>> = {};

  override updateData(body: NanmanBody): void {
    super.updateData(body);
    this.r = body.r ?? this.r;
    this.lr = body.lr ?? this.lr;
    this.pt = body.pt ?? this.pt;
    this.lt = body.lt ?? this.lt;
    if (body.shop) this.shop = NanmanConfig.getNanmanShopListById(body.shop);
    for (const { k, v } of body.buy ?? []) this.buy = { ...this.buy, [k]: v };
    this.updateMissions(body.skn, body.award);
  }

  /** Coins stay in the bag, where no letter brings anything for them. */
  override get lastLine(): string {
    return App.tr(7737);
  }

  override forget(): void {
    super.forget();
    const none = { killCount: 0, r: 0, lr: 0, pt: undefined, lt: undefined, buy: {} };
    assign<NanmanActRes>(this, none);
  }
}
