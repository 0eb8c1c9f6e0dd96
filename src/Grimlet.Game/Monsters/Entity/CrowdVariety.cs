namespace Grimlet.Game;

/// <summary>Gives each copy of a model a size and a shade of its own, so that a horde reads as many bodies and not as one mass.</summary>
public sealed class CrowdVariety : Component
{
    /// <summary>The share by which a copy may be smaller or larger.</summary>
    [Tunable] private float m_SizeSpread = 0.08f;

    /// <summary>The tints to draw from.</summary>
    [Tunable] private Color[] m_Shades = [Color.White];

    [Bind(".")] private ModelRenderer m_Model = null!;

    protected override void OnCreate()
    {
        Node.LocalScale *= 1f + Rng.Cosmetic.Range(-m_SizeSpread, m_SizeSpread);
        m_Model.Tint = m_Shades[Rng.Cosmetic.Next(m_Shades.Length)];
    }
}
