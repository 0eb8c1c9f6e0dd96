namespace Grimlet.Game;

/// <summary>Lets a reel of the buff roll be held to read its tip again.</summary>
public sealed class BubbleAcitveCtrl : GemBuyAcitveItemCtrl;
