namespace Grimlet.Tools;

// Reaching into a fight, and staging one on bare ground.
public partial class GameDriver
{
    /// <summary>The plainest kind of monster.</summary>
    public const int Shambler = 1001;

    private const int ArenaPassId = 400001;

    /// <summary>A wave that never starts and so never ends. What is spawned by hand joins it.</summary>
    private const int ArenaWaveId = 1;

    /// <summary>The map of the next arena.</summary>
    public string ArenaScene { get; set; } = "arena";

    public FightScene Fight => App.CurScene as FightScene ?? throw Failure("no fight is running");

    public Player Hero => Fight.GetMainPlayerComp();

    /// <summary>Starts a fight on bare ground in which nothing comes by itself, and monsters have their base health.</summary>
    public void EnterArena(string level = "Levels/Arena", params int[] waves)
    {
        double health = 1 / Data.GetPassMgr().GetCurNormalPassItem()!.hpParam;
        App.gUiMgr.ClossAllPanel(false);
        App.gGameCtrl.LoadFight(new PassItem
        {
            id = ArenaPassId,
            passType = PassTypeConstVal.Branch,
            sceneID = 1,
            scene = ArenaScene,
            collider = level,
            waveID = [.. waves, ArenaWaveId],
            hpParam = health,
            hpParam1 = health,
            hpParam2 = health,
            goldParam = 1,
        });
        Step(2);
    }

    /// <summary>Puts a monster on the field of any fight.</summary>
    public Monster Spawn(int kind, float x, float y)
    {
        var waves = Fight.GetWaveMgr();
        if (waves.GetWavesById(ArenaWaveId) is null)
            waves.CreateWaveById(ArenaWaveId);
        return waves.GetWavesById(ArenaWaveId)!.CreateFassionMonster(kind, new Vector3(x, y, 0f));
    }
}
