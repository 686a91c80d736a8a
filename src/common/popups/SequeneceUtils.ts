import { App } from '../../framework/App.ts';
import { GetHeroType } from '../../framework/ids/GetHeroType.ts';
import { SceneConsts } from '../../framework/ids/SceneConsts.ts';
import { ViewConst } from '../../framework/ids/ViewConst.ts';
import { ObjectPool } from '../../framework/kit/ObjectPool.ts';
import { later } from '../../framework/later.ts';
import type { Reward } from '../../framework/net/Messages.ts';
import { LayerManager } from '../../framework/scene/LayerManager.ts';
import { splitMuilt, toNumbers } from '../cells/pairs.ts';
import { PopupQueue } from './PopupQueue.ts';
import { ShowSeqType } from './ShowSeqType.ts';

interface Quest {
  readonly id: number;
}

const open = (view: number, ...args: unknown[]) => App.ViewManager.open(view, ...args);

/** A setting of the quests' tables. */
const questSetting = (key: string): string | undefined => later.MissionConfig?.getInitValue(key);

/** Each method lines up one popup, which shows when nothing else does. */
class Popups extends PopupQueue {
  /** A finished quest that the first chapter shows when it is ready. */
  curMissonVo: Quest | undefined;
  /** Set when the first chapter asks for a battle: until it is over, some quests have to wait. */
  guideChapWait = false;

  /** A new login begins: nothing of the one before may show, or keep others from showing. */
  initData(): void {
    this.curMissonVo = undefined;
    this.guideChapWait = false;
    this.forgetAll();
  }

  showFightResultView(win: number, data: unknown, type: number): void {
    const view = win === 1 ? ViewConst.BattleSuccess : ViewConst.BattleFail;
    this.showSequenceFunc(ShowSeqType.FightResult, () => open(view, data, type), { w: win, data, type });
  }

  /** A quest is done. With `force` also if the first chapter has held it back. */
  showDlgTaskPrize(quest: Quest, force = false): void {
    const scene = App.SceneManager.getCurrScene();
    if (scene === SceneConsts.SELECTSERVER || scene === SceneConsts.AVATAR_CREATE) return;
    if (!force && scene === SceneConsts.GUIDECHAPTER && this.guideChapWait) {
      if (toNumbers(questSetting('lateMission')).includes(quest.id)) {
        this.curMissonVo = quest;
        return;
      }
    }
    this.showSequenceFunc(ShowSeqType.TaskReward, openQuest, quest);
  }

  /** `avatar` is a copy, as the record was before the level. */
  showLvUpView(avatar: object, lv: number, rewards?: readonly Reward[]): void {
    const show = () => open(ViewConst.CongratulateLvUpView, avatar, lv, rewards);
    this.showSequenceFunc(ShowSeqType.AvartarLvup, show, { avatarInfo: avatar, lv, ob: rewards });
  }

  showVipUpgradeView(level: number): void {
    this.showSequenceFunc(ShowSeqType.AvartarLvup, () => open(ViewConst.VipUpgrade, level), { viplv: level });
  }

  showAvatarUnLockView(data: unknown): void {
    this.showSequenceFunc(ShowSeqType.UnlockModel, () => open(ViewConst.PreviewDetail, data), data);
  }

  showLoginGiveHeroView(data: unknown): void {
    this.showSequenceFunc(ShowSeqType.LoginGiveHero, () => open(ViewConst.LoginGiveHero, data), data);
  }

  showLvBuView(): void {
    this.showSequenceFunc(ShowSeqType.LvBuView, () => open(ViewConst.LvBuView));
  }

  showAnimationView(): void {
    this.showSequenceFunc(ShowSeqType.GuideAnimationView, () => open(ViewConst.GuideAnimationView));
  }

  showCutscenesView(data: unknown): void {
    this.showSequenceFunc(ShowSeqType.PlotCutscenes, () => open(ViewConst.CutscenesView, data), data);
  }

  showArenaFightResultView(data: unknown, type: number, isAction?: boolean): void {
    const show = () => open(ViewConst.ArenaFightResult, data, type, isAction);
    this.showSequenceFunc(ShowSeqType.ArenaResult, show, { data, type, isAction });
  }

  showChapterPass(): void {
    this.showSequenceFunc(ShowSeqType.ChapterPass, () => open(ViewConst.ChapterPass), {});
  }

  /** `around` says at which moment of the chapter the words are spoken. */
  showDialogueView(chapId: number, around: number, words: readonly string[]): void {
    this.showSequenceFunc(ShowSeqType.PlotDialog, () => this.speak(chapId, around, words), { chapId, around, words });
  }

  /** A hero who joins is shown before anybody speaks. */
  private speak(chapter: number, around: number, words: readonly string[]): void {
    const [first = '', ...others] = words;
    const script = later.PlotConfig?.parseScriptWorld(first);
    if (script?.type !== 1) {
      open(ViewConst.DialogueView, chapter, around, words);
      return;
    }
    open(ViewConst.RecruitShowHeroView, script.param, GetHeroType.Recruit, () => {
      if (others.length > 0) open(ViewConst.DialogueView, chapter, around, others, true);
      else this.showNextSequenceFunc();
    });
  }

  /** What an adviser says in a step of the tutorial. */
  showNewGuideDialongView(stepId: number): void {
    const key = ShowSeqType.NewGuideDialong;
    if (this.showSeqDatas.some((entry) => entry.key === key && entry.param.stepId === stepId)) return;
    this.showSequenceFunc(key, openAdvice, { stepId });
  }

  /** Shows at once. */
  showPlotView(data: unknown): void {
    open(ViewConst.PlotView, data);
  }
}

/** Quests that are steps on a longer way show how far it is. */
function openQuest(quest: Quest): void {
  const ways = splitMuilt(questSetting('progress') ?? '', ';', ':', ',');
  const [, way = []] = ways.find((parts) => parts.length === 2 && Number(parts[0]?.[0]) === quest.id) ?? [];
  const [current, total] = way.map(Number);
  if (current !== undefined && total !== undefined) open(ViewConst.MissionFinishDragon, quest, current, total);
  else open(ViewConst.MissionFinish, quest);
}

function openAdvice({ stepId }: { readonly stepId: number }): void {
  const guide = App.NewGuideManager;
  if (!guide) return;
  const dialog = guide.newGuideDialog ?? ObjectPool.pop<NonNullable<typeof guide.newGuideDialog>>('GuideDialogView');
  guide.newGuideDialog = dialog;
  if (!dialog.parent) LayerManager.GUIDE.add(dialog);
  dialog.setData(stepId);
}

export const SequeneceUtils = new Popups();
later.SequeneceUtils = SequeneceUtils;
