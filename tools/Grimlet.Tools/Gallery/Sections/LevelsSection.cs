namespace Grimlet.Tools;

/// <summary>Passes as they play: each is fought by the bot, shown in the thick of it and in the midst of its boss or at its end, and has to be won.</summary>
public sealed class LevelsSection : IGallerySection
{
    private const float Patience = 400f;
    private const float ThickOfIt = 18f;

    /// <summary>A boss is shown this long after it began an attack, when the blow or its shots can be seen.</summary>
    private const float IntoAttack = 0.6f;

    private const float BossDistance = 7f;

    /// <summary>How much weaker still the monsters are: a gate that the bot defends alone would fall.</summary>
    private const double HeadStart = 1.25;

    public string Name => "levels";

    /// <summary>Starts a pass, as hard as it is for the par player. Who still carries the first rifle takes his newest gun.</summary>
    public static void Enter(GameDriver game, int passId)
    {
        var pass = game.Tables.PassData[passId];
        int serial = pass.passType switch
        {
            PassTypeConstVal.Normal => passId % PassMgr.LineSize,
            PassTypeConstVal.Hard => (int)Economy.HardPassAsNormal(passId % PassMgr.LineSize),
            _ => 2,
        };
        game.ReachPass(Math.Min(serial, game.Tables.m_MaxNormalId % PassMgr.LineSize));
        var weapons = game.Data.GetWeaponMgr();
        if (weapons.GetCurMainWeapon() == GameConstVal.WAK47)
            weapons.SetCurMainWeapon(weapons.OwnedWeapons(ItemTypeConstVal.BASE_MAIN_WEAPON).Last().name);
        game.EnterFight(passId);

        // Weaker monsters stand in for the upgrades that a player would have by now.
        double advantage = HeadStart * Economy.MonsterHealth(serial);
        if (pass.passType is PassTypeConstVal.Normal or PassTypeConstVal.Hard)
            game.Fight.GetWaveMgr().UpdateUnNormalPassInfo(1 / advantage);
    }

    public IEnumerable<string> Items(ContentLibrary content) =>
        content.Catalog<TableCatalog>().Get<Pass>().items.Select(pass => $"{pass.id}");

    public void Show(string item, Gallery gallery)
    {
        using var game = new GameDriver();
        game.SkipLogoAndTutorial();
        Enter(game, int.Parse(item));

        // The evil origin measures its monsters by the gun of a player who has come that far.
        if (PassTypeConstVal.IsEvilOrigin((int)game.Fight.GetSceneType()))
            game.Fight.GetWaveMgr().UpdateUnNormalPassInfo(1 / HeadStart);

        var bot = new FightBot(game) { CannotDie = true };
        bot.Play(Patience, () => game.Fight.GetCurTime() >= ThickOfIt);
        gallery.Shoot(item);
        bot.Play(Patience, () => game.App.gUiMgr.GetUiCanvasTsf().GetInChildren<BossWarning>() is not null);
        game.TryRunUntil(() => game.App.gUiMgr.GetUiCanvasTsf().GetInChildren<BossWarning>() is null, Patience);
        bot.Play(Patience, () => IsBossAttacking(game));
        bot.Play(IntoAttack);
        gallery.Shoot(game.Fight.Ended ? $"{item} end" : $"{item} boss");

        bot.Play(Patience);
        if (FightResultManager.instance.GetFightState() != (int)FightResultManager.FightState.SUCCESS)
            gallery.Fault($"not won after {game.Fight.GetCurTime():0} s, at {game.Fight.GetTaskMgr().GetCurTaskMode()}");
        Console.WriteLine($"{item}: {game.Fight.GetCurTime():0} s");
        game.TakeErrors().Distinct().ToList().ForEach(gallery.Fault);
    }

    /// <summary>Whether a wounded boss attacks the hero in plain view.</summary>
    private static bool IsBossAttacking(GameDriver game)
    {
        var hero = game.Hero.Node.Position.XY();
        foreach (var monster in game.Fight.GetWaveMgr().Monsters)
        {
            if (monster.GetMonsterItem().type == (int)Monster.MonsterType.Boss && monster.InCameraView && monster.GetHpRate() < 1
                && Vector2.Distance(monster.Node.Position.XY(), hero) < BossDistance
                && monster.Node.GetAllInChildren<AITriggerSkill>().Exists(skill => skill.IsActing))
            {
                return true;
            }
        }

        return false;
    }
}
