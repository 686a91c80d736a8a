import { button } from '#common/nodes.ts';
import { progressBar } from '#engine/controls/nodes.ts';
import { footButtons, footer } from '#engine/layout/furniture/feet.ts';
import { frame, whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { eventHead, eventTabs } from '../activity/hub/nodes.ts';
import { WarOrderAwardView } from './tabs/WarOrderAwardView.ts';
import { WarOrderLvUpView } from './tabs/WarOrderLvUpView.ts';
import { WarOrderMissionView } from './tabs/WarOrderMissionView.ts';
import { WarOrderConfig } from './WarOrderConfig.ts';

const { WarOrderMainView: page, WarOrderAwardView: awards, WarOrderMissionView: quests } = ViewConst;
const { WarOrderLvUpView: levels } = ViewConst;

const WarOrderMainSkin = skin(
  { width: '100%', height: '100%' },
  eventHead('head'),
  group(
    { at: [38, 412, 564, 56] },
    frame('ui/panel-dark'),
    label('levelLb', { at: [16, 12, 150, 32], look: 'h b night gilt' }),
    progressBar('expBar', { at: [176, 15, 372, 26], slideDuration: 0 }),
  ),
  eventTabs('tabs', { names: [tr(20912), tr(20913), tr(20914)], views: [awards, quests, levels], top: 476 }),
  group('tabGrp', { ...whole }),
  footer(
    128,
    label('tipLb', { at: [16, 10, 536, 34], look: 'c night s', text: tr(20907) }),
    footButtons(
      18,
      button('previewBtn', { colour: 'blue', label: tr(20910) }),
      button('unlockBtn', { colour: 'gold', label: tr(20911) }),
    ),
  ),
);

/** The page of the event, with a tab each for rewards, quests and levels that are sold. */
export class WarOrderMainView extends viewOf(WarOrderMainSkin) {
  protected override _resGroup = 'release_10089';

  protected override childrenCreated(): void {
    const { ViewManager } = App;
    ViewManager.registerSub(page, awards, { WarOrderAwardView }, this.tabGrp);
    ViewManager.registerSub(page, quests, { WarOrderMissionView }, this.tabGrp);
    ViewManager.registerSub(page, levels, { WarOrderLvUpView }, this.tabGrp);
    this.previewBtn.on('tap', () => ViewManager.open(ViewConst.WarOrderViewAwardView));
    this.unlockBtn.on('tap', this.showPrices, this);
  }

  /** `tab`: the view to begin with. */
  override open(tab: number = awards): void {
    super.open();
    this.updateByModel();
    this.tabs.openSeclectView(tab);
  }

  override updateByModel(): void {
    const model = modelOf(ControllerConst.WarOrder);
    const record = model?.actData;
    if (!record) return;
    const { level = 0, exp } = record;
    const isTop = level >= WarOrderConfig.getMaxLevel();
    const need = WarOrderConfig.getVerLevel(level)?.exp ?? 1;
    this.head.show(record);
    this.levelLb.text = `${App.tr(5027)} ${level}`;
    this.expBar.maximum = isTop ? 1 : need;
    this.expBar.value = isTop ? 1 : exp;
    this.expBar.label = isTop ? App.tr(20909) : App.tr(20908, exp, need);
    this.tabs.updateBtnRedPoint(awards, model.getAwardRedNum());
    this.unlockBtn.dot = model.getLockRedNum() > 0;
  }

  /** Shows what the pass costs. From now on its dot stays away. */
  private showPrices(): void {
    App.ViewManager.open(ViewConst.WarOrderViewHighView);
    const model = modelOf(ControllerConst.WarOrder);
    if (!model?.actData) return;
    model.actData.isClick = false;
    model.updateRed();
    model.notify();
  }
}
