import { Ticker } from '#common/time/Countdown.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import { say } from '#common/tips/say.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { AvatarUtil } from '#modules/avatar/profile/AvatarUtil.ts';
import { EmbattleConst, EmbattleType } from '#modules/fight/embattle/EmbattleConst.ts';
import { TeamwarConfig } from '../TeamwarConfig.ts';
import { TeamwarConst } from '../TeamwarConst.ts';
import type { TeamwarController } from '../TeamwarController.ts';
import { checkStart, triesText } from './startGuard.ts';
import type { ChapterEntry } from './TeamwarChapterItem.ts';
import { TeamwarSkin } from './TeamwarSkin.ts';

/** The player chooses an enemy, and founds or joins a team against him. */
export class TeamwarView extends viewOf(TeamwarSkin)<TeamwarController> {
  /** The chosen chapter. */
  private chosen: number | undefined;
  private readonly clock = new Ticker(this, (left) => {
    this.cdLb.visible = left > 0;
    this.cdLb.text = App.tr(20933, DateUtils.formatByType(1000 * left, 1));
  });

  protected override childrenCreated(): void {
    this.itemList.onSelect = (entry) => this.choose(entry);
    this.addBtn.on('tap', () => this.controller.model.openBuyView());
    this.arrayBtn.on('tap', () =>
      this.applyControllerFunc(ControllerConst.Embattle, EmbattleConst.openEmbattleView, {
        battleType: EmbattleType.Teamwar,
      }),
    );
    this.createBtn.on('tap', () => this.enter(TeamwarConst.TEAMWAR_CREATE_REQ));
    this.jojnBtn.on('tap', () => this.enter(TeamwarConst.TEAMWAR_FASTJOIN_REQ));
  }

  override open(): void {
    super.open();
    this.chosen = TeamwarConfig.getMaxChapter(AvatarUtil.getLevel())?.id;
    this.drawChapters();
    this.itemList.scrollToItem(this.itemList.listData.find(({ isSelect }) => isSelect));
    this.updateByModel();
  }

  override dataReloaded(): void {
    this.updateByModel();
  }

  override updateByModel(): void {
    const { model } = this.controller;
    this.numLb.markup = triesText();
    this.clock.start(model.rest);
    this.arrayBtn.dot = !model.hids;
  }

  private drawChapters(): void {
    const rows = Object.values(TeamwarConfig.base);
    this.itemList.refreshList(rows.map((conf) => ({ conf, isSelect: conf.id === this.chosen })));
    // Without an enemy whom the lord may face there is no team to found or to join.
    this.createBtn.enabled = this.jojnBtn.enabled = this.chosen !== undefined;
  }

  private choose({ conf }: ChapterEntry): void {
    if (conf.id === this.chosen) return;
    if (AvatarUtil.getLevel() < conf.open) {
      say(1316, conf.open);
      return;
    }
    this.chosen = conf.id;
    this.drawChapters();
  }

  private enter(request: typeof TeamwarConst.TEAMWAR_CREATE_REQ): void {
    if (this.chosen !== undefined && checkStart()) this.applyFunc(request, this.chosen);
  }
}
