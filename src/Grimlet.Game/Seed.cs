namespace Grimlet.Game;

public static partial class Global0;
