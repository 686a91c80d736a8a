import { pageView } from '#common/lists/nodes.ts';
import { Image } from '#engine/display/Image.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { leaf, skin } from '#engine/layout/node.ts';
import { group, image } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';

class GuidePage extends rowOf(skin({ width: '100%', height: '100%' }, image('img', { ...whole })))<string> {
  protected override dataChanged(): void {
    this.img.source = this.data;
  }
}

const GuidePagesSkin = skin(
  {},
  pageView('pages', { left: 0, right: 0, top: 0, bottom: 28, row: GuidePage, showArrow: false }),
  group('dots', { centerX: 0, bottom: 0, height: 20, flow: 'row', gap: 8 }),
);

const [marked, plain] = ['scyl_img_dian2_png', 'scyl_img_dian1_png'];
/** Milliseconds for which each page shows. */
const pause = 2000;

/** Pictures that tell how something is done, with a dot for each. */
class GuidePages extends withSkin(Component, GuidePagesSkin) {
  /** The pages turn by themselves, until a finger holds them. */
  turns = false;
  private count = 0;

  constructor() {
    super();
    this.on('added', this.resume, this).on('removed', this.stop, this);
    this.on('touchBegin', this.stop, this)
      .on('touchEnd', this.resume, this)
      .on('touchReleaseOutside', this.resume, this);
  }

  protected override childrenCreated(): void {
    this.pages.setPageViewChangeHandler((page) => this.mark(page));
  }

  show(pictures: readonly string[]): void {
    this.make();
    for (const dot of [...this.dots.children]) dot.destroy();
    for (const _ of pictures) this.dots.add(new Image(plain));
    this.count = pictures.length;
    this.pages.refreshList([...pictures]);
    this.pages.pageToIndex(0, false);
    this.mark(0);
    this.resume();
  }

  private mark(page: number): void {
    for (const [at, dot] of this.dots.children.entries()) (dot as Image).source = at === page ? marked : plain;
  }

  private resume(): void {
    this.stop();
    if (this.turns && this.count > 1 && this.onStage) App.TimerManager.doTimer(pause, 0, this.turn, this);
  }

  private stop(): void {
    App.TimerManager.remove(this.turn, this);
  }

  /** Back at the first page there is no way to glide. */
  private turn(): void {
    const next = (this.pages.page + 1) % this.count;
    this.pages.pageToIndex(next, next > 0);
  }
}

export const guidePages = leaf<GuidePages, { turns?: boolean }>(GuidePages);
