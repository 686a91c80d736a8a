import { DialogueSkin } from '#common/dialogs/DialogueSkin.ts';
import { TipsConfig } from '#common/tips/TipsConfig.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { ArenaConfig } from '../ArenaConfig.ts';
import type { ArenaController } from '../ArenaController.ts';

const welcome = 55;

/** The master of the arena asks a newcomer who shall defend his place. The formation screen lies below. */
export class ArenaSetEmBattleGuideView extends viewOf(DialogueSkin)<ArenaController> {
  protected override childrenCreated(): void {
    this.setCommGroups(['release_heroview']);
    this.bgGp.on('tap', () => App.ViewManager.closeView(this));
  }

  override open(): void {
    super.open();
    this.dialogLb.markup = TipsConfig.getHelpContent(welcome);
    this.nameLabel.markup = ArenaConfig.getInitValue('npc');
    this.npcImg.source = ArenaConfig.getInitValue('npcIcon');
  }

  /** The arena opens again when the line-up is saved. */
  override close(): void {
    super.close();
    App.ViewManager.close(ViewConst.ArenaMain);
  }
}
