/*
 * Checks the rows that isWeapon accepts, in three branches by showtype: main guns, second weapons,
 * and the rest as pets. Check first reports missing templates, sprites and texts straight from the
 * lists that TemplatesOf, PicturesOf and TextsOf build. Then it runs the checks that stop by
 * throwing, CheckSkillTexts and CheckClass, inside report.Try. The owners dictionary lives for one
 * Check call and is shared by its CheckClass calls, so a bullet id belongs to the first item in
 * table order that uses it.
 */
using System.Reflection;
using System.Runtime.CompilerServices;
using static Grimlet.Game.ItemTypeConstVal;

namespace Grimlet.Tools;

/// <summary>
/// What the game looks up by the row of a main gun, a second weapon or a pet is there: templates, pictures, texts, and a class and id of
/// its own.
/// </summary>
public sealed class GearRule : ICheckRule
{
    public const string HudIcons = "SpriteAtlas/FightUi/";

    private const string Held = "Prefabs/Weapon/";
    private const string InHub = Held + "MainUI/";
    /// <summary>
    /// Exclusive upper limit for the bullet ids of main guns: 999 passes and 1000 is refused.
    /// </summary>
    private const int FirstSecondWeaponId = 1000;

    public void Check(ContentLibrary content, ContentReport report)
    {
        var tables = content.Catalog<TableCatalog>();
        // Bullet id as text, mapped to the name of the item that claimed it. It has to outlive the
        // loop, because a clash is between two rows.
        var owners = new Dictionary<string, string>();
        foreach (var item in tables.Get<Item>().items.Where(item => isWeapon(item.showtype)))
        {
            CheckPaths(item, TemplatesOf(item), content.Catalog<TemplateCatalog>().Definitions.Contains, "template", report);
            CheckPaths(item, PicturesOf(item), content.Catalog<SpriteCatalog>().Contains, "sprite", report);
            // The columns differ in type, so the cell is matched as an object: the number 0 and an
            // empty int list both count as a missing text.
            foreach (string column in TextsOf(item).Where(column => item.Column<object>(column) is 0 or int[] { Length: 0 }))
                report.Add(item.Source, $"{column} is empty: give it the id of a tip");
            if (item.showtype == BASE_MAIN_WEAPON)
                report.Try(() => CheckSkillTexts(item, tables.Get<Tips>()));

            // The models under MainUI are left out, because CheckClass demands a Gun or BasePet
            // component. Of the four templates of a main gun, only the plain one and its "_s" form
            // remain.
            var fighting = TemplatesOf(item).Select(need => need.Path).Where(path => !path.StartsWith(InHub, StringComparison.Ordinal));
            // Each template gets a Try of its own, since CheckClass throws at its first finding.
            foreach (string path in fighting)
                report.Try(() => CheckClass(item, path, content, owners));
        }
    }

    private static void CheckPaths(
        ItemItem item, (string Path, string Mend)[] needed, Func<string, bool> exists, string kind, ContentReport report)
    {
        foreach (var (path, mend) in needed.Where(need => !exists(need.Path)))
            report.Add(item.Source, $"there is no {kind} {path}: {mend}");
    }

    /// <summary>
    /// Each path is paired with the advice that is printed if it is missing. The second form of a
    /// main gun ends in "_s", that of a second weapon in "_1". The last arm takes whatever is
    /// neither, so it relies on the caller having filtered by isWeapon.
    /// </summary>
    private static (string Path, string Mend)[] TemplatesOf(ItemItem item) => item.showtype switch
    {
        BASE_MAIN_WEAPON =>
        [
            (Held + item.name, "add it to templates/weapons"),
            (Held + item.name + "_s", "add it to templates/weapons"),
            (InHub + item.name, ModelOf(item, "")),
            (InHub + item.name + "_s", ModelOf(item, "_s")),
        ],
        SUB_WEAPON =>
        [
            (Held + item.name, "add it to templates/weapons"),
            (Held + item.name + "_1", "add it to templates/weapons"),
            ($"{InHub}Sub/{item.name}", ModelOf(item, "_1")),
            ($"{InHub}Sub/Super/{item.name}", ModelOf(item, "_1")),
        ],
        _ =>
        [
            ("Prefabs/Pet/" + item.name, "add it to templates/pets"),
            ($"{InHub}pet/{item.name}", "add it to templates/hub/gear.yaml"),
        ],
    };

