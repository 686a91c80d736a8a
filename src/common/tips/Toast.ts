import { client } from '#boot/client.ts';
import { assign } from '#engine/assign.ts';
import { Group } from '#engine/display/Group.ts';
import { stage } from '#engine/display/Stage.ts';
import { Ease } from '#engine/tween/Ease.ts';
import { Tween } from '#engine/tween/Tween.ts';
import { App } from '#framework/App.ts';
import { later } from '#framework/later.ts';
import { ToastTipView } from './ToastTipView.ts';

/** Holds one toast, and moves up when the next one comes. */
class Place extends Group {
  override touchEnabled = false;
  override touchChildren = false;
  tips: ToastTipView | undefined;
  targetH: number | undefined;
}

/** How far a toast moves up for the next one, in pixels, and how fast, in pixels a second. */
const step = 40;
const speed = 250;
const rise = 120;

/** The way up goes a little too far and back, which transparency must not do. */
const atMostWhole = (share: number) => Math.min(1, Ease.backOut(share));

/** Short lines that rise over everything and fade: what the player lacks, or what was done. */
export const Toast = {
  /** On the stage, the oldest first. */
  contentList: [] as Place[],
  tipsPool: [] as ToastTipView[],

  /** Nothing is shown while the player's data is being loaded. The flag is for callers that report a failure. */
  showTipsDownToUp(text = '', _isFailure = false): void {
    if (!App.readyNotify) return;
    const place = assign(new Place(), { x: stage.width / 2, y: stage.height / 2 });
    stage.add(place);
    const tips = place.add(Toast.getToastTip());
    tips.setTipStr(text);
    tips.x = -tips.width / 2;
    place.tips = tips;
    Toast.contentList.forEach(moveUp);
    Toast.contentList.push(place);
    Tween.get(tips).to({ y: -rise }, 800, Ease.backOut);
    Tween.get(tips).set({ alpha: 0 }).to({ alpha: 1 }, 800, atMostWhole).to({ alpha: 0 }, 1200).call(removeOldest);
  },

  /** For what is done many times in a row: whether its words still stand there. */
  shows: (text: string): boolean => Toast.contentList.some(({ tips }) => tips?.txtLb.text === text),

  closeAllTips(): void {
    for (const place of Toast.contentList.splice(0).reverse()) Toast.pushToastIdle(place);
  },

  getToastTip: (): ToastTipView => assign(Toast.tipsPool.pop() ?? new ToastTipView(), { x: 0, y: 0 }),

  pushToastIdle(place: Place): void {
    if (!place.parent) return;
    const { tips } = place;
    if (tips) {
      Tween.remove(tips);
      tips.removeFromParent();
      Toast.tipsPool.push(tips);
      place.tips = undefined;
    }
    Tween.remove(place);
    place.destroy();
  },
};

function moveUp(place: Place): void {
  const target = (place.targetH ?? place.y) - step;
  place.targetH = target;
  Tween.remove(place);
  Tween.get(place).to({ y: target }, Math.floor(((place.y - target) / speed) * 1000));
}

/** Removes the oldest toast. All live equally long, so it is the one that would end next. */
function removeOldest(): void {
  const place = Toast.contentList.shift();
  if (place) Toast.pushToastIdle(place);
}

later.Toast = Toast;
client.toast = Toast.showTipsDownToUp;
