import type { MissionType } from '#framework/ids/MissionType.ts';
import type { Reward } from '#framework/net/Messages.ts';

export interface TaskEntry {
  id: number;
  /** Progress and target. */
  pg?: number;
  tt?: number;
  /** 1: it is finished. */
  ok?: 0 | 1;
  /** 1: its reward was taken. */
  get?: 0 | 1;
}

export type ChangedTask = TaskEntry & { ty: MissionType };

/** What has changed in the tasks; what is left out stays as it was. */
export interface MissionUpdate {
  /** The main task. */
  mn?: TaskEntry;
  /** Side tasks, daily tasks and achievements. */
  sd?: TaskEntry[];
  dy?: TaskEntry[];
  ac?: TaskEntry[];
  /** Tasks of any kind that have changed or come: only these are announced. */
  up?: ChangedTask[];
  /** Today's activity score, and the scores of the boxes that were opened. */
  sc?: number;
  ts?: number[];
  /** Ids of all claimed tasks. */
  fns?: number[];
  ob?: Reward[];
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    MISSION_LOAD_REQ: Empty;
    MISSION_LOAD_RES: MissionUpdate;
    MISSION_UPDATE_PUSH: MissionUpdate;
    /** Claims a task of any kind. */
    MISSION_FINISH_REQ: { id: number };
    MISSION_FINISH_RES: MissionUpdate & { id: number; ty: MissionType };
    /** Opens the daily box of that score. */
    MISSION_GET_DAILY_TRS_REQ: { sc: number };
    MISSION_GET_DAILY_TRS_RES: MissionUpdate;
    /** For a task that the client completes. What comes of it is pushed. */
    MISSION_CHECK_FINISH_REQ: { missionId: number };
    MISSION_CHECK_FINISH_RES: Empty;
  }
}
