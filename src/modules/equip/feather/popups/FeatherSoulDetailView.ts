import { button, commonDlg } from '#common/nodes.ts';
import { formatShare } from '#common/text/numbers.ts';
import { readable } from '#common/text/templates.ts';
import { say } from '#common/tips/say.ts';
import { assign } from '#engine/assign.ts';
import { progressBar } from '#engine/controls/nodes.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ShareType } from '#framework/ids/ShareType.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { attrLabel } from '../../attributes/AttrLabelView.ts';
import { buttonRow } from '../../widgets/detailParts.ts';
import { signButton } from '../../widgets/SignButton.ts';
import { FeatherConfig } from '../FeatherConfig.ts';
import { FeatherItemType, FeatherShowType } from '../FeatherConst.ts';
import type { FeatherController } from '../FeatherController.ts';
import { storeCell } from '../icons/FeatherStoreItem.ts';
import type { SoulVo } from '../records/SoulVo.ts';
import { soulAttribute } from '../wingLines.ts';
import { operateLook, putOn, takeOffOrLead } from './operate.ts';

const FeatherSoulDetailSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { title: tr(20757), dlgHeight: 470 },
    storeCell('cell', { left: 34, top: 62, touchChildren: false }),
    attrLabel('attrView', { look: 'b', at: [184, 86, 290, 30] }),
    label('descLb', { at: [184, 146, 374, 100], look: 's lines' }),
    signButton('shareBtn', { icon: 'icon/share', caption: tr(4003), left: 482, top: 66 }),
    progressBar('expBar', { colour: 'lake', slideDuration: 0, at: [34, 280, 524, 30] }),
    buttonRow(
      button('strengthBtn', { colour: 'blue', label: tr(10511), width: 252, height: 60 }),
      button('operateBtn', { width: 252, height: 60 }),
    ),
  ),
);

const { operate, operateJump, shared } = FeatherShowType;

/** A soul with its attribute and experience. */
export class FeatherSoulDetailView extends viewOf(FeatherSoulDetailSkin)<FeatherController> {
  private soul!: SoulVo;
  private mode: FeatherShowType = shared;
  /** The socket for which it is being chosen. */
  private target = { fuid: '', pos: 0 };

  protected override childrenCreated(): void {
    this.operateBtn.on('tap', this.operate, this);
    this.shareBtn.on('tap', () => this.shareBtn.share(ShareType.FEATHER, this.soul.uid));
    this.strengthBtn.on('tap', () => {
      App.ViewManager.closeView(this);
      App.ViewManager.open(ViewConst.FeatherEnhancedView, this.soul.uid);
    });
  }

  override open(soul: SoulVo, mode: FeatherShowType, wing = '', socket = 0): void {
    super.open();
    this.soul = soul;
    this.mode = mode;
    this.target = { fuid: wing, pos: socket };
    const isTop = FeatherConfig.isMaxLv(soul.sl);
    const maximum = FeatherConfig.getFeatherLvUpExp(soul.sl, soul.quality);
    this.cell.data = { vo: soul };
    this.descLb.textFlow = readable(soul.desc);
    this.attrView.setAttrImg(soul.attr?.icon);
    this.attrView.setAttrLb(soulAttribute(soul));
    assign(this.expBar, {
      maximum,
      value: isTop ? maximum : soul.exp,
      label: isTop ? App.tr(4019) : formatShare(soul.exp, maximum),
    });
    assign(this.strengthBtn, { enabled: !isTop, visible: mode === operate || mode === operateJump });
    this.shareBtn.visible = mode !== shared;
    assign(this.operateBtn, operateLook(soul, mode));
  }

  private operate(): void {
    if (this.mode === operate) {
      this.fit();
      return;
    }
    if (this.mode === operateJump) takeOffOrLead(this.soul, FeatherItemType.Soul);
    App.ViewManager.closeView(this);
  }

  private fit(): void {
    const { soul, target } = this;
    const { model } = this.controller;
    const wing = model.getFeatherVoByUid(target.fuid);
    if (!wing) return;
    const question = soul.w ? App.tr(20736, wing.name) : undefined;
    if (model.isExistSameType(wing, soul)) say(20737);
    else putOn(ViewConst.FeatherSoulDetailView, { uid: soul.uid, ...target }, soul.w ? 20748 : 20750, question);
  }
}
