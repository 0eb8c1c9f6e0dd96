namespace Grimlet.Game;

/// <summary>What a mine leaves behind: a field that hurts every monster that enters it. It is a child of its template's root.</summary>
public abstract class MineField : AreaBullet
{
    protected override Node Root => Holder;

    /// <summary>Starts the field.</summary>
    public void SetDamage(double damage)
    {
        m_Damage = damage;
        ShowEffect();
    }

    public void PlaceAt(Vector3 position) => Root.Position = position;

    protected abstract void ShowEffect();

    protected override void OnMonster(Monster monster)
    {
        monster.OnHit_Vec(GetDamage(monster), Node);
        GetHittedEnemyEffect()?.Position = monster.GetBodyNode().Position;
    }
}
