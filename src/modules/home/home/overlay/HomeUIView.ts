import { FunctionID } from '#boot/platform/FunctionID.ts';
import { topOfSigns } from '#common/bars/belowNews.ts';
import { hideNamesUnder } from '#common/bars/covers.ts';
import { menuInset } from '#common/bars/menuInset.ts';
import { SecondTick } from '#common/time/SecondTick.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { WorldQueueTabType } from '#framework/ids/WorldQueueTabType.ts';
import { isModelOf } from '#framework/modelOf.ts';
import type { Notice } from '#framework/Notice.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { changesArmies } from '#modules/world/queue/armies.ts';
import { enemies, openArmies } from '#modules/world/queue/armyPlates.ts';
import { HomeUiSkin } from './HomeUiSkin.ts';

/** Over the map of the city: the builders, and who comes to attack it. Each entry into the city has a new one. */
export class HomeUIView extends viewOf(HomeUiSkin) {
  private readonly tick = new SecondTick(this, () => this.showEnemies());

  protected override childrenCreated(): void {
    this.enemyBtn.mood = 'bad';
    this.enemyBtn.on('tap', () => openArmies(WorldQueueTabType.EMENY));
    this.on('resize', this.fitWindow, this);
    hideNamesUnder(this.runningGrp);
  }

  override open(): void {
    super.open();
    this.dealWithIOS();
    this.fitWindow();
    this.leftGroup.updateQueueByBuildModel();
    this.tick.start();
  }

  dealWithIOS(): void {
    this.leftGroup.visible = platform.enableFunc(FunctionID.BUILD_HAMMER);
  }

  /** Below the head, or beside it in a wide window. */
  private fitWindow(): void {
    this.runningGrp.top = topOfSigns() + menuInset();
  }

  private showEnemies(): void {
    const coming = enemies();
    this.enemyBtn.visible = coming !== undefined;
    if (!coming) {
      this.tick.stop();
      return;
    }
    const { share, short } = coming.progress();
    this.enemyBtn.text = coming.text;
    this.enemyBtn.setBar(short, share, 'red');
  }

  override updateByModel(model: BaseModel, notice?: Notice): void {
    // Some VIP levels include the second builder.
    if (isModelOf(model, 'Build') || isModelOf(model, 'Avatar')) this.leftGroup.updateQueueByBuildModel();
    else if (isModelOf(model, 'World') && changesArmies(notice)) this.tick.start();
  }
}
