namespace Zorvanta.Platform.Input;

/// <summary>
/// Windows report pressed keys and typed letters in two queues. After a slow frame, this restores their order, so that no letter that
/// follows a Tab lands in the field before it.
/// </summary>
public sealed class Keystrokes
{
    readonly Queue<(Key? Key, bool TypesLetter)> keys = [];
    readonly Queue<string> letters = [];

    /// <param name="key">Null for a key that the game doesn't listen to.</param>
    public void Press(Key? key, bool typesLetter) => keys.Enqueue((key, typesLetter));

    public void Type(string letter) => letters.Enqueue(letter);

    /// <summary>Hands over what belongs to this frame, and keeps the rest for the next.</summary>
    public void Fill(Controls controls)
    {
        int typed = 0;
        while (keys.TryPeek(out var next))
        {
            bool isCommand = next is { TypesLetter: false, Key: not (null or Key.Shift or Key.Control) };
            if (isCommand && typed > 0)
            {
                Type(controls, typed); // the command waits for the next frame
                return;
            }
            bool isSecondStroke = next.Key is { } again && Edits(again) && controls.Keys.WasPressed(again);
            if (isSecondStroke)
                return;
            keys.Dequeue();
            if (next.Key is { } key)
            {
                controls.Keys.Release(key); // a key that is pressed again was let go before, if only between two frames
                controls.Keys.Press(key);
            }
            if (isCommand && letters.Count > 0)
                return;
            if (next.TypesLetter)
                typed++;
        }
        Type(controls, letters.Count); // a held key is pressed only once, but goes on typing
    }

    /// <summary>These keys edit the text, so each stroke counts.</summary>
    static bool Edits(Key key) => key is Key.Backspace or Key.Delete or Key.Left or Key.Right;

    void Type(Controls controls, int count)
    {
        for (; count > 0 && letters.TryDequeue(out string? letter); count--)
            controls.Typed += letter;
    }
}
