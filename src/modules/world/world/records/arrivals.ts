import { timedCopyOf } from './copyOf.ts';
import type { ConvoyRecord, HelpRecord, InvasionRecord, Timed } from './wire.ts';

/** What is on its way to the player's city. Each kind has a class, since the list of armies tells them apart by it. */

/** An ally's army, which stays when it has arrived. */
export class HelpMsg extends timedCopyOf<HelpRecord>() {
  constructor(record: HelpRecord) {
    super();
    this.update(record);
  }

  update(record: HelpRecord): void {
    this.copy(record);
  }
}

class Convoy extends timedCopyOf<ConvoyRecord>() {
  constructor(record: ConvoyRecord) {
    super();
    this.update(record);
  }

  update(record: ConvoyRecord): void {
    this.copy(record);
  }
}

/** Goods from the alliance's depot. */
export class LeagueDepotMsg extends Convoy {
  readonly convoy = 'depot';
}

/** Goods that make up for a raid. */
export class CompensateMsg extends Convoy {
  readonly convoy = 'compensation';
}

/** Rebels who strike. Their `tid` names the war when the player asks for help. */
export class RebelStrikesMsg extends Convoy {
  readonly convoy = 'strike';
}

/** A wave of the invasion. */
export class InvadeWarVO extends timedCopyOf<InvasionRecord & Timed>() {
  constructor(record: InvasionRecord) {
    super();
    this.update(record);
  }

  update(record: InvasionRecord): void {
    this.copy({ ...record, cd: record.wcd ?? 0, tcd: record.tt ?? 0 });
  }
}
