namespace Grimlet.Game;

/// <summary>The first network's banner sizes.</summary>
public enum BannerViewSize { Normal, MediumRectangle, IABBanner, Leaderboard, SmartBanner }

/// <summary>Where the first network puts a banner.</summary>
public enum BannerViewPostion { Top, Bottom, TopLeft, TopRight, BottomLeft, BottomRight, Center }
