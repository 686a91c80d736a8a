import { Control } from '#engine/controls/Control.ts';
import type { Part } from '#engine/display/Part.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { partNamed } from './screen.ts';

/** By open view: the part of it that asks for a tap without any finger. The uppermost views come first. */
const obvious = [
  [ViewConst.RecruitShowHeroView, 'tipLb'],
  [ViewConst.Fight, 'dialogLb'],
  [ViewConst.BattleSuccess, 'closeBtn'],
  [ViewConst.BattleFail, 'closeBtn'],
  [ViewConst.ChapterPass, 'jumpBtn'],
  [ViewConst.CongratulateLvUpView, 'sureBtn'],
  [ViewConst.MissionFinish, 'sureBtn'],
  [ViewConst.MissionFinishDragon, 'hintLb'],
  [ViewConst.MissionRenameView, 'okBtn'],
  [ViewConst.PreviewDetail, 'descLb'],
  [ViewConst.LoginGiveHero, 'closeBtn'],
  [ViewConst.LvBuView, 'closeBtn'],
  [ViewConst.DialogueView, 'dialogLb'],
  [ViewConst.GuideChapter, 'dialogLb'],
  [ViewConst.PlotView, 'takeBtn'],
] as const;

/** Pages that a new level opens by itself. A player looks at them and closes them, unless a finger leads him on there. */
const hubs = [ViewConst.WelfareMain, ViewConst.ActivityMain];

/** What a player would tap who thinks of nothing by himself. It also runs in the browser. */
export function whatIsShown(): { part: Part; name: string } | undefined {
  const { guideFinger: finger, newGuideDialog: dialog } = App.NewGuideManager ?? {};
  const asking = obvious.flatMap(([view, name]) => {
    const open = App.ViewManager.getOpenView(view);
    return (open && partNamed(open, name)) ?? [];
  });
  const hub = hubs.map((view) => App.ViewManager.getOpenView(view)).find(Boolean);
  const close = hub && !finger?.visible ? partNamed(hub, 'backBtn') : undefined;
  const part = dialog?.onStage
    ? dialog.dialogLb
    : (close ?? asking.find((each) => !(each instanceof Control) || each.enabled));
  if (part) return { part, name: part.name };
  return finger?.visible ? { part: finger, name: `finger at ${finger.getFingerUi()?.name}` } : undefined;
}
