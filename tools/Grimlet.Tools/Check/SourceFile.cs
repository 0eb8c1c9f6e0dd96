using System.Text.RegularExpressions;

namespace Grimlet.Tools;

/// <summary>A file of the game's code, for the rules that compare what code asks for with what content holds.</summary>
public sealed record SourceFile(string Path, string Text)
{
    private const string GameFolder = "src/Grimlet.Game";

    private static readonly Regex s_word = new(@"\w+");

    /// <summary>The class that the file is named after; the parts of a partial class share it.</summary>
    public string ClassName => System.IO.Path.GetFileName(Path).Split('.')[0];

    /// <summary>The game's code beside a content folder; none when the content stands alone.</summary>
    public static IReadOnlyList<SourceFile> Beside(ContentLibrary content)
    {
        string root = System.IO.Path.GetFullPath(System.IO.Path.Combine(content.Folder, ".."));
        string folder = System.IO.Path.Combine(root, GameFolder);
        if (!Directory.Exists(folder))
            return [];

        return
        [
            .. Directory.EnumerateFiles(folder, "*.cs", SearchOption.AllDirectories)
                .Order(StringComparer.Ordinal)
                .Select(file => new SourceFile(System.IO.Path.GetRelativePath(root, file), File.ReadAllText(file))),
        ];
    }

    /// <summary>Every word of some texts, by which a rule tells whether a name occurs in any of them.</summary>
    public static HashSet<string> WordsOf(IEnumerable<string> texts, IEqualityComparer<string>? comparer = null) =>
        texts.SelectMany(text => s_word.Matches(text)).Select(word => word.Value).ToHashSet(comparer);

    /// <summary>The file and line of a position in the text.</summary>
    public string PlaceOf(int position) => $"{Path}:{Text.AsSpan(0, position).Count('\n') + 1}";
}
