"""The columns of the tables that make.py writes."""
import csv
import pathlib

SCP = pathlib.Path(__file__).resolve().parent.parent.parent / 'Resources/Script/Scp'


class Table:
    """One of the game's data tables under construction: columns with their data types, then rows of named cells."""
    all = {}

    def __init__(self, name, columns):
        self.name, self.rows = name, {}
        kinds = {}
        for word in columns.split():  # "int:Id,Level text:Name"
            kind, names = word.split(':')
            kinds.update({column: kind for column in names.split(',')})
        self.kinds = kinds  # by column, in order
        Table.all[name] = self

    def add(self, key, **cells):
        unknown = set(cells) - set(self.kinds)
        assert not unknown, f'{self.name} has no {unknown}'
        assert key not in self.rows, f'{self.name} {key} twice'
        self.rows[key] = {next(iter(self.kinds)): key, **cells}

    def save(self):
        def cell(row, column, kind):
            value = row.get(column, '' if kind != 'int' else 0)
            return '|'.join(map(str, value)) if isinstance(value, (list, tuple)) else value

        with open(SCP / (self.name + '.csv'), 'w', encoding='utf-8-sig', newline='') as file:
            out = csv.writer(file, lineterminator='\n')
            out.writerow(self.kinds)
            out.writerow(self.kinds.values())
            out.writerows([cell(row, *kind) for kind in self.kinds.items()] for _, row in sorted(self.rows.items()))


hero_table = Table('cfg_hero', 'int:Id text:Name,Desc int:StarLevel,Vocation,HeroSoulId,HeroSoulCount text:BoneRes '
                   'int:BoneHeight,scale,StandID text:ImgSmallCard ints:GetWay int:energy ints:HpK,AttackK,'
                   'SuperAttackK,DefendK,SuperDefendK,Present,Hedge,Fatal,Tough,SkillGiftId,HeroCrackId,ConnectId')
level_table = Table('cfg_herobaseprop', 'int:Level,Hp,Attack,SuperAttack,Defend,SuperDefend,UpgradeExp')
stage_of_hero = Table('cfg_herocrack', 'int:Id text:Name,Desc int:BeginAtkTime ints:FirstSkillId,CycleSkill,CurEffect,'
                      'LevelDemand,MaterialDemand,SealEffect1,SealEffect2,SealEffect3,SealEffect4,SealEffect5')
star_table = Table('cfg_star', 'int:StarLevel,NeedSoulCount,GetSoulCount')
team_table = Table('cfg_upgrade', 'int:Id,Exp,MaxHeroLevel,Physical,AddStamina')
skill_table = Table('cfg_skill', 'int:Id text:Name,Desc,Icon,ImgType int:Type,Target,Damage,AttackK,SuperAttackK,'
                    'CountAttack ints:IntervalAttack,HitDelay int:AccumulateTime,SustainedTime,FlyTime,IntervalTime,'
                    'CoolTime,Power,Effect,SkillAction ints:Buff int:BuffProb ints:ParamEffect int:Param1,Param2,Param3,'
                    'Param4,LevelMax,ReqMoney ints:DescType')
animation_table = Table('cfg_animation', 'int:Id text:Name int:MoveType,ActionPosition,AtkSpan,MoveTime,MoveBackTime '
                        'text:AmStart int:AmStartDelay,AmStartRotation ints:AmStartSpan text:AmEnd int:AmEndDelay,'
                        'AmEndRotation ints:AmEndSpan text:AmFly int:FlyDelay,FlyTime,FlyType,FlyRotation,Flynumber,'
                        'IntervalFlyTime ints:FlySpan text:AmHit int:AmHitDelay,HitRotation,HitType,HitPosition '
                        'text:FollowAmHit int:FollowAmHitDelay,HurtNum ints:HitAction,FrameTime int:Shake '
                        'text:soundStart,soundName int:soundNum,PostTime')
buff_table = Table('cfg_buff', 'int:Id text:Name int:Type,Level,Bouts,EndType,Helpful,Overlapped ints:EffectList '
                   'int:EffectAdd,EffectLyer,Vocation text:ClassName int:EffectHold,EffectRemove,Package')
effect_table = Table('cfg_effect', 'int:Id text:Name,TypeDesc int:Level,Type,Param1,Param2,Param3,Param4,Param5,Param6')
combination_table = Table('cfg_assemble', 'int:Id ints:AssembleReq,EffectList')
