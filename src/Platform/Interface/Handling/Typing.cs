using Zorvanta.Platform.Input;

namespace Zorvanta.Platform.Interface.Handling;

/// <summary>The caret of the one field that has the focus, and what the keys do to its text.</summary>
sealed class Typing
{
    const float RepeatSeconds = 0.04f;

    ControlName field;
    bool isEdited;
    float repeatIn;

    public bool IsActive { get; private set; }

    public int Caret { get; private set; }

    /// <summary>Whether all of the text is marked (Control+A). What is typed next replaces it.</summary>
    public bool IsMarked { get; private set; }

    public void BeginFrame()
    {
        IsActive = isEdited;
        isEdited = false;
    }

    public string Edit(ControlName name, string text, int maxLength, Controls controls, int step, float seconds)
    {
        // The letters of a frame belong to one field, even if it has just passed the focus on.
        if (isEdited)
            return text;
        isEdited = true;
        if (field != name)
        {
            field = name;
            Caret = text.Length;
            IsMarked = false;
        }
        if (controls.HadControl && controls.Keys.WasPressed(Key.A))
        {
            Caret = text.Length;
            IsMarked = true;
        }
        Caret = Math.Clamp(Caret + step, 0, text.Length);
        if (controls.Keys.WasPressed(Key.Home))
            Caret = 0;
        if (controls.Keys.WasPressed(Key.End))
            Caret = text.Length;
        bool deletesBefore = IsTyped(Key.Backspace, controls, seconds);
        bool deletesAfter = IsTyped(Key.Delete, controls, seconds);
        if (IsMarked && (deletesBefore || deletesAfter || controls.Typed != ""))
        {
            text = "";
            Caret = 0;
        }
        IsMarked &= text != "" && step == 0 && !controls.Keys.WasPressed(Key.Home) && !controls.Keys.WasPressed(Key.End);
        if (deletesBefore && Caret > 0)
            text = text.Remove(--Caret, 1);
        if (deletesAfter && Caret < text.Length)
            text = text.Remove(Caret, 1);
        foreach (char letter in controls.Typed)
        {
            if (char.IsControl(letter) || text.Length >= maxLength)
                continue;
            text = text.Insert(Caret++, letter.ToString());
        }
        return text;
    }

    bool IsTyped(Key key, Controls controls, float seconds)
    {
        if (controls.Keys.WasPressed(key))
        {
            repeatIn = TransitionTimes.RepeatFirst;
            return true;
        }
        if (!controls.Keys.IsDown(key))
            return false;
        repeatIn -= seconds;
        if (repeatIn > 0)
            return false;
        repeatIn = RepeatSeconds;
        return true;
    }
}
