namespace Grimlet.Tools;

// Ways to put the game into a state without playing up to it.
public partial class GameDriver
{
    /// <summary>Does what the logo does, at once: the managers are logged in and no panel is open.</summary>
    public void SkipLogo()
    {
        WaitFor(Wndid.LogoPanel);
        App.gUiMgr.ClosePanel(Wndid.LogoPanel);
        Global.InitSDK();
        Data.AfterInit(true);

        // The store lists its products, and the first videos load, within these frames.
        Step(4);
    }

    public void SkipLogoAndTutorial()
    {
        SkipLogo();
        SkipTutorial();
    }

    /// <summary>Quits, lets time pass, launches again on the same saves and skips the logo.</summary>
    public void Restart(TimeSpan away = default)
    {
        Relaunch(away);
        SkipLogo();
    }

    /// <summary>Makes this the current pass of the normal line, as if those before it had been won.</summary>
    public void ReachPass(int serial)
    {
        Data.GetPassMgr().SetCurPassId(KnownPass(PassMgr.LineSize + serial));
        Data.GetMiscMgr().FirstMain = 1;
    }

    /// <summary>Makes a story branch the next one to be won, at the pass where it opens, with what the earlier ones bring.</summary>
    public void ReachBranch(int passId)
    {
        int index = Array.FindIndex(Tables.PassBranchConfig.items, branch => branch.passId == passId);
        ReachPass(Tables.PassBranchConfig.items[index].mainPassId);
        Data.GetPassMgr().GetData().fBPIndex = index;
        foreach (int[] find in Tables.PassBranchConfig.items.Take(index).SelectMany(branch => branch.mustGetPropId.Chunk(2)))
            SetAmount(find[0], Math.Max(find[1], Amount(find[0])));
    }

    /// <summary>Brings the player and every main gun that he owns to a level.</summary>
    public void Train(int level)
    {
        var weapons = Data.GetWeaponMgr();
        Data.GetBaseAttrMgr().ResetLevel(Tables.HeroDataConfig.items.LastOrDefault(row => row.level < level)?.expRequire ?? 0);
        foreach (var gun in weapons.OwnedWeapons(ItemTypeConstVal.BASE_MAIN_WEAPON).ToList())
        {
            weapons.SetWeaponStep(gun.name, Economy.StepOf(level));
            weapons.SetWeaponLevel(gun.name, Math.Min(level, Economy.Steps[^1].Cap));
        }
    }

    /// <summary>Gives the player a main gun and has him carry it.</summary>
    public void Carry(int gunId)
    {
        var gun = Tables.ItemTypeMapData[ItemTypeConstVal.BASE_MAIN_WEAPON].Find(gun => gun.id == gunId)
            ?? throw Failure($"{gunId} is not a main gun");
        Grant(gunId, 1);
        Data.GetWeaponMgr().SetCurMainWeapon(gun.name);
    }

    public void SkipTutorial()
    {
        var tutorial = Data.GetNewbieGuideMgr();
        var allDone = Tables.NewbieGuideData.items.ToDictionary(step => SaveKey.Of(step.id), _ => WeaponStateConstVal.EXIST);
        tutorial.SetData(new NewbieGuideDTO { map = allDone });
    }

    /// <summary>Shows the hub as after a fight.</summary>
    public void EnterHub()
    {
        App.gGameCtrl.ChangeToMainScene(false);
        Step(8);
    }

    /// <summary>Shows the hub to a player who has a name and has seen today's offers, and closes whatever else greets him.</summary>
    public void EnterQuietHub()
    {
        if (string.IsNullOrEmpty(Data.GetBaseAttrMgr().Name))
            Data.GetBaseAttrMgr().Name = "Juniper";
        Data.GetWinterSaleMgr().FirstLanding = Data.GetMiscMgr().LoopLimitNewbie = Data.GetMiscMgr().ShowLimitWeaponToday = 1;
        Data.GetMiscMgr().SetLastOffline(DateTimeUtil.NowMills);

        // A tip that still floats would keep back what greets him.
        App.gUiMgr.GetTopCanvasTsf().GetInChildren<GameTipsUi>()?.Node.DestroyNow();
        EnterHub();
        for (; NextGreeting() is { } popup; Step())
            App.gUiMgr.ClosePanel(popup.GetName());
    }

    /// <summary>What the hub shows by itself now, or once the rewards in the air have landed.</summary>
    public BaseUi? NextGreeting()
    {
        var flights = App.gUiMgr.GetOpenPanelCompent<RewardEffectUi>(Wndid.RewardEffectUi);
        if (App.gUiMgr.TopPopup is null && flights is { IsAnyFlying: true })
        {
            RunUntil(() => !flights.IsAnyFlying);
            Step(2);
        }

        return App.gUiMgr.TopPopup;
    }

    /// <summary>Starts a pass without paying for it, and runs until its level is there.</summary>
    public void EnterFight(int passId, int passMode = 0)
    {
        KnownPass(passId);
        App.gUiMgr.ClossAllPanel(false);
        App.gGameCtrl.ChangeToFightScene(passId, passMode);
        Step(2);
    }

    /// <summary>Opens a panel and lets it pop in.</summary>
    public void Open(string panel) => Open(panel, 0);

    /// <inheritdoc cref="Open(string)"/>
    public void Open<T>(string panel, T arg)
    {
        App.gUiMgr.OpenPanel(panel, arg);
        Run(0.4f);
    }

    public double Amount(int itemId) => GameItemFactory.GetInstance().GetItem(itemId);

    public void Grant(int itemId, double amount) => GameItemFactory.GetInstance().AddItem(new ItemDTO(itemId, amount, 0));

    /// <summary>Grants or takes as much as makes the player hold exactly this amount.</summary>
    public void SetAmount(int itemId, double amount)
    {
        double lacking = amount - Amount(itemId);
        if (lacking > 0)
            Grant(itemId, lacking);
        else if (lacking < 0)
            GameItemFactory.GetInstance().ReduceItem(new ItemDTO(itemId, -lacking, 0));
    }

    private int KnownPass(int id) => Tables.PassData.Get(id) is null ? throw Failure($"there is no pass {id}") : id;
}
