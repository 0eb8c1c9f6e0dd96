/*
 * Fills one layout from either of two sources. Init takes the weapon route if its argument is an
 * ItemItem of a weapon type, and the quest route for anything else, null included. Both end in
 * ShowCondition, which words what is still to be done. ChangeInfo4SevenDay may then replace that
 * wording, so it has to be called after Init.
 */
namespace Grimlet.Game;

/// <summary>Previews the next thing to earn: the weapon that it is opened with, or else the next level reward.</summary>
public sealed class NextDayWeapon : BaseUi
{
    private const int TipWeaponTitle = 3083;
    private const int TipGadgetTitle = 136380;
    private const int TipPetTitle = 136381;
    private const int TipRewardTitle = 3084;
    private const int TipLoginTitle = 3085;
    private const int TipLoginText = 3086;
    private const int OrderOverCalendar = 50;

    [Bind] private Button Btn2 = null!, BtnC = null!;
    [Bind] private Text TitleTxt = null!, Destxt = null!, LeftTxt = null!, NextGunName = null!;
    [Bind] private RankBadge WeaponQua = null!;
    [Bind] private Image NextGunDown = null!, NextGunIcon = null!;
    [Bind] private Node NextDay = null!;

    public override void Init<T>(string name, UIInfo info, T arg)
    {
        base.Init(name, info, arg);
        Btn2.OnClick(TouchClose);
        BtnC.OnClick(TouchClose);
        if (arg is ItemItem weapon && ItemTypeConstVal.isWeapon(weapon.showtype))
            ShowWeapon(weapon);
        else
            ShowLevelReward();
    }

    /// <summary>Words the preview for a weapon that the login calendar has just given, and lifts it over the calendar.</summary>
    public void ChangeInfo4SevenDay()
    {
        TitleTxt.Tip = TipLoginTitle;
        Destxt.Tip = TipLoginText;
        // The calendar's weapon is already given, so the remaining condition that Init wrote is
        // hidden.
        LeftTxt.Node.Active = false;
        SetCanvasOrder(OrderOverCalendar);
    }

    private void ShowWeapon(ItemItem weapon)
    {
        // Types other than a second weapon or a pet fall through to the general weapon title.
        TitleTxt.Tip = weapon.showtype switch
        {
            ItemTypeConstVal.SUB_WEAPON => TipGadgetTitle,
            ItemTypeConstVal.PET => TipPetTitle,
            _ => TipWeaponTitle,
        };
        NextGunName.Tip = weapon.sourceLanguage;
        NextGunName.Color = WeaponGrade.QualityColor(WeaponGrade.QualityOf(weapon));
        NextGunIcon.SetSprite(WeaponLook.Picture(weapon));
        WeaponGrade.ShowBackdrop(NextGunDown, weapon);
        WeaponGrade.AddGlow(NextDay, weapon);
        WeaponQua.Show(weapon);
        ShowCondition(weapon.opencondition);
    }

    private void ShowLevelReward()
    {
        TitleTxt.Tip = TipRewardTitle;
        // A quest reward has only an icon here, so the weapon's name and rank are hidden.
        NextGunName.Node.Active = WeaponQua.Node.Active = false;
        // With no further level quest only the title is set; the icon and both condition texts
        // keep what they had.
        if (Managers.GetQuestMgr().GetNextLevelDetailQuest() is not { } next)
            return;

        var quest = Tables.QuestData[next.id];
        NextGunIcon.SetSprite(quest.awardIcon);
        ShowCondition(quest.condition);
    }

    private void ShowCondition(float[] condition)
    {
        // The filters may return null for a condition, which is shown as empty text.
        Destxt.Value = FilterFactory.GetInstance().GetMiddleUnfinishTips(condition) ?? "";
        LeftTxt.Value = FilterFactory.GetInstance().GetLeftTips(condition) ?? "";
    }
}
