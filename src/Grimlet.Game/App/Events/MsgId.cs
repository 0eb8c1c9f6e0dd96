namespace Grimlet.Game;

/// <summary>
/// An event's number together with its argument types, so that the compiler catches a sender and a listener that disagree.
/// </summary>
public readonly record struct MsgId(int Id);

/// <inheritdoc cref="MsgId"/>
public readonly record struct MsgId<T>(int Id);

/// <inheritdoc cref="MsgId"/>
public readonly record struct MsgId<T, U>(int Id);

/// <inheritdoc cref="MsgId"/>
public readonly record struct MsgId<T, U, V>(int Id);

/// <inheritdoc cref="MsgId"/>
public readonly record struct MsgId<T, U, V, W>(int Id);

/// <summary>A listener to an event with the same argument types.</summary>
public delegate void Callback();

/// <inheritdoc cref="Callback"/>
public delegate void Callback<T>(T a);

/// <inheritdoc cref="Callback"/>
public delegate void Callback<T, U>(T a, U b);

/// <inheritdoc cref="Callback"/>
public delegate void Callback<T, U, V>(T a, U b, V c);

/// <inheritdoc cref="Callback"/>
public delegate void Callback<T, U, V, W>(T a, U b, V c, W d);
