namespace Grimlet.Game;

/// <summary>What the gift-bag popup is opened with: the weapon, its bag, and the tip that words the offer.</summary>
public sealed record WeaponGiftOffer(string WeaponName, int GiftId, int TipId)
{
    public const int TipLevelCap = 5544;
    public const int TipLoginReminder = 11001;
    public const int TipFailReminder = 11002;
}
