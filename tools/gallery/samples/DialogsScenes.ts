import type { CostRequest } from '../../../src/common/alerts/costType.ts';
import { SmallDialogView } from '../../../src/common/alerts/SmallDialogView.ts';
import { Fill } from '../../../src/engine/display/Fill.ts';
import type { Group } from '../../../src/engine/display/Group.ts';
import { TextInput } from '../../../src/engine/input/TextInput.ts';
import { Tween } from '../../../src/engine/tween/Tween.ts';
import { App } from '../../../src/framework/App.ts';
import { ControllerConst } from '../../../src/framework/ids/ControllerConst.ts';
import { ViewConst } from '../../../src/framework/ids/ViewConst.ts';

/** A lord who owns so much. */
function lord(g: number, gc: number): void {
  App.ControllerManager.getControllerModel(ControllerConst.Avatar).avatarInfo = { g, gc };
}

const long =
  'The builders will work through the night and finish before dawn. They ask for bread, for tea, and for somebody who holds the lamp. Will you send them all of it, and a singer?';
const ask = (request: CostRequest) => () => void App.ViewManager.open(ViewConst.CommonAlert, request);

export const alertShort = ask({ content: 'Finish now for 120 gold?' });
export const alertWithBox = ask({ content: long, isShowCheckBox: true, btnStr: 'Finish', cost: 120 });
export const alertTwoWays = ask({ content: long, qianghua: () => undefined, btnLeft: 'Strengthen', btnStr: 'March' });

export function tip(): void {
  const checkBoxData = { checkBoxCallback: () => undefined, checkBoxLb: 'Don’t ask again today' };
  App.ViewManager.open(ViewConst.CommonTipView, { topLb: 'The gate is open', contentLb: long, checkBoxData });
}
export const tipAlone = () =>
  void App.ViewManager.open(ViewConst.CommonTipView, { contentLb: 'A new season begins.', viewLayout: 1 });
export const submit = () =>
  void App.ViewManager.open(ViewConst.SubmitAlertView, { content: long, btnStr: 'Load Again', title: 'A New Version' });

export function bubble(stage: Group): void {
  stage.add(Object.assign(new Fill('#5a7a4a'), { width: '100%', height: '100%' } as const));
  for (const [at, text] of [long, 'Forward!'].entries()) {
    const view = stage.add(new SmallDialogView());
    view.setData('hero/guanYu', 'Guan Yu', text);
    Object.assign(view, { x: 60, y: 300 + at * 200 });
  }
}

export function conversion(): void {
  lord(12_480, 3_080_000);
  App.ViewManager.open(ViewConst.CurrencyConversion);
}
export function conversionWithoutGold(): void {
  lord(0, 0);
  App.ViewManager.open(ViewConst.CurrencyConversion);
}

export function emojis(stage: Group): void {
  const field = stage.add(Object.assign(new TextInput(), { x: 60, y: 900, width: 300, height: 50 }));
  App.ViewManager.open(ViewConst.EmojiView, field, field);
}

const help = (text: string) => () => void App.ViewManager.open(ViewConst.HelpDetailView, 'Help', text);
export const helpShort = help('Choose how long to wait for your allies.');
export const helpLong = help(Array.from({ length: 30 }, (_, line) => `${line + 1}. ${long}`).join('\n\n'));

/** Views that close by themselves stay, and what moves stops when most of it has come. */
function hold(view: number, ...args: unknown[]): void {
  App.ViewManager.setAutoClose(view, false);
  App.ViewManager.open(view, ...args);
  App.TimerManager.doTimer(1000, 1, Tween.pauseAll, undefined);
}
export const loading = () => hold(ViewConst.ResLoadingBarView, ['home_build']);
export const powerGained = () => hold(ViewConst.ScoreFly, 98_765, 1_234_567);
export const powerLost = () => hold(ViewConst.ScoreFly, 5000, 4200);
