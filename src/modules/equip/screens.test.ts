import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { testScreens } from '#tests/support/deeds/testScreens.ts';

const { Armor, Artifact, Book, Equip, Feather, Godsuit } = ControllerConst;

testScreens(Armor, Artifact, Book, Equip, Feather, Godsuit);
