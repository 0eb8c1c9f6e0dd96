namespace Grimlet.Game;

/// <summary>The popup that mends a building of the group activities. Its anchor names the place of the dust cloud in the scene.</summary>
public abstract class CampRepairActivityUI(RepairGoodsType building, string anchor) : CampRepairWindow
{
    [Bind] private Button m_Btn1 = null!, m_Btn2 = null!;

    protected override float ShowSeconds => 1;

    protected override void InitOnceInfo()
    {
        m_Btn1.OnClick(TouchClose);
        m_Btn2.OnClick(OnRepair);
        Bill.ShowNeeds(Camp.GetRepairCost(building));
        PriceTag.ShowBill(m_Btn2, !Bill.IsAffordable);
    }

    protected override void BeginShow(ICampPanel panel)
    {
        panel.HideRepairButton(building);
        Global.gApp.gResMgr.InstantiateObj(EffectConfig.Camp_RepairEfect, panel.GetFightNode().Child($"RepairEffectNode/{anchor}"));
    }

    protected override void EndShow(ICampPanel panel)
    {
        panel.SetWorkerActive(true);
        panel.ShowRepaired(building);
    }
}

/// <summary>Mends the bonfire.</summary>
public sealed class CampRepairFireUI() : CampRepairActivityUI(RepairGoodsType.BoneFire, "BonFireNode")
{
    protected override bool Repair() => Camp.RepairBonFire();
}

/// <summary>Mends the cinema.</summary>
public sealed class CampRepairMovieUI() : CampRepairActivityUI(RepairGoodsType.Movie, "MovieNode")
{
    protected override bool Repair() => Camp.RepairMovie();
}

/// <summary>Mends the slide.</summary>
public sealed class CampRepairSlideUI() : CampRepairActivityUI(RepairGoodsType.Slider, "SliderNode")
{
    protected override bool Repair() => Camp.RepairSlider();
}

/// <summary>Mends the kitchen.</summary>
public sealed class CampRepairCookUI() : CampRepairActivityUI(RepairGoodsType.Cook, "CookNode")
{
    protected override bool Repair() => Camp.RepairCook();
}
