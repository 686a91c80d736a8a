import { askPrice } from '#common/alerts/askPrice.ts';
import { nameInText } from '#common/items/nameInText.ts';
import { WxUtils } from '#common/notifications/WxUtils.ts';
import { formatCount } from '#common/text/numbers.ts';
import { StringUtils } from '#common/text/StringUtils.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ItemIds } from '#framework/ids/ItemIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { takeStamina } from '#modules/avatar/profile/refills/takeStamina.ts';
import { EatChickenConst, MealState } from './EatChickenConst.ts';
import { EatChickenSkin } from './EatChickenSkin.ts';

/** Row of the channel's notices to which a player can subscribe. */
const mealNotice = 17;
/** Text ids of the button. */
const buttons = { [MealState.none]: 1727, [MealState.ready]: 1725, [MealState.missed]: 1728, [MealState.eaten]: 1726 };

const meals = () => modelOf(ControllerConst.EatChicken)?.actData;
const send = (request: typeof EatChickenConst.CHICKENDINNER_EAT_REQ) =>
  App.ControllerManager.applyFunc(ControllerConst.EatChicken, request);

/** The page of the event. */
export class EatChickenView extends viewOf(EatChickenSkin) {
  protected override _resGroup = 'release_10002';

  protected override childrenCreated(): void {
    this.eatBtn.on('tap', this.act, this);
  }

  override open(): void {
    super.open();
    WxUtils.createWxSubscribe(this.wxNoticeGp, mealNotice);
    this.updateByModel();
  }

  override updateByModel(): void {
    const record = meals();
    if (!record) return;
    const { ckState = MealState.none, eatTime, rePower, bc } = record;
    this.head.show(record);
    this.topLb.textFlow = StringUtils.formatTextFlow(record.describe.replace('{0}', String(rePower)));
    const times = { 2: 1730, 3: 1720 }[eatTime.length];
    if (times) this.eatTimeLb.text = App.tr(times, ...eatTime);

    const isReady = ckState === MealState.ready;
    this.bgImg.source = isReady ? 'v1_bg_meirichijinengchi_png' : 'v1_bg_meirichijibunengchi_png';
    this.eatTipLb.text = {
      [MealState.none]: App.tr(1722),
      [MealState.ready]: App.tr(1721),
      [MealState.missed]: bc ? App.tr(1724, formatCount(bc.v), nameInText(bc.k)) : '',
      [MealState.eaten]: '',
    }[ckState];
    this.buyLb.visible = ckState === MealState.none;
    this.eatBtn.label = App.tr(buttons[ckState]);
    this.eatBtn.enabled = ckState !== MealState.eaten;
    if (isReady) this.eatBtn.playBtnGetEffect();
    else this.eatBtn.removeBtnGetEffect();
  }

  private act(): void {
    const { ckState = MealState.none, rePower = 0 } = meals() ?? {};
    if (ckState === MealState.none) App.ViewManager.open(ViewConst.GetItemGuideView, ItemIds.ENERGY);
    else if (ckState === MealState.ready) takeStamina(rePower, () => send(EatChickenConst.CHICKENDINNER_EAT_REQ));
    else if (ckState === MealState.missed) takeStamina(rePower, () => this.buyMeal());
  }

  private buyMeal(): void {
    const { bc, rePower = 0 } = meals() ?? {};
    if (!bc) return;
    askPrice(bc, 1729, () => send(EatChickenConst.CHICKENDINNER_BACK_REQ), rePower);
  }
}
