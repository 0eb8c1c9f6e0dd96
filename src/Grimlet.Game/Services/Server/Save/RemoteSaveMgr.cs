using static Grimlet.Game.Shortcuts;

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

    public override void OnInit() => InitOrCreate("remoteSave", () => new RemoteSaveDTO());

    public void AfterInit()
    {
        if (HasAccount)
        {
            SaveAndSendRemote();
        }
        else
        {
            MessageHandlerFactory.GetInstance().Request(MessageTypeConstVal.AccountLogin);
        }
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
        m_Data.index++;
        m_Data.saveTime = NowMills;
        m_Data.receiveTime = 0;
        Pack();
        SaveData();
        MessageHandlerFactory.GetInstance().Request(MessageTypeConstVal.RoleSave);
    }

    /// <summary>Adopts the server's copy when it is the newer one, and enters the hub anew.</summary>
    public void DealServerData(RemoteSaveDTO server)
    {
        Log.Info($"本地数据index = {m_Data.index}  服务器存储数据index = {server.index} ");
        if (m_Data.index >= server.index)
        {
            return;
        }

        // The login belongs to this device, not to the copy.
        server.token = m_Data.token;
        server.accountId = m_Data.accountId;

        // The new index is written last: after a crash in between, the server's copy wins again.
        m_Data = server;
        UnPack();
        SaveData();

        var app = Global.gApp;
        app.ResetData();
        Managers.AfterInit(false);
        app.gGameCtrl.GameGuideMgr.ClearAll();
        if (app.CurScene is MainScene)
        {
            app.gUiMgr.ClossAllPanel(true);
        }
        app.gGameCtrl.ChangeToMainScene(false);
    }

    public void Pack()
    {
        m_Data.attr = Managers.GetBaseAttrMgr().GetData();
        m_Data.campDrop = Managers.GetCampResDropMgr().GetData();
        m_Data.misc = Managers.GetMiscMgr().GetData();
        m_Data.newbieGuide = Managers.GetNewbieGuideMgr().GetData();
        m_Data.npc = Managers.GetNpcMgr().GetData();
        m_Data.npcBhvr = Managers.GetCampNpcBehaviorMgr().GetData();
        m_Data.pass = Managers.GetPassMgr().GetData();
        m_Data.questMap = Managers.GetQuestMgr().GetData();
        m_Data.skill = Managers.GetSkillMgr().GetData();
        m_Data.weapon = Managers.GetWeaponMgr().GetData();
        m_Data.campGuid = Managers.GetCampGuidMgr().GetData();
        m_Data.weaponGiftBg = Managers.GetWpnGiftBagMgr().GetData();
        m_Data.gemDTO = Managers.GetGemMgr().GetData();
        m_Data.weaponCoreDTO = Managers.GetWeaponCoreMgr().GetData();
        m_Data.evilOriginDTO = Managers.GetEvilOriginMgr().GetData();
        m_Data.saleActivityDTO = Managers.GetSaleActivityMgr().GetData();
        m_Data.lotteryDTO = Managers.GetLotteryMgr().GetData();
        m_Data.adDTO = Managers.GetADMgr().GetData();
        m_Data.robotLotteryDTO = Managers.GetRobotLotteryMgr().GetData();
        m_Data.sevenDaysRewardDTO = Managers.GetSevenDaysRewardMgr().GetData();
        m_Data.winterSaleDTO = Managers.GetWinterSaleMgr().GetData();
    }

    public void UnPack()
    {
        Restore(Managers.GetBaseAttrMgr(), m_Data.attr);
        Restore(Managers.GetCampResDropMgr(), m_Data.campDrop);
        Restore(Managers.GetMiscMgr(), m_Data.misc);
        Restore(Managers.GetNewbieGuideMgr(), m_Data.newbieGuide);
        Restore(Managers.GetNpcMgr(), m_Data.npc);
        Restore(Managers.GetCampNpcBehaviorMgr(), m_Data.npcBhvr);
        Restore(Managers.GetPassMgr(), m_Data.pass);
        Restore(Managers.GetQuestMgr(), m_Data.questMap);
        Restore(Managers.GetSkillMgr(), m_Data.skill);
        Restore(Managers.GetWeaponMgr(), m_Data.weapon);
        Restore(Managers.GetCampGuidMgr(), m_Data.campGuid);
        Restore(Managers.GetWpnGiftBagMgr(), m_Data.weaponGiftBg);
        Restore(Managers.GetGemMgr(), m_Data.gemDTO);
        Restore(Managers.GetWeaponCoreMgr(), m_Data.weaponCoreDTO);
        Restore(Managers.GetEvilOriginMgr(), m_Data.evilOriginDTO);
        Restore(Managers.GetSaleActivityMgr(), m_Data.saleActivityDTO);
        Restore(Managers.GetLotteryMgr(), m_Data.lotteryDTO);
        Restore(Managers.GetADMgr(), m_Data.adDTO);
        Restore(Managers.GetRobotLotteryMgr(), m_Data.robotLotteryDTO);
        Restore(Managers.GetSevenDaysRewardMgr(), m_Data.sevenDaysRewardDTO);
        Restore(Managers.GetWinterSaleMgr(), m_Data.winterSaleDTO);
    }

    private static void Restore<T>(BaseDataMgr<T> manager, T? part) where T : class
    {
        if (part != null)
        {
            manager.SetData(part);
        }
    }
}
