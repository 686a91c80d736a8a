import { askFirst } from '#common/alerts/askFirst.ts';
import { getItemCount } from '#common/items/held.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { button, commonDlg } from '#common/nodes.ts';
import { getAttrValStr } from '#common/text/attributes.ts';
import { say } from '#common/tips/say.ts';
import { assign } from '#engine/assign.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ItemIds } from '#framework/ids/ItemIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { BuffConfig } from '#modules/avatar/buff/BuffConfig.ts';
import { BuildConfig } from '#modules/build/build/BuildConfig.ts';
import { modelOfCity } from '#modules/build/build/records/modelOfCity.ts';
import { HeroConfig } from '#modules/hero/hero/HeroConfig.ts';
import { buyOrder } from './buyOrder.ts';
import type { CaptureVo } from './messages.ts';
import { CaptiveStatus, PrisonConst } from './PrisonConst.ts';
import type { PrisonController } from './PrisonController.ts';
import { prisonerHead, ransomButton, showPrisoner, showShare, thirdButton } from './prisonerParts.ts';

const CaptiveOperateViewSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { title: tr(11138), dlgHeight: 466 },
    ...prisonerHead,
    ransomButton('ransomBtn'),
    image('orderImg', { at: [40, 306, 34, 34] }),
    label('orderLb', { at: [82, 306, 200, 34], look: 'b' }),
    label('freeLb', { at: [290, 306, 268, 34], look: 'r' }),
    button('leftBtn', { colour: 'red', label: tr(11124), ...thirdButton(0) }),
    button('centerBtn', { colour: 'blue', label: tr(11125), ...thirdButton(1) }),
    button('rightBtn', { colour: 'gold', ...thirdButton(2) }),
  ),
);

/** What the player does with a captive. */
export class CaptiveOperateView extends viewOf(CaptiveOperateViewSkin)<PrisonController> {
  private captureId = 0;

  protected override childrenCreated(): void {
    this.leftBtn.on('tap', () => this.with(this.execute));
    this.centerBtn.on('tap', () => this.with(this.release));
    this.rightBtn.on('tap', () => this.with(this.work));
    this.ransomBtn.on('tap', () => this.with(this.ransom));
  }

  override open(id: number): void {
    super.open();
    this.captureId = id;
    this.refresh();
  }

  override updateByModel(): void {
    this.refresh();
  }

  /** Calls `deed` with the captive. He may be gone by now: then the window closes. */
  private with(deed: (captive: CaptureVo) => unknown): void {
    const captive = this.controller.model.getCaptureById(this.captureId);
    if (captive) {
      deed.call(this, captive);
      return;
    }
    say(11154);
    App.ViewManager.closeView(this);
  }

  private refresh(): void {
    const captive = this.controller.model.getCaptureById(this.captureId);
    if (!captive) return;
    showPrisoner(this, captive, { lord: 11112, labour: 11118 });
    this.ransomBtn.label = App.tr(captive.cr === 1 ? 11137 : 11136);
    this.showMeans(captive.st);
  }

  private showMeans(status: number): void {
    const city = modelOfCity();
    const orders = getItemCount(ItemIds.EXECUT_ORDER);
    const [places, taken] = [city.getLabourMax(), this.controller.model.getCorVeeNum()];
    const free = places - taken;
    assign(this.orderImg, { source: ItemConfig.getItemIcon(ItemIds.EXECUT_ORDER) });
    showShare(this.orderLb, 11151, orders, city.getTokenLimit(), orders > 0);
    showShare(this.freeLb, 11121, free, places, free > 0);
    const isIdle = status === CaptiveStatus.CUSTODY;
    this.rightBtn.label = App.tr(isIdle ? 11135 : 11128);
    this.rightBtn.enabled = !isIdle || free > 0;
  }

  // ---- deeds ----

  private ransom({ id, cr }: CaptureVo): void {
    if (cr === 1) this.applyFunc(PrisonConst.JAIL_BLACKMAIL_REQ, id, 0);
    else App.ViewManager.open(ViewConst.SetupRansomView, id);
  }

  private execute({ id, hid }: CaptureVo): void {
    const buff = BuildConfig.getExecuteBuff();
    const { name = '', time = 0 } = BuffConfig.getBase(buff) ?? {};
    const gain = getAttrValStr(BuffConfig.getBuffEffectValue(buff), BuffConfig.getBuffValTypeById(buff) as never);
    App.ViewManager.open(ViewConst.CommonAlert, {
      title: App.tr(11134),
      content: App.tr(11127, HeroConfig.getInfo(hid)?.name, name, gain, time / 60),
      isShowCheckBox: false,
      handler: () =>
        getItemCount(ItemIds.EXECUT_ORDER) > 0 ? this.applyFunc(PrisonConst.JAIL_EXECUTE_REQ, id) : buyOrder(),
    });
  }

  private release({ id, st }: CaptureVo): void {
    if (st !== CaptiveStatus.CORVEE && st !== CaptiveStatus.CUSTODY) {
      say(11122);
      return;
    }
    const handler = () => this.applyFunc(PrisonConst.JAIL_RELEASE_REQ, id);
    askFirst(App.tr(11120), handler);
  }

  private work({ id, st }: CaptureVo): void {
    this.applyFunc(PrisonConst.JAIL_CORVEE_REQ, id, st === CaptiveStatus.CUSTODY ? 1 : 0);
  }
}
