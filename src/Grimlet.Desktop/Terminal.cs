namespace Grimlet.Desktop;

/// <summary>The terminal that the game was started from. It may be closed at any time, which must not end the game like a crash.</summary>
internal static class Terminal
{
    public static void Tell(string text)
    {
        try
        {
            Console.Error.WriteLine(text);
        }
        catch (IOException)
        {
            // Nobody is left to read it.
        }
    }
}
