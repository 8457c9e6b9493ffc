namespace Zorvanta.Platform.Interface.Handling;

/// <summary>The name of a control: a word, a number if there are many of a kind, and a part if it has several.</summary>
public readonly record struct ControlName(string Word, int Number = ControlName.Single, string Part = "")
{
    public const int Single = -1;

    public bool IsNone => Word == null;

    public static implicit operator ControlName(string word) => new(word);

    public static implicit operator ControlName((string Word, int Number) name) => new(name.Word, name.Number);

    /// <summary>As a test writes it: "play", "row 3", "overs more".</summary>
    public override string ToString() =>
        string.Concat(Word, Number == Single ? "" : $" {Number}", string.IsNullOrEmpty(Part) ? "" : $" {Part}");
}
