import { say } from '#common/tips/say.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { TeamwarConfig } from '../TeamwarConfig.ts';

const [some, none] = ['0x2BA532', '0xBF4949'];

/** Markup: the tries that are left of those that come by themselves. */
export function triesText(): string {
  const count = modelOf(ControllerConst.Teamwar)?.count ?? 0;
  return App.tr(20934, count > 0 ? some : none, count, TeamwarConfig.getInitValue('timeChallenge'));
}

/** Whether there is room for the regalia that team wars bring. If not, the player is led to his bag. */
export function checkRegaliaRoom(): boolean {
  if (!modelOf(ControllerConst.Godsuit)?.isPackFull()) return true;
  const callback = () => App.ViewManager.open(ViewConst.GodsuitMainView, ViewConst.GodsuitPackView);
  App.ViewManager.open(ViewConst.CommonTipView, { title: App.tr(7253), contentLb: App.tr(21080), callback });
  return false;
}

/** Whether the player can enter a team. If not he is told what he lacks. */
export function checkStart(): boolean {
  const model = modelOf(ControllerConst.Teamwar);
  if (!model || !checkRegaliaRoom()) return false;
  if (!model.hids) say(20941);
  else if (model.count <= 0) model.openBuyView();
  else return true;
  return false;
}
