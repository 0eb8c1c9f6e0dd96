namespace Grimlet.Game;

/// <summary>The pickups of one fight: it makes them, pools the coins, counts what was taken and settles what is left.</summary>
public sealed partial class PropMgr
{
    private const string PropFolder = "Prefabs/Prop/";
    private const string GarbageName = "Garbage_Prop";
    private const int CoinPoolSize = 150;
    private const int CoinsPerMetreOfSpread = 15;
    private const float GatherSeconds = 0.5f;

    private readonly Player m_Player = FightScene.Current.GetMainPlayerComp();
    private readonly List<Node> m_Props = [];
    private readonly Queue<GoldProp> m_CacheGoldProps = new(CoinPoolSize);
    private readonly Dictionary<string, float> m_GainProp = [];

    public PropMgr() => CacheProp();

    /// <summary>Puts a pickup down, with no roll and no gate.</summary>
    public Node AddAppointProp(Vector3 position, string name)
    {
        var prop = Global.gApp.gResMgr.InstantiateObj(PropFolder + name);
        prop.Position = position;
        m_Props.Add(prop);
        return prop;
    }

    public void AddGargabe(Vector3 position) => AddAppointProp(position, GarbageName);

    /// <summary>Drops coins, where the fight pays any. They are credited at once; with the pool empty, without being shown.</summary>
    public void AddGold(Vector3 position, int count)
    {
        if (PassTypeConstVal.IsEvilOrigin(FightTally.Pass.passType))
            return;

        Global.gApp.gAudioSource.PlayOneShot(AudioConfig.Gold, AudioConfig.GoldAudioScale);
        float spread = count / CoinsPerMetreOfSpread;
        for (int i = 0; i < count; i++)
        {
            if (!m_CacheGoldProps.TryDequeue(out var coin))
            {
                m_Player.GetPlayerData().AddGold(1);
                continue;
            }
            coin.Node.Position = position + new Vector3(Rng.Range(-spread, spread), Rng.Range(-spread, spread), Rng.Range(0, 2));
            coin.Init();
        }
    }

    public void RemoveGoldProp(GoldProp coin)
    {
        coin.Stop();
        coin.Node.Position = App.ParkingSpot;
        m_CacheGoldProps.Enqueue(coin);
    }

    /// <summary>Tells the two bag buffs that a monster of that wave has died.</summary>
    public void AddPropFightBuff(Vector3 position, int waveIndex)
    {
        var buffs = m_Player.GetBuffMgr();
        (buffs.GetBuff(BuffType.fightBuff_vexDrop) as BagDropBuff)?.CheckDrop(position, waveIndex);
        (buffs.GetBuff(BuffType.fightBuff_goldDrop) as BagDropBuff)?.CheckDrop(position, waveIndex);
    }

    public void GainProp(string propName, float count) => m_GainProp[propName] = m_GainProp.GetValueOrDefault(propName) + count;

    /// <summary>The amounts picked up by name, for the stage report.</summary>
    public Dictionary<string, float> GetGainPropInfo() => m_GainProp;

    public Node? GetLastProp() => m_Props.LastOrDefault();

    public void RemoveProp(Node prop)
    {
        prop.Destroy();
        m_Props.Remove(prop);
    }

    /// <summary>At a win, the resources still lying on the map count as picked up, and fly to the hero.</summary>
    public void WinAddResProps()
    {
        foreach (var prop in m_Props.ToArray())
        {
            var kind = prop.OrNull()?.Get<BaseProp>();
            kind?.AddRes(m_Player);
            if (kind is TouchProp and not TimedProp)
                prop.GetOrAdd<PropMoveAct>().SetMoveInfo(prop.Position.XY(), m_Player.Node, GatherSeconds);
        }
    }

    public void Destroy()
    {
        m_Props.ForEach(prop => prop.OrNull()?.DestroyNow());
        m_Props.Clear();
    }

    private void CacheProp()
    {
        for (int i = 0; i < CoinPoolSize; i++)
            RemoveGoldProp(Global.gApp.gResMgr.Instantiate<GoldProp>(PropFolder + GameConstVal.PGoldProp, Global.gApp.gBulletNode));
    }
}
