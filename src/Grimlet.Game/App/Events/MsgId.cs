namespace Grimlet.Game;

// An event's number together with its argument types, so that the compiler catches a sender and a listener that disagree.

public readonly record struct MsgId(int Id);

public readonly record struct MsgId<T>(int Id);

public readonly record struct MsgId<T, U>(int Id);

public readonly record struct MsgId<T, U, V>(int Id);

public readonly record struct MsgId<T, U, V, W>(int Id);

public delegate void Callback();

public delegate void Callback<T>(T a);

public delegate void Callback<T, U>(T a, U b);

public delegate void Callback<T, U, V>(T a, U b, V c);

public delegate void Callback<T, U, V, W>(T a, U b, V c, W d);
