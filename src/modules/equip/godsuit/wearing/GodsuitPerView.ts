import { fitWindow } from '#common/dialogs/fitWindow.ts';
import { button, commonDlg } from '#common/nodes.ts';
import { assign } from '#engine/assign.ts';
import { windowButtons, windowMiddle } from '#engine/layout/furniture/feet.ts';
import { skin } from '#engine/layout/node.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ShareType } from '#framework/ids/ShareType.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { GodsuitConst } from '../GodsuitConst.ts';
import type { GodsuitController } from '../GodsuitController.ts';
import type { GodsuitVo } from '../GodsuitVo.ts';
import { pieceParts, showPiece } from './pieceParts.ts';

const GodsuitPerSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { title: tr(21038) },
    windowMiddle('midGrp', {}, ...pieceParts),
    windowButtons(button('wearBtn', { colour: 'gold' })),
  ),
);

/** A piece and what it gives. One from the bag can be put on here. */
export class GodsuitPerView extends viewOf(GodsuitPerSkin)<GodsuitController> {
  private piece: GodsuitVo | undefined;
  private isForWearing = false;

  protected override childrenCreated(): void {
    this.shareGrp.on('tap', () => this.piece && this.shareGrp.share(ShareType.GODSUIT, this.piece.uid));
    this.wearBtn.on('tap', () => {
      const { piece } = this;
      if (piece && this.isForWearing) this.applyFunc(GodsuitConst.GODSUIT_PUTON_REQ, piece.uid, piece.conf.position);
      App.ViewManager.closeView(this);
    });
  }

  /** `showsRefined`: also what refining has given to its position. */
  override open(piece: GodsuitVo | undefined, isForWearing = false, showsRefined = false): void {
    super.open();
    this.piece = piece;
    this.isForWearing = isForWearing;
    if (!piece) return;
    showPiece(this, piece, this.controller.model, showsRefined);
    this.shareGrp.visible = isForWearing;
    assign(this.wearBtn, {
      label: App.tr(isForWearing ? 4012 : 7013),
      colour: isForWearing ? 'gold' : 'blue',
    } as const);
    fitWindow(this.dlg, this.midGrp);
  }
}
