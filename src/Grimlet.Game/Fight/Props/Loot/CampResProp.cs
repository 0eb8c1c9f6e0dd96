namespace Grimlet.Game;

/// <summary>A camp resource, a core stone or a core, in the amount that the pass gives for it.</summary>
public sealed class CampResProp : LootProp
{
    /// <summary>The item.</summary>
    [Tunable] private FightNpcPlayer.FightDropNPC m_Npc = FightNpcPlayer.FightDropNPC.bread;

    public override string GetItemName() => m_Npc.ToString();

    /// <summary>Outside the normal line, the amount is that of the pass that the player has reached in it.</summary>
    public void GenerateCount()
    {
        var pass = Global.gApp.CurScene.GetPassData();
        if (pass?.passType != PassTypeConstVal.Normal)
            pass = Passes.GetCurNormalPassItem();

        int[] amounts = pass?.sourceParam1 ?? [];
        m_DropCount = amounts.Length % 2 == 0 ? amounts.Chunk(2).FirstOrDefault(pair => pair[0] == (int)m_Npc)?[1] ?? 1 : 1;
        AppendCountToName(m_DropCount);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        GenerateCount();
    }
}
