/*
 * Keeps the guard busy and his reward bubble current, on two timers that the page's OnUpdate
 * advances. The monsters stand in a list that the scene's guard receives too, so it is changed in
 * place and emptied when the page hides. The offers at the end open a panel only if their
 * condition holds, and are queued by the opening refresh.
 */
namespace Grimlet.Game;

// The guard, the strays that keep him busy, and his gold.
public sealed partial class CampsiteUI
{
    private const int MostEnemies = 5;
    private const float EnemySeconds = 0.25f;
    private const float GuardBubbleSeconds = 5f;

    private readonly List<Monster> m_Monsters = [];

    [Bind("GuardRewardNode")] private GuardRewardNode m_GuardRewardNodeComp = null!;

    private float m_CurTime;
    private float m_CurGuandTime;

    private void UpdateEnemies()
    {
        // The dead go first, so that they don't count against the limit in CreateEnemys.
        m_Monsters.RemoveAll(static monster => !monster.IsAlive() || monster.InDeath);
        m_CurTime += BaseScene.GetDtTime();
        if (m_CurTime <= EnemySeconds)
            return;

        // Restarts even when the camp is full, so a freed place waits for the next tick and one
        // monster at most comes per tick.
        m_CurTime = 0f;
        CreateEnemys();
    }

    private void CreateEnemys()
    {
        if (m_Monsters.Count >= MostEnemies)
            return;

        var enemy = Global.gApp.gResMgr.Instantiate<CampsiteMonster>(CampsiteMonster.Path, Scene.FightNode);
        enemy.Node.Position = CampScene.PointIn(Scene.BornNode);
        enemy.Init(Scene.Guard.Node.Position);
        m_Monsters.Add(enemy);
    }

    private void DestroyMonster()
    {
        m_Monsters.ForEach(monster => monster.Node.Destroy());
        m_Monsters.Clear();
    }

    private void UpdateGuardBubble()
    {
        m_CurGuandTime += BaseScene.GetDtTime();
        if (m_CurGuandTime > GuardBubbleSeconds)
            FreshGuardInfo();
    }

    private void FreshGuardInfo()
    {
        // Resetting here lets a refresh from elsewhere put off the timed one by a full five
        // seconds.
        m_CurGuandTime = 0f;
        m_GuardRewardNodeComp.OrNull()?.Fresh(Survivors.GetGuardRewardCount());
    }

    private static void GenerateGuardUi()
    {
        if (Survivors.GetReachVideo())
            Panels.OpenPanel(Wndid.CampCoinConfirmUI);
    }

    private static void OfferCoinBox()
    {
        if (!Camp.CoinBoxWaits)
            return;

        double gold = GeneralSetting.Double(GeneralConfigConstVal.CAMP_COIN_BOX_GOLD) * CampGoods.GoldFactor;
        Panels.OpenPanel(Wndid.CampCoinBox, new ItemDTO(SpecialItemIdConstVal.GOLD, gold, BehaviorTypeConstVal.OPT_CAMP_RECEIVE_AWARD));
    }
}
