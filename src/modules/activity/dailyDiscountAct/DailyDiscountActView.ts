import { say } from '#common/tips/say.ts';
import { Tween } from '#engine/tween/Tween.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { DailyDiscountActConst } from './DailyDiscountActConst.ts';
import { DailyDiscountSkin } from './DailyDiscountSkin.ts';

const light = 'plix_meiribaoxiang_gltx_001';
const beat = 800;

const record = () => modelOf(ControllerConst.DailyDiscountAct)?.actData;

/** The page of the event. */
export class DailyDiscountActView extends viewOf(DailyDiscountSkin) {
  protected override _resGroup = 'release_10012';
  private isShining = false;

  protected override childrenCreated(): void {
    this.boxGrp.on('tap', this.openChest, this);
  }

  override open(): void {
    super.open();
    this.updateByModel();
  }

  override updateByModel(): void {
    const event = record();
    if (!event) return;
    this.head.show(event);
    this.showChest(event.free === 0);
    this.freeList.show(event.freeConfs);
    this.listGrp.refreshList(event.confs);
  }

  private showChest(isShut: boolean): void {
    this.boxImg.source = isShut ? 'v1_box1_meiritehui_png' : 'v1_box2_meiritehui_png';
    this.boxLb.text = App.tr(isShut ? 12004 : 12005);
    this.boxImg.grey = !isShut;
    this.glowImg.visible = isShut;
    this.shine(isShut);
  }

  private shine(isOn: boolean): void {
    if (isOn === this.isShining) return;
    this.isShining = isOn;
    const { boxImg, glowImg, effectGrp } = this;
    for (const picture of [boxImg, glowImg]) Tween.remove(picture);
    boxImg.scale = 1;
    App.SkeletonUtils?.removeEffect(effectGrp, light);
    if (!isOn) return;
    App.SkeletonUtils?.addUIEffect(effectGrp, light, 0, 0, -1, { scaleX: 0.8, scaleY: 0.8 });
    Tween.get(boxImg, { loop: true }).set({ scale: 1 }).to({ scale: 1.05 }, beat).to({ scale: 1 }, beat);
    const [weak, strong] = [
      { scale: 1, alpha: 0.15 },
      { scale: 1.05, alpha: 0.5 },
    ];
    Tween.get(glowImg, { loop: true }).set(weak).to(strong, beat).to(weak, beat);
  }

  private openChest(): void {
    if (record()?.free !== 0) say(12006);
    else
      App.ControllerManager.applyFunc(
        ControllerConst.DailyDiscountAct,
        DailyDiscountActConst.DAILYDISCOUNTUPG_GETAWARD_REQ,
      );
  }

  override close(): void {
    this.shine(false);
    super.close();
  }
}
