namespace Grimlet.Game;

/// <summary>A popup whose cross, or whose only button, is named CloseBtn.</summary>
public abstract class ClosablePopup : BaseUi
{
    [Bind] private Button m_CloseBtn = null!;

    public override void Init<T>(string name, UIInfo info, T arg)
    {
        base.Init(name, info, arg);
        m_CloseBtn.OnClick(TouchClose);
    }
}

/// <summary>The same for a popup that is filled once, from its argument. With any other argument it closes again.</summary>
public abstract class ClosablePopup<TArg> : ClosablePopup
{
    public override void Init<T>(string name, UIInfo info, T arg)
    {
        base.Init(name, info, arg);
        if (arg is TArg subject)
            InitNode(subject);
        else
            TouchClose();
    }

    protected abstract void InitNode(TArg subject);
}

/// <summary>A popup that is opened with a weapon's name. Whoever sees it has seen the weapon, which then is no longer new.</summary>
public abstract class WeaponPopup : ClosablePopup<string>
{
    protected ItemItem Weapon { get; private set; } = null!;

    protected sealed override void InitNode(string subject)
    {
        Weapon = Tables.GetItemDataByName(subject) ?? throw new BussinessException(BussinessException.UnknownItem);
        InitNode();
        if (Weapons.GetWeaponOpenState(subject) != WeaponStateConstVal.NEW)
            return;

        Weapons.SetWeaponOpenState(subject, WeaponStateConstVal.EXIST);
        Events.Broadcast(MsgIds.UIFresh);
    }

    protected abstract void InitNode();
}
