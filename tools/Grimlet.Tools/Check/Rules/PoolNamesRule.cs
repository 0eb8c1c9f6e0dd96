/*
 * Goes through the components on the nodes of the usable templates and compares the fields listed
 * in s_fields with the keys of BulletConfig or EffectConfig. A finding is reported at the place of
 * the name in the template.
 */
namespace Grimlet.Tools;

/// <summary>The pooled projectiles and effects that a template names are listed in the code. An unknown one would show nothing.</summary>
public sealed class PoolNamesRule : ICheckRule
{
    /// <summary>
    /// The fields are matched by name alone, whatever the type of the component. List is only the
    /// class name for the message.
    /// </summary>
    private static readonly (string Field, IReadOnlyDictionary<string, string> Known, string List)[] s_fields =
    [
        ("BulletName", BulletConfig.BulletPath, nameof(BulletConfig)),
        ("HittedEffectName", EffectConfig.EffectPath, nameof(EffectConfig)),
        ("HittedWallEffectName", EffectConfig.EffectPath, nameof(EffectConfig)),
        ("ExplodeHitEffect", EffectConfig.EffectPath, nameof(EffectConfig)),
        ("AppearEffectName", EffectConfig.EffectPath, nameof(EffectConfig)),
        ("Deadth", EffectConfig.EffectPath, nameof(EffectConfig)),
    ];

    public void Check(ContentLibrary content, ContentReport report)
    {
        var components = content.Catalog<TemplateCatalog>().Usable
            .SelectMany(template => template.Design.SelfAndDescendants()).SelectMany(node => node.Components);
        foreach (var component in components)
        {
            foreach (var (field, known, list) in s_fields)
            {
                // A component without the field, or with an empty name, passes.
                if (component[field] is { } name && name.AsText() is { Length: > 0 } text && !known.ContainsKey(text))
                    report.Add(name.Location, $"{field} names {text}, which {list} does not list: mend it, or add it there");
            }
        }
    }
}
