namespace Grimlet.Game;

/// <summary>A price: [type, parameter, amount]. Never met by waiting; a screen has to take the payment.</summary>
public sealed class ConsumeOnceFilter : BaseFilter
{
    private const int TipPrice = 3020;

    public override bool FilterQuest(float[] condition, float[] param) => false;

    public override string GetUnfinishTips(float[] condition) => Tip.Text(TipPrice, condition[2]);
}
