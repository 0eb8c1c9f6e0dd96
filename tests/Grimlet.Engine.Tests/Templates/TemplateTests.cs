/*
 * Builds node trees from YAML templates and checks inheritance, parameters, patches, cloning and
 * the reporting of mistakes. WorldWith puts the text into an otherwise empty content library as
 * templates/t.yaml, and the nested Turret component receives the values. Most expectations rest on
 * Family, where Heavy is built on Base, so a change to its text or its number of lines shifts
 * them.
 */
namespace Grimlet.Engine.Tests;

public class TemplateTests
{
    private const string Family = """
        Base:
          params: { power: 1, extras: ~ }
          Turret: { Power: $power*2, Aim: Barrel, Ranges: [1, 2] }
          children:
            - { name: Mount, children: [{ name: Barrel }] }
            - { repeat: 2, name: Lamp$i, position: [$i, 0] }
            - { if: $extras, name: Rack, children: $extras }
        Heavy:
          use: Base
          power: 5
          extras: [{ name: Shell }]
          patch: { Barrel: { scale: 3 }, Lamp2: remove }
        """;

    [Fact]
    public void A_template_builds_on_its_base_and_its_fields_are_set_before_create()
    {
        using var world = WorldWith(Family);
        var light = world.Instantiate("base").Require<Turret>();
        var heavy = world.Instantiate("Heavy").Require<Turret>();

        // Power is $power*2, so Base's default of 1 gives 2 and Heavy's 5 gives 10.
        Assert.Equal((2f, 10f), (light.PowerAtCreate, heavy.PowerAtCreate));
        // The repeat makes Lamp1 and Lamp2; Heavy's patch takes Lamp2 away again.
        Assert.Equal((2, 1), (light.Lamps.Length, heavy.Lamps.Length));
        Assert.Same(heavy.Node.Find("Mount/Barrel"), heavy.Aim);
        Assert.Equal(3f, heavy.Aim!.LocalScale.X);
        Assert.NotNull(heavy.Node.Find("Rack/Shell"));
        Assert.Null(light.Node.Find("Rack"));
        // Two instances must not share one array, or a change to one turret's ranges would show in
        // the other.
        Assert.NotSame(light.Ranges, world.Instantiate("Base").Require<Turret>().Ranges);
    }

    [Fact]
    public void References_inside_a_clone_point_inside_the_clone_and_others_stay()
    {
        using var world = WorldWith(Family);
        var original = world.Instantiate("Base").Require<Turret>();
        var copy = original.Node.Clone().Require<Turret>();
        Assert.Same(copy.Node.Find("Mount/Barrel"), copy.Aim);
        Assert.Same(copy.Node.Find("Lamp2"), copy.Lamps[1]);

        // This node lies outside the cloned tree, so the clone has no counterpart for it and must
        // keep the same reference.
        original.Aim = new Node("Outside");
        Assert.Same(original.Aim, original.Node.Clone().Require<Turret>().Aim);
    }

    [Theory]
    [InlineData("Turet: {}", "there is no component 'Turet'")]
    [InlineData("Turret: { Powr: 1 }", "has no field 'Powr'")]
    [InlineData("Turret: { Power: much }", "expected a number")]
    [InlineData("Turret: { Aim: Nowhere }", "no node 'Nowhere'")]
    [InlineData("children: [{ Turret: {} }]", "needs a child 'Lamp1'")]
    [InlineData("children: [{ use: Missing }]", "no template 'Missing'")]
    [InlineData("children: [{ use: Broken }]", "contains itself")]
    [InlineData("with: { speed: 1 }", "not a parameter")]
    [InlineData("patch: { Wheel: remove }", "no child 'Wheel'")]
    [InlineData("position: [1, 2]]", "not valid YAML")]
    public void A_mistake_is_reported_once_with_its_line(string line, string reason)
    {
        using var world = WorldWith($"{Family}\nBroken:\n  use: Base\n  {line}\n");
        var report = new ContentReport();
        world.Content.Catalog<TemplateCatalog>().Check(report);

        string fault = Assert.Single(report.Faults);
        Assert.Contains(reason, fault);
        Assert.Matches(reason == "contains itself" ? @"^content/templates/t.yaml:1[45]: " : "^content/templates/t.yaml:15: ", fault);
    }

    private static World WorldWith(string yaml) =>
        new(new WorldOptions { Content = ContentLibrary.Empty.With(("templates/t.yaml", yaml)) });

    private sealed class Turret : Component
    {
        [Tunable] public Node? Aim;
        [Tunable] public int[] Ranges = [];
        [Bind("Lamp")] public Node[] Lamps = [];
        [Tunable] private float _power;

        public float PowerAtCreate { get; private set; }

        /// <summary>
        /// Copies the private field at creation, so a value set any later would leave the wrong
        /// number here.
        /// </summary>
        protected override void OnCreate() => PowerAtCreate = _power;
    }
}
