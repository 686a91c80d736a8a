import { commonList } from '#common/lists/nodes.ts';
import { button } from '#common/nodes.ts';
import { say } from '#common/tips/say.ts';
import { plateLine } from '#engine/layout/furniture/blocks.ts';
import { footButtons } from '#engine/layout/furniture/feet.ts';
import { hall, onFloor } from '#engine/layout/furniture/halls.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import type { RowClass } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { BuildConfig } from '#modules/build/build/BuildConfig.ts';
import { OfficialConst, OfficialType } from './OfficialConst.ts';
import type { OfficialController } from './OfficialController.ts';
import type { OfficeGroup } from './OfficialInteriorItemView.ts';
import { OfficialUtil } from './OfficialUtil.ts';

/** All offices of one type, in the room of the page's tab. */
const OfficialListSkin = (row: RowClass<OfficeGroup>) =>
  skin(
    { width: '100%', height: '100%' },
    hall(
      'court',
      { left: 2, top: 0, bottom: 94, rows: 600 },
      plateLine('heldLb', { at: [122, 12, 320, 42] }),
      commonList('list', { ...onFloor, row, gap: 8 }),
    ),
    group(
      { left: 0, right: 0, bottom: 0, height: 84 },
      frame('ui/foot'),
      footButtons(
        12,
        button('dsBtn', { colour: 'red', label: tr(7004) }),
        button('apBtn', { colour: 'gold', label: tr(7005) }),
      ),
    ),
  );

/** The base of both lists. */
export const officialList = (row: RowClass<OfficeGroup>, type: OfficialType) =>
  class extends viewOf(OfficialListSkin(row))<OfficialController> {
    protected override childrenCreated(): void {
      this.dsBtn.on('tap', () => this.applyFunc(OfficialConst.BUILD_OFFICER_ONEKEY_REQ, { type, opt: 2 }));
      this.apBtn.on('tap', () => {
        if (this.controller.model.hasUnAppointHero(type))
          this.applyFunc(OfficialConst.BUILD_OFFICER_ONEKEY_REQ, { type, opt: 1 });
        else say(7022);
      });
    }

    override open(): void {
      super.open();
      this.updateByModel();
    }

    override updateByModel(): void {
      const held = Object.keys(modelOf(ControllerConst.Hero)?.ofHero ?? {}).map(Number);
      const groups = this.groups();
      const offices = groups.flatMap(({ ofType }) => BuildConfig.getOfficial(ofType.id));
      const filled = offices.filter(({ id }) => held.includes(id)).length;
      this.heldLb.text = App.tr('已任官职{0}/{1}', filled, offices.length);
      this.list.refreshList(groups);
      this.dsBtn.enabled = held.some((office) => BuildConfig.getOfficialTypeById(office) === type);
      this.apBtn.enabled = this.controller.model.isVacant(type);
    }

    override close(): void {
      super.close();
      this.list.refreshList([]);
    }

    /** The highest rank of the army comes last in the table. */
    private groups(): OfficeGroup[] {
      const groups = OfficialUtil.getOfficialListByType(type).map((ofType) => ({ ofType }));
      return type === OfficialType.Military ? groups.reverse() : groups;
    }
  };
