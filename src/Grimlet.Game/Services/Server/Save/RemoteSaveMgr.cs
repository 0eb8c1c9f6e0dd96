namespace Grimlet.Game;

/// <summary>Keeps the game-server account, and mirrors the player's whole state there. The copy with the higher index wins.</summary>
public sealed class RemoteSaveMgr : BaseDataMgr<RemoteSaveDTO>
{
    public RemoteSaveMgr() => OnInit();

    public static string m_ServerUrl => World.Current.Service<IHttpTransport>().GameServerUrl;

    public bool HasAccount => m_Data.accountId != RemoteSaveDTO.NoAccount;

    public long Index
    {
        get => m_Data.index;
        set
        {
            m_Data.index = value;
            SaveData();
        }
    }

    private static Dictionary<string, string> Purchases => Misc.GetData().orderProducts;

    public override void OnInit() => InitOrCreate(SaveKeeper.AccountFile, () => new RemoteSaveDTO());

    /// <summary>Notes what the next reply of the server has to make good.</summary>
    public void AwaitServerCopy(List<string> lostFiles)
    {
        if (lostFiles.Count == 0)
            return;

        m_Data.lostFiles = [.. m_Data.lostFiles.Union(lostFiles)];
        SaveData();
    }

    /// <summary>After a wipe: no copy here may bring the old progress back, and the server's counts as older.</summary>
    public void ForgetCopies()
    {
        m_Data.lostFiles.RemoveAll(name => name != FileName);
        Pack();
        Index++;
    }

    public void AfterInit()
    {
        if (HasAccount)
            SaveAndSendRemote();
        else
            MessageHandlerFactory.GetInstance().Request(MessageTypeConstVal.AccountLogin);
    }

    /// <summary>The device id, whatever the type. It alone opens the account, so it is not logged.</summary>
    public string GetUni(int type)
    {
        Log.Info("OrbisNativeUtil.Instance.GetDeviceId() = ***");
        return OrbisNativeUtil.Instance.GetDeviceId();
    }

    /// <summary>Sends a message once the caller has returned.</summary>
    public void GetRSWebRequest(int requestKey, string content, int nextKey) =>
        Global.gApp.gKeepNode.Add<RemoteSaveUtil>().PrepareRequest(requestKey, content, nextKey);

    public void SaveAndSendRemote()
    {
        // A new installation counts no further until the server has answered it: it could outrank the player's copy there.
        bool isFirstUnanswered = m_Data is { index: 1, receiveTime: 0 };
        if (!isFirstUnanswered)
        {
            m_Data.index += HasAccount ? 1 : 0;
            m_Data.saveTime = NowMills;
        }

        m_Data.receiveTime = 0;
        Pack();
        SaveData();
        MessageHandlerFactory.GetInstance().Request(MessageTypeConstVal.RoleSave);
    }

    /// <summary>The whole save as a message. While something is lost its index is 0, so that the server keeps and returns its own copy.</summary>
    public string GetUpload()
    {
        long index = m_Data.index;
        try
        {
            m_Data.index = m_Data.lostFiles.Count > 0 ? 0 : index;
            return GameJson.ToJson(new RoleDTO { accountId = m_Data.accountId, other = m_Data });
        }
        finally
        {
            m_Data.index = index;
        }
    }

    /// <summary>Adopts the server's copy when it is the newer one, and enters the hub anew.</summary>
    public void DealServerData(RemoteSaveDTO server)
    {
        Log.Info($"本地数据index = {m_Data.index}  服务器存储数据index = {server.index} ");
        if (m_Data.lostFiles.Count > 0)
        {
            MakeGood(server);
            return;
        }

        if (m_Data.index > server.index || (m_Data.index == server.index && !IsOfEarlierInstallation(server)))
            return;

        // The login belongs to this device, not to the copy.
        server.token = m_Data.token;
        server.accountId = m_Data.accountId;
        server.lostFiles = [];

        // The new index is written last: after a crash in between, the server's copy wins again.
        var purchases = Purchases;
        m_Data = server;
        UnPack();
        SaveData();
        StartOver(purchases);
    }

