import type { ArmyLook } from '../messages.ts';

/** The army of a member of a war, with his name. A class, since the army's screen tells records apart by theirs. */
export class LoadArmyRes {
  constructor(
    readonly heros: ArmyLook['heros'],
    readonly tn: string | undefined,
  ) {}
}
