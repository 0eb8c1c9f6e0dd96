using System.Diagnostics.CodeAnalysis;

namespace Grimlet.Game;

/// <summary>What a store product sells, as the last four parts of its id say it: "vex.499.7005.140" is 140 of item 7005 for 4.99.</summary>
public readonly record struct ProductKey(string Kind, int Cents, int ItemId, int Count)
{
    /// <summary>Reads a short key or a full product id.</summary>
    public static ProductKey Parse(string product)
    {
        string[] parts = product.Split('.');
        return new ProductKey(parts[^4], int.Parse(parts[^3]), int.Parse(parts[^2]), int.Parse(parts[^1]));
    }

    /// <summary>Reads a product id that came from outside the game.</summary>
    public static bool TryParse([NotNullWhen(true)] string? product, out ProductKey key)
    {
        bool wellFormed = product?.Split('.') is { Length: >= 4 } parts && parts[^3..].All(part => int.TryParse(part, out _));
        key = wellFormed ? Parse(product!) : default;
        return wellFormed;
    }

    public override string ToString() => $"{Kind}.{Cents}.{ItemId}.{Count}";
}
