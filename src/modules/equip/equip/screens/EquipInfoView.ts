/*
 * Shows one of the player's pieces and turns taps into requests or further views. Opening stores
 * the uid and the hero, then updateByModel draws everything from the model, as it does again on
 * later changes. The hero decides what the buttons offer: without one the window belongs to the
 * bag, with one it serves that hero's slot. The window itself never alters the piece.
 */
import { askFirst } from '#common/alerts/askFirst.ts';
import { fingerAt, fingerTapped, fingerWaitsAt } from '#common/guide.ts';
import { say } from '#common/tips/say.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ShareType } from '#framework/ids/ShareType.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { heroNameOf } from '../../widgets/wornText.ts';
import { EquipConst } from '../EquipConst.ts';
import type { EquipVo } from '../EquipVo.ts';
import { EquipWindow } from './EquipWindow.ts';

/** A piece of the player's, and all that can be done with it. */
export class EquipInfoView extends EquipWindow {
  private uid = '';
  /** The hero whose slot led here; none from the bag. */
  private heroId: number | undefined;

  protected override childrenCreated(): void {
    super.childrenCreated();
    // Finds the piece at the moment of the tap, not when the handler is set, and does nothing if
    // it is gone. The methods are passed without their object, so call gives them this back.
    const withPiece = (act: (piece: EquipVo) => void) => () => this.piece && act.call(this, this.piece);
    this.leftBtn.on('tap', withPiece(this.takeOff));
    this.centerBtn.on('tap', withPiece(this.wear));
    this.rightBtn.on('tap', withPiece(this.strengthen));
    this.lockGrp.on(
      'tap',
      withPiece(({ u, isProtected }) => this.applyFunc(EquipConst.EQUIP_LOCK_REQ, u, isProtected ? 2 : 1)),
    );
    this.shareGrp.on('tap', () => this.shareGrp.share(ShareType.EQUIP, this.uid));
  }

  /**
   * Both fields must be set before updateByModel, which reads them.
   */
  override open(uid: string, heroId?: number): void {
    super.open();
    this.uid = uid;
    this.heroId = heroId;
    this.updateByModel();
  }

  private get piece(): EquipVo | undefined {
    return modelOf(ControllerConst.Equip)?.getEquipByUuid(this.uid);
  }

  /**
   * If the piece has left the model, the window keeps what it last showed.
   */
  override updateByModel(): void {
    const { piece } = this;
    if (!piece) return;
    this.equipView.update(piece);
    this.lockGrp.showLock(piece.isProtected, App.tr(piece.isProtected ? 10509 : 10517));
    this.suit.showOwn(piece, true);
    this.showButtons(piece);
    this.showFacts(piece);
  }

  private showButtons({ w, isFree }: EquipVo): void {
    const { heroId, leftBtn, centerBtn, rightBtn } = this;
    // True from the bag or for the hero's own piece. If hero 20005 looks at a piece that is free
    // or worn by 20006, only the centre button stays.
    const hasAll = !heroId || w === heroId;
    leftBtn.visible = hasAll;
    rightBtn.visible = hasAll;
    // Grey, not disabled: a tap tells why.
    leftBtn.grey = !heroId && isFree;
    // From the bag exactly one of the two is grey: taking off for a free piece, wearing for a worn
    // one.
    centerBtn.grey = !heroId && !isFree;
    centerBtn.colour = hasAll ? 'blue' : 'gold';
    // The label matches what wear will do: 10515 for the bag or a free piece, 10513 for a piece on
    // this very hero, 10514 for one on another hero.
    centerBtn.label = App.tr(!heroId || isFree ? 10515 : w === heroId ? 10513 : 10514);
    fingerWaitsAt(centerBtn, 'equip_wear_btn');
    fingerAt(rightBtn, hasAll && 'hero_intensify_btn');
  }

  /**
   * The grey button still lands here, and a free piece gets only the message.
   */
  private takeOff({ u, w, isFree }: EquipVo): void {
    if (isFree) say(10539);
    else this.applyFunc(EquipConst.EQUIP_TAKE_OFF_REQ, u, w);
  }

  /**
   * From the bag a free piece leads to the heroes, since no hero is known yet. For a slot, a free
   * piece is put on at once, the hero's own one opens the list of replacements, and another hero's
   * needs consent.
   */
  private wear({ u, w, kind, isFree }: EquipVo): void {
    const { heroId } = this;
    if (!heroId) {
      if (isFree) this.leaveFor(() => App.ViewManager.open(ViewConst.HeroMain));
      else say(10540);
    } else if (isFree) {
      fingerTapped('equip_wear_btn');
      this.applyFunc(EquipConst.EQUIP_PUT_ON_REQ, u, heroId);
    } else if (w === heroId) App.ViewManager.open(ViewConst.EquipsListView, { kind, heroId, uuid: u });
    else {
      // Sent only if the player agrees to take the piece from the hero named in the question.
      const handler = () => this.applyFunc(EquipConst.EQUIP_PUT_ON_REQ, u, heroId, true);
      askFirst(App.tr(10528, heroNameOf(w)), handler);
    }
  }

  private strengthen({ u }: EquipVo): void {
    this.leaveFor(() => App.ViewManager.open(ViewConst.EquipEnhancedView, u));
  }

  /**
   * Closes this window after the next view has been opened.
   */
  private leaveFor(open: () => unknown): void {
    open();
    App.ViewManager.closeView(this);
  }
}
