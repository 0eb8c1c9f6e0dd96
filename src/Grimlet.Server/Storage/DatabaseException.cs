namespace Grimlet.Server;

/// <summary>The server cannot start with its database. The message says why, and what to do.</summary>
public sealed class DatabaseException(string message) : Exception(message);
