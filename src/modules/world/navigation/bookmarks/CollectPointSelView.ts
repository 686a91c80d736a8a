import { askFirst } from '#common/alerts/askFirst.ts';
import { button, popupDlg, tapGroup } from '#common/nodes.ts';
import { popupButtons } from '#engine/layout/furniture/feet.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { ServerRequest } from '#framework/kit/ServerRequest.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { WorldController } from '../../main/WorldController.ts';
import { WorldConfig } from '../../world/WorldConfig.ts';
import { WorldConst } from '../../world/WorldConst.ts';
import { CpCategory } from '../../world/WorldEnums.ts';

const kind = <const Name extends string, const Mark extends string>(
  name: Name,
  mark: Mark,
  icon: string,
  text: string,
  at: number,
) =>
  tapGroup(
    name,
    { at: [32 + 156 * at, 166, 144, 112] },
    frame('ui/field-dark'),
    image({ source: icon, centerX: 0, top: 14, width: 56, height: 56 }),
    label({ at: [0, 74, 144, 28], look: 'c night b', text }),
    image(mark, { source: 'ui/met', at: [106, 6, 32] }),
  );

const CollectPointSelSkin = skin(
  { width: '100%', height: '100%' },
  popupDlg(
    'dlg',
    { title: tr(3149), dlgHeight: 392 },
    label('lbPoint', { at: [32, 84, 456, 34], look: 'c h night' }),
    label('lbTip', { at: [32, 122, 456, 28], look: 'c s night muted', text: tr(3150) }),
    kind('grp1', 'imgQ1', 'v1_img_biaoji_png', tr(3152), 0),
    kind('grp2', 'imgQ2', 'v1_img_pengyou_png', tr(3153), 1),
    kind('grp3', 'imgQ3', 'v1_img_diren_png', tr(3154), 2),
    popupButtons(button('btnPoint', { colour: 'gold', label: tr(3151) })),
  ),
);

/** Bookmarks one tile. */
export class CollectPointSelView extends viewOf(CollectPointSelSkin)<WorldController> {
  private place = { x: 0, y: 0, level: 0, name: '' };
  private kind: CpCategory = CpCategory.tab;
  private request: ServerRequest | undefined;

  private get kinds() {
    return [
      { kind: CpCategory.tab, row: this.grp1, mark: this.imgQ1 },
      { kind: CpCategory.friend, row: this.grp2, mark: this.imgQ2 },
      { kind: CpCategory.enemy, row: this.grp3, mark: this.imgQ3 },
    ];
  }

  protected override childrenCreated(): void {
    for (const { kind, row } of this.kinds) row.on('tap', () => this.choose(kind));
    this.btnPoint.on('tap', this.save, this);
  }

  /** Free land has level 0 and no name. */
  override open(x: number, y: number, level: number, name: string): void {
    super.open();
    this.place = { x, y, level, name };
    this.lbPoint.text = App.tr(3155, x, y);
    this.choose(CpCategory.tab);
  }

  private choose(kind: CpCategory): void {
    this.kind = kind;
    for (const { kind: each, mark } of this.kinds) mark.visible = each === kind;
  }

  private save(): void {
    const { x, y, level, name } = this.place;
    // With another kind it would be a second request, whose bookmark would take the place of the first.
    if (this.request?.waiting) return;
    if (this.controller.model.getCollectSize() < Number(WorldConfig.getInitValue('collectMax'))) {
      this.request = this.applyFunc(WorldConst.WORLD_COLLETPOINT_REQ, x, y, this.kind, level, name);
      return;
    }
    askFirst(App.tr(3156), () => App.ViewManager.open(ViewConst.CollectPointMain));
    App.ViewManager.closeView(this);
  }
}
