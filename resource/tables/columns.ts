// Written by itself whenever the tables or texts have changed.

export interface Columns {
  activity_addrecharge: { stages: string; ver: number };
  activity_base: {
    banner: string;
    describe: string;
    icon: string;
    id: number;
    line?: string;
    name: string;
    order: number;
    otherparam?: string;
    screeneffect: number;
    screenicon?: string;
    type: number;
    ver: number;
  };
  activity_chicken: { cost: string; id: number; power: number; time: string; ver: number };
  activity_clock: { cycle: number; day: number; reward: string; supplement: string; ver: number; vip: number };
  activity_collection: { id: number; picture: string; pid: string; time: number; type: number; ver: number };
  activity_consume: { cid: number; stages: string; ver: number };
  activity_daygift: {
    icon: string;
    id: number;
    packname: string;
    pid: string;
    reward: string;
    type: number;
    ver: number;
  };
  activity_dragonrank: { ranks: string; ver: number };
  activity_eliminate: {
    [name: `show${number}`]: string;
    award: string;
    currency: number;
    factor: number;
    fragmen: string;
    freetimes: number;
    mission: string;
    rank: string;
    reward: string;
    show: number;
    spend: number;
    supply: string;
    ver: number;
    weight: string;
  };
  activity_explore: {
    condition: number;
    drop: string;
    freeTime: number;
    icon: string;
    integral: string;
    rankshow: number;
    reward: string;
    singleCost: string;
    tenCost: string;
    ver: number;
  };
  activity_feat: { ranks: string; stages: string; ver: number };
  activity_fragment: { hero: number; nowprice: number; orgprice: number; reward: string; taskid: number; type: number };
  activity_fund: { boxes: string; condition: string; pid: string; target: string; ver: number };
  activity_gather: { lim: number; ranks: string; stages: string; ver: number };
  activity_giftdragon: {
    discount: number;
    id: number;
    orgprice: number;
    pid: string;
    reward: string;
    taskid: number;
    text: string;
  };
  activity_giftkey: { id: number; key: string; reward: string; ver: number };
  activity_giftlord: {
    discount: number;
    id: number;
    orgprice: number;
    pid: string;
    reward: string;
    target: number;
    taskid: number;
  };
  activity_giftpalace: {
    discount: number;
    disprice: string;
    gold: string;
    id: number;
    orgprice: string;
    reward: string;
    target: number;
    taskid: number;
  };
  activity_goldcoin: { id: number; proportion: string };
  activity_hero: {
    describe: string;
    dropid: number;
    linked: string;
    mode: number;
    num: number;
    target: number;
    taskid: number;
    ver: number;
  };
  activity_intend: {
    describe: string;
    dropid: number;
    linked: string;
    mode: number;
    num: number;
    target: number;
    taskid: number;
    ver: number;
  };
  activity_market: {
    discount: number;
    disprice: number;
    id: number;
    num: number;
    orgprice: number;
    packname: string;
    resource: number;
    reward: string;
    type: number;
    ver: number;
  };
  activity_monthcard: {
    [name: `des${number}`]: string;
    cycle: number;
    icon: string;
    id: number;
    name: string;
    pid: string;
    reward: string;
    sort: number;
    ver: number;
  };
  activity_newdraw: { artifact: string; cost: string; hero: string; herotime: number; ver: number };
  activity_palace: { stages: string; ver: number };
  activity_payfragment: {
    hero: number;
    nowprice: number;
    orgprice: number;
    pid: string;
    reward: string;
    taskid: number;
  };
  activity_paystore: {
    discount?: number;
    disprice?: number;
    id: number;
    num: number;
    orgprice?: number;
    packname: string;
    pid?: string;
    reward: string;
    type: number;
    ver: number;
  };
  activity_recharge: { stages: string; ver: number };
  activity_redbag: { stages: string; ver: number };
  activity_sale: {
    discount?: number;
    disprice?: number;
    id: number;
    num: number;
    orgprice?: number;
    packname: string;
    resource?: number;
    reward: string;
    type: number;
    ver: number;
  };
  activity_sevenday: {
    day: number;
    describe: string;
    dropid: number;
    linked?: string;
    mode: number;
    num: number;
    target: number;
    taskid: number;
    tasktype: number;
    typename: string;
    ver: number;
  };
  activity_strengthrank: { otherRank: string; ranks: string; stages: string; ver: number };
  activity_tasks: {
    describe: string;
    dropid: number;
    linked: string;
    mode: number;
    num: number;
    target: number;
    taskid: number;
    ver: number;
  };
  activity_travel: {
    [name: `desc${number}`]: string;
    extra: string;
    freetimes: number;
    mission: string;
    rankdesc: string;
    reward: string;
    spend: string;
    task: string;
    ver: number;
  };
  activity_turntable: { id: number; item: number; num: number; ver: number; weight: number };
  activity_wing: { discount: number; disprice: string; id: number; num: number; reward: string; ver: number };
  altar_base: {
    chapterid: number;
    cost: number;
    desc: string;
    drop: number;
    icon: string;
    id: number;
    monsters: number;
    name: string;
    show: string;
  };
  altar_chapter: { backpic: string; desc: string; id: number; name: string };
  angerworld_base: {
    bg: string;
    bgax: number;
    bgay: number;
    id: number;
    leaps?: number;
    world: string;
    worldax: number;
    worlday: number;
  };
  answer_principal: { answera: string; answerb: string; id: number; question: string; right: number };
  answer_question: { answera: string; answerb: string; answerc: string; id: number; question: string; right: number };
  arena_award: { endrk: number; id: number; items: string; startrk: number };
  arena_lucky: { id: number; items: string };
  arena_npc: { endrk: number; id: number; monsters: string; startrk: number };
  arena_region: { endrk: number; id: number; startrk: number; steps: string };
  arena_sectionreward: { endrk: number; id: number; items: string; startrk: number };
  arena_shop: { column: number; cost: string; id: number; idx: number; items: string };
  armor_base: {
    attr: number;
    attrtype: number;
    desc: string;
    exp: number;
    growvalue: number;
    icon: string;
    id: number;
    location: number;
    name: string;
    quality: number;
    splitdrop: string;
    value: number;
  };
  armor_level: { [name: `exp${number}`]: number; id: number };
  armor_suit: { attr: string; desc: string; id: number; lv: number; num: number; quality: number };
  artifact_base: {
    [name: `lv${number}`]: string;
    attribute: string;
    bigicon: string;
    desc: string;
    icon: string;
    id: number;
    kind: number;
    levelparm: number;
    name: string;
    quality: number;
    skill: number;
    star: number;
    strexp: number;
  };
  artifact_level: { exp: number; level: number };
  artifact_quality: { [name: `split${number}`]: string; name: string; quality: number; strengmax: number };
  attribute_base: { desc: string; icon: string; id: number; name: string; show: number; staricon: string };
  avatar_box: {
    goal?: number;
    icon: string;
    id: number;
    mode?: number;
    num?: number;
    showgroup: number;
    showname: string;
    tips: string;
    uiy: number;
  };
  avatar_details: { buff?: string; id: number; name: string; officertype?: number; showtype: number; type: number };
  avatar_free: { condition: string; describe: string; id: number; linked: string; weig1: number };
  avatar_icon: {
    colour: number;
    icon: string;
    id: number;
    img: string;
    showgroup: number;
    showname: string;
    tips: string;
  };
  avatar_levelup: { exp: number; getpower: number; id: number; powermax: number; spy: string; strength: number };
  avatar_name: { first: string; id: number; last?: string; mid?: string };
  avatar_open: {
    condition?: string;
    desc?: string;
    icon2?: string;
    icon?: string;
    id: number;
    kind: number;
    name: string;
    open: string;
    order: number;
    skill: string;
  };
  avatar_prestige: { id: number; item: string; limitlv: number; presattrs: string; showpro: number; strength: number };
  avatar_prosperity: {
    anchorx: number;
    anchory: number;
    cityicon: string;
    firesize: number;
    level: number;
    produce: number;
    troops: number;
    uiy: number;
    value: number;
  };
  avatar_rank: {
    icon: string;
    limitlv: number;
    limitnum: number;
    mexp: number;
    name: string;
    rankattrs: string;
    ranklv: number;
    reward: string;
    strength: number;
  };
  avatar_talent: {
    buffid?: number;
    id: number;
    numcost: number;
    strength: number;
    talentid: number;
    talentlv: number;
    unlock?: string;
  };
  avatar_talentshow: {
    desc: string;
    icon: string;
    maxlv: number;
    name: string;
    parm: string;
    rank: number;
    row: number;
    talentid: number;
    type: number;
  };
  avatar_title: {
    color: string;
    desc: string;
    goal?: number;
    icon: string;
    id: number;
    mode?: number;
    name: string;
    num?: number;
    show: number;
  };
  avatar_vip: {
    bookprob: number;
    bulidspeed: number;
    buyarena: number;
    buydrill: number;
    buyelite: number;
    buyenemy: number;
    buyhard: number;
    buyorders: number;
    canraid: number;
    describe: string;
    exp: number;
    expedreset: number;
    giftdrop: number;
    giftid: number;
    giftprice: number;
    icon: string;
    lv: number;
    nowprice: number;
    orgprice: number;
    prestigeprob: number;
    producenum: number;
    quality: number;
    queuenum: number;
    quizsoon: number;
    rebelnum: number;
    sciencespeed: number;
    summon2: number;
    teambuy: number;
    trainqueue: number;
    trapnum: number;
  };
  book_base: {
    arms: number;
    attrtypes: string;
    desc: string;
    icon: string;
    id: number;
    initvalue: string;
    name: string;
    piece: number;
    pieceid: number;
    position: number;
    quality: number;
    show: string;
    splitdrop: string;
    strengcoe: number;
  };
  book_reform: { [name: `requireditem${number}`]: string; id: number };
  book_slot: { icon: string; levels: string; name: string; picture: string; type: number };
  book_strprob: { [name: `qua${number}`]: number; [name: `quart${number}`]: number; id: number };
  boss_base: { group: string; id: number; killdrop: number };
  buff_base: {
    desc: string;
    effectid: string;
    icon: string;
    id: number;
    name: string;
    overid: string;
    quality: number;
    time?: number;
  };
  buff_effect: { effect: number; effecttype: number; id: number; value: number };
  buff_effecttype: { id: number; type: number };
  build_base: {
    des: string;
    id: number;
    in_farm: number;
    in_gem: number;
    in_iron: number;
    in_stone: number;
    in_wood: number;
    introduction?: string;
    islevel: number;
    location: number;
    maxlv: number;
    name: string;
    open: string;
    re_iron: number;
    re_stone: number;
    re_wood: number;
    reformdes?: string;
    reformlv: number;
    remove: number;
    show: number;
    sto_farm: number;
    sto_gem: number;
    sto_iron: number;
    sto_stone: number;
    sto_wood: number;
    strengthpram: number;
    type: number;
    uplimit?: string;
  };
  build_data: {
    barracks: number;
    buildlimit?: string;
    devuplimit: string;
    exchangemax: number;
    feather: number;
    feathercost: string;
    featherspeed: number;
    featheruplimit: string;
    freecd: number;
    freetimes: number;
    hospital: number;
    id: number;
    increase: number;
    open: string;
    playlv: number;
    producespeed: number;
    protect: number;
    reduce: number;
    relivenum: number;
    slotnum: number;
    storage: number;
    strength: number;
    strreduction: number;
    summon1: number;
    trainlimit: number;
    trainspeed: number;
  };
  build_decorate: {
    anchorx: number;
    anchory: number;
    bgimg: string;
    consume?: string;
    icon: string;
    id: number;
    jhdesc: string;
    model: string;
    name: string;
    ownbuff?: number;
    sydesc: string;
    titimg?: number | string;
    usebuff?: number;
  };
  build_jail: {
    capparm: number;
    captive: number;
    escapeparm: number;
    labour: number;
    level: number;
    tokenlimit: number;
  };
  build_location: { islevel: number; location: number; open: string; remove: number; show: number; typeid: string };
  build_officer: {
    classify: number;
    id: number;
    inid?: number;
    inparm?: number;
    military?: string;
    name: string;
    open: string;
    type: number;
  };
  build_officertype: {
    desc: string;
    icon: string;
    iconratio: number;
    id: number;
    name: string;
    open?: string;
    type: number;
  };
  build_reform: { effect: string; id: number };
  build_ship: { [name: `group${number}`]: number; id: number; show: string };
  build_time: { [name: `time${number}`]: number; id: number };
  build_trap: {
    icon: string;
    id: number;
    level: number;
    magatk: number;
    magdef: number;
    name: string;
    phyatk: number;
    phydef: number;
    quality: number;
    resoucost: string;
    strength: string;
    time: number;
    trp: number;
    type: number;
    walllv: number;
  };
  build_wall: { helpdefen: number; produce: number; trapnum: number; wall: number };
  camp_boss: {
    anchorx: number;
    anchory: number;
    dropid?: number | string;
    firstreward?: number | string;
    group: number;
    icon: string;
    id: number;
    level: number;
    name: string;
    show: string;
    spy: string;
    type: number;
    uiy: number;
  };
  camp_mission: { describe: string; id: number; num: number; reward: string; step?: number | string; type: number };
  camp_npc: {
    anchorx: number;
    anchory: number;
    dropid?: number | string;
    firstreward?: number | string;
    group: number;
    icon: string;
    id: number;
    level: number;
    name: string;
    show: string;
    spy: string;
    type: number;
    uiy: number;
  };
  challenge_base: {
    boss: number;
    chapterid: number;
    drop: number;
    heronum: string;
    id: number;
    monsters: string;
    order: number;
    shop: number;
  };
  challenge_chapter: { drop: number; id: number; name: string; openlv: number; showdrop: string };
  challenge_shop: {
    addvalue: number;
    attribute: number;
    icon: string;
    id: number;
    price: number;
    stage?: number | string;
  };
  chat_auto_speak: { id: number; jump?: number; noticecontent: string; type: number };
  chat_base: { icon: string; id: number; maxchar: number; needlevel?: number; needtime: number; recordcount: number };
  chat_emo_new: { id: number; imgname: string; name_chi: string; orid: number };
  chat_horn: { gaptime: number; id: number; limitchar: number; rolltime: number; skin: string };
  chat_notice: {
    ends?: number;
    id: number;
    jump?: number;
    lasts?: number;
    noticecontent: string;
    times: number;
    type: number;
  };
  chat_share: { id: number; jump?: number; noticecontent: string; type: number };
  devices_base: {
    attr: string;
    bigicon: string;
    desc: string;
    icon: string;
    id: number;
    model: string;
    name: string;
    piece: number;
    pieceid: number;
    quality: number;
    skillgroup: number;
    splitdrop: number;
    strengadd: string;
    type: number;
  };
  devices_skillstr: { id: number; quality: number; skilllevel: number; strength: number };
  devices_starprob: { id: number; starcost: string; starpram: string };
  devices_strprob: { cost: string; id: number; level: number; quality: number };
  devices_suit: {
    attr: string;
    desc: string;
    equipnum: number;
    id: number;
    level: number;
    starlv: number;
    type: number;
  };
  dongzhuo_boss: {
    anchorx: number;
    anchory: number;
    dropid: number;
    firstreward?: number | string;
    group: number;
    icon: string;
    id: number;
    level: number;
    name: string;
    show: string;
    spy: string;
    uiy: number;
  };
  dongzhuo_mission: { describe: string; id: number; num: number; reward: string; step?: number | string };
  dongzhuo_npc: {
    anchorx: number;
    anchory: number;
    dropid: number;
    firstreward?: number | string;
    group: number;
    icon: string;
    id: number;
    level: number;
    name: string;
    show: string;
    spy: string;
    uiy: number;
  };
  dragon_base: {
    backpic: string;
    canrepeat: number;
    cansweep: number;
    chapterid: number;
    closestar: number;
    cost: number;
    dead?: number;
    desc: string;
    ending?: string;
    enemy?: number;
    firstdrop: number;
    heroexp: number;
    heroshow?: number;
    icon: string;
    id: number;
    key: string;
    leadexp: number;
    lockon?: number;
    miscondition?: number;
    mission?: number;
    monsters: number;
    name: string;
    next?: number;
    normaldrop: number;
    npc?: number;
    num: string;
    opening?: string;
    prepose?: string;
    raiddrop: number;
    step?: number;
    time: number;
    type: number;
  };
  dragon_chapter: {
    backpic: string;
    batscene: string;
    clearicon: number;
    desc: string;
    firstpost: number;
    id: number;
    lastpost: number;
    name: string;
    next: number;
    openlv: number;
    previous: number;
    stagescene: string;
    starnum: number;
    starreward?: string;
    type: number;
  };
  dragon_dialogue: {
    chatbox: number;
    id: number;
    location?: number | string;
    name: string;
    pitcher: string;
    word: string;
  };
  dragon_helpstep: { icon: string; id: number; name: string; open: number; step: number };
  dragonboat_map: { brl: string; id: number; rl: string; weight: number };
  dragonboat_rank1: { award: string; id: number; rank: string };
  dragonboat_rank2: { award: string; id: number; rank: number };
  dragonboat_skill: { explain: string; icon: string; id: number };
  drill_base: {
    chapterid: number;
    desc: string;
    drop: number;
    hero: number;
    id: number;
    monsters: number;
    name: string;
    show: string;
  };
  drill_chapter: { desc: string; id: number; name: string; open: string };
  drop_base: {
    [name: `id${number}`]: number | undefined;
    [name: `isg${number}`]: number | undefined;
    [name: `num${number}`]: number | undefined;
    [name: `weig${number}`]: number | undefined;
    id: number;
  };
  drop_group: { gid: number; id: number; num: number };
  equip_attach: { attribute: number; basevalue: string; id: number; strengvalue: string; type: number };
  equip_ebase: {
    attrweight?: string;
    desc: string;
    icon: string;
    id: number;
    kind: number;
    name: string;
    numberweight: string;
    quality: number;
    show: number;
    splitdrop: string;
    strexp: number;
    suitid?: string;
    type: number;
    weight: string;
  };
  equip_level: { [name: `exp${number}`]: number; levelid: number };
  equip_suit: { attr: string; desc: string; equipnum: number; icon: string; id: number; name: string; quality: string };
  expedite_chat: { id: number; word: string };
  expedite_goods: { buymax: number; cost: string; id: string; place: number };
  expedite_outpost: { drop: number; id: number; monsters: number; name: string; order: number; region: number };
  expedite_region: { id: number; level: string };
  feather_attr: { attribute: number; id: number; type: number };
  feather_base: {
    anchorx: number;
    anchory: number;
    attrs: string;
    desc: string;
    icon: string;
    id: number;
    model: string;
    name: string;
    piece: number;
    pieceid: number;
    quality: number;
    show: string;
    skills: string;
    slot: number;
    splitdrop: number;
    star: string;
    type: number;
    wingtype: number;
  };
  feather_level: { [name: `exp${number}`]: number; id: number };
  feather_soul: {
    attr: number;
    attrtype: number;
    desc: string;
    exp: number;
    growvalue: number;
    icon: string;
    id: number;
    name: string;
    quality: number;
    type: number;
    value: number;
  };
  fight_arms: { anchorx: number; anchory: number; id: number; modelleft: string; modelright: string; strength: number };
  fight_nature: { id: number; restrain: number };
  fight_scoreregion: { id: number; value: string };
  godsuit_attach: {
    attribute: number;
    basis: string;
    id: number;
    lv: number;
    quality: number;
    star: string;
    type: number;
    value: number;
  };
  godsuit_base: {
    [name: `compose${number}`]: number | string | undefined;
    basis: string;
    consume?: string;
    drop: number;
    grade: number;
    icon: string;
    id: number;
    name: string;
    position: number;
    quality: number;
    star: string;
  };
  godsuit_chains: { addition: string; desc: string; grade: number; id: number; num: number; star: number };
  godsuit_star: { grade: number; id: number; item: string; lv: number };
  godsuit_strengthen: { grade: number; id: number; item: string; lv: number };
  godsuit_suit: {
    addition: string;
    desc: string;
    equiptype: number;
    grade: number;
    id: number;
    num: number;
    position: string;
  };
  guide_chatnpc: { icon: string; id: number; name: string };
  guide_helpmenu: { desc: string; id: number; menu1id: number; menu2: string; menu: string; step: number };
  guide_other: { dragonid: number; fingerid: number; id: number; tip: string; tippoint: string };
  guide_overview: {
    hide: number;
    id: number;
    jump?: string;
    menu1id: number;
    menu2: string;
    menu2id: number;
    menu: string;
    sequence: number;
  };
  guide_start: { condition: string; dialogue: string; id: number };
  guide_step: {
    chatbox: number;
    chatnpc?: number;
    desc?: string;
    direction?: number;
    fingerid?: number;
    force: number;
    interface?: string;
    missionid?: number;
    nextstep?: number;
    plotid?: number;
    specialstep?: string;
    step: number;
    switch?: string;
    tip?: string;
    tippoint?: string;
  };
  headquarters_base: {
    describe: string;
    icon: string;
    id: number;
    name: string;
    namepicture?: number | string;
    open: number;
    sequence: number;
    show: number;
    time?: string;
    type: number;
  };
  hero_advance: {
    [name: `blue${number}`]: string;
    [name: `purple${number}`]: string;
    [name: `yellow${number}`]: string;
    blue: string;
    green1: string;
    green: string;
    heroexe: string;
    id: number;
    orange: string;
    purple: string;
    soulactattrs: string;
    yellow: string;
  };
  hero_base: {
    atkrange: number;
    atkspeed: number;
    basemagatk: number;
    basemagdef: number;
    basephyatk: number;
    basephydef: number;
    baseskill: string;
    basetrp: number;
    becure: number;
    charm: number;
    cureparm: number;
    fetterid: string;
    force: number;
    id: number;
    interior: string;
    interiorNote: string;
    lead: number;
    lifeunlock: string;
    manage: number;
    meridians: string;
    name: string;
    ranskill: string;
    reenergy: number;
    risecharm: number;
    riseforce: number;
    riselead: number;
    risemanage: number;
    risetrick: number;
    speed: number;
    trick: number;
  };
  hero_compound: {
    compound: string;
    cost: string;
    id: number;
    item: number;
    jump: number;
    kind: number;
    show: number;
    tips: string;
  };
  hero_exercise: { colour: number; exeattrs: string; icon: string; id: number; name: string; needprop: string };
  hero_fetter: {
    desc: string;
    fetattrs: string;
    fetterid: number;
    heroid: string;
    icon: string;
    id: number;
    level: number;
    name: string;
    upgrade: number;
    upid?: number;
  };
  hero_info: {
    anchorX: number;
    anchorY: number;
    anchorx: number;
    anchory: number;
    angerworld: number;
    breakNum: number;
    country: number;
    desc: string;
    featherx: number;
    feathery: number;
    geteff: string;
    h5anchorx: number;
    h5anchory: number;
    h5icon: string;
    h5modelleft: string;
    h5modelright: string;
    icon: string;
    id: number;
    img: string;
    imgcard: string;
    kind: number;
    modelleft: string;
    modelright: string;
    name: string;
    nature: number;
    openeff: string;
    piece: number;
    pieceid: number;
    quality: number;
    sex: number;
    show: number;
    star: number;
    type: number;
  };
  hero_level: { exp: number; level: number };
  hero_life: { content: string; id: number; name: string };
  hero_meridians: {
    exeattrs: string;
    heroskill?: number;
    icon2: string;
    icon: string;
    id: number;
    name: string;
    needprop: string;
    newskill?: number;
    oldskill?: number;
    pos: number;
  };
  hero_trans: {
    id: number;
    magatkparm: number;
    magdefparm: number;
    phyatkparm: number;
    phydefparm: number;
    trpparm: number;
  };
  i18n_local: { content: string; id: string };
  invade_base: { id: number; name: string };
  invade_npc: { groups: number; id: number };
  invade_reward: { drop: number; id: number; league: number; personal: number };
  item_base: {
    batchuse: number;
    buffid?: number;
    canuse: number;
    category: number;
    desc: string;
    dropid?: number;
    effecttype: number;
    get: string;
    icon: string;
    id: number;
    isshow: number;
    jumpid?: number;
    linked?: string;
    name: string;
    param?: string;
    price?: number;
    quality: number;
    roll?: number;
    sequence: number;
    signicon?: string;
    splitdrop?: string;
    type?: number | string;
    uiid?: number;
  };
  item_buffitem: {
    buffid2?: number;
    buffid: number;
    desc: string;
    icon: string;
    id: number;
    itemid?: string;
    name: string;
    quality: number;
    type: number;
  };
  item_resource: {
    desc: string;
    icon: string;
    id: number;
    jumpid?: number;
    linked?: string;
    load: number;
    name: string;
    quality: number;
  };
  kingbattle_award: { endrk: number; id: number; items: string; startrk: number };
  kingbattle_segment: {
    claim: number;
    icon: string;
    id: number;
    items: string;
    name: string;
    nameimg?: number | string;
  };
  kingbattle_shop: { column: number; cost: string; id: number; idx: number; items: string };
  league_active: {
    describe: string;
    digs: number;
    donation: number;
    help: number;
    id: number;
    needscore: number;
    pool: number;
    wares: number;
  };
  league_bartizan: {
    anchorx: number;
    anchory: number;
    buildvalue: number;
    cover: number;
    grid: number;
    icon: string;
    id: number;
    name: string;
    stage: number;
    uiy: number;
  };
  league_base: {
    [name: `power${number}`]: number;
    attrtypes: string;
    attrvalue: string;
    buff: number;
    id: number;
    personnel: string;
    quality: number;
  };
  league_depot: {
    anchorx: number;
    anchory: number;
    buildvalue: number;
    everydaydepot: number;
    grid: number;
    icon: string;
    id: number;
    name: string;
    totaldepot: number;
    uiy: number;
  };
  league_flag: { desc: string; icon: string; id: number; type: number; unlock: number };
  league_fort: {
    anchorx: number;
    anchory: number;
    buildvalue: number;
    cover: number;
    grid: number;
    icon: string;
    id: number;
    name: string;
    people: number;
    spy: string;
    strength: number;
    uiy: number;
  };
  league_mine: {
    anchorx: number;
    anchory: number;
    buildvalue: number;
    crop: number;
    grid: number;
    icon: string;
    id: number;
    name: string;
    type: number;
    uiy: number;
  };
  league_notice: { id: number; noticecontent: string };
  league_science: {
    costtype: number;
    desc: string;
    exps: string;
    icon: string;
    id: number;
    lvleffect: string;
    name: string;
    quality: number;
    stage: number;
  };
  league_shop: { dedicate: number; id: number; limittime: number; shopnum: string; type: number };
  league_task: { icon: string; id: number; linked: number; name: string; score: number; times: number };
  league_treasure: { dropid: number; icon: string; id: number; name: string; opentime: number; quality: number };
  mail_activity: { content: string; id: number; sendname: string; title: string };
  mail_report: { content: string; icon: string; id: number; title: string };
  mail_system: { content: string; icon: string; id: number; sendname: string; title: string };
  match_message: { describe: string; id: number };
  match_mission: { describe: string; id: number; reward: string; target: number; type: number };
  match_shop: { column: number; cost: string; id: number; idx: number; items: string };
  maze_base: {
    blood: number;
    clickdrop: number;
    clicktime: number;
    continue: number;
    dropid: number;
    icon: string;
    id: number;
    name: string;
    npcid?: number;
    type: number;
  };
  maze_hero: { id: number; name: string; open: number; skill: string };
  maze_herolv: { atk: number; id: number; mazeexp: number };
  maze_levelup: { atk: number; id: number; mazeexp: number };
  maze_model: { id: number; npcid: number };
  maze_ranking: { desc: string; id: number; ranking: string; reward: number };
  maze_skill: {
    desc: string;
    icon: string;
    id: number;
    name: string;
    time: number;
    timecd: number;
    type: number;
    unlock: number;
    value: number;
  };
  maze_stage: { desc: string; id: number; reward: string; target: number };
  mission_achievement: {
    after: number;
    describe: string;
    dropid: number;
    goal: number;
    guide?: number | string;
    icon: string;
    id: number;
    level: number;
    linked: string;
    mode: number;
    num: number;
    sequence: number;
    type: number;
  };
  mission_base: {
    after: number;
    describe: string;
    dropid: number;
    goal: number;
    guide?: number;
    icon: string;
    id: number;
    level: number;
    linked: string;
    mode: number;
    num: number;
    sequence: number;
    type: number;
  };
  mission_daily: {
    describe: string;
    dropid: number;
    goal: number;
    icon: string;
    id: number;
    level: number;
    linked: string;
    mode: number;
    num: number;
    score: number;
    sequence: number;
  };
  npc_base: {
    addmh: number;
    addph: number;
    anchorbx: number;
    anchorby: number;
    anchorx: number;
    anchory: number;
    angerworld: number;
    atkrange: number;
    baseskill: string;
    block: number;
    burst: number;
    country: number;
    crit: number;
    directdef: number;
    directhurt: number;
    dodge: number;
    featherx: number;
    feathery: number;
    h5anchorx: number;
    h5anchory: number;
    h5icon: string;
    h5modelleft: string;
    h5modelright: string;
    hit: number;
    icon: string;
    id: number;
    ignoremd: number;
    ignorepd: number;
    img: string;
    kind: number;
    level: number;
    magatk: number;
    magdef: number;
    modelleft: string;
    modelright: string;
    name: string;
    nature: number;
    phyatk: number;
    phydef: number;
    quality: number;
    reducemh: number;
    reduceph: number;
    sex: number;
    speed: number;
    star: number;
    tenacity: number;
    troop: number;
  };
  npc_groups: {
    addmh: number;
    addph: number;
    block: number;
    burst: number;
    crit: number;
    directdef: number;
    directhurt: number;
    dodge: number;
    featherids: string;
    featherposition: string;
    front: number;
    hit: number;
    icon: string;
    id: number;
    ignoremd: number;
    ignorepd: number;
    level: number;
    magatk: number;
    magdef: number;
    monsterids: string;
    name: string;
    npclevel: number;
    npcquality: number;
    npcstar: number;
    phyatk: number;
    phydef: number;
    position: string;
    reducemh: number;
    reduceph: number;
    skilllv: number;
    tenacity: number;
    troop: number;
  };
  npc_ratio: {
    addmh: number;
    addph: number;
    block: number;
    burst: number;
    crit: number;
    directdef: number;
    directhurt: number;
    dodge: number;
    hit: number;
    ignoremd: number;
    ignorepd: number;
    level: number;
    magatk: number;
    magdef: number;
    phyatk: number;
    phydef: number;
    reducemh: number;
    reduceph: number;
    tenacity: number;
    troop: number;
  };
  plot_base: {
    cid: number;
    describe: string;
    drop: number;
    goal: number;
    id: number;
    level: number;
    linked: string;
    num: number;
    type: number;
  };
  plot_chapter: {
    condition: number;
    describe: string;
    drop: number;
    id: number;
    next?: number;
    scenetitle: string;
    subtitle: string;
    title: string;
  };
  plot_chatnpc: { icon: string; id: number; name: string };
  plot_script: { chatnpc: number; id: number; oid: string; word: string };
  production_base: { id: number; itemid: number; needitem: string; needlv: number; time: number };
  production_shop: { cost: string; id: number; shopnum: string; type: number };
  rank_base: { key: string; num: number; title: string };
  rank_rank: { id: number; name: string; show: number; sort: string; type: string };
  recharge_base: {
    channel: string;
    desc: string;
    doublerebate: number;
    doublerebatecount: number;
    extendmoney: number;
    gold: number;
    icon: string;
    money: string;
    pid: number;
    price: number;
    type: number;
  };
  science_base: { icon: string; id: number; maxlv: number; name: string; rank: number; row: number; type: number };
  science_college: {
    buffid: number;
    desc: string;
    farmcost?: number;
    gemcost: number;
    id: number;
    ironcost: number;
    limitlv: string;
    scienceid: number;
    sciencelv: number;
    stonecost?: number;
    strength: number;
    unlock?: string;
    uptime: number;
    woodcost?: number;
  };
  shop_base: {
    cost: string;
    icon: string;
    id: number;
    item: number;
    kind: number;
    level: string;
    name: string;
    num: number;
  };
  shop_honorshop: { cost: string; icon: string; id: number; item: number; name: string; num: number };
  shop_quickpurchase: { id: number; item: number; title: string; top: number; type: number };
  shop_ranshop: {
    cost: string;
    discount: number;
    icon: string;
    id: number;
    item: number;
    kind: number;
    name: string;
    num: number;
  };
  shop_shareshop: { cost: string; icon: string; id: number; item: number; level: string; name: string; num: number };
  skill_artifact: { desc: string; descvalue: string; form: string; id: number };
  skill_base: {
    anchorx: number;
    anchory: number;
    bullets?: number | string;
    cost?: string;
    desc: string;
    descget: string;
    desclv?: string;
    descvalue: string;
    form: string;
    hittime?: number;
    icon: string;
    id: number;
    kind: string;
    model?: string;
    modeltype?: number;
    name: string;
    remote?: string;
    scale: number;
    shake?: string;
    skillid: string;
    skilltype: number;
    sound?: string;
    type: number;
  };
  skill_devices: { buff: number; desc: string; descvalue: string; icon: string; id: number; name: string };
  skill_effect: {
    anchorx: number;
    anchory: number;
    bufficon?: string;
    buffparm: number;
    flytext: string;
    id: number;
    judge: number;
    model: string;
    modeltype: number;
    playmode: number;
    rule: string;
    type: number;
    value1: string;
  };
  skill_subskill: {
    anchorx: number;
    anchory: number;
    bufficon?: string;
    buffparm: number;
    flytext?: string;
    id: number;
    judge: number;
    model: string;
    modeltype: number;
    playmode: number;
    scale: number;
    sound?: string;
    type: number;
    value1: string;
  };
  snowman_base: {
    anchorx: number;
    anchory: number;
    group: string;
    icon: string;
    id: number;
    level: number;
    name: string;
    show: string;
    uiy: number;
  };
  snowman_tip: { arms: number; backdrop: string; id: number; nature: number; picture: string; skill: string };
  store_show: { id: number; itemtype: number; probability: number; reward: number; type: number };
  teamwar_base: {
    condition: string;
    desc: string;
    drop: number;
    hero: string;
    id: number;
    monsters: number;
    name: string;
    open: number;
    show: string;
  };
  tips_base: { content: string; id: number };
  tips_help: { content: string; id: number };
  tips_helpcenter: {
    content: string;
    desc: string;
    hiding: number;
    id: number;
    interfaceid: string;
    name: string;
    second: number;
    system: number;
  };
  tips_hint: { content: string; id: number };
  tips_interface: { content: string; icon: string; id: number; name: string; systemid: number };
  tips_push: { content: string; id: number; system: string };
  tips_soldier: { content: string; id: number; start: string; tip_index: number; type: number };
  tribes_boss: {
    anchorx: number;
    anchory: number;
    dropid: number;
    firstreward?: number | string;
    group: number;
    icon: string;
    id: number;
    level: number;
    name: string;
    show: string;
    spy: string;
    uiy: number;
  };
  tribes_mission: { describe: string; id: number; num: number; reward: string; step?: number | string };
  tribes_npc: {
    anchorx: number;
    anchory: number;
    dropid: number;
    firstreward?: number | string;
    group: number;
    icon: string;
    id: number;
    level: number;
    name: string;
    show: string;
    spy: string;
    uiy: number;
  };
  tribes_shop: { cost: string; id: number; limittime: number; shopnum: string };
  wanted_npc: {
    anchorx: number;
    anchory: number;
    dropid?: number | string;
    firstreward: number;
    group: number;
    icon: string;
    id: number;
    level: number;
    name: string;
    show: string;
    spy: string;
    type: number;
    uiy: number;
  };
  warorder_level: {
    award: string;
    exaward: string;
    exp: number;
    id: number;
    level: number;
    show?: number;
    ver: number;
  };
  warorder_mission: {
    complete: number;
    describe: string;
    id: number;
    linked: string;
    mode: number;
    num: number;
    reward: string;
    ver: number;
    week: number;
  };
  warorder_shop: { cost: string; id: number; shopnum: string; ver: number };
  warorder_up: { desc: string; id: number; recharge: string; type: number; ver: number };
  weixin_subscribe: { id: number; ishide: number; subscribeid: string; ticktext: string };
  world_adornment: { anchorx: number; anchory: number; coordinate: string; grid: number; icon: string; id: number };
  world_block: {
    coordinate: string;
    farmland?: string;
    ground?: string;
    id: number;
    name: string;
    rebels?: string;
    sites?: string;
    special: string;
  };
  world_camp: {
    anchorx: number;
    anchory: number;
    dropid: number;
    group: number;
    icon: string;
    id: number;
    level: number;
    name: string;
    show: string;
    spy: string;
    uiy: number;
  };
  world_city: {
    allreward: number;
    anchorx: number;
    anchory: number;
    armynum: number;
    attackreward: number;
    citybuff: string;
    cityicon: string;
    coordinate: string;
    durable: number;
    grid: number;
    group: number;
    id: number;
    kind: number;
    map: number;
    name: string;
    prefect: number;
    prefectreward?: number;
    uiy: number;
  };
  world_head: {
    anchorx: number;
    anchory: number;
    dropid: number;
    group: number;
    icon: string;
    id: number;
    level: number;
    name: string;
    show: string;
    spy: string;
    uiy: number;
  };
  world_mine: {
    anchorx: number;
    anchory: number;
    crop: number;
    icon: string;
    id: number;
    level: number;
    name: string;
    spy: string;
    type: number;
    uiy: number;
  };
  world_rebel: {
    anchorx: number;
    anchory: number;
    dropid: number;
    firstreward: number;
    group: number;
    icon: string;
    id: number;
    level: number;
    name: string;
    show: string;
    spy: string;
    uiy: number;
  };
  world_search: { defaultrng: string; id: number; range: string };
  zhangjiao_boss: {
    anchorx: number;
    anchory: number;
    dropid: number;
    firstreward?: number | string;
    group: number;
    icon: string;
    id: number;
    level: number;
    name: string;
    show: string;
    spy: string;
    uiy: number;
  };
  zhangjiao_mission: { describe: string; id: number; num: number; reward: string; step?: number | string };
  zhangjiao_npc: {
    anchorx: number;
    anchory: number;
    dropid: number;
    firstreward?: number | string;
    group: number;
    icon: string;
    id: number;
    level: number;
    name: string;
    show: string;
    spy: string;
    uiy: number;
  };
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
