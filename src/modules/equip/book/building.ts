import { App } from '#framework/App.ts';
import { BuildId } from '#framework/ids/BuildId.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { BuildBubbleType } from '#modules/build/build/BuildBubbleType.ts';
import { addBuilding } from '#modules/build/build/features.ts';
import { BookUtil } from './BookUtil.ts';

const enter = () => App.ViewManager.open(ViewConst.BookMain);

addBuilding(BuildId.BOOK, {
  signs: [
    { kind: BuildBubbleType.BOOK_EQUIP, isDue: BookUtil.existEquipBook, tapped: enter },
    { kind: BuildBubbleType.BOOK_STRENGTH, isDue: BookUtil.canStrengBook, tapped: enter },
    { kind: BuildBubbleType.BOOK_REFORM, isDue: BookUtil.canReformBook, tapped: enter },
  ],
  enter,
});
