import { fitWindow } from '#common/dialogs/fitWindow.ts';
import { button, commonDlg } from '#common/nodes.ts';
import { windowButtons, windowMiddle } from '#engine/layout/furniture/feet.ts';
import { skin } from '#engine/layout/node.ts';
import { group } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ShareType } from '#framework/ids/ShareType.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { signButton } from '../../widgets/SignButton.ts';
import { GodsuitConst } from '../GodsuitConst.ts';
import type { GodsuitController } from '../GodsuitController.ts';
import type { GodsuitVo } from '../GodsuitVo.ts';
import { godsuitAttrs } from '../icons/GodsuitAttrItem.ts';
import { godsuitInfo } from '../icons/GodsuitInfoItem.ts';

const GodsuitPerSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { title: tr(21038) },
    windowMiddle(
      'midGrp',
      {},
      group(
        { width: 524, height: 144 },
        godsuitInfo('info', { left: 0, top: 0 }),
        signButton('shareGrp', { at: [448, 4], icon: 'icon/share', caption: tr(10510) }),
      ),
      godsuitAttrs('basis', {}),
      godsuitAttrs('stars', {}),
      godsuitAttrs('refined', {}),
    ),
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
    Object.assign(this, { piece, isForWearing });
    if (!piece) return;
    const { model } = this.controller;
    const { position } = piece.conf;
    this.info.show(piece, showsRefined ? model.getWashScore(position) : 0);
    this.basis.showAttrs(10111, model.getBasisAttr(piece));
    this.stars.showAttrs(21034, model.getStarAttr(piece));
    this.refined.visible = showsRefined;
    if (showsRefined) this.refined.showRefined(model.sts?.[position]?.polishs);
    this.shareGrp.visible = isForWearing;
    this.wearBtn.label = App.tr(isForWearing ? 4012 : 7013);
    fitWindow(this.dlg, this.midGrp);
  }
}
