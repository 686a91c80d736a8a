/** The rows of the tutorial's tables. */

type Cell = number | string;

export interface StepRow {
  readonly step: number;
  readonly condition?: Cell;
  readonly plotid?: number;
  readonly missionid?: number;
  readonly nextstep?: number;
  readonly fingerid?: number;
  readonly direction?: number;
  readonly specialeffects?: Cell;
  readonly chatbox?: number;
  readonly chatnpc?: number;
  readonly desc?: string;
  readonly mode?: Cell;
  readonly tip?: string;
  readonly tippoint?: string;
  readonly sound?: string;
  readonly force?: number;
  readonly interface?: Cell;
  readonly windelayed?: Cell;
  readonly fingerdelayed?: Cell;
  readonly movingtime?: Cell;
  readonly specialstep?: Cell;
  readonly buildid?: Cell;
  readonly getready?: Cell;
  readonly switch?: Cell;
}

/** Somebody who speaks in the tutorial or in the story. */
export interface SpeakerRow {
  readonly name?: string;
  readonly icon?: string;
}

/** A hint on the screen of a battle. */
export interface BattleHintRow {
  /** The post of the campaign. */
  readonly dragonid: number;
  readonly fingerid: number;
  readonly tip: string;
  /** `x:y` */
  readonly tippoint: string;
}

/** What is said in the scripted battle. */
export interface BattleWordsRow {
  /** A kind, or `kind:argument`. */
  readonly condition: Cell;
  readonly dialogue: string;
}

export interface HelpMenuRow {
  readonly id: number;
  readonly menu1id: number;
  readonly menu: string;
  readonly desc: string;
  readonly menu2: string;
  readonly step?: number;
}

/** One thing that the overview may propose. */
export interface OverViewRow {
  readonly id: number;
  /** `OVFirstMenuType`, and its title. */
  readonly menu1id: number;
  readonly menu: string;
  /** Which condition of its menu applies, and its text. */
  readonly menu2id: number;
  readonly menu2: string;
  /** Despite its name: only rows above 0 take part. */
  readonly hide?: number;
  readonly sequence: number;
  readonly step?: number;
  readonly jump?: string;
  /** Added by the client: the player has seen the row since it last became true. */
  checked?: boolean;
  /** Added by the client: it holds, and he has not seen it. */
  red?: boolean;
}
