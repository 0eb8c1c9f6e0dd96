namespace Grimlet.Tools;

/// <summary>Works out table files from the <see cref="Economy"/>. Adding a class is enough to have them written.</summary>
public interface IBalanceSheet
{
    IEnumerable<TableFile> Build(ContentLibrary content);
}
