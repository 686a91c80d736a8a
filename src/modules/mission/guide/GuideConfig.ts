import { FunctionID } from '#boot/platform/FunctionID.ts';
import { toNumbers } from '#common/cells/pairs.ts';
import { type Rows, rowsOf, settingsOf } from '#common/cells/tables.ts';
import { App } from '#framework/App.ts';
import type { Tables } from '#framework/start/content.ts';
import { AvatarConfig } from '#modules/avatar/profile/AvatarConfig.ts';
import { AvatarUtil } from '#modules/avatar/profile/AvatarUtil.ts';
import { GuideVo } from './GuideVo.ts';
import type { BattleHintRow, BattleWordsRow, HelpMenuRow, OverViewRow, SpeakerRow, StepRow } from './rows.ts';

/** The tables of the tutorial, of the overview and of "how to play". */
export class GuideConfig {
  static step: Rows<StepRow> = {};
  static chatnpc: Rows<SpeakerRow> = {};
  static other: Rows<BattleHintRow> = {};
  static start: Rows<BattleWordsRow> = {};
  static helpMenu: Rows<HelpMenuRow> = {};
  static overView: Rows<Omit<OverViewRow, 'checked' | 'red'>> = {};
  /** Milliseconds after which a line that somebody says goes on by itself; without the setting no number, and never reached. */
  static talkTime = Number.NaN;
  private static steps = new Map<number, GuideVo>();
  /** The first step of each main task. */
  private static taskSteps = new Map<number, GuideVo>();

  static initConfig(tables: Tables): void {
    GuideConfig.step = rowsOf(tables, 'guide_step');
    GuideConfig.chatnpc = rowsOf(tables, 'guide_chatnpc');
    GuideConfig.other = rowsOf(tables, 'guide_other');
    GuideConfig.start = rowsOf(tables, 'guide_start');
    GuideConfig.helpMenu = rowsOf(tables, 'guide_helpmenu');
    GuideConfig.overView = rowsOf(tables, 'guide_overview');
    const { talkTime } = settingsOf(tables, 'dragon_init');
    GuideConfig.talkTime = Number.parseInt(String(talkTime?.value), 10);
    const steps = Object.values(GuideConfig.step).map((row) => new GuideVo().initData(row));
    GuideConfig.steps = new Map(steps.map((step) => [step.step, step]));
    GuideConfig.taskSteps = new Map(
      steps.toReversed().flatMap((step) => (step.missionId ? [[step.missionId, step]] : [])),
    );
    App.NewGuideManager?.init();
  }

  static getAllGuideData = (): ReadonlyMap<number, GuideVo> => GuideConfig.steps;
  static getGuideData = (step: number | undefined): GuideVo | undefined => GuideConfig.steps.get(step ?? 0);
  static getGuideDataByTask = (task: number): GuideVo | undefined => GuideConfig.taskSteps.get(task);
  static getChatNpc = (id: number | undefined): SpeakerRow | undefined => GuideConfig.chatnpc[id ?? 0];
  static getChatOther = (id: number): BattleHintRow | undefined => GuideConfig.other[id];

  static getChatByDragonId = (post: number): BattleHintRow | undefined =>
    Object.values(GuideConfig.other).find(({ dragonid }) => dragonid === post);

  /** What is said in the scripted battle: 1 at its start, 2 at its end, 3 before the rage skill of a hero. */
  static getGuideFightDialog(kind: number, argument?: number): string | undefined {
    return Object.values(GuideConfig.start).find(({ condition }) => {
      const [ofKind, ...about] = toNumbers(String(condition), ':');
      return ofKind === kind && (about.length === 0 || about[0] === argument);
    })?.dialogue;
  }

  /** Whether the city offers "how to play". */
  static getGuideYouPlayIsShow(): boolean {
    const [least = 0, most = 0] = toNumbers(AvatarConfig.getInitValue('howToPlay'), ',');
    const level = AvatarUtil.getLevel();
    return platform.enableFunc(FunctionID.TUTORIAL_GUIDE) && least <= level && level <= most;
  }
}
