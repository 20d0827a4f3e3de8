"""The models of monsters that aren't heroes: forgotten things, changed by the sinking fog. Their ids start at 201."""
from words import *


def model(id, name, job, story, figure, attack, special, *, tough=1.0, strong=1.0, size=100, hook=0):
    row = BACK if job in (MAGE, HEALER, ARCHER) else FRONT
    it = Hero(id, name, job, row, 0, 1, '//', story, '', figure, attack, [special], hook=hook)
    it.tough, it.strong, it.size = tough, strong, size
    return it


MODELS = [
    # Monsters of the Green Wheat Shore, the first chapter.
    model(201, '雾团子', WARRIOR, '雾刚凝成的小团子，软乎乎的，只会往人身上撞。', 'round fog dumpling, two dot eyes, stub feet',
          blow('软软一撞', '撞上来，噗的一声。', 'front', 65, 'jump shadow'),
          blow('团成一团', '滚成大球撞倒前排一片。', 'front group', 70, 'jump shadow'), tough=0.9, size=80),
    model(202, '打盹菇', HEALER, '在灯下睡着的蘑菇，打哈欠会传染。', 'sleepy mushroom with nightcap, drooping eyelids',
          spell('孢子', '喷出一小股痒痒的孢子。', 'front', 60, 'shot venom'),
          gift('打哈欠', '哈欠传染给一名敌人，使其睡着。', 'one', 'sleep3s', 'area venom', 60), size=85),
    model(203, '稻草卫', WARRIOR, '麦田里站了太久的稻草人，忘了自己在守谁。', 'scarecrow with pot helmet and pitchfork',
          blow('草叉', '用草叉戳一下。', 'front', 65, 'jump stab'),
          gift('扎紧草绳', '扎紧身上的草绳，防御提高。', 'self', 'guard1', 'leaf'), tough=1.2),
    model(204, '偷灯鼠', ASSASSIN, '专偷灯油的田鼠，眼睛亮得像两粒火星。', 'field mouse in a stolen lamp-glass helmet, sack',
          blow('啃', '咔嚓啃一口。', 'front', 65, 'jump stab'),
          blow('专咬后跟', '钻过人缝，咬后排的脚后跟。', 'back', 105, 'jump stab', 'bleed1', 60), tough=0.8, size=80),
    model(205, '蒲公英兵', ARCHER, '举着小伞的蒲公英，风一吹就集合。', 'dandelion soldier, seed parasol, thorn spear',
          blow('飞絮', '吹出几枚尖尖的飞絮。', 'front', 65, 'shot leaf'),
          blow('漫天飞絮', '飞絮落在三名敌人身上，扎人。', 'three', 70, 'shot leaf'), tough=0.8, size=85),
    # Monsters of the Firefly Wood, the second chapter.
    model(206, '藤丝蛛', MAGE, '用藤条织网的蜘蛛，网住过月亮的影子。', 'spider knitted from vines, leaf on the back',
          spell('藤丝', '吐出一缕藤丝。', 'front', 60, 'shot leaf'),
          spell('织网', '把一名敌人缠在网里。', 'one', 70, 'area leaf', 'vine2s', 60)),
    model(207, '石灯怪', WARRIOR, '熄了火的石灯笼，夜里自己走来走去找火种。', 'walking stone garden lantern, cold blue flame inside',
          blow('石座一压', '整个石座压过来。', 'front', 65, 'jump smash'),
          gift('冷火护身', '冷火绕身，吸收伤害。', 'self', 'shield1', 'stone'), tough=1.35, strong=0.9, size=110),
    model(208, '流萤群', MAGE, '走散的萤火虫挤成一团，一闪一闪地迷路。', 'swarm of fireflies forming a wobbly question mark',
          spell('闪一下', '忽然亮得刺眼。', 'front', 60, 'shot light'),
          spell('一闪一闪', '光点在两名敌人之间跳来跳去。', 'two', 90, 'shot light'), tough=0.7, size=85),
    model(209, '陶罐精', WARRIOR, '谁家窗台上忘了收的陶罐，装满了雨和委屈。', 'cracked clay pot with arms, fern growing out of it',
          blow('碎片', '掰下一块自己扔过去。', 'front', 65, 'shot stone'),
          blow('泼一罐', '把积了一年的雨水泼向前排。', 'front row', 60, 'area water', 'slow1', 50), size=85),
    model(210, '断线鸢', ARCHER, '断了线的纸鸢，一直在找牵它的那只手。', 'torn paper kite with a painted face, trailing string',
          blow('纸刃', '翅膀边缘像刀一样薄。', 'front', 65, 'shot wind'),
          blow('回旋', '绕一个大圈，掠过敌方一列。', 'line', 75, 'area wind'), tough=0.8, size=95),
    # Monsters of the Amber Sands, the third chapter.
    model(211, '沙漏蝎', ASSASSIN, '尾巴是一只沙漏，沙子漏完，就该它咬人了。', 'scorpion with an hourglass tail',
          blow('尾针', '尾针轻轻一点。', 'front', 65, 'jump stab'),
          blow('蚀咬', '咬住猎物，一边下毒，一边吸取生命。', 'middle', 125, 'jump venom', 'poison2')),
    model(212, '仙人拳师', WARRIOR, '站着睡了一百年的仙人掌，醒来先打一套拳。', 'boxing cactus, flower headband, thorny gloves',
          blow('带刺直拳', '打中了疼，挡住了也疼。', 'front', 65, 'jump smash'),
          gift('竖起尖刺', '竖起全身的刺，反弹伤害。', 'self', 'thorns1', 'leaf'), tough=1.15),
    model(213, '泥壳蟹', WARRIOR, '背着一小块滩涂的螃蟹，壳上还长着麦苗。', 'mud crab carrying a patch of sprouting wheat',
          blow('钳子', '夹住就不松。', 'front', 65, 'jump slash'),
          gift('缩进泥壳', '缩进壳里，等你打累。', 'self', 'guard2', 'stone'), tough=1.15, strong=0.9, size=85),
    model(214, '沙狐盗', ASSASSIN, '专在商队打瞌睡时下手的沙狐，尾巴里藏着账本。', 'desert fox bandit, scarf, curved knife',
          blow('弯刀', '弯刀划过，人已经跑远了。', 'front', 65, 'jump slash'),
          blow('扬沙偷袭', '扬起沙子，转身刺向最虚弱的人。', 'weakest', 130, 'jump stab'), tough=0.85),
    # Monsters of Fogbell Harbour, the fourth chapter.
    model(215, '铃铛水母', MAGE, '挂满铃铛的水母，飘到哪里，哪里就起雾。', 'jellyfish with small bells on its tentacles',
          spell('触须', '触须碰一下，麻酥酥的。', 'front', 60, 'shot thunder'),
          spell('麻酥酥', '电得两名敌人手脚不听使唤。', 'two', 75, 'area thunder', 'numb2s', 45), tough=0.85),
    model(216, '锈锚傀儡', WARRIOR, '沉在港底的旧锚，拖着锁链爬上了岸。', 'rusty anchor golem wrapped in chain and seaweed',
          blow('拖链横扫', '锁链贴着地面扫过来。', 'front', 65, 'jump smash'),
          blow('沉锚', '把前排一名敌人钉在甲板上。', 'front', 90, 'jump smash', 'trap2s', 60), tough=1.4, size=115),
    model(217, '泡泡章鱼', HEALER, '爱干净的章鱼，八只手同时搓澡。', 'octopus with scrubbing brushes and soap bubbles',
          spell('肥皂泡', '肥皂泡钻进眼睛里。', 'front', 60, 'shot water'),
          heal('搓个澡', '给伤得最重的两名同伴搓个澡。', 'hurt 2', 85, 'water')),
    # Monsters of Frostbell Ridge, the fifth chapter.
    model(218, '雪绒狼', ASSASSIN, '雪地里的白狼，其实只是想找个地方取暖。', 'fluffy white wolf with icicle mane',
          blow('扑咬', '从雪里忽然扑出来。', 'front', 65, 'jump slash'),
          blow('群狼', '连咬两口，伤口结着霜。', 'middle', 130, 'jump frost', 'bleed2', 70, hits=2)),
    model(219, '冰棱鸟', ARCHER, '羽毛是冰的，不敢飞太高，怕太阳。', 'bird with icicle feathers, woollen scarf',
          blow('冰羽', '抖落一根冰羽毛。', 'front', 65, 'shot frost'),
          blow('骤冷', '冷风灌进后排，可能冻住人。', 'back', 100, 'shot frost', 'freeze2s', 45), tough=0.85),
    model(220, '雪人钟童', HEALER, '给大钟扫雪的小雪人，一急就会化。', 'little snowman in bellboy uniform with a hand bell',
          spell('雪球', '搓一个雪球砸你。', 'front', 60, 'shot frost'),
          gift('摇铃集合', '摇响小铃，同伴们攻击提高。', 'team', 'might1', 'thunder'), tough=0.95, size=85),
    # Monsters of the Star-hung Tower, the sixth chapter.
    model(221, '发条卫士', WARRIOR, '守塔的发条玩偶，没人上弦，靠惯性走了十年。', 'clockwork guard with a big wind-up key',
          blow('咔嗒劈砍', '一板一眼的一刀。', 'front', 65, 'jump slash'),
          blow('上紧发条', '转得停不下来，横扫前排。', 'front row', 90, 'jump slash', hits=2), tough=1.2, strong=1.05),
    model(222, '星砂灵', MAGE, '从星星上掉下来的砂，聚成一个发呆的小人。', 'figure of glittering sand, star-shaped hole for a heart',
          spell('一粒星', '一粒小星星落在头上。', 'front', 60, 'shot star'),
          spell('星砂暴', '星砂卷过全体敌人。', 'all', 75, 'area star'), strong=1.05),
    model(223, '爆爆果', WARRIOR, '塔里种出来的果子，又胆小又爱炸。', 'nervous round fruit with a smoking stem',
          blow('滚过来', '滚得很快，表情很慌。', 'front', 60, 'jump fire'),
          blow('砰', '倒下时炸开，波及全体敌人。', 'all', 120, 'area fire', 'burn1', 60), tough=0.75, size=80, hook=21202),
    model(224, '镜中影', ASSASSIN, '镜子里没走出来的那个人，学谁像谁，就是不会笑。', 'dark reflection without a face, edges like broken glass',
          blow('照样一刀', '把你的招式还给你。', 'front', 65, 'jump shadow'),
          gift('隐入镜中', '躲进镜子，一时无法被单独盯上。', 'self', 'unseen3s haste1', 'shadow'), strong=1.1),
]
