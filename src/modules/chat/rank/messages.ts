/** A ranked lord, NPC or alliance. */
export interface RankVo {
  /** Place, from 1; 0 in the own row of somebody who has none. */
  r: number;
  /** Id of the lord, or of the alliance in rankings of alliances. An NPC may have none. */
  i?: number;
  /** Name. */
  n?: string;
  /** Group of the NPC who holds the place. */
  npc?: number;
  /** Level. */
  l?: number;
  icon?: number;
  vipLv?: number;
  /** Name of the server. */
  srv?: string;
  /** Flag, totem, name and power of the alliance. */
  fg?: number;
  tt?: number;
  tn?: string;
  tp?: number;
  /** Name of the lord together with that of his alliance, in rankings that show both as one. */
  tnn?: string;
  /** Power, points and merit. */
  p?: number;
  s?: number;
  t?: number;
  /** Kills by tier, 1 to 3. */
  js?: Readonly<Record<number, number>>;
  /** Further columns, by their keys in `rank_base`. */
  [column: string]: number | string | Readonly<Record<number, number>> | undefined;
}

export interface RankPage {
  /** The rows of the page, and the player's own. */
  as?: RankVo[];
  me?: RankVo;
  /** The type of ranking. */
  tp?: number;
  currPage?: number;
  allPage?: number;
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    /** Pages count from 1. `act`: the event whose page shows a ranking of the game. Once it is over, it sees that as it ended. */
    RANK_LOOK_REQ: { type: number; currPage: number; size: number; act?: number };
    RANK_LOOK_RES: RankPage;
  }
}
