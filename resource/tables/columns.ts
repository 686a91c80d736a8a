// Written by itself whenever the tables have changed.

export interface Columns {
  activity_addrecharge: 'stages' | 'ver';
  activity_base:
    | 'banner'
    | 'describe'
    | 'icon'
    | 'id'
    | 'line'
    | 'name'
    | 'order'
    | 'otherparam'
    | 'screeneffect'
    | 'screenicon'
    | 'type'
    | 'ver';
  activity_chicken: 'cost' | 'id' | 'power' | 'time' | 'ver';
  activity_clock: 'cycle' | 'day' | 'reward' | 'supplement' | 'ver' | 'vip';
  activity_collection: 'id' | 'picture' | 'pid' | 'time' | 'type' | 'ver';
  activity_consume: 'cid' | 'stages' | 'ver';
  activity_daygift: 'icon' | 'id' | 'packname' | 'pid' | 'reward' | 'type' | 'ver';
  activity_dragonrank: 'ranks' | 'ver';
  activity_eliminate:
    | 'award'
    | 'currency'
    | 'factor'
    | 'fragmen'
    | 'freetimes'
    | 'mission'
    | 'rank'
    | 'reward'
    | 'show'
    | 'spend'
    | 'supply'
    | 'ver'
    | 'weight'
    | `show${number}`;
  activity_explore:
    | 'condition'
    | 'drop'
    | 'freeTime'
    | 'icon'
    | 'integral'
    | 'rankshow'
    | 'reward'
    | 'singleCost'
    | 'tenCost'
    | 'ver';
  activity_feat: 'ranks' | 'stages' | 'ver';
  activity_fragment: 'hero' | 'nowprice' | 'orgprice' | 'reward' | 'taskid' | 'type';
  activity_fund: 'boxes' | 'condition' | 'pid' | 'target' | 'ver';
  activity_gather: 'lim' | 'ranks' | 'stages' | 'ver';
  activity_giftdragon: 'discount' | 'id' | 'orgprice' | 'pid' | 'reward' | 'taskid' | 'text';
  activity_giftkey: 'id' | 'key' | 'reward' | 'ver';
  activity_giftlord: 'discount' | 'id' | 'orgprice' | 'pid' | 'reward' | 'target' | 'taskid';
  activity_giftpalace: 'discount' | 'disprice' | 'gold' | 'id' | 'orgprice' | 'reward' | 'target' | 'taskid';
  activity_goldcoin: 'id' | 'proportion';
  activity_hero: 'describe' | 'dropid' | 'linked' | 'mode' | 'num' | 'target' | 'taskid' | 'ver';
  activity_intend: 'describe' | 'dropid' | 'linked' | 'mode' | 'num' | 'target' | 'taskid' | 'ver';
  activity_market:
    | 'discount'
    | 'disprice'
    | 'id'
    | 'num'
    | 'orgprice'
    | 'packname'
    | 'resource'
    | 'reward'
    | 'type'
    | 'ver';
  activity_monthcard: 'cycle' | 'icon' | 'id' | 'name' | 'pid' | 'reward' | 'sort' | 'ver' | `des${number}`;
  activity_newdraw: 'artifact' | 'cost' | 'hero' | 'herotime' | 'ver';
  activity_palace: 'stages' | 'ver';
  activity_payfragment: 'hero' | 'nowprice' | 'orgprice' | 'pid' | 'reward' | 'taskid';
  activity_paystore:
    | 'discount'
    | 'disprice'
    | 'id'
    | 'num'
    | 'orgprice'
    | 'packname'
    | 'pid'
    | 'reward'
    | 'type'
    | 'ver';
  activity_recharge: 'stages' | 'ver';
  activity_redbag: 'stages' | 'ver';
  activity_sale:
    | 'discount'
    | 'disprice'
    | 'id'
    | 'num'
    | 'orgprice'
    | 'packname'
    | 'resource'
    | 'reward'
    | 'type'
    | 'ver';
  activity_sevenday:
    | 'day'
    | 'describe'
    | 'dropid'
    | 'linked'
    | 'mode'
    | 'num'
    | 'target'
    | 'taskid'
    | 'tasktype'
    | 'typename'
    | 'ver';
  activity_strengthrank: 'otherRank' | 'ranks' | 'stages' | 'ver';
  activity_tasks: 'describe' | 'dropid' | 'linked' | 'mode' | 'num' | 'target' | 'taskid' | 'ver';
  activity_travel:
    | 'extra'
    | 'freetimes'
    | 'mission'
    | 'rankdesc'
    | 'reward'
    | 'spend'
    | 'task'
    | 'ver'
    | `desc${number}`;
  activity_turntable: 'id' | 'item' | 'num' | 'ver' | 'weight';
  activity_wing: 'discount' | 'disprice' | 'id' | 'num' | 'reward' | 'ver';
  altar_base: 'chapterid' | 'cost' | 'desc' | 'drop' | 'icon' | 'id' | 'monsters' | 'name' | 'show';
  altar_chapter: 'backpic' | 'desc' | 'id' | 'name';
  angerworld_base: 'bg' | 'bgax' | 'bgay' | 'id' | 'world' | 'worldax' | 'worlday';
  answer_principal: 'answera' | 'answerb' | 'id' | 'question' | 'right';
  answer_question: 'answera' | 'answerb' | 'answerc' | 'id' | 'question' | 'right';
  arena_award: 'endrk' | 'id' | 'items' | 'startrk';
  arena_lucky: 'id' | 'items';
  arena_npc: 'endrk' | 'id' | 'monsters' | 'startrk';
  arena_region: 'endrk' | 'id' | 'startrk' | 'steps';
  arena_sectionreward: 'endrk' | 'id' | 'items' | 'startrk';
  arena_shop: 'column' | 'cost' | 'id' | 'idx' | 'items';
  armor_base:
    | 'attr'
    | 'attrtype'
    | 'desc'
    | 'exp'
    | 'growvalue'
    | 'icon'
    | 'id'
    | 'location'
    | 'name'
    | 'quality'
    | 'splitdrop'
    | 'value';
  armor_level: 'id' | `exp${number}`;
  armor_suit: 'attr' | 'desc' | 'id' | 'lv' | 'num' | 'quality';
  artifact_base:
    | 'attribute'
    | 'bigicon'
    | 'desc'
    | 'icon'
    | 'id'
    | 'kind'
    | 'levelparm'
    | 'name'
    | 'quality'
    | 'skill'
    | 'star'
    | 'strexp'
    | `lv${number}`;
  artifact_level: 'exp' | 'level';
  artifact_quality: 'name' | 'quality' | 'strengmax' | `split${number}`;
  attribute_base: 'desc' | 'icon' | 'id' | 'name' | 'show' | 'staricon';
  avatar_box: 'goal' | 'icon' | 'id' | 'mode' | 'num' | 'showgroup' | 'showname' | 'tips' | 'uiy';
  avatar_details: 'buff' | 'id' | 'name' | 'officertype' | 'showtype' | 'type';
  avatar_free: 'condition' | 'describe' | 'id' | 'linked' | 'weig1';
  avatar_icon: 'colour' | 'icon' | 'id' | 'img' | 'showgroup' | 'showname' | 'tips';
  avatar_levelup: 'exp' | 'getpower' | 'id' | 'powermax' | 'spy' | 'strength';
  avatar_name: 'first' | 'id' | 'last' | 'mid';
  avatar_open: 'condition' | 'desc' | 'icon' | 'icon2' | 'id' | 'kind' | 'name' | 'open' | 'order' | 'skill';
  avatar_prestige: 'id' | 'item' | 'limitlv' | 'presattrs' | 'showpro' | 'strength';
  avatar_prosperity: 'anchorx' | 'anchory' | 'cityicon' | 'firesize' | 'level' | 'produce' | 'troops' | 'uiy' | 'value';
  avatar_rank: 'icon' | 'limitlv' | 'limitnum' | 'mexp' | 'name' | 'rankattrs' | 'ranklv' | 'reward' | 'strength';
  avatar_talent: 'buffid' | 'id' | 'numcost' | 'strength' | 'talentid' | 'talentlv' | 'unlock';
  avatar_talentshow: 'desc' | 'icon' | 'maxlv' | 'name' | 'parm' | 'rank' | 'row' | 'talentid' | 'type';
  avatar_title: 'color' | 'desc' | 'goal' | 'icon' | 'id' | 'mode' | 'name' | 'num' | 'show';
  avatar_vip:
    | 'bookprob'
    | 'bulidspeed'
    | 'buyarena'
    | 'buydrill'
    | 'buyelite'
    | 'buyenemy'
    | 'buyhard'
    | 'buyorders'
    | 'canraid'
    | 'describe'
    | 'exp'
    | 'expedreset'
    | 'giftdrop'
    | 'giftid'
    | 'giftprice'
    | 'icon'
    | 'lv'
    | 'nowprice'
    | 'orgprice'
    | 'prestigeprob'
    | 'producenum'
    | 'quality'
    | 'queuenum'
    | 'quizsoon'
    | 'rebelnum'
    | 'sciencespeed'
    | 'summon2'
    | 'teambuy'
    | 'trainqueue'
    | 'trapnum';
  book_base:
    | 'arms'
    | 'attrtypes'
    | 'desc'
    | 'icon'
    | 'id'
    | 'initvalue'
    | 'name'
    | 'piece'
    | 'pieceid'
    | 'position'
    | 'quality'
    | 'show'
    | 'splitdrop'
    | 'strengcoe';
  book_reform: 'id' | `requireditem${number}`;
  book_slot: 'icon' | 'levels' | 'name' | 'picture' | 'type';
  book_strprob: 'id' | `qua${number}` | `quart${number}`;
  boss_base: 'group' | 'id' | 'killdrop';
  buff_base: 'desc' | 'effectid' | 'icon' | 'id' | 'name' | 'overid' | 'quality' | 'time';
  buff_effect: 'effect' | 'effecttype' | 'id' | 'value';
  buff_effecttype: 'id' | 'type';
  build_base:
    | 'des'
    | 'id'
    | 'in_farm'
    | 'in_gem'
    | 'in_iron'
    | 'in_stone'
    | 'in_wood'
    | 'introduction'
    | 'islevel'
    | 'location'
    | 'maxlv'
    | 'name'
    | 'open'
    | 're_iron'
    | 're_stone'
    | 're_wood'
    | 'reformdes'
    | 'reformlv'
    | 'remove'
    | 'show'
    | 'sto_farm'
    | 'sto_gem'
    | 'sto_iron'
    | 'sto_stone'
    | 'sto_wood'
    | 'strengthpram'
    | 'type'
    | 'uplimit';
  build_data:
    | 'barracks'
    | 'buildlimit'
    | 'devuplimit'
    | 'exchangemax'
    | 'feather'
    | 'feathercost'
    | 'featherspeed'
    | 'featheruplimit'
    | 'freecd'
    | 'freetimes'
    | 'hospital'
    | 'id'
    | 'increase'
    | 'open'
    | 'playlv'
    | 'producespeed'
    | 'protect'
    | 'reduce'
    | 'relivenum'
    | 'slotnum'
    | 'storage'
    | 'strength'
    | 'strreduction'
    | 'summon1'
    | 'trainlimit'
    | 'trainspeed';
  build_decorate:
    | 'anchorx'
    | 'anchory'
    | 'bgimg'
    | 'consume'
    | 'icon'
    | 'id'
    | 'jhdesc'
    | 'model'
    | 'name'
    | 'ownbuff'
    | 'sydesc'
    | 'titimg'
    | 'usebuff';
  build_jail: 'capparm' | 'captive' | 'escapeparm' | 'labour' | 'level' | 'tokenlimit';
  build_location: 'islevel' | 'location' | 'open' | 'remove' | 'show' | 'typeid';
  build_officer: 'classify' | 'id' | 'inid' | 'inparm' | 'military' | 'name' | 'open' | 'type';
  build_officertype: 'desc' | 'icon' | 'iconratio' | 'id' | 'name' | 'open' | 'type';
  build_reform: 'effect' | 'id';
  build_ship: 'id' | 'show' | `group${number}`;
  build_time: 'id' | `time${number}`;
  build_trap:
    | 'icon'
    | 'id'
    | 'level'
    | 'magatk'
    | 'magdef'
    | 'name'
    | 'phyatk'
    | 'phydef'
    | 'quality'
    | 'resoucost'
    | 'strength'
    | 'time'
    | 'trp'
    | 'type'
    | 'walllv';
  build_wall: 'helpdefen' | 'produce' | 'trapnum' | 'wall';
  camp_boss:
    | 'anchorx'
    | 'anchory'
    | 'dropid'
    | 'firstreward'
    | 'group'
    | 'icon'
    | 'id'
    | 'level'
    | 'name'
    | 'show'
    | 'spy'
    | 'type'
    | 'uiy';
  camp_mission: 'describe' | 'id' | 'linked' | 'num' | 'reward' | 'step' | 'type';
  camp_npc:
    | 'anchorx'
    | 'anchory'
    | 'dropid'
    | 'firstreward'
    | 'group'
    | 'icon'
    | 'id'
    | 'level'
    | 'name'
    | 'show'
    | 'spy'
    | 'type'
    | 'uiy';
  challenge_base: 'boss' | 'chapterid' | 'drop' | 'heronum' | 'id' | 'monsters' | 'order' | 'shop';
  challenge_chapter: 'drop' | 'id' | 'name' | 'openlv' | 'showdrop';
  challenge_shop: 'addvalue' | 'attribute' | 'icon' | 'id' | 'price' | 'stage';
  chat_auto_speak: 'id' | 'jump' | 'noticecontent' | 'type';
  chat_base: 'icon' | 'id' | 'maxchar' | 'needlevel' | 'needtime' | 'recordcount';
  chat_emo_new: 'id' | 'imgname' | 'name_chi' | 'orid';
  chat_horn: 'gaptime' | 'id' | 'limitchar' | 'rolltime' | 'skin';
  chat_notice: 'ends' | 'id' | 'jump' | 'lasts' | 'noticecontent' | 'times' | 'type';
  chat_share: 'id' | 'jump' | 'noticecontent' | 'type';
  devices_base:
    | 'attr'
    | 'bigicon'
    | 'desc'
    | 'icon'
    | 'id'
    | 'model'
    | 'name'
    | 'piece'
    | 'pieceid'
    | 'quality'
    | 'skillgroup'
    | 'splitdrop'
    | 'strengadd'
    | 'type';
  devices_skillstr: 'id' | 'quality' | 'skilllevel' | 'strength';
  devices_starprob: 'id' | 'starcost' | 'starpram';
  devices_strprob: 'cost' | 'id' | 'level' | 'quality';
  devices_suit: 'attr' | 'desc' | 'equipnum' | 'id' | 'level' | 'starlv' | 'type';
  dongzhuo_boss:
    | 'anchorx'
    | 'anchory'
    | 'dropid'
    | 'firstreward'
    | 'group'
    | 'icon'
    | 'id'
    | 'level'
    | 'name'
    | 'show'
    | 'spy'
    | 'uiy';
  dongzhuo_mission: 'describe' | 'id' | 'linked' | 'num' | 'reward' | 'step';
  dongzhuo_npc:
    | 'anchorx'
    | 'anchory'
    | 'dropid'
    | 'firstreward'
    | 'group'
    | 'icon'
    | 'id'
    | 'level'
    | 'name'
    | 'show'
    | 'spy'
    | 'uiy';
  dragon_base:
    | 'backpic'
    | 'canrepeat'
    | 'cansweep'
    | 'chapterid'
    | 'closestar'
    | 'cost'
    | 'dead'
    | 'desc'
    | 'ending'
    | 'enemy'
    | 'firstdrop'
    | 'heroexp'
    | 'heroshow'
    | 'icon'
    | 'id'
    | 'key'
    | 'leadexp'
    | 'lockon'
    | 'miscondition'
    | 'mission'
    | 'monsters'
    | 'name'
    | 'next'
    | 'normaldrop'
    | 'npc'
    | 'num'
    | 'opening'
    | 'prepose'
    | 'raiddrop'
    | 'step'
    | 'time'
    | 'type';
  dragon_chapter:
    | 'backpic'
    | 'batscene'
    | 'clearicon'
    | 'desc'
    | 'firstpost'
    | 'id'
    | 'lastpost'
    | 'name'
    | 'next'
    | 'openlv'
    | 'previous'
    | 'stagescene'
    | 'starnum'
    | 'starreward'
    | 'type';
  dragon_dialogue: 'chatbox' | 'id' | 'location' | 'name' | 'pitcher' | 'word';
  dragon_helpstep: 'icon' | 'id' | 'name' | 'open' | 'step';
  dragonboat_map: 'brl' | 'id' | 'rl' | 'weight';
  dragonboat_rank1: 'award' | 'id' | 'rank';
  dragonboat_rank2: 'award' | 'id' | 'rank';
  dragonboat_skill: 'explain' | 'icon' | 'id';
  drill_base: 'chapterid' | 'desc' | 'drop' | 'hero' | 'id' | 'monsters' | 'name' | 'show';
  drill_chapter: 'desc' | 'id' | 'name' | 'open';
  drop_base: 'id' | `id${number}` | `isg${number}` | `num${number}` | `weig${number}`;
  drop_group: 'gid' | 'id' | 'num';
  equip_attach: 'attribute' | 'basevalue' | 'id' | 'strengvalue' | 'type';
  equip_ebase:
    | 'attrweight'
    | 'desc'
    | 'icon'
    | 'id'
    | 'kind'
    | 'name'
    | 'numberweight'
    | 'quality'
    | 'show'
    | 'splitdrop'
    | 'strexp'
    | 'suitid'
    | 'type'
    | 'weight';
  equip_level: 'levelid' | `exp${number}`;
  equip_suit: 'attr' | 'desc' | 'equipnum' | 'icon' | 'id' | 'name' | 'quality';
  expedite_chat: 'id' | 'word';
  expedite_goods: 'buymax' | 'cost' | 'id' | 'place';
  expedite_outpost: 'drop' | 'id' | 'monsters' | 'name' | 'order' | 'region';
  expedite_region: 'id' | 'level';
  feather_attr: 'attribute' | 'id' | 'type';
  feather_base:
    | 'anchorx'
    | 'anchory'
    | 'attrs'
    | 'desc'
    | 'icon'
    | 'id'
    | 'model'
    | 'name'
    | 'piece'
    | 'pieceid'
    | 'quality'
    | 'show'
    | 'skills'
    | 'slot'
    | 'splitdrop'
    | 'star'
    | 'type'
    | 'wingtype';
  feather_level: 'id' | `exp${number}`;
  feather_soul:
    | 'attr'
    | 'attrtype'
    | 'desc'
    | 'exp'
    | 'growvalue'
    | 'icon'
    | 'id'
    | 'name'
    | 'quality'
    | 'type'
    | 'value';
  fight_arms: 'anchorx' | 'anchory' | 'id' | 'modelleft' | 'modelright' | 'strength';
  fight_nature: 'id' | 'restrain';
  fight_scoreregion: 'id' | 'value';
  godsuit_attach: 'attribute' | 'basis' | 'id' | 'lv' | 'quality' | 'star' | 'type' | 'value';
  godsuit_base:
    | 'basis'
    | 'consume'
    | 'drop'
    | 'grade'
    | 'icon'
    | 'id'
    | 'name'
    | 'position'
    | 'quality'
    | 'star'
    | `compose${number}`;
  godsuit_chains: 'addition' | 'desc' | 'grade' | 'id' | 'num' | 'star';
  godsuit_star: 'grade' | 'id' | 'item' | 'lv';
  godsuit_strengthen: 'grade' | 'id' | 'item' | 'lv';
  godsuit_suit: 'addition' | 'desc' | 'equiptype' | 'grade' | 'id' | 'num' | 'position';
  guide_chatnpc: 'icon' | 'id' | 'name';
  guide_helpmenu: 'desc' | 'id' | 'menu' | 'menu1id' | 'menu2' | 'step';
  guide_other: 'dragonid' | 'fingerid' | 'id' | 'tip' | 'tippoint';
  guide_overview: 'hide' | 'id' | 'jump' | 'menu' | 'menu1id' | 'menu2' | 'menu2id' | 'sequence';
  guide_start: 'condition' | 'dialogue' | 'id';
  guide_step:
    | 'chatbox'
    | 'chatnpc'
    | 'desc'
    | 'direction'
    | 'fingerid'
    | 'force'
    | 'interface'
    | 'missionid'
    | 'nextstep'
    | 'plotid'
    | 'specialstep'
    | 'step'
    | 'switch'
    | 'tip'
    | 'tippoint';
  headquarters_base:
    | 'describe'
    | 'icon'
    | 'id'
    | 'name'
    | 'namepicture'
    | 'open'
    | 'sequence'
    | 'show'
    | 'time'
    | 'type';
  hero_advance:
    | 'blue'
    | 'green'
    | 'green1'
    | 'heroexe'
    | 'id'
    | 'orange'
    | 'purple'
    | 'soulactattrs'
    | 'yellow'
    | `blue${number}`
    | `purple${number}`
    | `yellow${number}`;
  hero_base:
    | 'atkrange'
    | 'atkspeed'
    | 'basemagatk'
    | 'basemagdef'
    | 'basephyatk'
    | 'basephydef'
    | 'baseskill'
    | 'basetrp'
    | 'becure'
    | 'charm'
    | 'cureparm'
    | 'fetterid'
    | 'force'
    | 'id'
    | 'interior'
    | 'interiorNote'
    | 'lead'
    | 'lifeunlock'
    | 'manage'
    | 'meridians'
    | 'name'
    | 'ranskill'
    | 'reenergy'
    | 'risecharm'
    | 'riseforce'
    | 'riselead'
    | 'risemanage'
    | 'risetrick'
    | 'speed'
    | 'trick';
  hero_compound: 'compound' | 'cost' | 'id' | 'item' | 'jump' | 'kind' | 'show' | 'tips';
  hero_exercise: 'colour' | 'exeattrs' | 'icon' | 'id' | 'name' | 'needprop';
  hero_fetter: 'desc' | 'fetattrs' | 'fetterid' | 'heroid' | 'icon' | 'id' | 'level' | 'name' | 'upgrade' | 'upid';
  hero_info:
    | 'anchorX'
    | 'anchorY'
    | 'anchorx'
    | 'anchory'
    | 'angerworld'
    | 'breakNum'
    | 'country'
    | 'desc'
    | 'featherx'
    | 'feathery'
    | 'geteff'
    | 'h5anchorx'
    | 'h5anchory'
    | 'h5icon'
    | 'h5modelleft'
    | 'h5modelright'
    | 'icon'
    | 'id'
    | 'img'
    | 'imgcard'
    | 'kind'
    | 'modelleft'
    | 'modelright'
    | 'name'
    | 'nature'
    | 'openeff'
    | 'piece'
    | 'pieceid'
    | 'quality'
    | 'sex'
    | 'show'
    | 'star'
    | 'type';
  hero_level: 'exp' | 'level';
  hero_life: 'content' | 'id' | 'name';
  hero_meridians:
    | 'exeattrs'
    | 'heroskill'
    | 'icon'
    | 'icon2'
    | 'id'
    | 'name'
    | 'needprop'
    | 'newskill'
    | 'oldskill'
    | 'pos';
  hero_trans: 'id' | 'magatkparm' | 'magdefparm' | 'phyatkparm' | 'phydefparm' | 'trpparm';
  i18n_local: 'content' | 'id';
  invade_base: 'id' | 'name';
  invade_npc: 'groups' | 'id';
  invade_reward: 'drop' | 'id' | 'league' | 'personal';
  item_base:
    | 'batchuse'
    | 'buffid'
    | 'canuse'
    | 'category'
    | 'desc'
    | 'dropid'
    | 'effecttype'
    | 'get'
    | 'icon'
    | 'id'
    | 'isshow'
    | 'jumpid'
    | 'linked'
    | 'name'
    | 'param'
    | 'price'
    | 'quality'
    | 'roll'
    | 'sequence'
    | 'signicon'
    | 'splitdrop'
    | 'type'
    | 'uiid';
  item_buffitem: 'buffid' | 'buffid2' | 'desc' | 'icon' | 'id' | 'itemid' | 'name' | 'quality' | 'type';
  item_resource: 'desc' | 'icon' | 'id' | 'jumpid' | 'linked' | 'load' | 'name' | 'quality';
  kingbattle_award: 'endrk' | 'id' | 'items' | 'startrk';
  kingbattle_segment: 'claim' | 'icon' | 'id' | 'items' | 'name' | 'nameimg';
  kingbattle_shop: 'column' | 'cost' | 'id' | 'idx' | 'items';
  league_active: 'describe' | 'digs' | 'donation' | 'help' | 'id' | 'needscore' | 'pool' | 'wares';
  league_bartizan: 'anchorx' | 'anchory' | 'buildvalue' | 'cover' | 'grid' | 'icon' | 'id' | 'name' | 'stage' | 'uiy';
  league_base: 'attrtypes' | 'attrvalue' | 'buff' | 'id' | 'personnel' | 'quality' | `power${number}`;
  league_depot:
    | 'anchorx'
    | 'anchory'
    | 'buildvalue'
    | 'everydaydepot'
    | 'grid'
    | 'icon'
    | 'id'
    | 'name'
    | 'totaldepot'
    | 'uiy';
  league_flag: 'desc' | 'icon' | 'id' | 'type' | 'unlock';
  league_fort:
    | 'anchorx'
    | 'anchory'
    | 'buildvalue'
    | 'cover'
    | 'grid'
    | 'icon'
    | 'id'
    | 'name'
    | 'people'
    | 'spy'
    | 'strength'
    | 'uiy';
  league_mine: 'anchorx' | 'anchory' | 'buildvalue' | 'crop' | 'grid' | 'icon' | 'id' | 'name' | 'type' | 'uiy';
  league_notice: 'id' | 'noticecontent';
  league_science: 'costtype' | 'desc' | 'exps' | 'icon' | 'id' | 'lvleffect' | 'name' | 'quality' | 'stage';
  league_shop: 'dedicate' | 'id' | 'limittime' | 'shopnum' | 'type';
  league_task: 'icon' | 'id' | 'linked' | 'name' | 'score' | 'times';
  league_treasure: 'dropid' | 'icon' | 'id' | 'name' | 'opentime' | 'quality';
  mail_activity: 'content' | 'id' | 'sendname' | 'title';
  mail_report: 'content' | 'icon' | 'id' | 'title';
  mail_system: 'content' | 'icon' | 'id' | 'sendname' | 'title';
  match_message: 'describe' | 'id';
  match_mission: 'describe' | 'id' | 'reward' | 'target' | 'type';
  match_shop: 'column' | 'cost' | 'id' | 'idx' | 'items';
  maze_base: 'blood' | 'clickdrop' | 'clicktime' | 'continue' | 'dropid' | 'icon' | 'id' | 'name' | 'npcid' | 'type';
  maze_hero: 'id' | 'name' | 'open' | 'skill';
  maze_herolv: 'atk' | 'id' | 'mazeexp';
  maze_levelup: 'atk' | 'id' | 'mazeexp';
  maze_model: 'id' | 'npcid';
  maze_ranking: 'desc' | 'id' | 'ranking' | 'reward';
  maze_skill: 'desc' | 'icon' | 'id' | 'name' | 'time' | 'timecd' | 'type' | 'unlock' | 'value';
  maze_stage: 'desc' | 'id' | 'reward' | 'target';
  mission_achievement:
    | 'after'
    | 'describe'
    | 'dropid'
    | 'goal'
    | 'guide'
    | 'icon'
    | 'id'
    | 'level'
    | 'linked'
    | 'mode'
    | 'num'
    | 'sequence'
    | 'type';
  mission_base:
    | 'after'
    | 'describe'
    | 'dropid'
    | 'goal'
    | 'guide'
    | 'icon'
    | 'id'
    | 'level'
    | 'linked'
    | 'mode'
    | 'num'
    | 'sequence'
    | 'type';
  mission_daily:
    | 'describe'
    | 'dropid'
    | 'goal'
    | 'icon'
    | 'id'
    | 'level'
    | 'linked'
    | 'mode'
    | 'num'
    | 'score'
    | 'sequence';
  npc_base:
    | 'addmh'
    | 'addph'
    | 'anchorbx'
    | 'anchorby'
    | 'anchorx'
    | 'anchory'
    | 'angerworld'
    | 'atkrange'
    | 'baseskill'
    | 'block'
    | 'burst'
    | 'country'
    | 'crit'
    | 'directdef'
    | 'directhurt'
    | 'dodge'
    | 'featherx'
    | 'feathery'
    | 'h5anchorx'
    | 'h5anchory'
    | 'h5icon'
    | 'h5modelleft'
    | 'h5modelright'
    | 'hit'
    | 'icon'
    | 'id'
    | 'ignoremd'
    | 'ignorepd'
    | 'img'
    | 'kind'
    | 'level'
    | 'magatk'
    | 'magdef'
    | 'modelleft'
    | 'modelright'
    | 'name'
    | 'nature'
    | 'phyatk'
    | 'phydef'
    | 'quality'
    | 'reducemh'
    | 'reduceph'
    | 'sex'
    | 'speed'
    | 'star'
    | 'tenacity'
    | 'troop';
  npc_groups:
    | 'addmh'
    | 'addph'
    | 'block'
    | 'burst'
    | 'crit'
    | 'directdef'
    | 'directhurt'
    | 'dodge'
    | 'featherids'
    | 'featherposition'
    | 'front'
    | 'hit'
    | 'icon'
    | 'id'
    | 'ignoremd'
    | 'ignorepd'
    | 'level'
    | 'magatk'
    | 'magdef'
    | 'monsterids'
    | 'name'
    | 'npclevel'
    | 'npcquality'
    | 'npcstar'
    | 'phyatk'
    | 'phydef'
    | 'position'
    | 'reducemh'
    | 'reduceph'
    | 'skilllv'
    | 'tenacity'
    | 'troop';
  npc_ratio:
    | 'addmh'
    | 'addph'
    | 'block'
    | 'burst'
    | 'crit'
    | 'directdef'
    | 'directhurt'
    | 'dodge'
    | 'hit'
    | 'ignoremd'
    | 'ignorepd'
    | 'level'
    | 'magatk'
    | 'magdef'
    | 'phyatk'
    | 'phydef'
    | 'reducemh'
    | 'reduceph'
    | 'tenacity'
    | 'troop';
  plot_base: 'cid' | 'describe' | 'drop' | 'goal' | 'id' | 'level' | 'linked' | 'num' | 'type';
  plot_chapter: 'condition' | 'describe' | 'drop' | 'id' | 'next' | 'scenetitle' | 'subtitle' | 'title';
  plot_chatnpc: 'icon' | 'id' | 'name';
  plot_script: 'chatnpc' | 'id' | 'oid' | 'word';
  production_base: 'id' | 'itemid' | 'needitem' | 'needlv' | 'time';
  production_shop: 'cost' | 'id' | 'shopnum' | 'type';
  rank_base: 'key' | 'num' | 'title';
  rank_rank: 'id' | 'name' | 'show' | 'sort' | 'type';
  recharge_base:
    | 'channel'
    | 'desc'
    | 'doublerebate'
    | 'doublerebatecount'
    | 'extendmoney'
    | 'gold'
    | 'icon'
    | 'money'
    | 'pid'
    | 'price'
    | 'type';
  science_base: 'icon' | 'id' | 'maxlv' | 'name' | 'rank' | 'row' | 'type';
  science_college:
    | 'buffid'
    | 'desc'
    | 'farmcost'
    | 'gemcost'
    | 'id'
    | 'ironcost'
    | 'limitlv'
    | 'scienceid'
    | 'sciencelv'
    | 'stonecost'
    | 'strength'
    | 'unlock'
    | 'uptime'
    | 'woodcost';
  shop_base: 'cost' | 'icon' | 'id' | 'item' | 'kind' | 'level' | 'name' | 'num';
  shop_honorshop: 'cost' | 'icon' | 'id' | 'item' | 'name' | 'num';
  shop_quickpurchase: 'id' | 'item' | 'title' | 'top' | 'type';
  shop_ranshop: 'cost' | 'discount' | 'icon' | 'id' | 'item' | 'kind' | 'name' | 'num';
  shop_shareshop: 'cost' | 'icon' | 'id' | 'item' | 'level' | 'name' | 'num';
  skill_artifact: 'desc' | 'descvalue' | 'form' | 'id';
  skill_base:
    | 'anchorx'
    | 'anchory'
    | 'bullets'
    | 'cost'
    | 'desc'
    | 'descget'
    | 'desclv'
    | 'descvalue'
    | 'form'
    | 'hittime'
    | 'icon'
    | 'id'
    | 'kind'
    | 'model'
    | 'modeltype'
    | 'name'
    | 'remote'
    | 'scale'
    | 'shake'
    | 'skillid'
    | 'skilltype'
    | 'sound'
    | 'type';
  skill_devices: 'buff' | 'desc' | 'descvalue' | 'icon' | 'id' | 'name';
  skill_effect:
    | 'anchorx'
    | 'anchory'
    | 'bufficon'
    | 'buffparm'
    | 'flytext'
    | 'id'
    | 'judge'
    | 'model'
    | 'modeltype'
    | 'playmode'
    | 'rule'
    | 'type'
    | 'value1';
  skill_subskill:
    | 'anchorx'
    | 'anchory'
    | 'bufficon'
    | 'buffparm'
    | 'flytext'
    | 'id'
    | 'judge'
    | 'model'
    | 'modeltype'
    | 'playmode'
    | 'scale'
    | 'sound'
    | 'type'
    | 'value1';
  snowman_base: 'anchorx' | 'anchory' | 'group' | 'icon' | 'id' | 'level' | 'name' | 'show' | 'uiy';
  snowman_tip: 'arms' | 'backdrop' | 'id' | 'nature' | 'picture' | 'recommend' | 'skill';
  store_show: 'id' | 'itemtype' | 'probability' | 'reward' | 'type';
  teamwar_base: 'condition' | 'desc' | 'drop' | 'hero' | 'id' | 'monsters' | 'name' | 'open' | 'show';
  tips_base: 'content' | 'id';
  tips_help: 'content' | 'id';
  tips_helpcenter: 'content' | 'desc' | 'hiding' | 'id' | 'interfaceid' | 'name' | 'second' | 'system';
  tips_hint: 'content' | 'id';
  tips_interface: 'content' | 'icon' | 'id' | 'name' | 'systemid';
  tips_push: 'content' | 'id' | 'system';
  tips_soldier: 'content' | 'id' | 'start' | 'tip_index' | 'type';
  tribes_boss:
    | 'anchorx'
    | 'anchory'
    | 'dropid'
    | 'firstreward'
    | 'group'
    | 'icon'
    | 'id'
    | 'level'
    | 'name'
    | 'show'
    | 'spy'
    | 'uiy';
  tribes_mission: 'describe' | 'id' | 'linked' | 'num' | 'reward' | 'step';
  tribes_npc:
    | 'anchorx'
    | 'anchory'
    | 'dropid'
    | 'firstreward'
    | 'group'
    | 'icon'
    | 'id'
    | 'level'
    | 'name'
    | 'show'
    | 'spy'
    | 'uiy';
  tribes_shop: 'cost' | 'id' | 'limittime' | 'shopnum';
  wanted_npc:
    | 'anchorx'
    | 'anchory'
    | 'dropid'
    | 'firstreward'
    | 'group'
    | 'icon'
    | 'id'
    | 'level'
    | 'name'
    | 'show'
    | 'spy'
    | 'type'
    | 'uiy';
  warorder_level: 'award' | 'exaward' | 'exp' | 'id' | 'level' | 'show' | 'ver';
  warorder_mission: 'complete' | 'describe' | 'id' | 'linked' | 'mode' | 'num' | 'reward' | 'ver' | 'week';
  warorder_shop: 'cost' | 'id' | 'shopnum' | 'ver';
  warorder_up: 'desc' | 'id' | 'recharge' | 'type' | 'ver';
  weixin_subscribe: 'id' | 'ishide' | 'subscribeid' | 'ticktext';
  world_adornment: 'anchorx' | 'anchory' | 'coordinate' | 'grid' | 'icon' | 'id';
  world_block: 'coordinate' | 'ground' | 'id' | 'name' | 'rebels' | 'sites' | 'special';
  world_camp: 'anchorx' | 'anchory' | 'dropid' | 'group' | 'icon' | 'id' | 'level' | 'name' | 'show' | 'spy' | 'uiy';
  world_city:
    | 'allreward'
    | 'anchorx'
    | 'anchory'
    | 'armynum'
    | 'attackreward'
    | 'citybuff'
    | 'cityicon'
    | 'coordinate'
    | 'durable'
    | 'grid'
    | 'group'
    | 'id'
    | 'kind'
    | 'map'
    | 'name'
    | 'prefect'
    | 'prefectreward'
    | 'uiy';
  world_head: 'anchorx' | 'anchory' | 'dropid' | 'group' | 'icon' | 'id' | 'level' | 'name' | 'show' | 'spy' | 'uiy';
  world_mine: 'anchorx' | 'anchory' | 'crop' | 'icon' | 'id' | 'level' | 'name' | 'spy' | 'type' | 'uiy';
  world_rebel:
    | 'anchorx'
    | 'anchory'
    | 'dropid'
    | 'firstreward'
    | 'group'
    | 'icon'
    | 'id'
    | 'level'
    | 'name'
    | 'show'
    | 'spy'
    | 'uiy';
  world_search: 'defaultrng' | 'id' | 'range';
  zhangjiao_boss:
    | 'anchorx'
    | 'anchory'
    | 'dropid'
    | 'firstreward'
    | 'group'
    | 'icon'
    | 'id'
    | 'level'
    | 'name'
    | 'show'
    | 'spy'
    | 'uiy';
  zhangjiao_mission: 'describe' | 'id' | 'linked' | 'num' | 'reward' | 'step';
  zhangjiao_npc:
    | 'anchorx'
    | 'anchory'
    | 'dropid'
    | 'firstreward'
    | 'group'
    | 'icon'
    | 'id'
    | 'level'
    | 'name'
    | 'show'
    | 'spy'
    | 'uiy';
}

