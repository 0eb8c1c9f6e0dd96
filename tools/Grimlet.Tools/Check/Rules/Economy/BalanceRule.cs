namespace Grimlet.Tools;

/// <summary>The generated tables are what the formulas give. That also gives every level and pass its rows.</summary>
public sealed class BalanceRule : ICheckRule
{
    public void Check(ContentLibrary content, ContentReport report)
    {
        foreach (var file in BalanceVerb.OutOfDate(content))
            report.Add(new SourceLocation(file.Path, 1), "this differs from the economy's formulas: run ./tool.sh balance");
    }
}
