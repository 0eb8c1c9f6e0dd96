namespace Grimlet.Game;

/// <summary>Spreads a number of bags, drawn between its first two values, over the fight's kills. A win drops the rest.</summary>
public abstract class BagDropBuff : BaseBuff
{
    /// <summary>In the endless stage, which has no total to divide, a bag drops every so many waves.</summary>
    private const int WavesBetweenDrops = 5;

    private int m_DropMaxCount;
    private int m_DropCurCount;
    private bool m_DropsByWaves;
    private int m_CurDieNum;
    private int m_DropDieNum;
    private int m_DropItemNum = 1;
    private int m_LastWaveIndex;

    protected abstract string BagName { get; }

    public override void Init(Player player, BuffMgr buffMgr, float duration, int buffId, float val = 0, float val2 = 0, float val3 = 0)
    {
        base.Init(player, buffMgr, duration, buffId, val, val2, val3);
        m_DropMaxCount = Rng.Range((int)val, (int)val2);
        OnCountChanged();
        m_DropsByWaves = Global.gApp.CurScene.GetPassData()?.passType == PassTypeConstVal.EvilDominate;

        int total = player.GetWaveMgr().GetAllTotalMonsterCount();
        if (m_DropsByWaves || total < 1 || m_DropMaxCount < 1)
            return;

        m_DropDieNum = Math.Max(1, total / m_DropMaxCount);
        m_DropItemNum = (m_DropMaxCount + total - 1) / total;
    }

    public int DropCount() => m_DropCurCount;

    /// <summary>A monster of that wave has died there.</summary>
    public void CheckDrop(Vector3 position, int waveIndex)
    {
        if (m_DropsByWaves ? waveIndex - m_LastWaveIndex < WavesBetweenDrops : ++m_CurDieNum < m_DropDieNum)
            return;

        m_LastWaveIndex = waveIndex;
        m_CurDieNum = 0;
        Drop(position, m_DropItemNum);
    }

    public void GmaeWin() => Drop(m_Player.Node.Position, m_DropMaxCount);

    protected virtual void OnCountChanged()
    {
    }

    private void Drop(Vector3 position, int count)
    {
        for (int i = 0; i < count && m_DropCurCount < m_DropMaxCount; i++)
        {
            m_DropCurCount++;
            FightScene.Current.GetPropMgr().AddAppointProp(position, BagName);
            OnCountChanged();
        }
    }
}
