import type { Reward } from '#framework/net/Messages.ts';
import type { LeagueHReward, LeagueHRewardState, LeagueHWar } from '../hegemony/LeagueHConst.ts';
import type { BattleNews, BattlePage, LeagueHHeroVo, LeagueHRoster, WarState } from '../hegemony/messages.ts';

export interface CrossState extends WarState {
  /** Names of the servers that fight each other. */
  sss?: string[];
  /** The lord's two armies and their power. */
  hs1?: LeagueHHeroVo[];
  as1?: number;
  hs2?: LeagueHHeroVo[];
  as2?: number;
  /** The reward for taking part. */
  sa?: LeagueHRewardState | 0;
  /** Servers of the best fighter and of the best alliance. */
  f1sn?: string;
  l1sn?: string;
  /** What a claim has brought. */
  ob?: Reward[];
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    COSSUPREMACY_LOAD_REQ: Empty;
    COSSUPREMACY_LOAD_RES: CrossState;
    COSSUPREMACY_LOADLEG_REQ: { lid: number };
    COSSUPREMACY_LOADLEG_RES: LeagueHRoster;
    /** "position:hero;…" and "hero:troops;…" */
    COSSUPREMACY_SETARMY_REQ: { hids: string; trps: string; mark: number };
    COSSUPREMACY_SETARMY_RES: CrossState;
    COSSUPREMACY_CANCELARMY_REQ: { mark: number };
    COSSUPREMACY_CANCELARMY_RES: CrossState;
    COSSUPREMACY_TAKEAWARD_REQ: { type: LeagueHReward };
    COSSUPREMACY_TAKEAWARD_RES: CrossState;
    /** `count` is the place of the oldest battle that is wanted; the oldest of all has place 0. */
    COSSUPREMACY_REPORT_REQ: { type: LeagueHWar; count: number; size: number };
    COSSUPREMACY_REPORT_RES: BattlePage;
    /** 1: the war's screen is open from now on. */
    COSSUPREMACY_WINDOW_REQ: { st: 0 | 1 };
    COSSUPREMACY_WINDOW_RES: Empty;
    /** The list of battles that the screen shows. */
    COSSUPREMACY_RPTWINDOW_REQ: { t: LeagueHWar };
    COSSUPREMACY_RPTWINDOW_RES: Empty;
    /** `c`: the chat channel, 1 the world's, 2 the alliance's. */
    COSSUPREMACY_RPTSHARE_REQ: { rid: number; c: 1 | 2 };
    COSSUPREMACY_RPTSHARE_RES: Empty;
    COSSUPREMACY_UPDATE_PUSH: CrossState;
    COSSUPREMACY_MATCH_PUSH: CrossState;
    COSSUPREMACY_FIGHT_PUSH: BattleNews;
  }
}
