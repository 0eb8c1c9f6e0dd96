namespace Grimlet.Game;

/// <summary>Snapdragon, the boss that is rooted to the spot.</summary>
public sealed class Monster3008 : SkillMonster
{
    public override void Init(Node player, Wave wave, MonsterItem monsterItem)
    {
        base.Init(player, wave, monsterItem);
        m_NormalBackAct = false;
    }

    /// <summary>Stays static, also after the acts that let other monsters move again.</summary>
    public override void SetRightBodyType(BodyType type) => base.SetRightBodyType(BodyType.Static);
}
