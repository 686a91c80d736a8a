import type { BaseController, FunctionId } from '#framework/BaseController.ts';
import type { RankIds } from '#framework/ids/RankIds.ts';
import type { WireNotice } from '#framework/Notice.ts';
import type { ViewId } from '#framework/view/Screens.ts';
import type { Page } from '#modules/pvp/shared/TabsPage.ts';
import type { LeagueHRank, LeagueHReward, LeagueHWar } from '../../hegemony/LeagueHConst.ts';
import type { WarModel } from './WarModel.ts';

/** What the screens of the war within a server and of the one across servers do not have in common. */
export interface War {
  readonly screen: ViewId;
  readonly title: number;
  /** `ViewMapingIndex` */
  readonly help?: number;
  /** Sign-up, battles, rankings, rewards. */
  readonly pages: readonly [Page, Page, Page, Page];
  /** The battles of all, of the alliance, and the lord's own. */
  readonly lists: readonly [Page, Page, Page];
  /** The rankings of lords and of alliances. */
  readonly ranks: readonly [Page, Page];
  readonly rewards: readonly [Page, Page];
  readonly rankings: Readonly<Record<LeagueHRank, RankIds>>;
  /** The war is one of this server: its alliances and lords have cards, and need no names of servers. */
  readonly isOfServer: boolean;
  /** Who of an alliance has signed up. */
  readonly roster: ViewId;
  /** The roster is only drawn after this notice; without one also when it opens, from what is known of before. */
  readonly rosterNews?: WireNotice;
  /** The days on which it is held. */
  days(): string;
  /** How many alliances have signed up. */
  countText(count: number): string;
  /** Markup: whether the lord has signed up, and how long he still can or has to wait. */
  signText(left: string): string;
  /** The button of the sign-up page. */
  join(): void;
  /** The whole state has come. */
  readonly loadNews: WireNotice;
  /** After these notices the lists of battles are drawn anew. */
  readonly news: readonly WireNotice[];
  /** Markup: the place of the lord, or of his alliance; 0 for none. */
  placeText(isOfAlliance: boolean, place: number): string;
  /** Leads to the lord's armies from the page of battles. */
  showArmies(): void;
  canShowArmies(): boolean;
  /** Counts for the red dots of both kinds of rewards. */
  dots(): readonly [own: number, ofAlliance: number];
  readonly ask: {
    readonly load: FunctionId<() => void>;
    readonly window: FunctionId<(open: 0 | 1) => void>;
    readonly reports: FunctionId<(list: LeagueHWar, start: number, size?: number, isRepeated?: boolean) => void>;
    readonly reportWindow: FunctionId<(list: LeagueHWar) => void>;
    readonly roster: FunctionId<(league: number) => void>;
    readonly award: FunctionId<(type: LeagueHReward) => void>;
  };
}

export type WarController = BaseController<WarModel> & { readonly war: War };

/** A line about an alliance or a lord, for `LeagueHegemonyJoinItem` and for its headings. */
export const lineOf = (
  { isOfServer }: War,
  place: string,
  name: string,
  server: string,
  count: string,
  power: string,
) => ({
  texts: isOfServer ? [place, name, count, power] : [place, name, server, count, power],
  shares: isOfServer ? [2, 5, 3, 3] : [2, 5, 3, 3, 3],
});
