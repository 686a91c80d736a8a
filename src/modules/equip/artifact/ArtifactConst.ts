import type { FunctionOf } from '#framework/BaseController.ts';
import type { LockType } from '../equip/messages.ts';

type FunctionId<Form> = FunctionOf<'Artifact', Form>;

/** Functions of the module `Artifact`. */
export const ArtifactConst = {
  ARTIFACT_LOAD_REQ: 1 as FunctionId<() => Promise<string>>,
  ARTIFACT_PUT_ON_REQ: 3 as FunctionId<(uid: string, hero: number) => void>,
  ARTIFACT_TAKE_OFF_REQ: 5 as FunctionId<(uid: string) => void>,
  ARTIFACT_INTENSIFY_REQ: 7 as FunctionId<(uid: string, items: string, artifacts: string) => void>,
  ARTIFACT_LOCK_REQ: 9 as FunctionId<(uid: string, type: LockType) => void>,
  ARTIFACT_SHARE_REQ: 11 as FunctionId<(uid: string, channel: number) => void>,
} as const;

/** From where the details of an artifact are opened, which decides what they offer. */
export const ArtifactMode = { HERO: 1, BAG: 2, PREVIEW: 3, SHARED: 4 } as const;
export type ArtifactMode = (typeof ArtifactMode)[keyof typeof ArtifactMode];
