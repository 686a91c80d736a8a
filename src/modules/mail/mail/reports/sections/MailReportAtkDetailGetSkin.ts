/*
 * Lays out the panel of gains and losses: a line of totals, the five resources in a row, and a
 * list of things below them. `MailReportDetailFightGet` fills the parts, hides those it doesn't
 * need and sets the height.
 */
import { ListDirection } from '#common/lists/ListDirection.ts';
import { commonList } from '#common/lists/nodes.ts';
import { rowPanel } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { ResourceConst } from '#framework/ids/ResourceConst.ts';
import { EquipConsumeRender } from '#modules/equip/strengthen/EquipConsumeRender.ts';

const { SILVER, WOOD, STONE, IRON, FOOD } = ResourceConst;

/**
 * The view loops over these ids to reach `img…` and `lb…`, so each id here needs its `amount` cell
 * in the skin below.
 */
export const shownResources = [SILVER, WOOD, STONE, IRON, FOOD] as const;
/**
 * Also used by the view to work out how wide the list has to be.
 */
export const toolCell = { width: 112, gap: 20 } as const;

/**
 * The literal type of the id is kept, so that the names of both parts are known to the compiler.
 * Five cells of 108 fill the group's 540.
 */
const amount = <const Id extends (typeof shownResources)[number]>(id: Id) =>
  group(
    { width: 108, height: 64 },
    image(`img${id}` as const, { centerX: 0, top: 0, width: 38, height: 38 }),
    label(`lb${id}` as const, { at: [0, 38, 108, 26], look: 'c b' }),
  );

export const MailReportAtkDetailGetSkin = skin(
  { width: 564 },
  rowPanel({}),
  group(
    { at: [16, 8, 532, 33], flow: 'row', gap: 24, align: 'center', cross: 'center' },
    label('lbTotal', { look: 'b' }),
    label('lbJg', { look: 'b' }),
    label('lbJf', { look: 'b' }),
  ),
  group(
    'gpRes',
    { at: [12, 46, 540, 64], flow: 'row' },
    amount(SILVER),
    amount(WOOD),
    amount(STONE),
    amount(IRON),
    amount(FOOD),
  ),
  commonList('listGroup', {
    row: EquipConsumeRender,
    direction: ListDirection.horizontal,
    gap: toolCell.gap,
    centerX: 0,
    height: 136,
  }),
);
