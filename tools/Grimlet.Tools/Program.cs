namespace Grimlet.Tools;

internal static class Program
{
    private static int Main() => 1;
}
