namespace Grimlet.Tools;

/// <summary>One kind of authoring mistake. A rule's message names the file, the line and the mend.</summary>
public interface ICheckRule
{
    void Check(ContentLibrary content, ContentReport report);
}
