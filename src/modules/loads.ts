import { ControllerConst } from '../framework/ids/ControllerConst.ts';
import type { LoadEntry } from '../framework/start/content.ts';
import { AvatarConst } from './avatar/profile/AvatarConst.ts';

/** What modules ask of the server at each login, in this order. The start waits for those that give a promise. */
export const loads: readonly LoadEntry[] = [
  [ControllerConst.Avatar, AvatarConst.AVATAR_LOAD_TALENT_REQ],
  [ControllerConst.Avatar, AvatarConst.AVATAR_ACTOR_LOAD_REQ],
];
