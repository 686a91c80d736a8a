import { type Pair, sumListItem } from '#common/cells/pairs.ts';
import { formatCount } from '#common/text/numbers.ts';
import { App } from '#framework/App.ts';
import { namedValues } from '#modules/equip/attributes/AttrVo.ts';
import type { HeroModel } from '../hero/HeroModel.ts';
import type { HeroData } from '../hero/records/HeroData.ts';
import type { MeridianRow } from '../hero/rows.ts';
import type { IconAndText } from '../widgets/IconAndTextRender.ts';

export function stateOfPoint(hero: HeroData, { pos }: MeridianRow): 'open' | 'openable' | 'locked' {
  if (hero.meridiansNum >= pos) return 'open';
  return hero.isOwn && hero.meridiansNum === pos - 1 && hero.star >= pos ? 'openable' : 'locked';
}

export const shownHero = (model: HeroModel, isStranger: boolean): HeroData | undefined =>
  isStranger ? model.getUnRecruitHero() : model.getCurHero();

/** One line for each attribute, by ascending id. */
export const bonusLines = (bonuses: readonly Pair[]): IconAndText[] =>
  namedValues(sumListItem(bonuses)).map(({ icon, name, val }) => ({
    icon,
    lab: name + App.tr(1419, `  +${formatCount(val)}`),
  }));
