using System.Runtime.CompilerServices;

namespace Zorvanta.Platform.Input;

/// <summary>Which of up to 64 buttons are down, and which of them went down or came up since the last frame.</summary>
public sealed class Buttons<T>
    where T : struct, Enum
{
    ulong down;
    ulong pressed;
    ulong released;

    public bool IsDown(T button) => (down & Bit(button)) != 0;

    /// <summary>True in the frame in which the button went down, even if it came up again in the same frame.</summary>
    public bool WasPressed(T button) => (pressed & Bit(button)) != 0;

    public bool WasReleased(T button) => (released & Bit(button)) != 0;

    /// <summary>The direction of two opposite buttons: -1, 0 or 1.</summary>
    public int Direction(T less, T more) => (IsDown(more) ? 1 : 0) - (IsDown(less) ? 1 : 0);

    public bool AnyPressed => pressed != 0;

    public void Press(T button)
    {
        pressed |= Bit(button) & ~down;
        down |= Bit(button);
    }

    public void Release(T button)
    {
        released |= Bit(button) & down;
        down &= ~Bit(button);
    }

    public void ReleaseAll()
    {
        released |= down;
        down = 0;
    }

    public void Set(T button, bool isDown)
    {
        if (isDown)
            Press(button);
        else
            Release(button);
    }

    internal void BeginFrame() => pressed = released = 0;

    static ulong Bit(T button) => 1UL << Unsafe.As<T, int>(ref button);
}
