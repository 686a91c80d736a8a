import { assign } from '#engine/assign.ts';
import type { Image } from '#engine/display/Image.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { modelOf } from '#framework/modelOf.ts';
import { dotRowOf } from '../mapObjects.ts';
import type { ViewDotMsg } from '../records/ViewDotMsg.ts';
import { nameColourOf, showSignName } from '../rules/owners.ts';
import { WorldConfig } from '../WorldConfig.ts';
import { WorldGpId } from '../WorldEnums.ts';
import { DotEffects, hide, showAt } from './DotEffects.ts';
import { lightOf } from './lights.ts';
import type { LevelBadge, NamePlate, SpritePools, TextPlate } from './SpritePools.ts';

/** Colour of the name of a city that no alliance holds. */
const freeCity = '#ffdf8a';
const campFlags = ['zydj_img_qizhiwei_png', 'zydj_img_qizhishu_png', 'zydj_img_qizhiwu_png'];

function draw(
  image: Image,
  source: string | undefined,
  x: number,
  y: number,
  anchorX: number,
  anchorY: number,
  scale = 1,
) {
  image.source = source;
  image.anchorX = anchorX;
  image.anchorY = anchorY;
  image.scaleX = image.scaleY = scale;
  image.x = x;
  image.y = y;
}

/**
 * Base of the sprites of map objects. It is no part itself: it borrows pieces from the map when it first needs them, and
 * gives all back with `release`. A subclass draws its kind in `updateView`. Places are map positions.
 */
export class DotBase extends DotEffects {
  /** Key of the object's start tile; 0 while the sprite lies in its pool. */
  dotKey = 0;
  dotType: ViewDotType | undefined;
  private dotImg: Image | undefined;
  private lightImg: Image | undefined;
  private flagImg: Image | undefined;
  /** The scaffold, and the flag of a camp. */
  private jiaoShouJia: Image | undefined;
  private qizhi: Image | undefined;
  private dotSign: TextPlate | undefined;
  private dotLv: LevelBadge | undefined;
  private dotName: NamePlate | undefined;
  private dotTaiShouName: TextPlate | undefined;

  initData(layer: SpritePools, dot: ViewDotMsg): void {
    this.worldLayer = layer;
    this.dotKey = dot.getStartDotKey();
    this.dotType = dot.getType();
    this.updateView();
  }

  /** Nothing when the object is gone, or another kind stands in its place: then there is nothing to draw. */
  getViewDotMsg(): ViewDotMsg | undefined {
    return modelOf(ControllerConst.World)?.getViewDotMsgByType(this.dotKey, this.dotType);
  }

  updateView(): void {}

  getDotKey(): number {
    return this.dotKey;
  }

  getDotImg(): Image | undefined {
    return this.dotImg;
  }

  // ---- pictures ----

  setDotImgData(source: string, x: number, y: number, anchorX: number, anchorY: number, scale = 1.25): void {
    this.dotImg ??= this.pools.popImg(WorldGpId.unit);
    draw(this.dotImg, source, x, y, anchorX, anchorY, scale);
    const light = lightOf(source);
    if (light) this.lightImg ??= this.pools.popLight();
    if (this.lightImg) draw(this.lightImg, light, x, y, anchorX, anchorY, scale);
  }

  /** The picture, and what burns there by night. */
  protected showImg(isShown: boolean): void {
    for (const image of [this.dotImg, this.lightImg]) if (image) image.visible = isShown;
  }

  /** The owner's flag; hidden without a picture. */
  setFlagImg(source: string | undefined, x = 0, y = 0, anchorX = 0, anchorY = 0): void {
    if (source) {
      this.flagImg ??= this.pools.popImg(WorldGpId.flag);
      draw(this.flagImg, source, x, y, anchorX, anchorY);
    }
    if (this.flagImg) this.flagImg.visible = !!source;
  }

  /** The scaffold round a building that is not complete. */
  setJiaoShouJia(dot: ViewDotMsg, x: number, y: number, scale = 1.25): void {
    if (!dot.getIsComplete()) {
      this.jiaoShouJia ??= this.pools.popImg(WorldGpId.jiaoshoujia);
      draw(this.jiaoShouJia, 'v1_img_lianmengjia_png', x, y, 93.5, 40.5, scale);
    }
    if (this.jiaoShouJia) this.jiaoShouJia.visible = !dot.getIsComplete();
  }

