/*
 * Lets the player raise one device by level or by stars, with a tab for each. The chosen tab
 * decides which groups are visible, which cost is looked up and which request the button sends.
 * The device is held as a field: open sets it, updateByModel replaces it with the model's current
 * one, and draw rebuilds the window from it. Anything that may change the picture, be it a tab, a
 * gain or a model update, ends in draw.
 */
import { toPairList } from '#common/cells/pairs.ts';
import { hearGains } from '#common/costs/hearGains.ts';
import { fitWindow } from '#common/dialogs/fitWindow.ts';
import { lightUp, noteLevel } from '#common/growth/growth.ts';
import { button, buttonList, commonDlg, costPanels } from '#common/nodes.ts';
import { TabType } from '#common/tabs/TabType.ts';
import { product, sum } from '#common/text/decimals.ts';
import { assign } from '#engine/assign.ts';
import { plateLine } from '#engine/layout/furniture/blocks.ts';
import { windowButtons, windowMiddle } from '#engine/layout/furniture/feet.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { fill, group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { silkPanel } from '#modules/equip/widgets/detailParts.ts';
import { attrGains, gainLines } from '#modules/equip/widgets/GainLines.ts';
import { DevicesConfig } from '../DevicesConfig.ts';
import { DevicesConst, DevicesUpType } from '../DevicesConst.ts';
import type { DevicesController } from '../DevicesController.ts';
import type { DevicesVo } from '../DevicesVo.ts';
import { deviceStars } from '../icons/DevicesStarIconBase.ts';
import { starBlock } from './DevicesStarItem.ts';
import { starText } from './starText.ts';

const { Strength, Star } = DevicesUpType;

/**
 * The middle column holds both levelGp and starGp, of which draw shows one. The two star panels
 * fill the width exactly: 255 + 14 + 255 = 524. The model and the light share the centre 262, as
 * 172 + 90 = 262.
 */
const DevicesUpgradeSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { title: tr(21143) },
    windowMiddle(
      'midGrp',
      {},
      buttonList('tabs', {
        tabType: TabType.SECTAB,
        names: [tr(4010), tr(21036)],
        views: [Strength, Star],
        width: 524,
        height: 52,
      }),
      group(
        { width: 524, height: 270, clip: true, clipCorner: 8 },
        fill({ colour: '#243b47', ...whole }),
        image({ source: 'stage/devices', centerX: 0, bottom: -110, width: 564 }),
        group('modelGp', { at: [262, 160, 0, 0] }),
        group('lightGp', { at: [172, 60, 180, 180] }),
        plateLine('nameLb', { at: [132, 6, 260] }),
      ),
      deviceStars('stars', { width: 524, height: 32 }),
      group('levelGp', { width: 524 }, silkPanel(gainLines('gains', { width: 488 }))),
      group(
        'starGp',
        { width: 524, height: 258, flow: 'row', gap: 14, align: 'center' },
        starBlock('nowStar', {}),
        starBlock('nextStar', {}),
      ),
      label('topLb', { width: 524, height: 40, look: 'c h good' }),
      group('costGp', { width: 524, height: 72 }, costPanels('costs', { centerX: 0, top: 0 })),
    ),
    windowButtons(button('actBtn', { colour: 'gold' })),
  ),
);

/** Raises the level or the stars of a device, a step at a time. */
export class DevicesUpgradeView extends viewOf(DevicesUpgradeSkin)<DevicesController> {
  private device: DevicesVo | undefined;
  /**
   * Name of the animation now in modelGp, kept so that it can be removed later; empty when there
   * is none.
   */
  private model = '';

  /**
   * Asked of the tabs on every use rather than stored, so it cannot fall out of step with them.
   */
  private get isLevel(): boolean {
    return this.tabs.getCurView() === Strength;
  }

  protected override childrenCreated(): void {
    this.tabs.on('change', this.draw, this);
    this.actBtn.on('tap', () => {
      // Chosen at the moment of the tap, so the one button serves both tabs.
      const request = this.isLevel ? DevicesConst.DEVICES_STRENGTH_REQ : DevicesConst.DEVICES_STAR_REQ;
      if (this.device) this.applyFunc(request, this.device.uuid);
    });
    // May fire before a device is set; draw then returns at once.
    hearGains(this, () => this.draw());
  }

  /**
   * The tab must be selected before draw, which reads isLevel from it. Callers that give no type
   * land on the level tab.
   */
  override open({ vo, type = Strength }: { readonly vo: DevicesVo; readonly type?: DevicesUpType }): void {
    super.open();
    this.device = vo;
    this.showModel(vo.conf.model);
    this.tabs.openSeclect(type);
    this.draw();
  }

