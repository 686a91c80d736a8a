import { stage } from '#engine/display/Stage.ts';
import { letRest } from '#engine/input/rest.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { GetHeroType } from '#framework/ids/GetHeroType.ts';
import { SceneConsts } from '#framework/ids/SceneConsts.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { later } from '#framework/later.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { Reward } from '#framework/net/Messages.ts';
import type { AvatarInfo } from '#modules/avatar/profile/messages.ts';
import { MissionConfig } from '#modules/mission/mission/MissionConfig.ts';
import type { MissionVo } from '#modules/mission/mission/MissionVo.ts';
import { PlotConfig } from '#modules/mission/plot/PlotConfig.ts';
import { beforeStory, PlotPhase } from '#modules/mission/plot/PlotConst.ts';
import type { FightResult } from '#modules/modes/campaign/results/FightResult.ts';
import type { ArenaFightReply } from '#modules/pvp/arena/messages.ts';
import { splitMuilt, toNumbers } from '../cells/pairs.ts';
import type { PreviewRow } from '../jumps/PreviewRow.ts';
import { PopupQueue } from './PopupQueue.ts';
import { ShowSeqType } from './ShowSeqType.ts';

function isClaimed({ id }: MissionVo): boolean {
  const quests = modelOf(ControllerConst.Mission);
  return Boolean(quests?.isBeingClaimed(id) || quests?.isFinishMission(id));
}

/** Each method lines up one popup, which shows when nothing else does. */
class Popups extends PopupQueue {
  /** A finished quest that the first chapter shows when it is ready. */
  curMissonVo: MissionVo | undefined;
  /** Set when the first chapter asks for a battle: until it is over, some quests have to wait. */
  guideChapWait = false;

  /** A new login begins: nothing of the one before may show, or keep others from showing. */
  initData(): void {
    this.curMissonVo = undefined;
    this.guideChapWait = false;
    this.forgetAll();
  }

  showFightResultView(win: number, data: FightResult, type: number): void {
    const view = win === 1 ? ViewConst.BattleSuccess : ViewConst.BattleFail;
    this.showSequenceFunc(ShowSeqType.FightResult, () => this.show(view, data, type), { w: win, data, type });
  }

  /** A quest is done. With `force` also if the first chapter has held it back. */
  showDlgTaskPrize(quest: MissionVo, force = false): void {
    const scene = App.SceneManager.getCurrScene();
    if (scene === SceneConsts.SELECTSERVER || scene === SceneConsts.AVATAR_CREATE) return;
    if (isClaimed(quest)) return;
    if (!force && scene === SceneConsts.GUIDECHAPTER && this.guideChapWait) {
      if (toNumbers(MissionConfig.getInitValue('lateMission')).includes(quest.id)) {
        this.curMissonVo = quest;
        return;
      }
    }
    this.showSequenceFunc(ShowSeqType.TaskReward, () => this.openQuest(quest), quest);
  }

  /** Quests that are steps on a longer way show how far it is. */
  private openQuest(quest: MissionVo): void {
    // Two may have told of it, and the first popup has taken its reward.
    if (isClaimed(quest)) {
      this.showNextSequenceFunc();
      return;
    }
    const ways = splitMuilt(MissionConfig.getInitValue('progress') ?? '', ';', ':', ',');
    const [, way = []] = ways.find((parts) => parts.length === 2 && Number(parts[0]?.[0]) === quest.id) ?? [];
    const [current, total] = way.map(Number);
    if (current !== undefined && total !== undefined) this.show(ViewConst.MissionFinishDragon, quest, current, total);
    else this.show(ViewConst.MissionFinish, quest);
  }

  /** `avatar` is a copy, as the record was before the level. */
  showLvUpView(avatar: AvatarInfo, lv: number, rewards?: readonly Reward[]): void {
    const show = () => this.show(ViewConst.CongratulateLvUpView, avatar, lv, rewards);
    this.showSequenceFunc(ShowSeqType.AvartarLvup, show, { avatarInfo: avatar, lv, ob: rewards });
  }

  /** Acts at once, or once the player has closed the page of his new level. */
  afterNewLevel(act: () => void): void {
    const key = ShowSeqType.AvartarLvup;
    if (this.currShowSeq !== key) act();
    else
      this.showSequenceFunc(key, () => {
        act();
        this.showNextSequenceFunc();
      });
  }

