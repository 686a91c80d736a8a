import { ShowUtils } from '#common/jumps/ShowUtils.ts';
import { highLine, highTitle, rowButton, rowPanel } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { image } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';

const MoonCollectItemSkin = skin(
  { width: 564, height: 96 },
  rowPanel({}),
  image('iconImg', { at: [16, 16, 64, 64] }),
  highTitle('nameLb', {}),
  highLine('descLb', {}),
  rowButton('goBtn', { label: tr(1407) }),
);

/** Leaves the hub, and follows a link of the event such as "1:57". */
export function followLink(link: string): void {
  App.ViewManager.close(ViewConst.WelfareMain);
  App.ViewManager.close(ViewConst.ActivityDetail);
  ShowUtils.jump(link.split(':'));
}

/** Where the things of a festival come from: "picture|title|tip|link". */
export class MoonCollectItem extends rowOf(MoonCollectItemSkin)<string> {
  protected override childrenCreated(): void {
    this.goBtn.on('tap', () => followLink(this.data.split('|')[3] ?? ''));
  }

  protected override dataChanged(): void {
    const [picture, title = '', tip = ''] = this.data.split('|');
    this.iconImg.source = picture;
    this.nameLb.text = title;
    this.descLb.text = tip;
  }
}

/** The rows of a festival's table. */
export const sourcesOf = (param: string | number | undefined): string[] =>
  param === undefined ? [] : String(param).split(';');
