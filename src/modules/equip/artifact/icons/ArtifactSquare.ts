import { ItemConfig } from '#common/items/ItemConfig.ts';
import { ThingIcon } from '#common/items/icons/ThingIcon.ts';
import { getArtEffByQuality } from '#common/items/qualityLooks.ts';
import { assign } from '#engine/assign.ts';
import { Image } from '#engine/display/Image.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { ArtifactConfig } from '../ArtifactConfig.ts';
import { ArtifactMode } from '../ArtifactConst.ts';
import type { ArtifactVo } from '../ArtifactVo.ts';

/** What both small icons of artifacts do. They also show the items by which artifacts grow. */
export class ArtifactSquare extends ThingIcon {
  protected override readonly glowOf = getArtEffByQuality;
  private readonly starImg = this.add(new Image());
  private stars = 0;
  private id = 0;
  private handler: (() => unknown) | undefined;

  /** With the uid of an artifact of the player's it has that one's level and lock. */
  setDataById(id: number, uid?: number | string, hidesGlow = false): void {
    this.draw(id, modelOf(ControllerConst.Artifact)?.getArtifactVo(uid), hidesGlow);
  }

  protected draw(id: number, artifact: ArtifactVo | undefined, hidesGlow: boolean): void {
    const row = ArtifactConfig.getBaseData(id);
    const quality = row ? ArtifactConfig.getBaseQualityByID(id) : (ItemConfig.getItemQuality(id) ?? 0);
    this.id = id;
    this.show('frame', ArtifactConfig.getDiamondBg(quality));
    this.show('picture', ItemConfig.getItemIcon(id));
    this.show('lock', artifact?.lock === 1);
    this.write('level', artifact?.sl ? `+${artifact.sl}` : '');
    this.write('sign', row ? '' : ItemConfig.getItemSignIcon(id));
    this.showStar(row?.star ?? 0);
    this.glow(hidesGlow ? 0 : quality);
  }

  showStar(count: number): void {
    this.stars = count;
    // In front of the picture, which may have come since.
    this.add(this.starImg).source = ArtifactConfig.getStarImg(count);
    this.invalidate();
  }

  removeStar(): void {
    this.showStar(0);
  }

  hideLv(isHidden = false): void {
    this.setWordsVisible('level', !isHidden);
  }

  /** In the place of the details that a tap opens. */
  setItemHandler<Value>(handler: (value: Value) => unknown, owner: unknown, value: Value): void {
    this.handler = () => handler.call(owner, value);
  }

  protected override arranged(width: number, height: number): void {
    super.arranged(width, height);
    const { side, light } = this;
    const star = side * 0.22;
    this.starImg.arrange((width - star * this.stars) / 2, side - star, star * this.stars, star);
    if (!light) return;
    // The glow is a square, and the frame stands on its tip.
    assign(light, { rotation: 45, scale: (side / light.width) * 0.56 });
    light.arrange(width / 2, side * 0.1, light.width, light.height);
  }

  protected override tapped(): void {
    const { id, handler } = this;
    this.playTap();
    if (handler) handler();
    else if (!ArtifactConfig.getBaseData(id)) App.ViewManager.open(ViewConst.ArtifactTip, id);
    else App.ViewManager.open(ViewConst.ArtifactDetail, ArtifactConfig.createArtifactVo(id), ArtifactMode.PREVIEW);
  }
}
