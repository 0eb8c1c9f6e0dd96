/*
 * Keeps one queue per MonsterItem.tag; GetMonster takes the oldest parked monster and instantiates
 * one only when the queue is empty. A reused monster still carries its last life until its Init
 * runs.
 */
namespace Grimlet.Game;

/// <summary>The fight's pool of parked monsters, by kind, oldest first.</summary>
public sealed class MonsterCache
{
    private readonly Dictionary<int, Queue<Monster>> m_MonsterCache = [];

    public Monster GetMonster(MonsterItem monsterItem) =>
        Parked(monsterItem).TryDequeue(out var monster) ? monster : CreateMonster(monsterItem);

    public Monster GetMonsterForceCreate(MonsterItem monsterItem) => CreateMonster(monsterItem);

    public Monster CreateMonster(MonsterItem monsterItem) =>
        Global.gApp.gResMgr.Instantiate<Monster>(monsterItem.path, Global.gApp.gRoleNode);

    /// <summary>
    /// Hand a monster in once per parking: a second call would queue it twice, and two callers
    /// could then get the same one.
    /// </summary>
    public void Recycle(MonsterItem monsterItem, Monster monster)
    {
        monster.Node.Position = App.ParkingSpot;
        Parked(monsterItem).Enqueue(monster);
    }

    public void CacheMonster(MonsterItem monsterItem, int count)
    {
        for (int i = 0; i < count; i++)
            Recycle(monsterItem, CreateMonster(monsterItem));
    }

    /// <summary>
    /// Destroys parked monsters only, since one that was handed out has left its queue.
    /// </summary>
    public void ClearMonsters()
    {
        foreach (var monster in m_MonsterCache.Values.SelectMany(parked => parked))
            monster.DestroySelf();
        m_MonsterCache.Clear();
    }

    private Queue<Monster> Parked(MonsterItem monsterItem)
    {
        if (!m_MonsterCache.TryGetValue(monsterItem.tag, out var parked))
            m_MonsterCache[monsterItem.tag] = parked = [];
        return parked;
    }
}
