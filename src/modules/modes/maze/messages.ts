import type { Reward } from '#framework/net/Messages.ts';

/** What has changed in the maze; what is left out stays as it was. Times are milliseconds that are left. */
export interface MazeUpdate {
  /** The chapter in which the heroes fight, and the highest one that is passed. */
  cid?: number;
  mc?: number;
  /** The enemy's health, now and at full. */
  b?: number;
  mb?: number;
  /** The lord: his level and the damage of one tap. */
  lv?: number;
  atk?: number;
  /** Until the enemy gets away, until a box may fall, and until the heroes strike again. */
  t?: number;
  ct?: number;
  d?: number;
  /** Maze points. */
  p?: number;
  /** The last period: the lord's place (0: none), whether he took its reward, and the chapter that he had reached. */
  lr?: number;
  rob?: number;
  lmc?: number;
  /** Kept, but read by nobody. */
  r?: number;
  /** Stage rewards that were taken. */
  cob?: number[];
  /** The heroes. */
  f?: MazeHeroRecord[];
  /** By skill of the lord: how long it still works, and how long it rests afterwards. */
  cd?: Record<string, Reward>;
}

export interface MazeHeroRecord {
  id: number;
  lv?: number;
  atk?: number;
}

interface Gained {
  ob?: Reward[];
}
/** With the damage of this hit. */
type Hit = MazeUpdate & { l: number };
interface Skill {
  skill: number;
}
interface ById {
  id: number;
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    MAZE_ENTER_REQ: Empty;
    MAZE_ENTER_RES: MazeUpdate;
    MAZE_LEAVE_REQ: Empty;
    MAZE_LEAVE_RES: MazeUpdate;
    /** `c`: the chapter. */
    MAZE_START_FIGHT_REQ: { c: number };
    /** With what the heroes have found in the lord's absence, and how long he was away. */
    MAZE_START_FIGHT_RES: MazeUpdate & Gained & { off?: number };
    MAZE_MASTER_ATK_REQ: Empty;
    MAZE_MASTER_ATK_RES: Hit;
    MAZE_HERO_ATK_REQ: Empty;
    MAZE_HERO_ATK_RES: Hit;
    /** 1: the enemy has fallen; 0: he has got away. */
    MAZE_BOSS_KILL_PUSH: MazeUpdate & Gained & { isuc: 0 | 1 };
    MAZE_FIGHT_UP_PUSH: MazeUpdate;
    MAZE_SKILL_USE_REQ: Skill;
    MAZE_SKILL_USE_RES: MazeUpdate;
    MAZE_SKILL_EXPIRE_REQ: Skill;
    MAZE_SKILL_EXPIRE_RES: MazeUpdate;
    MAZE_MASTER_UP_REQ: { times: number };
    MAZE_MASTER_UP_RES: MazeUpdate;
    MAZE_HERO_UP_REQ: { hid: number; times: number };
    MAZE_HERO_UP_RES: MazeUpdate;
    MAZE_CLICK_REWARD_REQ: { take: 0 | 1 };
    MAZE_CLICK_REWARD_RES: MazeUpdate & Gained;
    /** `n`: how often. */
    MAZE_BUY_POINT_REQ: { n: number };
    MAZE_BUY_POINT_RES: MazeUpdate & Gained;
    /** What was taken comes with `MAZE_UP_PUSH`. */
    MAZE_STAGE_REWARD_REQ: ById;
    MAZE_STAGE_REWARD_RES: Gained;
    MAZE_RANK_REWARD_REQ: ById;
    MAZE_RANK_REWARD_RES: Gained;
    MAZE_UP_PUSH: MazeUpdate;
    /** A new period has begun. */
    MAZE_RESET_PUSH: MazeUpdate;
  }
}
