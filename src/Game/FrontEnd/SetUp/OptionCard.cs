/*
 * Shows one value out of a list as a large card that the arrows step through. Overs and Difficulty
 * build cards whose describe function turns a value into a word and a note. Show paints the
 * picture, then the words, and then adds the arrows' result to Index, so a press changes what the
 * next Show paints. The caller reads the choice from Value.
 */
using SkiaSharp;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Screens;
using Zorvanta.Platform;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.FrontEnd.SetUp;

/// <summary>A large card for one choice of a set-up, with an arrow to either side ("LABEL less", "LABEL more").</summary>
/// <param name="describe">Returns the large word for a value, and the line below it.</param>
sealed class OptionCard(string label, IReadOnlyList<int> values, int index, Postcard picture, Func<int, (string, string)> describe)
{
    const float ArrowWidth = 112;
    const float ArrowHeight = 96;

    /// <summary>
    /// In the order of the difficulty codes, which count from 1: code 2 takes the second note.
    /// </summary>
    static readonly string[] difficultyNotes = ["Time to find your feet", "A fair contest, twice the XP", "No mercy, three times the XP"];

    public int Index { get; private set; } = index;

    public int Value => values[Index];

    /// <summary>
    /// A value of 5 gives the word "5" and the note "30 balls an innings".
    /// </summary>
    public static OptionCard Overs(Host host, IReadOnlyList<int> overs, int index) =>
        new("OVERS", overs, index, Postcard.Of(host, "overs"), static count => ($"{count}", $"{count * 6} balls an innings"));

    public static OptionCard Difficulty(Host host, IReadOnlyList<int> difficulties, int index) =>
        new("DIFFICULTY", difficulties, index, Postcard.Of(host, "difficulty"), static code =>
            (GameData.DIFFICULTY_NAMES[code - 1], difficultyNotes[code - 1])
        );

    public void Show(Ui ui, Box card)
    {
        var (word, note) = describe(Value);
        ui.Show(new GroundLook(picture), card);
        ui.Show(new ValueLook(label, word, note, Index, values.Count), card);
        var arrows = card.Inset(Space.Wide, 0).CenteredDown(ArrowHeight);
        // A flag is false for the step that would leave the list, at the first or the last value.
        Index += ui.Arrows(label, arrows.AtLeft(ArrowWidth), arrows.AtRight(ArrowWidth), Index > 0, Index < values.Count - 1);
    }

    readonly record struct GroundLook(Postcard Picture) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            Picture.Paint(canvas, width, height);
            canvas.Box(0, 0, width, height, Brush.Down(0, Tone.Night.Fade(0.35f), height, Tone.Night.Fade(0.85f)));
            canvas.Box(0, height - 8, width, 8, Tone.Line);
        }
    }

    readonly record struct ValueLook(string Label, string Word, string Note, int Index, int Count) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            float middle = width / 2;
            float steps = Count * 64;
            float room = width - 2 * (ArrowWidth + Space.Wide + Space.Gap);
            canvas.Lift(6, 0.7f);
            canvas.Write(Label, middle, height * 0.16f, Face.Head, Tone.Chalk, Align.Center);
            // The size is the least of 0.3 of the height, 148, and what the word's length allows:
            // with a height of 400 and a room of 600, ten letters get 108 and five get 120.
            canvas.Write(
                Word,
                middle,
                height / 2,
                Face.Hero with
                {
                    Size = MathF.Min(MathF.Min(height * 0.3f, 148), room * 1.8f / Word.Length),
                },
                Tone.Chalk,
                Align.Center,
                room
            );
            canvas.Restore();
            // Each value has 64 of the row, which is centred: five values make a row of 320 that
            // starts 160 left of the middle.
            canvas.Stitches(middle - steps / 2, height * 0.73f, steps, 18, Count, Index + 1, Tone.Ball, Tone.Chalk.Fade(0.25f), 8);
            canvas.Write(Note, middle, height * 0.86f, Face.Row, Tone.Chalk.Fade(0.85f), Align.Center, width - Space.Margin);
        }
    }
}
