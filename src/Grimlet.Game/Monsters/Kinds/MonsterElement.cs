namespace Grimlet.Game;

/// <summary>A fixture that can be shot down: nothing moves it, and it leaves no body.</summary>
public sealed class MonsterElement : SkillMonster
{
    private const float BodyTime = 0.01f;

    public override void Init(Node player, Wave wave, MonsterItem monsterItem)
    {
        base.Init(player, wave, monsterItem);
        SetDeadTime(BodyTime);
    }

    public override void SetRightBodyType(BodyType type) => base.SetRightBodyType(BodyType.Static);

    public override bool TriggerBackAct() => false;
}