export interface Settings {
  activity_init: 'jumpLv' | 'showTime';
  answer_init: 'grade' | 'maxNum' | 'maximum' | 'obtain';
  arena_init:
    | 'CDCosts'
    | 'addItgFail'
    | 'addItgWin'
    | 'fightBuyCosts'
    | 'fightCD'
    | 'fightInitCount'
    | 'itgExcs'
    | 'luckyNum'
    | 'luckyRange'
    | 'npc'
    | 'npcIcon'
    | 'rankNum'
    | 'refcost'
    | 'refresh';
  armor_init: 'armorNumber' | 'attribute' | 'lastLv' | 'needMoney' | 'openLv' | 'storeMap' | 'strprob';
  artifact_init: 'effectAdd' | 'needMoney';
  avatar_init:
    | 'Fblevel'
    | 'armyNum'
    | 'buyOrders'
    | 'buyPower'
    | 'convertMoney'
    | 'exchangeMax'
    | 'frontOpen'
    | 'gainResource'
    | 'goldExchangeRate'
    | 'howToPlay'
    | 'nameChange'
    | 'nameMax'
    | 'nameMin'
    | 'ordersLimit'
    | 'ordersMax'
    | 'ordersPrice'
    | 'powerLimit'
    | 'powerPrice'
    | 'scoreAbsdef'
    | 'scoreAbshurt'
    | 'scoreAtk1'
    | 'scoreAtk2'
    | 'scoreBlock'
    | 'scoreBurst'
    | 'scoreCrit'
    | 'scoreCritRate'
    | 'scoreDef1'
    | 'scoreDef2'
    | 'scoreDemag'
    | 'scoreDephy'
    | 'scoreDod'
    | 'scoreHit'
    | 'scoreInmagdef'
    | 'scoreInphydef'
    | 'scoreLevel'
    | 'scoreParm'
    | 'scoreRisemag'
    | 'scoreRisephy'
    | 'scoreSkill'
    | 'scoreSpeed'
    | 'scoreTou'
    | 'scoreTrp'
    | 'signLength'
    | 'signOpen'
    | 'soldierSpeed'
    | 'standbyLock'
    | 'standbyOver'
    | 'standbyTime'
    | 'talentActivate'
    | 'talentOpen'
    | 'talentReset'
    | 'talkCD'
    | 'talkOpen'
    | 'talkShow'
    | 'teamlvMax'
    | 'troopsOpen'
    | 'unlockTime';
  book_init: 'addRatio' | 'bingliShow' | 'bookNum' | 'percentRatio' | 'slotNum' | 'universalPiece' | 'valueRatio';
  boss_init:
    | 'attackDrop'
    | 'challengeCD'
    | 'hurtRankAwards'
    | 'move'
    | 'stormCD'
    | 'stormCost'
    | 'timeCost'
    | 'timesRankAwards'
    | 'wran';
  build_init:
    | 'adviserCost'
    | 'archerCost'
    | 'baseSpeed'
    | 'buyQueue'
    | 'buyrelive'
    | 'cavalryCost'
    | 'cureRatio'
    | 'cureSpeed'
    | 'executeBuff'
    | 'infantryCost'
    | 'labourYield'
    | 'queueTime'
    | 'ransomCost'
    | 'ransomDes'
    | 'ransomLimit'
    | 'ransomMin'
    | 'ransomParm'
    | 'reProTime'
    | 'recoverHalf'
    | 'recoverLittle'
    | 'recoverPro'
    | 'reliveLevel'
    | 'reliveLimit'
    | 'relivePrice'
    | 'reliveQuality'
    | 'reliveStar'
    | 'shipTime'
    | 'timeSpeed'
    | 'tipsStop';
  camp_init: 'killLimit' | 'persRankAwards' | 'pointRankAwards';
  challenge_init:
    | 'easyStarRate'
    | 'hardStarRate'
    | 'mediumStarRate'
    | 'playTimes'
    | 'pointRankAwards'
    | 'reduceStar'
    | 'sweepNum';
  chat_init: 'gapTime' | 'giftLimit' | 'giftNotice' | 'giftNum' | 'rollSpeed' | 'sendName';
  crossleg_init: 'buffIcon' | 'dayOfWeek' | 'fireWar' | 'joinLegHour' | 'legReward' | 'titleId' | 'winReward';
  devices_init: 'levelUp' | 'percentRatio' | 'slotLv' | 'valueRatio' | 'warhouseNum';
  dongzhuo_init: 'killLimit' | 'pointRankAwards';
  dragon_init:
    | 'buyCost'
    | 'edLate'
    | 'endDialogue'
    | 'hardCost'
    | 'hardShow'
    | 'heroLock'
    | 'herotalk'
    | 'moveTime'
    | 'opLate'
    | 'performance'
    | 'prologueTalk'
    | 'setSkip'
    | 'showLate'
    | 'skillLate'
    | 'skip'
    | 'talkTime';
  dragonboat_init:
    | 'angleCoor'
    | 'boatDay'
    | 'boatLv'
    | 'boatTime'
    | 'boatVolume'
    | 'directionCD'
    | 'finishCoo'
    | 'groupSize'
    | 'mapA'
    | 'mapB'
    | 'mapC'
    | 'openDay'
    | 'rankNum'
    | 'returnTime'
    | 'skillCD'
    | 'speed'
    | 'starCoo';
  drill_init: 'buyCost' | 'needVIP' | 'raidTime' | 'timeChallenge';
  equip_init: 'addContent' | 'needMoney' | 'strprob';
  expedite_init: 'goodsNum' | 'recordCount' | 'refCost';
  feather_init: 'appraisal' | 'findings' | 'needMoney' | 'reTime' | 'soulDepot' | 'summon1' | 'summon2' | 'wingDepot';
  fight_init:
    | 'angerTime'
    | 'angerTop'
    | 'bloodTime'
    | 'crtIncRto'
    | 'featherShow'
    | 'fightSpeed1'
    | 'fightSpeed2'
    | 'fightTime'
    | 'judgeLate'
    | 'leftAngle'
    | 'loadParm'
    | 'noFightSoldier'
    | 'rightAngle'
    | 'scienceTime';
  godsuit_init:
    | 'buy'
    | 'deblocking'
    | 'expend'
    | 'label'
    | 'limit'
    | 'lock'
    | 'max'
    | 'name'
    | 'percentRatio'
    | 'valueRatio';
  hero_init:
    | 'exchange'
    | 'forceParm'
    | 'hide'
    | 'leadParm'
    | 'levelMax'
    | 'materialShow'
    | 'natureTxt'
    | 'openArtifact'
    | 'openEquip'
    | 'openSkill'
    | 'qualityAdv'
    | 'qualityMax'
    | 'skillLvMax'
    | 'soulAdv'
    | 'starMax'
    | 'trickParm';
  invade_init: 'giftShow' | 'leagueRankAwards' | 'people' | 'personalRankAwards';
  kingbattle_init:
    | 'EstimatedTime'
    | 'OverTime'
    | 'arrayTime'
    | 'cpuRange'
    | 'cpuTime'
    | 'cycle'
    | 'fetterLV'
    | 'fightNumAward'
    | 'heroTime'
    | 'matchLevel'
    | 'matchQuality'
    | 'matchStar'
    | 'npcIcon'
    | 'npcTime'
    | 'recordCount'
    | 'refcost'
    | 'tipsRange'
    | 'userTime'
    | 'waitingTime';
  league_init:
    | 'activeResourcesCD'
    | 'addBuff'
    | 'buildNum'
    | 'chatColor'
    | 'deputyLeaderPower'
    | 'donate'
    | 'donateLimit'
    | 'elitePower'
    | 'foundCost'
    | 'goldDig'
    | 'goldNum'
    | 'goldOpen'
    | 'goldOpenTime'
    | 'goldReNum'
    | 'impeach'
    | 'leaderPower'
    | 'mailTimes'
    | 'massesPower'
    | 'powerName'
    | 'scienceNum'
    | 'unionEnounce'
    | 'unionNameMax'
    | 'unionNameMin'
    | 'unionNotice'
    | 'unionRename';
  legwar_init: 'applyNum' | 'buffIcon' | 'dayOfWeek' | 'fireWar' | 'legReward' | 'titleId' | 'winReward';
  mail_init: 'contentMaxNum' | 'keepNum' | 'mailTime' | 'titleMaxNum';
  match_init: 'campReward' | 'dispatch' | 'fightBuyCosts' | 'march' | 'rankReward' | 'reviveCost' | 'winReward';
  maze_init: 'attackTime' | 'damTime' | 'enterTime' | 'rankMax' | 'rewardTime' | 'scoreNum' | 'scorePrice';
  mission_init: 'awardJump' | 'dailyTask' | 'lateMission' | 'progress' | 'tipsKind' | 'tipsTime';
  plot_init: 'beginsAfter' | 'force' | 'rollSet';
  production_init: 'levels' | 'produceMax' | 'ranCost' | 'splitReturn' | 'splitReturnBook' | 'timeSpeed';
  rank_init: 'length' | 'refresh';
  science_init: 'timeSpeed';
  shop_init: 'buyMax' | 'ranCost' | 'ranshopTimes';
  snowman_init: 'boxLimit' | 'rankAwards';
  social_init:
    | 'blackListMaxLimit'
    | 'enemyListMaxLimit'
    | 'friendNum'
    | 'getPowerMaxLimit'
    | 'renovateTime'
    | 'sendPowerMaxLimit'
    | 'sendPowerOnce';
  store_init:
    | 'comCoin'
    | 'comDrop'
    | 'comTime'
    | 'devicesDrop'
    | 'devicesItemCost'
    | 'freeTime'
    | 'goodCoin'
    | 'goodDrop'
    | 'jadeCoin'
    | 'jadeDrop'
    | 'jadeOpen'
    | 'promised'
    | 'quality';
  teamwar_init: 'autoTime' | 'buyCost' | 'faceTime' | 'fullTime' | 'rankAward' | 'reportMax' | 'timeChallenge';
  tribes_init: 'killLimit' | 'persRankAwards' | 'pointRankAwards';
  wanted_init: 'killLimit' | 'pointRankAwards';
  warorder_init: 'openLevel';
  world_init:
    | 'area'
    | 'areaCenter'
    | 'blockRange'
    | 'buffIcon'
    | 'collectMax'
    | 'displayTime'
    | 'encircleFightCost'
    | 'encircleMonsterCost'
    | 'encircleTime'
    | 'eventOpen'
    | 'firePercent'
    | 'foodArmyCost'
    | 'foodTimeCost'
    | 'forbidAttack'
    | 'gatherNum'
    | 'leagueRankAwards'
    | 'marchBaseTime'
    | 'marchUnitTime'
    | 'npcPosition'
    | 'npcdtime'
    | 'personalRankAwards'
    | 'positionName'
    | 'searchX'
    | 'searchY'
    | 'showLevel'
    | 'singleFightCost'
    | 'singleMonsterCost'
    | 'smokePercent'
    | 'stopProduction'
    | 'titleId'
    | 'warnTime'
    | 'wolrdXY';
  zhangjiao_init: 'boxLimit' | 'openLevel' | 'pointRankAwards';
}
