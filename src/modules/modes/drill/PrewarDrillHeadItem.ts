import { say } from '#common/tips/say.ts';
import { Toast } from '#common/tips/Toast.ts';
import { slot } from '#engine/controls/nodes.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { NpcConfig } from '#modules/hero/monsters/NpcConfig.ts';
import { PrewarDrillConfig, type StageRow } from './PrewarDrillConfig.ts';

const PrewarDrillHeadItemSkin = skin(
  { width: 146, height: 160 },
  slot('headImg', { at: [9, 0, 128], rank: 4 }),
  group(
    'tongguanLb',
    { at: [9, 96, 128, 32] },
    image({ source: 'ui/plate', ...whole }),
    label({ ...whole, look: 'night s c good', text: tr(1225) }),
  ),
  label('drillLb', { at: [-10, 132, 166, 26], look: 's b c' }),
);

/** The hero who leads a stage. */
export class PrewarDrillHeadItem extends rowOf(PrewarDrillHeadItemSkin)<StageRow> {
  protected override childrenCreated(): void {
    this.on('tap', this.tapped, this);
  }

  private get isLocked(): boolean {
    return modelOf(ControllerConst.WarDrill)?.dataVo?.getIsLockById(this.data.chapterid, this.data.id) ?? true;
  }

  protected override dataChanged(): void {
    const { id, name, hero } = this.data;
    this.headImg.face = NpcConfig.getMonster(hero)?.icon ?? '';
    this.drillLb.text = name;
    this.tongguanLb.visible = modelOf(ControllerConst.WarDrill)?.dataVo?.getIsPassById(id) ?? false;
    this.grey = this.isLocked;
  }

  private tapped(): void {
    const { chapterid } = this.data;
    if (!this.isLocked) App.ViewManager.open(ViewConst.PrewarDrillDetailView, this.data);
    else if (PrewarDrillConfig.getChapterIsLockById(chapterid))
      Toast.showTipsDownToUp(PrewarDrillConfig.chapter[chapterid]?.desc);
    else say(20421, PrewarDrillConfig.getLastChapterNameById(chapterid));
  }
}
