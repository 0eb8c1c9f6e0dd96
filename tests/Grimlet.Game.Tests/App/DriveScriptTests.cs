/*
 * Feeds typed lines to a DriveScript over a game at the hub and compares its answers one by one,
 * then checks that DriveOptions can go on from a folder whose clock file is empty.
 */
namespace Grimlet.Game.Tests;

public class DriveScriptTests
{
    [Fact]
    public void A_game_played_by_hand_answers_each_line_and_goes_on_after_a_fault()
    {
        using var game = TestGame.AtHub();
        // A blank line ends each answer, and the fixed line break lets the split below find it on
        // any platform.
        var answers = new StringWriter { NewLine = "\n" };
        // The first three lines fail in different ways, the third with an exception, and the
        // script must still carry on. The lose after quit must get no answer.
        var lines = new StringReader("win\ncarry 7002\nbranch 0\nown 7002 5\nbag\nlook\ntap TabCamp\nopen Naming\nlook\nquit\nlose");

        new DriveScript(game) { Answers = answers }.PlayByHand(lines);

        Assert.Collection(answers.ToString().Split("\n\n"),
            answer => Assert.StartsWith("no fight is running", answer),
            answer => Assert.StartsWith("7002 is not a main gun", answer),
            answer => Assert.Contains(nameof(IndexOutOfRangeException), answer),
            answer => Assert.Equal("done", answer),
            answer => Assert.Contains("7002 Diamonds: 5\n", answer),
            answer => Assert.Matches(@"\nCommonPanel\n(  .*\n)*  button/TabShop \[\d+ \d+\]: \(shop\) Shop", answer),
            answer => Assert.Matches("^tip: .+\ndone$", answer),
            answer => Assert.Equal("done", answer),
            answer => Assert.DoesNotContain("CommonPanel", answer),
            answer => Assert.Equal("\n", answer));
    }

    [Fact]
    public void A_game_that_was_killed_while_it_noted_the_time_goes_on()
    {
        var folder = Directory.CreateTempSubdirectory();
        // The file exists but holds no time, as after a kill between creating and writing it. The
        // start then falls back to the default.
        File.WriteAllText(Path.Combine(folder.FullName, "drive-clock"), "");
        Assert.Equal(new DriveOptions().Start, DriveOptions.GoingOn(folder).Start);
        folder.Delete(recursive: true);
    }
}
