import type { ActState } from '#framework/ids/ActState.ts';
import type { Reward } from '#framework/net/Messages.ts';

export const Letters = { none: 0, all: 1, allButChest: 2 } as const;
type Letters = (typeof Letters)[keyof typeof Letters];

/** What the server tells of any event. Each event adds keys of its own; what is left out stays as it was. */
export interface EventBody {
  id?: number;
  /** 3: it never ends. */
  ty?: number;
  uiVer?: number;
  order?: number;
  /** When it starts, ends and leaves, in milliseconds since 1970. */
  st?: number;
  et?: number;
  rt?: number;
  /** Seconds until it ends. */
  rs?: number;
  /** Version of its tables. */
  parVer?: number;
  /** Whether it runs, is over or only announced. */
  actState?: ActState;
  /** What comes by letter as it leaves, if nobody has claimed it. */
  letters?: Letters;
  /** Bosses that were beaten. */
  kbn?: number;
  kbs?: number;
  /** What the lord has just got: the model shows it. Some events call it `o`. */
  ob?: Reward[];
  o?: Reward[];
}

interface EventList {
  list?: EventBody[];
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    ACTIVITY_LOADOPERATE_REQ: Empty;
    ACTIVITY_LOADOPERATE_RES: EventList;
    ACTIVITY_START_PUSH: EventBody;
    /** What has changed in an event. */
    ACTIVITY_EFFECT_PUSH: EventBody;
    ACTIVITY_END_PUSH: EventBody;
    ACTIVITY_REMOVE_PUSH: { id: number };
    ACTIVITY_RESET_PUSH: EventList;
    /** The same as `ACTIVITY_EFFECT_PUSH`, for events that the client knows. */
    ACTIVITY_REFRESH_PUSH: EventBody;
  }
}
