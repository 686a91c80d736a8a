import type { ReportSide } from '#common/heads/AvatarIconView.ts';
import { avatarIcon } from '#common/heads/nodes.ts';
import { product } from '#common/text/decimals.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import type { Label } from '#engine/display/Label.ts';
import { rowPanel } from '#engine/layout/furniture/lists.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { escapeMarkup } from '#engine/text/markup.ts';
import { App } from '#framework/App.ts';

const side = <const Side extends 'atk' | 'def'>(name: Side, edge: 'left' | 'right', align: string) =>
  group(
    whole,
    avatarIcon(`${name}Icon` as const, { [edge]: 14, top: 12, width: 76, height: 76 }),
    image(`${name}ResultImg` as const, { [edge]: 4, top: 92, width: 96 }),
    label(`${name}NameLb` as const, { [edge]: 108, top: 16, width: 150, height: 30, look: `s b${align}` }),
    label(`${name}JobLb` as const, { [edge]: 108, top: 46, width: 150, height: 26, look: `s muted${align}` }),
    label(`${name}TroopsLb` as const, { [edge]: 108, top: 92, width: 146, height: 28, look: `s b${align}` }),
  );

const FightRowSkin = skin(
  { width: 564, height: 135 },
  rowPanel({}),
  rowPanel('chosenImg', { source: 'ui/panel-chosen' }),
  side('atk', 'left', ''),
  side('def', 'right', ' r'),
  image({ source: 'icon/swords', centerX: 0, top: 30, width: 46, height: 46 }),
  label('timeLb', { centerX: 0, top: 80, width: 56, height: 26, look: 'c s muted' }),
);

interface Lord {
  /** The share of his troops that is left. */
  readonly troops: number;
  readonly name: string;
}

/** `win` is 1 if the attacker has won. */
interface Fight<Side extends Lord> {
  readonly win: number;
  readonly time: number;
  readonly atk: Side;
  readonly def: Side;
}

/** One fight in a list: who fought whom, and how it ended. */
export abstract class FightRow<Side extends Lord, Row extends Fight<Side>> extends rowOf(FightRowSkin)<Row> {
  override touchEnabled = true;

  protected abstract headOf(lord: Side): ReportSide;
  /** Below his name: his alliance, or his office. */
  protected abstract showOrigin(line: Label, lord: Side): void;

  protected override dataChanged(): void {
    const { time, win, atk, def } = this.data;
    this.timeLb.markup = App.tr(5303, DateUtils.formatByType(time, 6));
    this.showSide('atk', atk, win === 1);
    this.showSide('def', def, win !== 1);
  }

  private showSide(name: 'atk' | 'def', lord: Side, hasWon: boolean): void {
    const left = Math.floor(product(lord.troops, 1000)) / 10;
    this[`${name}Icon`].setAvaVo(this.headOf(lord));
    this[`${name}Icon`].setIconGray(!hasWon);
    this[`${name}ResultImg`].source = hasWon ? 'v1_font_sl_png' : 'v1_font_sb_png';
    this[`${name}NameLb`].markup = App.tr(5302, escapeMarkup(lord.name));
    this[`${name}TroopsLb`].markup = App.tr(left > 0 ? 5075 : 5074, `${left}%`);
    this.showOrigin(this[`${name}JobLb`], lord);
  }
}
