import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { later } from '#framework/later.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { Tables } from '#framework/start/content.ts';
import { type Rows, rowsOf } from '../cells/tables.ts';

interface Tip {
  readonly id: number;
  readonly content: string;
}

interface InterfaceRow extends Tip {
  /** The system that must be open. */
  readonly systemid: number;
  readonly name: string;
  readonly icon: string;
}

interface SoldierRow extends Tip {
  /** The lowest and the highest level of the lord, with a comma. */
  readonly start: string;
  readonly tip_index: number;
  /** The troops that say it; 3 for all. */
  readonly type: number;
}

export interface HelpPage extends Tip {
  /** Screens that lead here, with ":". */
  readonly interfaceid?: number | string;
  /** Tab and entry of the help centre. */
  readonly system: number;
  readonly second: number;
  /** Name of its tab. */
  readonly name: string;
  /** Title of the notice. */
  readonly desc: string;
  /** Despite its name: 1 if it is shown. */
  readonly hiding: number;
}

interface PushRow extends Tip {
  /** Title of the notification. */
  readonly system: string;
}

const allTroops = 3;

/** Short texts that stand in tables: why the server refuses, what a screen is for, what soldiers say. */
export class TipsConfig {
  static base: Rows<Tip> = {};
  static help: Rows<Tip> = {};
  static interfaces: Rows<InterfaceRow> = {};
  static hint: Rows<Tip> = {};
  static soldier: Rows<SoldierRow> = {};
  static helpcenter: Rows<HelpPage> = {};
  static push: Rows<PushRow> = {};

  /** What soldiers say, by the levels at which they say it. */
  static soldierTip: ReadonlyMap<string, readonly number[]> = new Map();
  /** The last three lines that were said. */
  static soldierRecord: number[] = [];

  static initConfig(tables: Tables): void {
    TipsConfig.base = rowsOf(tables, 'tips_base');
    TipsConfig.help = rowsOf(tables, 'tips_help');
    TipsConfig.interfaces = rowsOf(tables, 'tips_interface');
    TipsConfig.hint = rowsOf(tables, 'tips_hint');
    TipsConfig.soldier = rowsOf(tables, 'tips_soldier');
    TipsConfig.helpcenter = rowsOf(tables, 'tips_helpcenter');
    TipsConfig.push = rowsOf(tables, 'tips_push');
    const lines = new Map<string, number[]>();
    for (const { start, tip_index } of Object.values(TipsConfig.soldier)) {
      lines.set(start, [...(lines.get(start) ?? []), tip_index]);
    }
    TipsConfig.soldierTip = lines;
    TipsConfig.soldierRecord = [];
  }

  /** Why the server refuses, by the state of its reply. */
  static getTipContent = (state: number): string | undefined => TipsConfig.base[state]?.content;

  static getHelp = (id: number): Tip | undefined => TipsConfig.help[id];
  static getHelpContent = (id: number): string => TipsConfig.help[id]?.content ?? '';
  static getInterface = (id: number): InterfaceRow | undefined => TipsConfig.interfaces[id];
  static getHintContent = (id: number): string | undefined => TipsConfig.hint[id]?.content;
  static getTipsPush = (id: number): PushRow | undefined => TipsConfig.push[id];
  static getTipHelp = (): HelpPage[] => Object.values(TipsConfig.helpcenter);

  /** The page of the help centre about a screen (`ViewMapingIndex`). */
  static getHelpByInterfaceId = (id: number): HelpPage | undefined =>
    TipsConfig.getTipHelp().find(({ interfaceid }) =>
      String(interfaceid ?? '')
        .split(':')
        .some((screen) => Number.parseInt(screen, 10) === id),
    );

  /** What a soldier of that kind says to a lord of this level, if he has not said all of it just now. */
  static getRandomSoliderTip(troops: number): string | undefined {
    const level = modelOf(ControllerConst.Avatar)?.getLv() ?? 0;
    const candidates = [...TipsConfig.soldierTip].flatMap(([levels, lines]) => {
      const [low = 0, high = 0] = levels.split(',').map(Number);
      return low <= level && level <= high ? lines : [];
    });
    const fitting = candidates.filter((line) => {
      const type = TipsConfig.soldier[line]?.type;
      return (type === troops || type === allTroops) && !TipsConfig.soldierRecord.includes(line);
    });
    const said = App.MathUtils.randomArray(fitting);
    if (said === undefined) return undefined;
    TipsConfig.soldierRecord = [...TipsConfig.soldierRecord, said].slice(-3);
    return TipsConfig.soldier[said]?.content;
  }
}

later.TipsConfig = TipsConfig;
