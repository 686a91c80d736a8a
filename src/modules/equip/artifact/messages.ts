import type { LockType } from '../equip/messages.ts';

/** An artifact. What is left out or null stays as it was. */
export interface ArtifactRecord {
  /** Its own id. */
  u?: string;
  /** Row of `artifact_base`. */
  i?: number;
  /** The hero who wears it; 0 for none. */
  w?: number | null;
  /** Its level, and its experience towards the next. */
  sl?: number | null;
  exp?: number | null;
  /** 1: protected. */
  lock?: number | null;
  /** When it was gained, in seconds since 1970. */
  ct?: number | null;
  /** Its grade, from 1. */
  qua?: number | null;
}

export interface Artifacts {
  /** Relics that are new or have changed. */
  as?: ArtifactRecord[];
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    ARTIFACT_LOAD_REQ: Empty;
    ARTIFACT_LOAD_RES: Artifacts;
    ARTIFACT_PUT_ON_REQ: { uid: string; hid: number };
    ARTIFACT_PUT_ON_RES: Artifacts;
    ARTIFACT_TAKE_OFF_REQ: { uid: string };
    ARTIFACT_TAKE_OFF_RES: Artifacts;
    /** The materials: `30101:2;30105:1` and `r7,r9`. */
    ARTIFACT_INTENSIFY_REQ: { uid: string; iparam: string; aparam: string };
    /** `str` 1: critical. */
    ARTIFACT_INTENSIFY_RES: Artifacts & { str?: number };
    ARTIFACT_LOCK_REQ: { uid: string; type: LockType };
    ARTIFACT_LOCK_RES: Artifacts;
    ARTIFACT_SHARE_REQ: { uid: string; channel: number };
    ARTIFACT_SHARE_RES: Empty;
  }
}
