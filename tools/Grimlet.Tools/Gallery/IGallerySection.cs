namespace Grimlet.Tools;

/// <summary>One kind of thing that the gallery shows. Adding a class is enough to add the section.</summary>
public interface IGallerySection
{
    /// <summary>The word for it on the command line, and its folder in the output.</summary>
    string Name { get; }

    /// <summary>The names of everything that it can show.</summary>
    IEnumerable<string> Items(ContentLibrary content);

    /// <summary>Sets one item up and saves its pictures. An exception or a logged error counts as a fault of that item.</summary>
    void Show(string item, Gallery gallery);
}
