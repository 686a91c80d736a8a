/** Loads the services that `App` finds by their names. */
import '../animation/MCUtils.ts';
import '../animation/SkeletonUtils.ts';
import '../resource/ResourceUtils.ts';
import '../resource/ResVersionManager.ts';
import '../scene/SceneManager.ts';
import '../sound/SoundManager.ts';
import '../stage/StageUtils.ts';
import '../view/ViewManager.ts';
