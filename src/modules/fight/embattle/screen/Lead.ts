import type { Notice } from '#framework/Notice.ts';

/** What a mode does with the versus screen itself while its battle is prepared there, such as the duel with its clock. */
export interface Lead {
  start(): void;
  /** Also called when the screen closes. */
  stop(): void;
  updateByModel(notice?: Notice): void;
  /** After a lost connection. */
  dataReloaded(): void;
  /** The tap on `arrayBtn`, which only such a mode shows. */
  send(): void;
}
