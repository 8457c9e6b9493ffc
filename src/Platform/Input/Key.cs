namespace Zorvanta.Platform.Input;

/// <summary>The keys that the game listens to. What a key types arrives as <see cref="Controls.Typed"/>.</summary>
public enum Key
{
    None, Enter, Escape, Space, Backspace, Delete, Tab, Shift, Control, Left, Right, Up, Down, Home, End, PageUp, PageDown,
    A, B, C, D, E, F, G, H, I, J, K, L, M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z,
    D0, D1, D2, D3, D4, D5, D6, D7, D8, D9,
    F1, F11, F12,
}
