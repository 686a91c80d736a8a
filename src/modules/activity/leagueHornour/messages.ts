import type { Reward } from '#framework/net/Messages.ts';
import type { AllianceContestBody } from '../allianceContests/messages.ts';

export interface LeagueHornourBody extends AllianceContestBody {
  /** What the lord has gathered, robbed and earned in merit (`k`), and the honour that it has brought (`v`). */
  collect?: Reward;
  rob?: Reward;
  m?: Reward;
  /** How much of each (`k`) brings how much honour (`v`). */
  collectConf?: Reward;
  robConf?: Reward;
  mConf?: Reward;
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    UNIONGLORY_REQ: Empty;
    UNIONGLORY_RES: LeagueHornourBody;
  }
}
