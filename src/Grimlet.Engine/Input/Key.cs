namespace Grimlet.Engine;

/// <summary>The keys that the game can ask about. <see cref="Escape"/> is the back key.</summary>
public enum Key
{
    A, B, C, D, E, F, G, H, I, J, K, L, M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z,
    Left, Right, Up, Down,
    Escape, Enter, Space, Tab, Backspace, Delete, Home, End,
    F1, F2, F3, F4, F5, F6, F7, F8, F9, F10, F11, F12,
}