    /// <summary>
    /// image_time holds only the end of a path, so HudIcons goes before it, while the other columns
    /// hold whole paths. An "_s" picture has no column: its path is derived from the plain one.
    /// </summary>
    private static (string Path, string Mend)[] PicturesOf(ItemItem item) => item.showtype switch
    {
        BASE_MAIN_WEAPON =>
        [
            (item.image_grow, ModelOf(item, "")),
            (item.image_icon, ModelOf(item, "")),
            (item.image_grow + "_s", ModelOf(item, "_s")),
            (HudIcons + item.image_time, ModelOf(item, "")),
            (item.skillIcon, "add it to sprites/armoury.yaml"),
            (item.skillIcon2, "add it to sprites/armoury.yaml"),
        ],
        SUB_WEAPON =>
        [
            (item.image_grow, ModelOf(item, "_1")),
            (item.image_icon, ModelOf(item, "_1")),
            (item.image_grow + "_s", ModelOf(item, "_1")),
            (HudIcons + item.image_time, ModelOf(item, "_1")),
            (HudIcons + item.image_time + "_s", ModelOf(item, "_1")),
            (item.skillIcon, ModelOf(item, "_1")),
        ],
        _ => [(item.image_grow, "add it to sprites/pets.yaml"), (item.image_icon, "add it to sprites/pets.yaml")],
    };

    /// <summary>Weapons are shown by their models, so that no line is needed for each picture.</summary>
    private static string ModelOf(ItemItem item, string form)
    {
        // Two files are enough here, because the pet arms above never ask for a model.
        string file = item.showtype == BASE_MAIN_WEAPON ? "main-guns" : "second-weapons";
        return $"it comes with the model {item.name}{form} in models/weapons/{file}.yaml";
    }

    private static string[] TextsOf(ItemItem item) => item.showtype switch
    {
        BASE_MAIN_WEAPON => ["sourceLanguage", "detailTip", "skillTitle1", "skillDec1", "skillTitle2", "skillDec2"],
        SUB_WEAPON => ["sourceLanguage", "detailTip", "skillDec", "skillDec1"],
        _ => ["sourceLanguage", "detailTip", "skillDec"],
    };

    private static void CheckSkillTexts(ItemItem gun, Tips tips)
    {
        // TopStep is included, so both texts are tried at TopStep + 1 steps, and the first failure
        // ends the check of this gun.
        for (int step = 0; step <= MainGun.TopStep; step++)
        {
            Check(gun.skillDec1, text => WeaponSkillConfig.GetNormalSkillStrShowVal(text, gun.name, step));
            Check(gun.skillDec2, text => WeaponSkillConfig.GetSuperSkillStrShowVal(text, gun.name, step));
        }

        void Check(int tipId, Func<string, string> fill)
        {
            // An id without a tip is passed over here; TableReferenceRule reports it, as it covers
            // both skill columns.
            if (tips.Get(tipId) is { } tip && !IsFilled(tip.txtcontent, fill))
            {
                throw new ContentException(
                    gun.Source, $"the tip {tipId} shows numbers of the skill: give {gun.name} a line in WeaponSkillConfig");
            }
        }
    }

    /// <summary>
    /// Tries out the game's own formatting. "Deals {0}" that comes back as "Deals 40" is filled,
    /// and if it comes back unchanged it is not. A text that has no placeholder and is returned as
    /// it was passes too.
    /// </summary>
    private static bool IsFilled(string text, Func<string, string> fill)
    {
        try
        {
            return !fill(text).Contains("{0}");
        }
        catch (FormatException)
        {
            // Formatting throws this when a text asks for more values than it is given, which also
            // means that numbers are missing.
            return false;
        }
    }

    /// <summary>A copied gun or pet no longer deals the damage of the original, nor in its name.</summary>
    private static void CheckClass(ItemItem item, string path, ContentLibrary content, Dictionary<string, string> owners)
    {
        // CheckPaths has already reported a template that does not exist.
        if (content.Catalog<TemplateCatalog>().Find(path)?.Design is not { } design)
            return;

        bool isPet = item.showtype == PET;
        var component = design.Get(isPet ? typeof(BasePet) : typeof(Gun))
            ?? throw new ContentException(design.Location, $"{path} needs the component of a {(isPet ? "pet" : "gun")}");
        string property = isPet ? nameof(BasePet.ItemName) : "WeaponName";
        // Non-public properties are included, so a protected name is found as well.
        var named = component.Type.GetProperty(property, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic);
        // The object is made without running its constructor or field initialisers, so only a name
        // that the getter returns by itself can be seen. A property that is absent, null or no
        // string passes.
        if (named?.GetValue(RuntimeHelpers.GetUninitializedObject(component.Type)) is string name && name != item.name)
        {
            throw new ContentException(
                component.Location, $"{component.Type.Name} is {name}: give {item.name} a class whose {property} is its own");
        }

        // What follows concerns only components that set a BulletId in their template.
        if (component["BulletId"] is not { } id)
            return;
        // TryAdd fails once the id is taken, and then the owner decides: the plain and "_s"
        // templates of one gun may share an id, two different items may not.
        if (!owners.TryAdd(id.AsText(), item.name) && owners[id.AsText()] != item.name)
            throw id.Error($"{owners[id.AsText()]} deals its damage as {id} too: give {item.name} ids of its own in WeaponBulletId");
        if (item.showtype == BASE_MAIN_WEAPON && (int)Enum.Parse<WeaponBulletId>(id.AsText(), ignoreCase: true) >= FirstSecondWeaponId)
            throw id.Error($"the ids of main guns lie below {FirstSecondWeaponId} in WeaponBulletId");
    }
}
