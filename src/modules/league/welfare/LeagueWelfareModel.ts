import { BaseModel } from '#framework/BaseModel.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { Reward } from '#framework/net/Messages.ts';
import type { WelfareUpdate } from './messages.ts';
import { LeagueWelfareVo, WelfareAlotVo, WelfareHonorVo } from './records.ts';

/** The things that an alliance shares out among its members. */
export class LeagueWelfareModel extends BaseModel {
  private readonly vo = new LeagueWelfareVo();

  constructor(...args: ConstructorParameters<typeof BaseModel>) {
    super(...args);
    this.addListenerView(ViewConst.LeagueWelfareView, ViewConst.LeagueAllotDetailView);
  }

  /** False while it is on its way: it may have changed since it last came. */
  isStockKnown = false;

  refreshDatasByService({ i, r, hs }: WelfareUpdate): void {
    if (i) {
      this.vo.items = i.map(({ k: id, v: num }) => ({ id, num }));
      this.isStockKnown = true;
    }
    if (r) this.vo.alots = r.map((record) => new WelfareAlotVo(record));
    if (hs) this.vo.honors = hs.map((record) => new WelfareHonorVo(record));
  }

  /** Items that the stock does not list change nothing. */
  updateStock(stock: readonly Reward[]): void {
    for (const { k, v } of stock) {
      const known = this.vo.items.find(({ id }) => id === k);
      if (known) known.num = v;
    }
  }

  isAnythingLeft = (): boolean => this.vo.items.some(({ num }) => num > 0);

  getVo = (): LeagueWelfareVo => this.vo;
  getItemNumById = (id: number): number => this.vo.items.find((item) => item.id === id)?.num ?? 0;
}
