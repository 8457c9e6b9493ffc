/*
 * Reads a clip's options from its first line, left to right, while the constructor runs. An
 * optional length comes first; then ReadOption takes each word together with the values that
 * belong to it, so the next word read is again an option. Options may come in any order, and a
 * repeated one replaces the earlier value. Checks on the length wait until the end, because
 * whether it may be missing depends on the source.
 */
namespace Zorvanta.Platform.Motion;

/// <summary>The first line of a clip, with its options.</summary>
sealed class ClipHeader
{
    public ClipHeader(ScriptLine line)
    {
        // Set first, because ReadOption takes its values from this property.
        Line = line;
        if (line.AtNumber)
            Length = line.Number("the length");
        while (line.More)
            ReadOption(line.Word("an option"));
        if (Source is null && Length is null)
            throw line.Problem("the clip's length in seconds is missing");
        // A missing length passes here, since comparing null with 0 is false; by now such a clip
        // has a source.
        if (Length <= 0)
            throw line.Problem("a clip must be longer than nothing");
    }

    public ScriptLine Line { get; }
    /// <summary>
    /// Null if the line gives none, which only a copy may do.
    /// </summary>
    public float? Length { get; private set; }

    public string? Source { get; private set; }
    public float Start { get; private set; }
    public float? Until { get; private set; }
    /// <summary>
    /// Times are divided by it when keys are pasted: at speed 2, a key 1 second in lands at 0.5.
    /// </summary>
    public float Speed { get; private set; } = 1;
    public bool Mirrored { get; private set; }
    public GroundPlace Place { get; private set; }
    /// <summary>
    /// Put together anew at each access, so it is complete only once all options are read.
    /// </summary>
    public ClipCopy How => new(Place, Speed, Mirrored);

    public bool Loop { get; private set; }
    public bool Paced { get; private set; }
    public bool Grounded { get; private set; }
    public bool Symmetric { get; private set; }
    public float Travel { get; private set; }

    public float? Reach { get; private set; }

    public Mood? Mood { get; private set; }

    public string? Next { get; private set; }
    public float NextFade { get; private set; } = 0.15f;

    void ReadOption(string word)
    {
        switch (word)
        {
            case "from":
                Source = Line.Word("the clip to copy");
                break;
            case "start":
                Start = Line.Number("the time to start from");
                break;
            case "until":
                Until = Line.Number("the time to copy until");
                break;
            case "speed":
                Speed = Line.Positive("the speed");
                break;
            case "mirrored":
                Mirrored = true;
                break;
            case "at":
                Place = Line.Place();
                break;
            case "loop":
                Loop = true;
                break;
            case "paced":
                Paced = true;
                break;
            case "grounded":
                Grounded = true;
                break;
            case "symmetric":
                Symmetric = true;
                break;
            case "reaching":
                Reach = Line.Positive("how far the hands go, in degrees");
                break;
            case "travel":
                Travel = Line.Number("the way that the loop travels");
                break;
            case "calm" or "glad" or "intent" or "alert" or "downcast" or "strained" or "alarmed" or "sly" or "stern":
                // The pattern above lists the accepted words, so a new mood needs an entry there
                // as well as a member of the enum with the same name.
                Mood = Enum.Parse<Mood>(word, ignoreCase: true);
                break;
            case "then":
                Next = Line.Word("the clip that follows");
                // The seconds are optional; without a number the default fade stays, and the next
                // word is read as another option.
                if (Line.AtNumber)
                    NextFade = Line.Number("the seconds of the change");
                break;
            default:
                throw Line.Problem($"\"{word}\" is no option of a clip");
        }
    }
}
