import { fitWindow } from '#common/dialogs/fitWindow.ts';
import { button, commonDlg } from '#common/nodes.ts';
import { assign } from '#engine/assign.ts';
import { heading } from '#engine/layout/furniture/blocks.ts';
import { windowButtons, windowMiddle } from '#engine/layout/furniture/feet.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowGroup } from '#engine/scroll/nodes.ts';
import { App } from '#framework/App.ts';
import { ShareType } from '#framework/ids/ShareType.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { FeatherAttrView } from '../../attributes/FeatherAttrView.ts';
import { signButton } from '../../widgets/SignButton.ts';
import { heroNameOf } from '../../widgets/wornText.ts';
import { FeatherItemType, FeatherShowType } from '../FeatherConst.ts';
import type { FeatherController } from '../FeatherController.ts';
import { storeCell } from '../icons/FeatherStoreItem.ts';
import type { FeatherVo } from '../records/FeatherVo.ts';
import { attributeLines, skillText, soulLine } from '../wingLines.ts';
import { operateLook, putOn, takeOffOrLead } from './operate.ts';

const FeatherDetailSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { title: tr(20756) },
    windowMiddle(
      'middle',
      { gap: 8 },
      group(
        { width: 524, height: 200 },
        storeCell('cell', { left: 0, top: 0, touchChildren: false }),
        image('wingImg', { at: [190, -16, 220, 220] }),
        signButton('shareBtn', { icon: 'icon/share', caption: tr(4003), right: 0, top: 4 }),
      ),
      rowGroup('attrList', { row: FeatherAttrView, flow: 'tile', rowWidth: 260, gap: 4, width: 524 }),
      heading({ width: 524 }, tr(20726)),
      label('skillLb', { width: 524, look: 's lines' }),
      heading({ width: 524 }, tr(20742)),
      rowGroup('soulList', { row: FeatherAttrView, flow: 'column', gap: 4, width: 524 }),
      label('noSoulLb', { width: 524, height: 32, look: 'c muted', text: tr(20743) }),
    ),
    windowButtons(button('operateBtn', {})),
  ),
);

/** A pair of wings with its attributes, skill and souls. */
export class FeatherDetailView extends viewOf(FeatherDetailSkin)<FeatherController> {
  private wing!: FeatherVo;
  private mode: FeatherShowType = FeatherShowType.shared;
  private heroId = 0;

  protected override childrenCreated(): void {
    this.operateBtn.on('tap', this.operate, this);
    this.shareBtn.on('tap', () => this.shareBtn.share(ShareType.FEATHER, this.wing.uid));
  }

  /** `heroId`: for whom the wings are being chosen. */
  override open(wing: FeatherVo, mode: FeatherShowType, heroId = 0): void {
    super.open();
    this.wing = wing;
    this.mode = mode;
    this.heroId = heroId;
    const souls = this.controller.model.getSoulsOf(wing);
    this.cell.data = { vo: wing };
    this.wingImg.source = wing.show;
    this.attrList.data = attributeLines(wing);
    this.skillLb.textFlow = skillText(wing);
    this.soulList.data = souls.map(soulLine);
    this.noSoulLb.visible = souls.length === 0;
    this.shareBtn.visible = mode !== FeatherShowType.shared;
    assign(this.operateBtn, operateLook(wing, mode));
    fitWindow(this.dlg, this.middle);
  }

  private operate(): void {
    const { wing, mode, heroId } = this;
    if (mode === FeatherShowType.operate) {
      const question = wing.w ? App.tr(20735, heroNameOf(wing.w)) : undefined;
      putOn(ViewConst.FeatherDetailView, { uid: wing.uid, hid: heroId }, wing.w ? 20747 : 20749, question);
      return;
    }
    if (mode === FeatherShowType.operateJump) takeOffOrLead(wing, FeatherItemType.Feather);
    App.ViewManager.closeView(this);
  }
}
