import { fitWindow } from '#common/dialogs/fitWindow.ts';
import { button, commonDlg } from '#common/nodes.ts';
import { windowMiddle } from '#engine/layout/furniture/feet.ts';
import { skin } from '#engine/layout/node.ts';
import { group } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { ShareType } from '#framework/ids/ShareType.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { Notice } from '#framework/Notice.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { buttonRow, narrowButton } from '../../widgets/detailParts.ts';
import { GodsuitConst, GodsuitUpType } from '../GodsuitConst.ts';
import type { GodsuitController } from '../GodsuitController.ts';
import type { GodsuitVo } from '../GodsuitVo.ts';
import { pieceParts, showPiece } from './pieceParts.ts';

const { Strength, Star } = GodsuitUpType;

const GodsuitDetailSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { title: tr(21038) },
    windowMiddle(
      'midGrp',
      {},
      ...pieceParts,
      group(
        { width: 524, height: 60, flow: 'row', gap: 13, align: 'center' },
        button('removeBtn', { ...narrowButton, colour: 'red', label: tr(4008) }),
        button('replaceBtn', { ...narrowButton, colour: 'blue', label: tr(7021) }),
      ),
    ),
    buttonRow(
      button('washBtn', { ...narrowButton, colour: 'blue', label: tr(21037) }),
      button('starBtn', { ...narrowButton, colour: 'blue', label: tr(21036) }),
      button('strengBtn', { ...narrowButton, colour: 'gold', label: tr(4010) }),
    ),
  ),
);

/** A worn piece: all that it gives, and all that can be done with it. */
export class GodsuitDetailView extends viewOf(GodsuitDetailSkin)<GodsuitController> {
  private godsuitVo: GodsuitVo | undefined;

  protected override childrenCreated(): void {
    const open = (button: typeof this.starBtn, act: (piece: GodsuitVo) => unknown) =>
      button.on('tap', () => this.godsuitVo && act(this.godsuitVo));
    this.shareGrp.on('tap', () => this.godsuitVo && this.shareGrp.share(ShareType.GODSUIT, this.godsuitVo.uid));
    open(this.replaceBtn, ({ conf }) => App.ViewManager.open(ViewConst.GodsuitMyView, conf.position, true));
    open(this.strengBtn, (piece) => App.ViewManager.open(ViewConst.GodsuitUpgradeView, piece, Strength));
    open(this.starBtn, (piece) => App.ViewManager.open(ViewConst.GodsuitUpgradeView, piece, Star));
    open(this.washBtn, (piece) => App.ViewManager.open(ViewConst.GodsuitWashView, piece));
    open(this.removeBtn, ({ uid }) => {
      this.applyFunc(GodsuitConst.GODSUIT_TAKEOFF_REQ, uid);
      App.ViewManager.closeView(this);
    });
  }

  override open(piece: GodsuitVo): void {
    super.open();
    this.godsuitVo = piece;
    this.draw();
  }

  /** After a replacement it goes on with what the position wears then. */
  override updateByModel(_model: BaseModel, notice?: Notice): void {
    const { model } = this.controller;
    const before = this.godsuitVo;
    if (!before) return;
    const isReplaced = notice === ProtoType.GODSUIT_PUTON_RES;
    this.godsuitVo = isReplaced ? model.wornAt(before.conf.position) : model.updateGodsuitVo(before.uid);
    if (this.godsuitVo) this.draw();
    else App.ViewManager.closeView(this);
  }

  private draw(): void {
    const { godsuitVo: piece } = this;
    const { model } = this.controller;
    if (!piece) return;
    showPiece(this, piece, model, true);
    this.replaceBtn.dot = model.getReplaceRedDot(piece) > 0;
    this.strengBtn.dot = model.getStrengthRedDot(piece, Strength) > 0;
    this.starBtn.dot = model.getStrengthRedDot(piece, Star) > 0;
    this.washBtn.dot = model.getWashRedDot(piece) > 0;
    fitWindow(this.dlg, this.midGrp);
  }
}
