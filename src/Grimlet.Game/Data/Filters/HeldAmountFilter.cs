namespace Grimlet.Game;

/// <summary>Follows an amount that the player holds, up and down: [type, subject, amount].</summary>
public abstract class HeldAmountFilter : BaseFilter
{
    private const int TipFull = 3087;
    private const int TipTiny = 3088;
    private const int TipMiddle = 3089;

    public override bool Filter(float[] condition) => GetDefault(condition) >= condition[2];

    public override string GetUnfinishTips(float[] condition) => Tip.Text(TipFull, NameOf(condition), condition[2]);

    public override string GetTinyUnfinishTips(float[] condition) => Tip.Text(TipTiny, NameOf(condition), condition[2]);

    public override string GetMiddleUnfinishTips(float[] condition) => Tip.Text(TipMiddle, NameOf(condition), condition[2]);

    public override string GetLeftTips(float[] condition) => Tip.Text(TipFull, NameOf(condition), condition[2] - GetDefault(condition));

    /// <summary>The catalogue records whose amounts count.</summary>
    protected abstract IEnumerable<ItemItem> Items(int subject);

    public override double GetDefault(float[] condition) =>
        Items((int)condition[1]).Sum(item => Inventory.GetItem(item.id));

    protected override double Progress(float[] condition, double current, double amount) => GetDefault(condition);

    private string NameOf(float[] condition) => Items((int)condition[1]).FirstOrDefault() is { } item ? Tip.Text(item.sourceLanguage) : "";
}

/// <summary>The amount held of one item.</summary>
public sealed class CurItemNumFilter : HeldAmountFilter
{
    protected override IEnumerable<ItemItem> Items(int subject) => [Inventory.GetConfig(subject)];
}

/// <summary>The amount held of all items of a kind, which goes by the name of its first item.</summary>
public sealed class CurItemNumByTypeFilter : HeldAmountFilter
{
    protected override IEnumerable<ItemItem> Items(int subject) => Tables.ItemTypeMapData.GetValueOrDefault(subject) ?? [];
}