  showVipUpgradeView(level: number): void {
    this.showSequenceFunc(ShowSeqType.AvartarLvup, () => this.show(ViewConst.VipUpgrade, level), { viplv: level });
  }

  /** Without its `desc`, which would say that the system is still to come. */
  showAvatarUnLockView({ desc: _, ...data }: PreviewRow): void {
    this.showSequenceFunc(ShowSeqType.UnlockModel, () => this.show(ViewConst.PreviewDetail, data), data);
  }

  showLoginGiveHeroView(data: number): void {
    this.showSequenceFunc(ShowSeqType.LoginGiveHero, () => this.show(ViewConst.LoginGiveHero, data), data);
  }

  showLvBuView(): void {
    this.showSequenceFunc(ShowSeqType.LvBuView, () => this.show(ViewConst.LvBuView));
  }

  showAnimationView(): void {
    this.showSequenceFunc(ShowSeqType.GuideAnimationView, () => this.show(ViewConst.GuideAnimationView));
  }

  /** Tells a new lord who he is, and who comes to him. Then his first quest gives him them. */
  showGreeting(): void {
    const words = PlotConfig.dialogAfter(beforeStory);
    const show = () => this.show(ViewConst.DialogueView, beforeStory, PlotPhase.closing, words ?? []);
    if (words) this.showSequenceFunc(ShowSeqType.Greeting, show);
  }

  showCutscenesView(chapter: number): void {
    this.showSequenceFunc(ShowSeqType.PlotCutscenes, () => this.show(ViewConst.CutscenesView, chapter), chapter);
  }

  showArenaFightResultView(data: ArenaFightReply, type: number, isAction?: boolean): void {
    const show = () => this.show(ViewConst.ArenaFightResult, data, type, isAction);
    this.showSequenceFunc(ShowSeqType.ArenaResult, show, { data, type, isAction });
  }

  showChapterPass(): void {
    this.showSequenceFunc(ShowSeqType.ChapterPass, () => this.show(ViewConst.ChapterPass), {});
  }

  /** `around` says at which moment of the chapter the words are spoken. */
  showDialogueView(chapId: number, around: PlotPhase, words: readonly string[]): void {
    this.showSequenceFunc(ShowSeqType.PlotDialog, () => this.speak(chapId, around, words), { chapId, around, words });
  }

  /** A hero who joins is shown before anybody speaks. */
  private speak(chapter: number, around: PlotPhase, words: readonly string[]): void {
    const [first = '', ...others] = words;
    const script = PlotConfig.parseScriptWorld(first);
    if (script.type !== 1) {
      this.show(ViewConst.DialogueView, chapter, around, words);
      return;
    }
    const goOn = () => {
      if (others.length > 0) this.show(ViewConst.DialogueView, chapter, around, others, true);
      else this.showNextSequenceFunc();
    };
    // Else a reveal that something else closes would keep every later popup waiting.
    const giveUp = () => this.showNextSequenceFunc();
    const { RecruitShowHeroView } = ViewConst;
    if (!App.ViewManager.isRegister(RecruitShowHeroView)) goOn();
    else App.ViewManager.open(RecruitShowHeroView, Number(script.param), GetHeroType.Recruit, goOn, giveUp);
  }

  /** What an adviser says in a step of the tutorial. `isAsked`: the player has called him. */
  showNewGuideDialongView(stepId: number, isAsked = false): void {
    const key = ShowSeqType.NewGuideDialong;
    const isShowing = this.currShowSeq === key && App.NewGuideManager?.newGuideDialog?.stepId === stepId;
    if (
      isShowing ||
      this.showSeqDatas.some(
        (entry) => entry.key === key && (entry.param as { readonly stepId: number }).stepId === stepId,
      )
    )
      return;
    this.showSequenceFunc(key, () => this.openAdvice(stepId), { stepId }, isAsked);
  }

  /** Another run may have begun while the advice has waited: a tap on it would lead back into the old one. */
  private openAdvice(stepId: number): void {
    if (App.NewGuideManager?.getCurrStepId() === stepId) App.NewGuideManager.openDialog(stepId);
    else this.showNextSequenceFunc();
  }

  /** Shows at once. `isNew`: the story has led there, not the player's tap. */
  showPlotView(isNew: boolean): void {
    if (isNew) letRest(stage);
    App.ViewManager.open(ViewConst.PlotView, isNew);
  }
}

export const SequeneceUtils = new Popups();
later.SequeneceUtils = SequeneceUtils;
