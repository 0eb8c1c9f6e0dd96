/*
 * Lays broken files over the shipped content, runs the content check once over all of it, and
 * looks for a fault for each file. The same run holds a renamed talent row, which shows that a
 * rule that stops doesn't keep the other faults from being reported.
 */
namespace Grimlet.Game.Tests;

public class BrokenContentTests
{
    [Fact]
    public void The_check_names_the_line_of_a_broken_file_of_each_kind()
    {
        (string Path, string Text)[] broken =
        [
            ("tables/RandomName/broken.csv", "id,en\n999001,fine\nten,not a number\n"),
            ("templates/broken.yaml", "Broken/Template:\n  tag: fine\n  NoSuchComponent: {}\n"),
            ("scenes/broken.yaml", "Scenes/Broken:\n  children:\n    - use: No/Such/Template\n"),
            ("models/broken.yaml", "broken_model:\n  parts:\n    - box 0,0,0 1,1,1 no_such_colour\n"),
            ("models/flicker.yaml", "\nflickering:\n  parts: ['box 0,0,0 2,1,1 white', 'box 0,0,0 1,1,2 FF0000']\n"),
            ("sprites/broken.yaml", "Broken/Sprite:\n  shapes:\n    - ui_gold hexagram 1 2 3\n"),
            ("sounds/broken.yaml", "Broken/Sound:\n  layers:\n    - { nonsense: 1 }\n"),
        ];

        // A talent that the formulas miss stops their rule, and no other.
        const string Talents = "tables/Skill/talents.csv";
        // The line break and the comma pin the match to a whole id at the start of a row.
        string misspelt = ContentLibrary.Shipped.ReadText(Talents).Replace("\nskill_exspeed,", "\nskill_speed,");

        var faults = CheckVerb.Run(ContentLibrary.Shipped.With([.. broken, (Talents, misspelt)])).Faults;
        // Each text has its mistake on its third line, which is why the flickering model opens
        // with a blank one. Keep that when adding a kind.
        Assert.All(broken, file => Assert.Contains(faults, fault => fault.StartsWith($"content/{file.Path}:3: ")));
        Assert.Contains(faults, fault => fault.Contains("BalanceRule had to stop: The table Skill has no row skill_exspeed"));
    }
}