    /// <summary>Whether this device's first upload has met the only one that the account had sent before the game was installed anew.</summary>
    private bool IsOfEarlierInstallation(RemoteSaveDTO server) => m_Data.index == 1 && server.saveTime != m_Data.saveTime;

    /// <summary>Takes only what was lost from the server's copy: everything else here is newer.</summary>
    private void MakeGood(RemoteSaveDTO server)
    {
        var lost = m_Data.lostFiles;
        m_Data.lostFiles = [];
        bool isOlderCopy = server.index > 0;
        var purchases = Purchases;
        if (isOlderCopy)
        {
            m_Data.index = Math.Max(m_Data.index, server.index);
            UnPack(server, manager => lost.Contains(manager.FileName));
        }

        SaveAndSendRemote();
        if (isOlderCopy && lost.Any(name => name != FileName))
            StartOver(purchases);
    }

    /// <param name="purchases">What was bought on this device. The copy may be older than that.</param>
    private static void StartOver(Dictionary<string, string> purchases)
    {
        var app = Global.gApp;
        app.ResetData();
        GameTexts.FollowLanguage();
        Managers.AfterInit(false);
        app.gGameCtrl.GameGuideMgr.ClearAll();
        if (app.CurScene is MainScene)
            app.gUiMgr.ClossAllPanel(true);
        app.gGameCtrl.ChangeToMainScene(false);
        PurchaseDelivery.DeliverUnknown(purchases);
    }

    public void Pack() => ForEachPart(m_Data, isPacking: true, _ => true);

    public void UnPack() => UnPack(m_Data, _ => true);

    private static void UnPack(RemoteSaveDTO copy, Predicate<IDataMgr> isWanted) => ForEachPart(copy, isPacking: false, isWanted);

    /// <summary>Puts the managers' records into a copy, or gives them back those that the copy holds.</summary>
    private static void ForEachPart(RemoteSaveDTO copy, bool isPacking, Predicate<IDataMgr> isWanted)
    {
        Move(Managers.GetBaseAttrMgr(), ref copy.attr);
        Move(Managers.GetCampResDropMgr(), ref copy.campDrop);
        Move(Misc, ref copy.misc);
        Move(Managers.GetNewbieGuideMgr(), ref copy.newbieGuide);
        Move(Survivors, ref copy.npc);
        Move(Camp, ref copy.npcBhvr);
        Move(Passes, ref copy.pass);
        Move(Managers.GetQuestMgr(), ref copy.questMap);
        Move(Managers.GetSkillMgr(), ref copy.skill);
        Move(Weapons, ref copy.weapon);
        Move(Managers.GetCampGuidMgr(), ref copy.campGuid);
        Move(Managers.GetWpnGiftBagMgr(), ref copy.weaponGiftBg);
        Move(Managers.GetGemMgr(), ref copy.gemDTO);
        Move(Managers.GetWeaponCoreMgr(), ref copy.weaponCoreDTO);
        Move(Evil, ref copy.evilOriginDTO);
        Move(Managers.GetSaleActivityMgr(), ref copy.saleActivityDTO);
        Move(Managers.GetLotteryMgr(), ref copy.lotteryDTO);
        Move(Managers.GetADMgr(), ref copy.adDTO);
        Move(Managers.GetRobotLotteryMgr(), ref copy.robotLotteryDTO);
        Move(Managers.GetSevenDaysRewardMgr(), ref copy.sevenDaysRewardDTO);
        Move(Managers.GetWinterSaleMgr(), ref copy.winterSaleDTO);

        void Move<T>(BaseDataMgr<T> manager, ref T? part) where T : class
        {
            if (isPacking)
                part = manager.GetData();
            else if (part != null && isWanted(manager))
                manager.SetData(part);
        }
    }
}
