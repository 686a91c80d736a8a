import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { eventListPage } from '../activity/hub/eventListPage.ts';
import { RedBagItem } from './RedBagItem.ts';

const record = () => modelOf(ControllerConst.RedBag)?.actData;
const reminder = () => App.tr(1710);

export class RedBagView extends eventListPage(RedBagItem, record, ({ targetConfs }) => targetConfs, {
  line: reminder,
}) {
  protected override _resGroup = 'release_10004';
}