  /** The flag of the camp for which troops or a chief fight. */
  setQiZhi(dot: ViewDotMsg, x: number, y: number, scale = 1): void {
    const hasCamp = dot.t === ViewDotType.threeBoss || dot.t === ViewDotType.threeCamp;
    if (hasCamp) {
      this.qizhi ??= this.pools.popImg(WorldGpId.flag);
      draw(this.qizhi, this.getQiZhiName(dotRowOf(dot.t, dot.getTid())?.type ?? 0), x, y, 23, 23, scale);
    }
    if (this.qizhi) this.qizhi.visible = hasCamp;
  }

  getQiZhiName(camp: number): string | undefined {
    return campFlags[camp - 1];
  }

  // ---- labels ----

  setDotLvData(level: number, x: number, y: number): void {
    this.dotLv ??= this.pools.popDotLv();
    this.dotLv.initData(level);
    assign(this.dotLv, { x, y });
  }

  setDotNameData(dot: ViewDotMsg, x: number, y: number): void {
    const isSysCity = dot.t === ViewDotType.systemCity;
    const name = dot.t === ViewDotType.mine ? dot.getMineShowName() : dot.getDotName();
    const colour = isSysCity && !dot.lid ? freeCity : nameColourOf(dot);
    this.dotName ??= this.pools.popDotName();
    this.dotName.initData(name, dot.getDotLv(), colour, isSysCity);
    assign(this.dotName, { x, y });
  }

  /** Only a system city that has a governor's post gets the plate. */
  setDotTaiShouData(dot: ViewDotMsg, x: number, y: number): void {
    if (Number(WorldConfig.getCity(dot.getSid())?.prefect) !== 1) return;
    this.dotTaiShouName ??= this.pools.popDotTaiShouName();
    this.dotTaiShouName.initData(dot.getTaishouName() || App.tr(3457));
    assign(this.dotTaiShouName, { x, y });
  }

  setSignName(dot: ViewDotMsg, x: number, y: number): void {
    const text = showSignName(dot);
    if (!text) {
      hide(this.dotSign);
      return;
    }
    this.dotSign ??= this.pools.popDotSign();
    this.dotSign.initData(text);
    showAt(this.dotSign, x, y - 110);
  }

  hideDotUp(): void {
    for (const label of [this.dotLv, this.dotName, this.dotTaiShouName, this.dotSign]) hide(label);
  }

  showDotUp(): void {
    for (const label of [this.dotLv, this.dotName, this.dotTaiShouName]) if (label) label.visible = true;
    const dot = modelOf(ControllerConst.World)?.getViewDotMsgByStartDotKey(this.dotKey);
    if (this.dotSign) this.dotSign.visible = !!dot && !!showSignName(dot);
  }

  /** The labels make way for the object's menu. */
  showClicked(): void {
    this.hideDotUp();
  }

  hideClicked(): void {
    this.showDotUp();
  }

  /** Clears the sprite, which can then be given another object. */
  release(): void {
    const pools = this.worldLayer;
    if (pools) {
      for (const image of [this.dotImg, this.flagImg, this.jiaoShouJia, this.qizhi]) if (image) pools.pushImg(image);
      if (this.lightImg) pools.pushLight(this.lightImg);
      if (this.dotSign) pools.pushDotSign(this.dotSign);
      if (this.dotLv) pools.pushDotLv(this.dotLv);
      if (this.dotName) pools.pushDotName(this.dotName);
      if (this.dotTaiShouName) pools.pushDotTaiShouName(this.dotTaiShouName);
      this.releaseEffects(pools);
    }
    this.dotImg = this.lightImg = this.flagImg = this.jiaoShouJia = this.qizhi = undefined;
    this.dotSign = this.dotLv = this.dotName = this.dotTaiShouName = undefined;
    this.worldLayer = this.dotType = undefined;
    this.dotKey = 0;
  }
}
