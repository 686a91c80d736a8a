import { askFirst } from '#common/alerts/askFirst.ts';
import type { ButtonColour } from '#engine/controls/Button.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { ViewId } from '#framework/view/Screens.ts';
import { FeatherConst, type FeatherItemType, FeatherShowType } from '../FeatherConst.ts';
import type { Wearing } from '../messages.ts';
import type { FeatherVo } from '../records/FeatherVo.ts';
import type { SoulVo } from '../records/SoulVo.ts';

const { operate, operateJump } = FeatherShowType;

/** The word and colour of the main button of the details of wings or a soul. */
export function operateLook({ w }: FeatherVo | SoulVo, mode: FeatherShowType): { label: string; colour: ButtonColour } {
  if (mode !== operate && mode !== operateJump) return { label: App.tr(10516), colour: 'blue' };
  if (w && mode === operateJump) return { label: App.tr(10512), colour: 'red' };
  return { label: App.tr(w ? 10514 : 10515), colour: 'jade' };
}

const wear = (body: Wearing, kind: FeatherItemType | 0, successText?: number) =>
  App.ControllerManager.applyFunc(ControllerConst.Feather, FeatherConst.FEATHER_WEAR_REQ, body, kind, successText);

/** What is worn comes off; what is free leads to the page where it can be put on. */
export function takeOffOrLead({ w, uid }: FeatherVo | SoulVo, kind: FeatherItemType): void {
  if (w) wear({ uid }, kind);
  else App.ViewManager.getOpenView(ViewConst.FeatherMain)?.openSelectView(ViewConst.FeatherSet);
}

/** Puts on what was chosen and closes the list and the details, after a `question` if there is one. */
export function putOn(details: ViewId, body: Wearing, successText: number, question?: string): void {
  const handler = () => {
    App.ViewManager.close(ViewConst.SelectFeatherView);
    App.ViewManager.close(details);
    wear(body, 0, successText);
  };
  if (question) askFirst(question, handler);
  else handler();
}
