import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { EquipsListViewSkin } from '../../widgets/EquipsListViewSkin.ts';
import { GodsuitConst } from '../GodsuitConst.ts';
import type { GodsuitController } from '../GodsuitController.ts';
import type { GodsuitVo } from '../GodsuitVo.ts';
import { GodsuitCell } from '../icons/GodsuitCell.ts';

/** What the compose screen asks for. */
interface WantedMaterial {
  readonly list: readonly GodsuitVo[];
  /** The slot that the piece is for. */
  readonly type: number;
  /** Stands there if no piece fits. */
  readonly desc: string;
}

const EquipsListSkin = EquipsListViewSkin(tr(21051), GodsuitCell, tr(21068), '');

/** The pieces for one position of the lord, or for a slot of the compose screen. */
export class GodsuitMyView extends viewOf(EquipsListSkin)<GodsuitController> {
  private position = 0;
  private isForWearing = false;
  private wanted: WantedMaterial | undefined;

  protected override childrenCreated(): void {
    this.jumpWorldBtn.visible = false;
    this.list.onSelect = (piece) => this.choose(piece);
  }

  override open(position: number, isForWearing: boolean, wanted?: WantedMaterial): void {
    super.open();
    this.position = position;
    this.isForWearing = isForWearing;
    this.wanted = wanted;
    this.updateByModel();
  }

  override updateByModel(): void {
    const pieces = this.wanted?.list ?? this.controller.model.getGodsuitListByPos(this.position);
    this.list.refreshList(pieces);
    this.emptyGp.visible = pieces.length === 0;
    this.hintLb.text = this.wanted?.desc ?? App.tr(21068);
  }

  private choose(piece: GodsuitVo): void {
    if (this.wanted) this.controller.model.notify(GodsuitConst.GODSUIT_MEKE_REPLACE, piece, this.wanted.type);
    else if (this.isForWearing) App.ViewManager.open(ViewConst.GodsuitPerView, piece, true, true);
    App.ViewManager.closeView(this);
  }
}
