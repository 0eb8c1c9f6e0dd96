namespace Grimlet.Game;

/// <summary>The offers of the diamond event.</summary>
public sealed class DiamondOffer : Table<int, DiamondOfferItem>;

/// <summary>One offer.</summary>
public sealed class DiamondOfferItem : TableRecord
{
    public int id { get; init; }

    /// <summary>1: paid for with a video.</summary>
    public int freeDiamondOffer { get; init; }

    /// <summary>Product key of a paid offer.</summary>
    public string diamondOfferPack { get; init; } = "";

    /// <summary>The discount as a fraction.</summary>
    public float diamondOfferDiscount { get; init; }

    public string diamondOfferBackground { get; init; } = "";
    public string diamondOfferContentBG { get; init; } = "";
    public string diamondOfferShow { get; init; } = "";

    /// <summary>Tip id of the name.</summary>
    public int diamondOfferTips { get; init; }

    /// <summary>Pairs of item id and count.</summary>
    public int[] diamondOfferContent { get; init; } = [];

    /// <summary>Purchases allowed.</summary>
    public int diamondOfferTimes { get; init; }

    /// <summary>1: the limit is daily.</summary>
    public int diamondOfferReset { get; init; }

    /// <summary>1 shows the best-seller marker.</summary>
    public int diamondOfferSelling { get; init; }

    /// <summary>Colour of the name's outline.</summary>
    public string diamondOfferOutline { get; init; } = "";

    public int diamondOfferSort { get; init; }
    public string diamondOfferNumColor { get; init; } = "";
}
