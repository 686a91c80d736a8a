import { askFirst } from '#common/alerts/askFirst.ts';
import { deed, deedButton, deedLine, deedTitle } from '#common/choosing/deeds.ts';
import { getItemCount } from '#common/items/held.ts';
import { commonDlg } from '#common/nodes.ts';
import { getAttrValStr } from '#common/text/attributes.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import { say } from '#common/tips/say.ts';
import { skin } from '#engine/layout/node.ts';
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
import { labourOf } from './labourOf.ts';
import type { CaptureVo } from './messages.ts';
import { CaptiveStatus, PrisonConst } from './PrisonConst.ts';
import type { PrisonController } from './PrisonController.ts';
import { prisonerHead, ransomLine, showPrisoner, showRansom, showShare } from './prisonerParts.ts';

const CaptiveOperateViewSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { title: tr(11138), dlgHeight: 750 },
    ...prisonerHead(tr(11112)),
    deed(
      { top: 314 },
      ['jade', 'icon/hammer'],
      deedTitle('gainLb'),
      deedLine('freeLb'),
      deedButton('rightBtn', { colour: 'gold' }),
    ),
    deed(
      { top: 412 },
      ['lake', 'icon/wood'],
      deedTitle({ text: tr(11115) }),
      ransomLine('ransomLb'),
      deedButton('ransomBtn'),
    ),
    deed(
      { top: 510 },
      ['silk', 'icon/gate'],
      deedTitle({ text: tr(11166) }),
      deedLine({ text: tr(11167) }),
      deedButton('centerBtn', { label: tr(11125) }),
    ),
    deed(
      { top: 608 },
      ['red', 'icon/executionOrder'],
      deedTitle('buffLb'),
      deedLine('orderLb'),
      deedButton('leftBtn', { colour: 'red', label: tr(11124) }),
    ),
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
    showPrisoner(this, captive, 11118);
    showRansom(this.ransomLb, captive);
    this.ransomBtn.label = App.tr(captive.cr === 1 ? 11137 : 11136);
    this.gainLb.text = App.tr(11107, labourOf(captive));
    const { name, gain, time } = this.executionGain;
    this.buffLb.text = App.tr(11168, name, gain, DateUtils.formatByType(1000 * time, 13));
    this.showMeans(captive.st);
  }

  private showMeans(status: number): void {
    const city = modelOfCity();
    const places = city.getLabourMax();
    const free = places - this.controller.model.getCorVeeNum();
    showShare(this.orderLb, 11151, getItemCount(ItemIds.EXECUT_ORDER), city.getTokenLimit());
    showShare(this.freeLb, 11121, free, places);
    const isIdle = status === CaptiveStatus.CUSTODY;
    this.rightBtn.label = App.tr(isIdle ? 11135 : 11128);
    this.rightBtn.enabled = !isIdle || free > 0;
  }

  /** What an execution brings: the name of its buff, how much, and for how long. */
  private get executionGain() {
    const buff = BuildConfig.getExecuteBuff();
    const { name = '', time = 0 } = BuffConfig.getBase(buff) ?? {};
    const gain = getAttrValStr(BuffConfig.getBuffEffectValue(buff), BuffConfig.getBuffValTypeById(buff));
    return { name, gain, time };
  }

  // ---- deeds ----

  private ransom({ id, cr }: CaptureVo): void {
    if (cr === 1) this.applyFunc(PrisonConst.JAIL_BLACKMAIL_REQ, id, 0);
    else App.ViewManager.open(ViewConst.SetupRansomView, id);
  }

  private execute({ id, hid }: CaptureVo): void {
    const { name, gain, time } = this.executionGain;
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
