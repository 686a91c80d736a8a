/** A friend, a giver, a blocked or a recommended lord. */
export interface AvatarVo {
  id: number;
  /** Name. */
  n: string;
  /** Name of his alliance. */
  ln?: string;
  /** Power. */
  s: number;
  /** Portrait, frame and VIP level. */
  h: number;
  wid?: number;
  vipLv?: number;
}

export interface EnemyVo extends Omit<AvatarVo, 's'> {
  /** 1: he stays on the list. */
  lock: number;
  /** Where they met: 3 is a resource site. */
  loca: number;
  /** Battles. */
  f: number;
  /** When they met last and first, in milliseconds. */
  last: number;
  firs: number;
}

export interface SocialLists {
  /** Friends, givers of stamina, blocked lords and enemies. */
  f?: AvatarVo[];
  g?: AvatarVo[];
  b?: AvatarVo[];
  e?: EnemyVo[];
  /** Who has got stamina from the player today, and whose he has taken. */
  hs?: number[];
  ho?: number[];
}

/** Adds to the lists. `bm` are no longer blocked, `rm` no longer enemies. */
export interface SocialUpdate extends SocialLists {
  bm?: number[];
  rm?: number[];
}

interface OneLord {
  tid: number;
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    SOCIAL_INFO_REQ: Empty;
    SOCIAL_INFO_RES: SocialLists;
    SOCIAL_RESET_PUSH: SocialLists;

    SOCIAL_FRIEND_REQ: OneLord;
    SOCIAL_FRIEND_RES: SocialUpdate;
    /** Ids, each followed by a comma. */
    SOCIAL_FRIEND_ALL_REQ: { tids: string };
    SOCIAL_FRIEND_ALL_RES: SocialUpdate;
    /** Here `tid` is a name. */
    SOCIAL_FRIEND_NAME_REQ: { tid: string };
    SOCIAL_FRIEND_NAME_RES: SocialUpdate;
    SOCIAL_FRIEND_PUSH: SocialUpdate;
    SOCIAL_FRIEND_UN_REQ: OneLord;
    SOCIAL_FRIEND_UN_RES: { ids?: number[] };
    SOCIAL_UNFRIEND_PUSH: { ids?: number[] };
    SOCIAL_FRIEND_REC_REQ: Empty;
    /** Lords whom the game recommends. */
    SOCIAL_FRIEND_REC_RES: { a?: AvatarVo[] };

    /** In these two -1 stands for everybody. */
    SOCIAL_GIFT_REQ: OneLord;
    SOCIAL_GIFT_RES: SocialUpdate;
    SOCIAL_GIFT_OBTAIN_REQ: OneLord;
    SOCIAL_GIFT_OBTAIN_RES: SocialUpdate & { ob?: Reward[] };
    SOCIAL_GIFT_PUSH: SocialUpdate;

    SOCIAL_BLOCK_REQ: OneLord;
    SOCIAL_BLOCK_RES: SocialUpdate;
    SOCIAL_BLOCK_UN_REQ: OneLord;
    SOCIAL_BLOCK_UN_RES: Empty;

    SOCIAL_ENEMY_LOCK_REQ: OneLord & { lock: number };
    SOCIAL_ENEMY_LOCK_RES: SocialUpdate;
    SOCIAL_ENEMY_PUSH: SocialUpdate;
  }
}
