namespace Grimlet.Game;

/// <summary>
/// The general settings, by the names in <see cref="GeneralConfigConstVal"/>. The singular readers take a row's content, the
/// plural ones its contents; the lists are shared and must not be changed.
/// </summary>
public static class GeneralSetting
{
    public static GeneralConfigItem Row(string key) => Tables.GeneralConfigData[key];

    public static string Text(string key) => Row(key).content;

    public static int Int(string key) => Row(key).Int();

    public static float Float(string key) => Row(key).Float();

    public static double Double(string key) => Row(key).Double();

    /// <summary>A whole number of days, in the milliseconds that saved times use.</summary>
    public static double DaysInMills(string key) => Int(key) * DateTimeUtil.m_Day_Mills;

    public static Color Color(string key) => Engine.Color.Parse(Text(key));

    public static string[] Texts(string key) => Row(key).contents;

    public static int[] Ints(string key) => Row(key).Ints();

    public static float[] Floats(string key) => Row(key).Floats();

    public static double[] Doubles(string key) => Row(key).Doubles();

    public static (int Id, int Value)[] IntPairs(string key) => Row(key).IntPairs();

    public static Color[] Colors(string key) => Array.ConvertAll(Texts(key), text => Engine.Color.Parse(text));
}
