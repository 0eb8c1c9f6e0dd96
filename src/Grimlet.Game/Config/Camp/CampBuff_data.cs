namespace Grimlet.Game;

/// <summary>Camp buff values and prices by level.</summary>
public sealed class CampBuff_data : Table<int, CampBuff_dataItem>;

/// <summary>One level. A buff's "_cost" column holds the hearts (for buff_atkNpc, the survivors) that the next level needs.</summary>
public sealed class CampBuff_dataItem : TableRecord
{
    public int level { get; init; }
    public float[] buff_atkNpc { get; init; } = [];
    public float[] buff_atkNpc_cost { get; init; } = [];
    public float[] buff_atk { get; init; } = [];
    public float[] buff_atk_cost { get; init; } = [];
    public float[] buff_fireSpeed { get; init; } = [];
    public float[] buff_fireSpeed_cost { get; init; } = [];
    public float[] buff_Beheading { get; init; } = [];
    public float[] buff_Beheading_cost { get; init; } = [];
    public float[] buff_second { get; init; } = [];
    public float[] buff_second_cost { get; init; } = [];
    public float[] buff_robot { get; init; } = [];
    public float[] buff_robot_cost { get; init; } = [];
    public float[] buff_seckill { get; init; } = [];
    public float[] buff_seckill_cost { get; init; } = [];
    public float[] buff_critBoom { get; init; } = [];
    public float[] buff_critBoom_cost { get; init; } = [];
    public float[] buff_critIgnition { get; init; } = [];
    public float[] buff_critIgnition_cost { get; init; } = [];
}
