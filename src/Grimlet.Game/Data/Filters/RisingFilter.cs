namespace Grimlet.Game;

/// <summary>Compares a figure of the player's state with the target. A quest keeps the highest figure that it has seen.</summary>
public abstract class RisingFilter : BaseFilter
{
    public abstract override double GetDefault(float[] condition);

    public override bool Filter(float[] condition) => condition.Length >= 2 && GetDefault(condition) >= condition[^1];

    public override bool FilterQuest(float[] condition, float[] param)
    {
        if (!FindQuest(param, out var quest) || condition.Length < 2 || !Concerns(condition, param))
            return false;

        (double, int) before = (quest.cur, quest.state);
        SetProgress(quest, Highest(condition, quest.cur), condition[^1]);
        return before != (quest.cur, quest.state);
    }

    protected virtual bool Concerns(float[] condition, float[] param) => true;

    protected double Highest(float[] condition, double current) => Math.Max(current, GetDefault(condition));
}
