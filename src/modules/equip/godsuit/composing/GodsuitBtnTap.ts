import { redDot } from '#engine/controls/nodes.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { rowGroup } from '#engine/scroll/nodes.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { GodsuitConfig } from '../GodsuitConfig.ts';
import type { GodsuitRow } from '../rows.ts';
import { GodsuitBtnItem } from './GodsuitBtnItem.ts';

interface ComposeGroup {
  readonly nameStr: string;
  readonly grade: number;
  /** Its place among the groups. */
  readonly index1: number;
  /** The group and the kind that are chosen. */
  readonly selectObj: { readonly index1: number; readonly index2: number };
  readonly callback: (chosen: { readonly index2: number; readonly vo: GodsuitRow }) => unknown;
  readonly isRedDot: number;
}

const GodsuitBtnTapSkin = skin(
  { width: 196, flow: 'column', gap: 4 },
  group(
    { width: 196, height: 56 },
    frame('ui/panel-dark'),
    label('nameLb', { left: 10, right: 32, top: 0, bottom: 0, look: 'night s b' }),
    image('arrowImg', {
      source: 'ui/becomes',
      right: 6,
      centerY: 0,
      width: 26,
      height: 20,
      anchorX: '50%',
      anchorY: '50%',
    }),
    redDot('dot', { right: 2, top: -4 }),
  ),
  rowGroup('kinds', { row: GodsuitBtnItem, flow: 'column', gap: 4 }),
);

/** The pieces of one grade. The chosen group shows its kinds. */
export class GodsuitBtnTap extends rowOf(GodsuitBtnTapSkin)<ComposeGroup> {
  override touchEnabled = true;

  protected override childrenCreated(): void {
    this.kinds.on(
      'itemTap',
      ({ item: { vo }, index }: { readonly item: { readonly vo: GodsuitRow }; readonly index: number }) => {
        if (index !== this.data.selectObj.index2) this.data.callback({ index2: index, vo });
      },
    );
  }

  protected override dataChanged(): void {
    const { nameStr, grade, index1, selectObj, isRedDot } = this.data;
    const isOpen = index1 === selectObj.index1;
    const model = modelOf(ControllerConst.Godsuit);
    this.nameLb.text = nameStr;
    this.dot.value = isRedDot > 0;
    // Below the dot both can be seen.
    this.arrowImg.centerY = isRedDot > 0 ? 11 : 0;
    this.arrowImg.rotation = isOpen ? -90 : 90;
    this.kinds.visible = isOpen;
    this.kinds.data = (isOpen ? GodsuitConfig.getGradeList(grade) : []).map((vo, at) => ({
      vo,
      isSelect: at === selectObj.index2,
      isRedDot: model?.getSmallBtnReddot(vo) ?? 0,
    }));
  }
}
