import { fitWindow } from '#common/dialogs/fitWindow.ts';
import { button, commonDlg } from '#common/nodes.ts';
import { formatCount } from '#common/text/numbers.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { windowMiddle } from '#engine/layout/furniture/feet.ts';
import { leaf, skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ShareType } from '#framework/ids/ShareType.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { writtenAttrs } from '#modules/equip/attributes/gearAttrs.ts';
import { attrBlock } from '#modules/equip/widgets/AttrBlock.ts';
import { buttonRow, narrowButton, silkPanel } from '#modules/equip/widgets/detailParts.ts';
import { PieceHeadSkin } from '#modules/equip/widgets/PieceHead.ts';
import { signButton } from '#modules/equip/widgets/SignButton.ts';
import { DetailType, DevicesConst, DevicesUpType } from '../DevicesConst.ts';
import type { DevicesController } from '../DevicesController.ts';
import type { DevicesVo } from '../DevicesVo.ts';
import { DevicesIconBase } from '../icons/DevicesIconBase.ts';
import { deviceSkill } from '../icons/DevicesSkillItem.ts';

interface DeviceDetail {
  readonly vo: DevicesVo | undefined;
  /** What can be done with it; absent: nothing. */
  readonly type?: DetailType;
  /** The slot in which it stands, or for which it was chosen. */
  readonly pos?: number;
  /** The window has a button that shares the device. */
  readonly showBtn?: boolean;
  /** The device is another lord's. */
  readonly isShare?: boolean;
}

class DeviceHead extends withSkin(Component, PieceHeadSkin(DevicesIconBase)) {}

const DevicesDetailSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { title: tr(21156) },
    windowMiddle(
      'midGrp',
      {},
      group(
        { width: 524, height: 144 },
        leaf(DeviceHead)('head', { left: 0, top: 0 }),
        signButton('shareGrp', { at: [448, 4], icon: 'icon/share', caption: tr(10510) }),
      ),
      attrBlock('attrs', {}),
      silkPanel(
        label({ width: 488, height: 26, look: 'b', text: tr(21167) }),
        deviceSkill('skillItem', { width: 488 }),
      ),
      group(
        'ownGp',
        { width: 524, height: 60, flow: 'row', gap: 13, align: 'center' },
        button('removeBtn', { ...narrowButton, colour: 'red', label: tr(4008) }),
        button('replaceBtn', { ...narrowButton, colour: 'blue', label: tr(4009) }),
        button('wearBtn', { ...narrowButton, colour: 'jade', label: tr(4012) }),
      ),
    ),
    buttonRow(
      button('starBtn', { ...narrowButton, colour: 'blue', label: tr(21036) }),
      button('strengBtn', { ...narrowButton, colour: 'gold', label: tr(4010) }),
      button('okBtn', { width: 252, height: 60, colour: 'blue', label: tr(7013) }),
    ),
  ),
);

/** A device in detail: a worn one, one for a slot, or one to look at. */
export class DevicesDetailView extends viewOf(DevicesDetailSkin)<DevicesController> {
  private detail: DeviceDetail = { vo: undefined };

  protected override childrenCreated(): void {
    const close = () => App.ViewManager.closeView(this);
    const grow = (type: DevicesUpType) => () => {
      const { vo } = this.detail;
      if (vo) App.ViewManager.open(ViewConst.DevicesUpgradeView, { vo, type });
    };
    this.okBtn.on('tap', close);
    this.strengBtn.on('tap', grow(DevicesUpType.Strength));
    this.starBtn.on('tap', grow(DevicesUpType.Star));
    this.replaceBtn.on('tap', () => App.ViewManager.open(ViewConst.DevicesMyView, this.detail.pos ?? 0));
    this.wearBtn.on('tap', () => {
      const { vo, pos = 0 } = this.detail;
      if (vo) this.applyFunc(DevicesConst.DEVICES_ON_REQ, vo.uuid, pos);
      close();
    });
    this.removeBtn.on('tap', () => {
      this.applyFunc(DevicesConst.DEVICES_OFF_REQ, this.detail.pos ?? 0);
      close();
    });
    this.shareGrp.on('tap', () => this.shareGrp.share(ShareType.DEVICES, this.detail.vo?.uuid ?? ''));
  }

  override open(detail: DeviceDetail): void {
    super.open();
    this.detail = detail;
    this.shareGrp.visible = detail.showBtn ?? false;
    this.draw();
  }

  override updateByModel(): void {
    const { vo: before, type, pos = 0, isShare } = this.detail;
    const { model } = this.controller;
    if (!before?.uuid || isShare) return;
    const vo = model.updateVo(before.uuid);
    this.detail = { ...this.detail, vo };
    // The buttons move what stands in the slot: by now that may be another one.
    if (vo && (type !== DetailType.Main || model.wornIn(pos) === vo)) this.draw();
    else App.ViewManager.closeView(this);
  }

  private draw(): void {
    const { vo, type } = this.detail;
    const { model } = this.controller;
    if (!vo) return;
    this.head.make();
    this.head.icon.data = { vo, isEnabled: false };
    this.head.factsLb.text = [
      App.tr(7207, vo.lv),
      App.tr(21031, vo.slv),
      App.tr(21165, formatCount(Math.round(vo.score))),
    ].join('\n');
    this.attrs.show(App.tr(21166), writtenAttrs(model.getDevicesAttr(vo), App.tr(21065)));
    this.skillItem.show(vo.skillData);
    this.showActions(vo, type);
    fitWindow(this.dlg, this.midGrp);
  }

  private showActions(device: DevicesVo, type: DetailType | undefined): void {
    const { model } = this.controller;
    const [isMain, isWear] = [type === DetailType.Main, type === DetailType.Wear];
    this.ownGp.visible = isMain || isWear;
    for (const button of [this.removeBtn, this.replaceBtn]) button.visible = isMain;
    this.wearBtn.visible = isWear;
    for (const button of [this.strengBtn, this.starBtn]) button.visible = isMain || isWear;
    this.okBtn.visible = !isMain && !isWear;
    this.replaceBtn.dot = isMain && model.isReplaceRedDot(device) > 0;
    this.starBtn.dot = isMain && model.isStarRedDot(device) > 0;
    this.strengBtn.dot = isMain && model.isStrengthRedDot(device) > 0;
  }
}
