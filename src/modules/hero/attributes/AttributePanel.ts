import { getAttrValStr } from '#common/text/attributes.ts';
import { assign } from '#engine/assign.ts';
import { shape } from '#engine/controls/nodes.ts';
import { Label } from '#engine/display/Label.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { heading } from '#engine/layout/furniture/blocks.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { leaf, skin } from '#engine/layout/node.ts';
import { group } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowGroup } from '#engine/scroll/nodes.ts';
import { App } from '#framework/App.ts';
import { AttrIds } from '#framework/ids/AttrIds.ts';
import { HeroUtils } from '../hero/HeroUtils.ts';
import type { HeroData } from '../hero/records/HeroData.ts';
import { IconAndTextRender } from '../widgets/IconAndTextRender.ts';

/** The attributes that stand for all the others on a hero's pages. */
export const shownAttributes = [AttrIds.TROOPS, AttrIds.TACTATK, AttrIds.TACTDEF] as const;

/** The corners of the radar as seen from its middle, one for each main attribute, and where the words stand. */
const corners = [
  { x: 0, y: -59, words: [72, 8, 160] },
  { x: -56, y: -18, words: [2, 56, 110] },
  { x: -34, y: 45, words: [16, 204, 130] },
  { x: 34, y: 45, words: [158, 204, 130] },
  { x: 55, y: -18, words: [192, 56, 110] },
] as const;
const middle = { x: 152, y: 130, zoom: 1.5 } as const;

const outline = (shareOf: (corner: number) => number) =>
  corners.map(({ x, y }, at) => {
    const reach = shareOf(at) * middle.zoom;
    return [middle.x + x * reach, middle.y + y * reach] as const;
  });

const AttributePanelSkin = skin(
  { width: 564, height: 284 },
  heading({ at: [0, 0, 250] }, tr(10111)),
  rowGroup('attrList', {
    row: IconAndTextRender,
    at: [0, 44, 250],
    flow: 'column',
    rowWidth: 250,
    rowHeight: 52,
    gap: 8,
  }),
  heading({ at: [260, 0, 304] }, tr(10112)),
  group('radarGp', { at: [260, 44, 304, 240] }, frame('ui/panel-dark'), shape('web'), shape('radar')),
);

/** A hero's troops and tactics, and his five main attributes as a radar. Below the first there is room for a button. */
class AttributePanel extends withSkin(Component, AttributePanelSkin) {
  private words: readonly Label[] = [];
  /** The values that the radar shows. */
  private drawn = '';

  protected override childrenCreated(): void {
    this.web
      .lines(
        outline(() => 1),
        true,
      )
      .fill('#0f1c24', 0.6);
    for (const share of [1, 2 / 3, 1 / 3])
      this.web
        .lines(
          outline(() => share),
          true,
        )
        .stroke('#c9a55a', 1.5, 0.5);
    this.words = corners.map(({ words: [left, top, width] }) =>
      this.radarGp.add(assign(new Label('', 'c lit x'), { left, top, width, height: 24 })),
    );
  }

  show(hero: HeroData): void {
    this.attrList.data = shownAttributes
      .flatMap((id) => hero.getAttrById(id) ?? [])
      .map(({ icon, name, value }) => ({ icon, lab: App.tr(10023, name, `<b>${getAttrValStr(value)}</b>`) }));
    for (const [at, label] of this.words.entries()) {
      const attribute = hero.attrBase[at];
      label.text = attribute ? App.tr(10110, attribute.name, Math.floor(attribute.value)) : '';
    }
    const values = hero.attrBase.map(({ value }) => value);
    if (values.length !== corners.length || values.join() === this.drawn) return;
    this.drawn = values.join();
    const points = outline((corner) => (values[corner] ?? 0) / HeroUtils.HeroBaseAttrMax);
    this.radar.clear().lines(points, true).fill(0xb1bce8, 0.52);
  }
}

export const attributePanel = leaf(AttributePanel);