  override close(): void {
    this.showModel('');
    super.close();
  }

  /**
   * Fetches the device anew by its uuid. If the model no longer has it, there is nothing left to
   * raise and the window closes.
   */
  override updateByModel(): void {
    this.device = this.device && this.controller.model.updateVo(this.device.uuid);
    if (this.device) this.draw();
    else App.ViewManager.closeView(this);
  }

  /**
   * Removes the animation shown so far, then adds the named one. With an empty name it just
   * clears, which is how close uses it.
   */
  private showModel(name: string): void {
    if (this.model) App.MCUtils?.removeEffect(this.modelGp, this.model);
    if (name) App.MCUtils?.addUIEffect(this.modelGp, name);
    this.model = name;
  }

  private draw(): void {
    const { device, isLevel } = this;
    const { model } = this.controller;
    if (!device) return;
    const { id, quality, name } = device.conf;
    // The price of the next step: a device at level 10 looks up level 11. No cost means that there
    // is no further step, and the rest of draw relies on that to hide the button and the costs and
    // to show topLb.
    const cost = isLevel
      ? DevicesConfig.getStrengthConf(quality, device.lv + 1, true)
      : DevicesConfig.getStarCost(id, device.slv + 1);
    // Both tabs get their dots, not just the open one, so the player sees that the other has
    // something to do.
    this.tabs.updateBtnRedPoint(Strength, model.isStrengthRedDot(device));
    this.tabs.updateBtnRedPoint(Star, model.isStarRedDot(device));
    this.nameLb.text = name;
    this.stars.showStar(device.slv, DevicesConfig.getFullStarNum(id));
    // The stars' own tab shows them beside the next ones.
    this.stars.visible = isLevel;
    this.levelGp.visible = isLevel;
    this.starGp.visible = !isLevel;
    if (isLevel) this.drawLevel(device, cost !== undefined);
    else this.drawStars(device);
    assign(this.topLb, { text: App.tr(isLevel ? 4019 : 21169), visible: !cost });
    this.actBtn.label = App.tr(isLevel ? 4010 : 21036);
    this.actBtn.visible = cost !== undefined;
    this.costGp.visible = cost !== undefined;
    // Each pair becomes a triple of item, reduced count and the uuid of the device being raised.
    this.costs.show(toPairList(cost).map(({ k, v }) => [k, this.needed(v), device.uuid]));
    // Read after show, since it has to speak of the costs just given.
    this.actBtn.grey = !this.costs.enough;
    // Comes after every change of visibility above. The cut of 74 below is relative, so without a
    // fresh fit each redraw at the top would lower the window further.
    fitWindow(this.dlg, this.midGrp);
    // Nothing stands in the place of the button, so the window is lower.
    if (!cost) this.dlg.dlgHeight -= 74;
  }

  /** The Device Yard makes levels cheaper, but no stars. */
  private needed(count: number): number {
    // A share, not a percentage: with 0.1 a cost of 25 becomes 25 × 0.9 = 22.5, rounded down to
    // 22. Without a yard row, or on the star tab, the reduction is 0.
    const reduction = this.isLevel ? Number(DevicesConfig.getYard()?.strreduction ?? 0) : 0;
    return Math.floor(product(count, sum(1, -reduction)));
  }

  private drawLevel(device: DevicesVo, hasNext: boolean): void {
    const { model } = this.controller;
    if (noteLevel(this, device.uuid, device.lv)) lightUp(this.lightGp, 'round');
    // Left undefined at the highest level, so the gains are given no values to come; the level
    // line gets an empty text for the same reason.
    const next = hasNext ? model.getDevicesAttr(device, device.lv + 1) : undefined;
    this.gains.show([
      { icon: 'v1_img_jiacheng_qh_png', text: App.tr(21042), now: device.lv, next: hasNext ? device.lv + 1 : '' },
      ...attrGains(model.getDevicesAttr(device), next),
    ]);
  }

  /**
   * With 4 of 5 stars the second panel shows the fifth star, its share and the skill as it will
   * be. At 5 of 5 it is hidden and the first stands alone.
   */
  private drawStars({ conf: { id }, slv, skillData }: DevicesVo): void {
    const total = DevicesConfig.getFullStarNum(id);
    const { device } = this;
    this.nowStar.show(slv, total, App.tr(21168, starText(id, slv)), skillData);
    this.nextStar.visible = slv < total;
    if (device && slv < total) {
      const skill = this.controller.model.skillAt(device, slv + 1);
      this.nextStar.show(slv + 1, total, starText(id, slv + 1), skill, true);
    }
  }
}
