import { isWithin } from '#common/records/isWithin.ts';
import { BaseModel } from '#framework/BaseModel.ts';
import type { ServerRequest } from '#framework/kit/ServerRequest.ts';
import type { RankPage, RankVo } from './messages.ts';

/** A row as lists show it. */
export interface RankEntry {
  readonly rank: RankVo;
  readonly rankType: number;
  readonly isMe: boolean;
}

const noPlace: RankVo = { r: 0, i: 0 };

/** How many places have their holders named on reward tabs, from the first on. */
const podium = 3;

/** A ranking, as far as its pages have come. */
export class RankPages extends BaseModel {
  /** The ranking's entries by their places. */
  as: RankVo[] | undefined;
  /** The player's own row. While the ranking is on its way there is none, and nothing to say of his place. */
  me: RankVo | undefined;
  /** Type of the rows, last page that has come and count of all pages; -1 while nothing is held. */
  tp = -1;
  currPage = -1;
  allPage = -1;
  /**
   * Only the reply to this request counts: else a quick change of tabs mixes two lists, a page asked for twice stands twice,
   * and the page of a screen that has closed is held for the next one.
   */
  latest: ServerRequest | undefined;

  addPage({ as, me, tp, currPage, allPage }: RankPage): void {
    if (as) this.as = [...(this.as ?? []), ...as].sort((a, b) => a.r - b.r);
    // Below 0 the player has no place either, and all screens ask for 0.
    this.me = me ? { ...me, r: Math.max(0, me.r) } : noPlace;
    this.tp = tp ?? this.tp;
    this.currPage = currPage ?? this.currPage;
    this.allPage = allPage ?? this.allPage;
  }

  /** The page to ask for; nothing once all have come. Those of another type are forgotten. */
  nextPage(type: number): number | undefined {
    if (this.tp !== -1 && this.tp !== type) this.clearRankInfo();
    const page = Math.max(0, this.currPage) + 1;
    return this.allPage !== -1 && page > this.allPage ? undefined : page;
  }

  refuse(): void {
    this.clearRankInfo();
    this.me = noPlace;
  }

  clearRankInfo(): void {
    this.as = undefined;
    this.me = undefined;
    this.tp = -1;
    this.currPage = -1;
    this.allPage = -1;
    this.latest = undefined;
  }

  getRankListDatas(): RankEntry[] {
    return (this.as ?? []).map((rank) => ({ rank, rankType: this.tp, isMe: this.me?.r === rank.r }));
  }

  getMyRank(): RankVo | undefined {
    return this.me;
  }

  /** What he can share: nothing where the server has told no row of his, as for a lord without an alliance. */
  get ownRow(): RankVo | undefined {
    return this.me === noPlace ? undefined : this.me;
  }

  /** Who is shown for the places `from` to `to`: below the first three only the player, and with `topOnly` nobody. */
  getVo(from: number, to: number, topOnly: boolean, entries: readonly RankEntry[]): RankEntry | undefined {
    const isTop = from <= podium;
    if (topOnly && !isTop) return undefined;
    return entries.find(({ rank, isMe }) => isWithin(rank.r, from, to) && (isTop || isMe));
  }
}
