import { ArmorTables } from './ArmorTables.ts';
import { ArmorVo } from './ArmorVo.ts';

/** The tables of formation charts. */
export class ArmorConfig extends ArmorTables {
  /** A chart that nobody owns, as it comes. */
  static getArmorVoByID(id: number): ArmorVo {
    const row = ArmorConfig.getBaseData(id);
    return new ArmorVo({ i: id, u: '', sl: 0, exp: Number(row?.exp ?? 0), qua: row?.quality ?? 0 });
  }
}
