namespace Grimlet.Game;

/// <summary>Shown while a purchase is under way; the store's answer closes it.</summary>
public sealed class LoadingUI : BaseUi;

/// <summary>Shown while the save is being uploaded; the end of the upload closes it.</summary>
public sealed class LoadingDataUI : BaseUi;
