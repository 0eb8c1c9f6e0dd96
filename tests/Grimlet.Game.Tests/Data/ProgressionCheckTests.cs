/*
 * Each case lays a few faulty rows over the shipped content as an extra file of one table, runs
 * four check rules into one report and looks there for the complaint. The rows are plain CSV with
 * a header, so a case names just the columns its mistake needs.
 */
namespace Grimlet.Game.Tests;

public sealed class ProgressionCheckTests
{
    [Theory]
    [InlineData("Item", "id,maxnum\n1,0", "blocks every grant")]
    [InlineData("Item", "id,maxnum,replacement\n1,1,2|1\n2,1,1|1", "back to itself")]
    [InlineData("Item", "id,showtype,maxnum,opencondition\n1,15,-1,10|15|2", "own kind")]
    [InlineData("Item", "id,showtype,maxnum,opencondition,qualevel\n1,2,-1,0,3", "must be 1 or 2")]
    [InlineData("Item", "id,maxnum\n16777217,-1", "must stay below")]
    [InlineData("Pass", "id,passType\n100099,1", "no gaps")]
    [InlineData("GunsStepUp", "step,maxLevel\n0,9", "end in 9")]
    [InlineData("GunsStepUp", "step,stepUpCost\n0,7016|1", "needs a price")]
    [InlineData("Pass", "id,passType,nextID,sceneID,hpParam\n500031,5,500032,13,1", "./tool.sh balance")]
    public void An_authoring_mistake_is_named(string table, string rows, string complaint)
    {
        var content = ContentLibrary.Shipped.With(($"tables/{table}/test.csv", rows));
        var report = new ContentReport();
        ICheckRule[] rules = [new ItemCatalogueRule(), new PassLinesRule(), new WeaponProgressionRule(), new BalanceRule()];
        foreach (var rule in rules)
            rule.Check(content, report);
        // One fault with the phrase is enough, so further complaints about the same rows do not
        // fail the case.
        Assert.Contains(report.Faults, fault => fault.Contains(complaint));
    }
}
