import { StringUtils } from '#common/text/StringUtils.ts';
import { TipsConfig } from '#common/tips/TipsConfig.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { Demonstration } from './Demonstration.ts';
import { town, WorldExplainSkin } from './WorldExplainSkin.ts';

const [raid, gathering, help] = [0, 1, 2];

/** Help text of the first tab; those of the others follow it. */
const firstHelp = 90;

/** Tells and shows what armies do in the world. */
export class WorldExplainView extends viewOf(WorldExplainSkin) {
  protected override _resGroup = 'release_wordExplain';
  private _index: number | undefined;
  private readonly play = new Demonstration(this);

  protected override childrenCreated(): void {
    this.tabList.onSelectHandler = (tab) => this.changeTab(tab);
  }

  override open(): void {
    super.open();
    this._index = undefined;
    this.changeTab(raid);
  }

  override close(): void {
    super.close();
    this.play.stop();
  }

  changeTab(tab: number): void {
    if (tab === this._index) return;
    this._index = tab;
    this.play.stop();
    this.tabList.openSeclect(tab);
    this.descLb.textFlow = StringUtils.formatTextFlow(TipsConfig.getHelpContent(firstHelp + tab));
    this.descScroller.scrollY = 0;
    [this._img1Bg.top, this._img1.top, this._img2.top] = tab === help ? [71, 91, 114] : [139, 165, 182];
    this._img3.visible = tab === help;
    this._img2.source = tab === gathering ? 'v1_img_res1_png' : 'v1_img_building52_png';
    this._name.text = tab === gathering ? 'Silver Mine' : 'Enemy';
    this.nameGp.top = this._img2.y + town.height - 2;
    if (tab === help) this.play.playHelp();
    else this.play.playErrand(tab === gathering);
  }
}
